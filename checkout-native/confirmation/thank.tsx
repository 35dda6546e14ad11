import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { type Answer, createQuestion } from '@qv/mobile-ui/overlay/showOverlay'
import { appState } from '@qv/platform/appState'
import { type CommonStrings, commonStringsState } from '@qv/services/cms/commonStrings'
import { onTabsShown } from '@qv/services/navigation/firstPage'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { useSnapshot } from 'valtio'
import type { CheckoutRoutes } from '../navigation/screens'
import { getCartCountry } from '../services/configuration/market'
import { messageTexts } from '../services/messages/messageTexts'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { SentEnd } from '../services/sending/nextSent'
import type { Added, Kept, Outcome, Placed } from '../services/sending/placing'
import { findSent, follow } from '../services/sending/sentCarts'
import { giveBackPlace } from '../services/waitingRoom/giveBackPlace'
import { useFirstDelivery } from '../subscription/useFirstDelivery'
import { useShipTexts } from '../subscription/useSubscriptionHelper'
import { beginAnew } from './beginAnew'
import { notPlacedElsewhere, placedElsewhere, textOf, toBePaid, waitsElsewhere } from './orderTexts'
import { showConfirmation } from './showConfirmation'

type Navigation = Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>

/** The screen of the checkout in view, from which a confirmation can open */
let inView: Navigation | undefined
/** What was told already: several screens can wait for the same outcome. */
const told = new WeakSet<object>()
/** The same of what is kept until the person has read it, and can be told from there as well */
const toldKept = new Set<string>()

/**
 * What lies over the app until its person closes it. It goes with them: the next one would read the
 * number of an order that is not theirs.
 */
const unread = new Map<object | string, ReturnType<typeof createQuestion>>()
forgetWithPerson(() => {
  for (const { close } of unread.values()) close()
})
// What takes the place of the whole app has taken it away, perhaps before anybody has read it.
onTabsShown(() => {
  for (const { show } of unread.values()) show()
})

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

/**
 * Puts something about an order over whatever page is in view. The same is there once; where a change of
 * country or the like has taken it away unread, it comes again.
 */
function showAnywhere(about: object | string, draw: (answer: Answer) => ReactNode) {
  const question =
    unread.get(about) ??
    createQuestion(draw, { isLasting: true, closed: () => void unread.delete(about) })
  unread.set(about, question)
  question.show()
}

type Message = { title: string; message?: string }
type Describe = (texts: CommonStrings) => Message

type ToldProps = {
  /** Called when it is drawn, so that its words are in the language in which it is read. */
  describe: Describe
  close: () => void
}

function Told({ describe, close }: ToldProps) {
  const texts = useSnapshot(commonStringsState).commonStrings
  const closeButton = { text: texts.close || 'Close', isCancel: true, onButtonPress: close }
  return <CustomAlert {...describe(texts)} hideClose buttons={[closeButton]} />
}

const tellAnywhere = (about: object | string, describe: Describe) =>
  showAnywhere(about, answer => <Told describe={describe} close={answer()} />)

/** Leads to the summary, where people say what shall become of the order. */
function OrderWaits({ answer }: { answer: Answer }) {
  const openRoute = useOpenRoute()
  const { close, toTheOrder } = useSnapshot(commonStringsState).commonStrings
  const open = () => openRoute('Native Checkout', { screen: 'Order Summary', initial: false })
  return (
    <CustomAlert
      title={messageTexts.orderWaitsForPayment}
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

type ToTell = Pick<SentEnd, 'kind' | 'orderId' | 'isMonthly' | 'schedule'>
type ThanksProps = { end: ToTell; kept: Kept | undefined; close: () => void }

function Thanks({ end, kept, close }: ThanksProps) {
  const { kind, orderId, isMonthly, schedule = { first: null, monthly: null } } = end
  // The services of this country do not know the orders of another.
  const canWait = isMonthly && !schedule.type?.isImmediate && !findElsewhere(kept)
  const day = useFirstDelivery(canWait ? orderId : undefined)
  const { thanksText } = useShipTexts(day ? { ...schedule, first: day, monthly: day } : schedule)
  function describe(texts: CommonStrings): Message {
    const elsewhere = findElsewhere(kept)
    const placed = elsewhere
      ? placedElsewhere(elsewhere)
      : texts.orderPlaced || 'Your order was placed'
    const added = texts.orderAdded || 'Your products were added to your recurring order'
    const numbered =
      kind === 'added' || isMonthly
        ? texts.subscriptionNumber || 'Subscription number: $1'
        : texts.orderNumber || 'Order number: $1'
    const message = orderId ? fillIn(numbered, orderId) : texts.orderToBePaid || toBePaid
    return {
      title: kind === 'added' ? added : placed,
      message: isMonthly && thanksText ? `${message}\n\n${thanksText}` : message,
    }
  }
  return <Told describe={describe} close={close} />
}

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
  const failed = [...unread.keys()].filter(isFailed)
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
