import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { type Answer, showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { appState } from '@qv/platform/appState'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { CheckoutRoutes } from '../navigation/screens'
import { getCartCountry } from '../services/configuration/market'
import type { SentEnd } from '../services/sending/nextSent'
import type { Added, Kept, Outcome, Placed } from '../services/sending/placing'
import { findSent, follow } from '../services/sending/sentCarts'
import { giveBackPlace } from '../services/waitingRoom/giveBackPlace'
import { beginAnew } from './beginAnew'
import {
  notPlacedElsewhere,
  placedElsewhere,
  textOf,
  toBePaid,
  waitsElsewhere,
  waitsForPayment,
} from './orderTexts'
import { showConfirmation } from './showConfirmation'

type Navigation = Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>

/** The screen of the checkout in view, from which a confirmation can open */
let inView: Navigation | undefined
/** What was told already: several screens can wait for the same outcome. */
const told = new WeakSet<object>()
/** The same of what is kept until the person has read it, and can be told from there as well */
const toldKept = new Set<string>()

/** From now on thanks open from this screen, until the function that it gives back is called. */
export function thankFrom(navigation: Navigation): () => void {
  inView = navigation
  return () => {
    if (inView === navigation) inView = undefined
  }
}

/** For each screen on which people wait for their order, or can send one */
export function useThanks() {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const isInView = useIsFocused()
  useEffect(() => (isInView ? thankFrom(navigation) : undefined), [isInView, navigation])
}

/** False if it was told before. */
function takeTurn(end: object, kept?: Kept): boolean {
  const key = JSON.stringify(kept)
  if (told.has(end) || (kept && toldKept.has(key))) return false
  told.add(end)
  if (!kept) return true
  toldKept.add(key)
  const forget = () => void follow(kept, { kind: 'told', id: kept.id })
  // Nobody reads it while the app lies in the background, where the phone may close it.
  if (appState.current === 'active') forget()
  else {
    const changes = appState.onChange(now => {
      if (now !== 'active') return
      changes.remove()
      forget()
    })
  }
  return true
}

/** Tells something about an order, wherever the person is by now. */
function tellAnywhere(title: string, message?: string) {
  const { close } = getCommonStrings()
  showOverlay(answer => (
    <CustomAlert
      title={title}
      message={message}
      hideClose
      buttons={[{ text: close || 'Close', isCancel: true, onButtonPress: answer() }]}
    />
  ))
}

/** Leads to the summary, where people say what shall become of the order. */
function OrderWaits({ answer }: { answer: Answer }) {
  const openRoute = useOpenRoute()
  const { close, toTheOrder } = getCommonStrings()
  const open = () => openRoute('Native Checkout', { screen: 'Order Summary', initial: false })
  return (
    <CustomAlert
      title={waitsForPayment()}
      hideClose
      buttons={[
        { text: toTheOrder || 'To the order', onButtonPress: answer(open) },
        {
          text: close || 'Close',
          variant: 'outlined',
          isCancel: true,
          onButtonPress: answer(),
        },
      ]}
    />
  )
}

/**
 * The country of an order, if the person buys in another one by now: then the cart that they see was not
 * ordered.
 */
const findElsewhere = (kept?: Kept): string | undefined =>
  kept?.country === getCartCountry() ? undefined : kept?.country

type ToTell = Pick<SentEnd, 'kind' | 'orderId' | 'isMonthly'>

/** Thanks over whatever page is in view. Nobody comes to the confirmation, which ends the queue. */
function tellThanks({ kind, orderId, isMonthly }: ToTell, kept?: Kept) {
  const texts = getCommonStrings()
  const elsewhere = findElsewhere(kept)
  const placed = elsewhere
    ? placedElsewhere(elsewhere)
    : texts.orderPlaced || 'Your order was placed'
  const added = texts.orderAdded || 'Your products were added to your recurring order'
  const numbered =
    kind === 'added' || isMonthly
      ? texts.subscriptionNumber || 'Subscription number: $1'
      : texts.orderNumber || 'Order number: $1'
  tellAnywhere(
    kind === 'added' ? added : placed,
    orderId ? fillIn(numbered, orderId) : texts.orderToBePaid || toBePaid,
  )
  giveBackPlace(kept?.country, kept?.id)
}

/** Says again what the confirmation in view has said. */
let confirmed: (() => void) | undefined
// It goes with the session, perhaps before anybody has read it.
keepUnsent(() => confirmed)
forgetWithPerson(() => {
  confirmed = undefined
})

/** For each confirmation, as long as it is open */
export const useConfirmed = () =>
  useEffect(() => {
    const own = confirmed
    return () => {
      if (confirmed === own) confirmed = undefined
    }
  }, [])

/**
 * Thanks for a cart that was ordered, once, with the confirmation or over whatever page is in view.
 */
export function thank(done: Placed | Added) {
  const { kept } = done
  // It may be forgotten as soon as it is told.
  const end = kept && findSent(kept).ends.find(({ id }) => id === kept.id)
  if (!takeTurn(done, kept)) return
  const isOther = findElsewhere(kept) !== undefined
  const orderId = done.outcome === 'added' ? done.orderId : (done.order.orderId ?? undefined)
  const tell = () => tellThanks({ kind: done.outcome, orderId, isMonthly: end?.isMonthly }, kept)
  if (inView && !isOther) {
    confirmed = tell
    return showConfirmation(inView, done)
  }
  tell()
  if (!isOther) void beginAnew()
}

/** Thanks that the person has not read yet, as when the phone closed the app before. */
export function thankLate(kept: Kept, end: ToTell) {
  if (takeTurn(kept, kept)) tellThanks(end, kept)
}

/** The page in view says itself that an order waits for its payment. */
export const keepOffered = (end: object) => void told.add(end)

function tellOpen(end: Exclude<Outcome, Placed | Added>) {
  if (end && !takeTurn(end)) return
  const isToPay = end?.outcome === 'toPay'
  const { country = getCartCountry() } = isToPay || end?.outcome === 'failed' ? end : {}
  if (country !== getCartCountry())
    return tellAnywhere(isToPay ? waitsElsewhere(country) : notPlacedElsewhere(country))
  if (isToPay) showOverlay(answer => <OrderWaits answer={answer} />)
  else tellAnywhere(textOf(end))
}

/** What has come of a cart that was sent, once, for somebody who does not wait where it was sent */
export function tellEnd(end: Outcome) {
  if (end?.outcome === 'placed' || end?.outcome === 'added') return thank(end)
  // A page that waits for the same answer comes first, and offers the payment itself.
  if (end?.outcome === 'toPay') setTimeout(() => tellOpen(end))
  else tellOpen(end)
}
