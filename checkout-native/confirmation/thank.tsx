import { appState } from '@qv/platform/appState'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { CheckoutRoutes } from '../navigation/screens'
import { getCartCountry } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Added, Kept, Outcome, Placed } from '../services/sending/placing'
import { findSent, follow } from '../services/sending/sentCarts'
import { giveBackPlace } from '../services/waitingRoom/giveBackPlace'
import { beginAnew } from './beginAnew'
import { type Describe, OrderWaits, Thanks, Told, type ToTell } from './OrderNews'
import { findElsewhere, notPlacedElsewhere, textOf, waitsElsewhere } from './orderTexts'
import { findUnread, showAnywhere } from './showAnywhere'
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

/** Whether the page in view asks by itself what has come of the last order. */
export const isAskedInView = (): boolean => inView !== undefined

/** For each screen on which people wait for their order, or can send one */
export function useThanks() {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const isInView = useIsFocused()
  useEffect(() => (isInView ? thankFrom(navigation) : undefined), [isInView, navigation])
}

/** False if it was told before. */
function takeTurn(end: object): boolean {
  if (told.has(end)) return false
  told.add(end)
  return true
}

const keyOf = ({ accountNumber, country, id }: Kept) => JSON.stringify([accountNumber, country, id])

/** The person has read it, so that it need not be kept any longer. */
function keepTold(kept: Kept) {
  toldKept.add(keyOf(kept))
  void follow(kept, { kind: 'told', id: kept.id })
}

/** Nobody reads it while the app lies in the background, where the phone may close it. */
function keepToldInFront(kept: Kept) {
  if (appState.current === 'active') return keepTold(kept)
  toldKept.add(keyOf(kept))
  const changes = appState.onChange(now => {
    if (now !== 'active') return
    changes.remove()
    keepTold(kept)
  })
}

const tellAnywhere = (about: object | string, describe: Describe) =>
  showAnywhere(about, answer => <Told describe={describe} close={answer()} />)

/** Thanks over whatever page is in view. Nobody comes to the confirmation, which ends the queue. */
function tellThanks(end: ToTell, kept?: Kept) {
  showAnywhere(kept ? keyOf(kept) : {}, answer => (
    <Thanks end={end} kept={kept} close={answer(kept && (() => keepTold(kept)))} />
  ))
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

const isTold = (kept: Kept) => toldKept.has(keyOf(kept))

/** Whoever has left since learns it when they are back. */
const isOfAnother = ({ accountNumber }: Kept) => accountNumber !== knownAccountNumber()

/**
 * Thanks for a cart that was ordered, once, with the confirmation or over whatever page is in view.
 */
export function thank(done: Placed | Added) {
  const { kept } = done
  if (kept && (isOfAnother(kept) || isTold(kept))) return
  if (!takeTurn(done)) return
  // It may be forgotten as soon as it is told.
  const end = kept && findSent(kept).ends.find(({ id }) => id === kept.id)
  const isOther = findElsewhere(kept) !== undefined
  const orderId = done.outcome === 'added' ? done.orderId : (done.order.orderId ?? undefined)
  const tell = () => tellThanks({ ...end, kind: done.outcome, orderId }, kept)
  if (inView && !isOther) {
    if (kept) keepToldInFront(kept)
    confirmed = tell
    return showConfirmation(inView, done)
  }
  tell()
  if (!isOther) void beginAnew({ isConfirmed: false })
}

/** Thanks that the person has not read yet, as when the phone closed the app before. */
export function thankLate(kept: Kept, end: ToTell) {
  if (isOfAnother(kept) || isTold(kept)) return
  tellThanks(end, kept)
  // If the person's session ended just as it was placed, they are back with what they had chosen for it.
  const isOver = useCheckoutStore.getState().sentChoices && !findSent(kept).open
  if (isOver && !findElsewhere(kept)) void beginAnew({ isConfirmed: false })
}

/** The page in view says itself that an order waits for its payment. */
export const keepOffered = (end: object) => void told.add(end)

type Open = Exclude<Outcome, Placed | Added>

function showOpen(end: Open) {
  const isToPay = end?.outcome === 'toPay'
  const { country = getCartCountry() } = isToPay || end?.outcome === 'failed' ? end : {}
  const about = end ?? {}
  if (country !== getCartCountry())
    return tellAnywhere(about, () => ({
      title: isToPay ? waitsElsewhere(country) : notPlacedElsewhere(country),
    }))
  // There is one at most, and it may be asked for more than once.
  if (isToPay) showAnywhere('toPay', answer => <OrderWaits answer={answer} />)
  else tellAnywhere(about, () => ({ title: textOf(end) }))
}

const isFailed = (about: object | string): about is NonNullable<Open> =>
  typeof about === 'object' && 'outcome' in about && about.outcome === 'failed'

// All else is asked for again, or kept on the phone.
keepUnsent(() => {
  const failed = findUnread().filter(isFailed)
  return failed.length ? () => failed.forEach(showOpen) : undefined
})

function tellOpen(end: Open) {
  if (!end || takeTurn(end)) showOpen(end)
}

/** What has come of a cart that was sent, once, for somebody who does not wait where it was sent */
export function tellEnd(end: Outcome) {
  if (end?.outcome === 'placed' || end?.outcome === 'added') return thank(end)
  // A page that waits for the same answer comes first, and offers the payment itself.
  if (end?.outcome !== 'toPay') return tellOpen(end)
  const { isCurrent } = currentSession()
  setTimeout(() => isCurrent() && tellOpen(end))
}
