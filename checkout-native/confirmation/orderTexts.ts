import { fillIn } from '@qv/mobile-ui/base/fillIn'
import {
  getCountries,
  getLocalization,
  LocalizationFormat,
} from '@qv/services/localization/localization'
import { getCartCountry } from '../services/configuration/market'
import { messageTexts } from '../services/messages/messageTexts'
import type { Kept, Placing } from '../services/sending/placing'
import { getString } from '../services/strings/stringsStore'
import { failureText } from '../summary/checkOrderMessages'

/**
 * The country of an order, if the person buys in another one by now: then the cart that they see was not
 * ordered.
 */
export const findElsewhere = (kept?: Kept): string | undefined =>
  kept?.country === getCartCountry() ? undefined : kept?.country

function nameOf(country: string): string {
  const countries = getCountries(getLocalization(LocalizationFormat.JUST_LANGUAGE))
  return countries.find(({ value }) => value === country)?.label ?? country
}

/** For an order of another country: the services of this one have no page on which to go on with it. */
export const waitsElsewhere = (country: string) =>
  fillIn(messageTexts.orderWaitsElsewhere, nameOf(country))

export const notPlacedElsewhere = (country: string) =>
  fillIn(messageTexts.orderNotPlacedElsewhere, nameOf(country))

export const placedElsewhere = (country: string) =>
  fillIn(messageTexts.orderPlacedElsewhere, nameOf(country))

/** Why there is no order, as the service says it, or that there is none */
export function notPlaced(placing?: Placing): string {
  const messages = placing?.outcome === 'failed' ? placing.messages : []
  const { message } = messages.find(({ level }) => level === 'ERROR') ?? {}
  return failureText(message || getString('checkoutCommon', 'orderCreateFailedErrorMessage'))
}

/** What has come of an order that does not stand, for somebody who is not at the checkout any more */
export const textOf = (outcome: Placing | undefined): string =>
  !outcome || outcome.outcome === 'unknown' ? messageTexts.orderNotKnown : notPlaced(outcome)

/** An order without a number waits for its payment, as for a transfer. */
export const toBePaid =
  'Your order waits for your payment. As soon as that has arrived, you will get its number.'
