import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import {
  getCountries,
  getLocalization,
  LocalizationFormat,
} from '@qv/services/localization/localization'
import type { Placing } from '../services/sending/placing'
import { getString } from '../services/strings/stringsStore'
import { failureText } from '../summary/checkOrderMessages'

export const notKnown = () =>
  getCommonStrings().orderNotKnown ||
  'We do not know yet whether your order was placed. Please try again: we will look for it first, so it is not placed twice.'

export const waitsForPayment = () =>
  getCommonStrings().orderWaitsForPayment ||
  'An order of yours waits for its payment. You can pay for it, or order anew.'

function nameOf(country: string): string {
  const countries = getCountries(getLocalization(LocalizationFormat.JUST_LANGUAGE))
  return countries.find(({ value }) => value === country)?.label ?? country
}

/** For an order of another country: the services of this one have no page on which to go on with it. */
export const waitsElsewhere = (country: string) =>
  fillIn(
    getCommonStrings().orderWaitsElsewhere ||
      'An order from another country ($1) waits for its payment. To pay for it, choose that country again in your account.',
    nameOf(country),
  )

export const notPlacedElsewhere = (country: string) =>
  fillIn(
    getCommonStrings().orderNotPlacedElsewhere ||
      'Your order from another country ($1) was not placed, and nothing was charged.',
    nameOf(country),
  )

export const placedElsewhere = (country: string) =>
  fillIn(
    getCommonStrings().orderPlacedElsewhere || 'Your order from another country ($1) was placed',
    nameOf(country),
  )

export const notPaidYet = () =>
  getCommonStrings().orderNotPaidYet ||
  'We have not heard of your payment yet. That can take a while: you can come back later, and nothing is ordered twice.'

/** Why there is no order, as the service says it, or that there is none */
export function notPlaced(placing?: Placing): string {
  const messages = placing?.outcome === 'failed' ? placing.messages : []
  const { message } = messages.find(({ level }) => level === 'ERROR') ?? {}
  return failureText(message || getString('checkoutCommon', 'orderCreateFailedErrorMessage'))
}

/** What has come of an order that does not stand, for somebody who is not at the checkout any more */
export const textOf = (outcome: Placing | undefined): string =>
  !outcome || outcome.outcome === 'unknown' ? notKnown() : notPlaced(outcome)

/** An order without a number waits for its payment, as for a transfer. */
export const toBePaid =
  'Your order waits for your payment. As soon as that has arrived, you will get its number.'
