import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { noteChange, noteFailure } from '@qv/services/cart/changesUnderWay'
import { type Clock, GivenUp, restartClocks, withPatience } from '@qv/services/cart/patience'
import { checkoutsWaitingCarts } from '@qv/services/cart/waitingCarts'
import { hadNoAnswer, isFailure, ServiceError } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import type { CategoryType } from '../messages/Message'
import { setMessages } from '../messages/messageStore'
import type { Cart } from './Cart'
import { type CartChange, checkOf } from './cartSteps'
import { useCartStore } from './cartStore'
import {
  ChangeNotKnown,
  getMessages,
  showAddedAlready,
  showFailure,
  showNotKnown,
  showServiceMessages,
} from './changeMessages'
import {
  bringLeftBehind,
  findPlace,
  findVisitorsPlace,
  hasLeftBehind,
  inTurn,
  merge,
  readCartNow,
  readFresh,
} from './checkoutCart'
import { getHeld, keep, setLoad, whileBusy } from './heldCart'
import { hasLateAddition, moveAdditions, settleAdditions } from './lateAdditions'
import { sendSteps } from './sendSteps'

/**
 * "refused": the service does not do it. "failed": it has not said so, and another try may succeed.
 * "there": a former try had done it, so this one has done nothing.
 */
export type ChangeOutcome = 'made' | 'refused' | 'failed' | 'there'

/**
 * Shows what has come of a change without an answer, as soon as the cart can be read. If it was made
 * after all, the message that it failed is not true any more.
 */
async function readAfterwards(isSameBuyer: () => boolean, isMade?: (now: Cart) => boolean) {
  const failure = getMessages().at(-1)
  function takeBackIfMade(now: Cart) {
    if (isSameBuyer() && isMade?.(now)) setMessages(getMessages().filter(it => it !== failure))
  }
  try {
    takeBackIfMade(await readCartNow())
  } catch (error) {
    console.error('Nobody knows what has come of a change', describeError(error))
    if (!isSameBuyer()) return
    // So it is read when the person comes back to the app.
    setLoad('failed')
    const stop = useCartStore.subscribe(({ load }) => {
      if (load !== 'loaded') return
      stop()
      const held = getHeld()
      if (held) takeBackIfMade(held.cart)
    })
  }
}

async function make(change: CartChange, category: CategoryType): Promise<ChangeOutcome> {
  const isSamePerson = rememberBuyer()
  const isSameBuyer = checkoutsWaitingCarts.rememberVisitor()
  const read = getMessages()
  let steps = Array.isArray(change) ? change : []
  let owner = getHeld()?.place
  const isMade = checkOf(change)
  /** Of a former try nobody knows yet whether it has added the same. */
  let isOpen = hasLateAddition(owner, steps)

  async function send({ timeLeft, isOver, restart }: Clock): Promise<ChangeOutcome> {
    // Who has waited for its turn in vain has been told so.
    timeLeft()
    const found = await findPlace(timeLeft)
    const place = isSamePerson() ? found : await findVisitorsPlace(found)
    owner = place
    // Somebody else may have signed in while this waited for its turn.
    if (!isSameBuyer()) return 'failed'
    isOpen = hasLateAddition(place, steps)
    if (Array.isArray(change) && !isOpen) await merge(place)
    else {
      const { cart } = await readFresh(place)
      restart()
      timeLeft()
      isOpen = false
      if (!isSameBuyer()) return 'failed'
      if (!Array.isArray(change)) steps = change(cart)
      else if (settleAdditions(place, steps, cart)) {
        showAddedAlready(category)
        return 'there'
      }
      if (steps.length === 0) return 'made'
    }
    const answer = await sendSteps(place, steps, isMade)
    // It is kept by country, so this is right even if the person or the market has changed
    // meanwhile.
    const id = answer.cart.id ?? ''
    place.saveAnonymousCartId(id)
    // Who has been told that nobody knows will try again.
    if (isOver()) moveAdditions(place, { ...place, anonymousCartId: id })
    else settleAdditions(place, steps, answer.cart)
    keep(place, answer)
    if (place.isCurrent()) showServiceMessages(answer, category, read)
    restartClocks()
    return 'made'
  }

  return whileBusy(async () => {
    try {
      return await withPatience(clock => inTurn(() => send(clock)))
    } catch (error) {
      console.error('The cart was not changed', describeError(error))
      const isUnderWay = error instanceof GivenUp && hasLateAddition(owner, steps)
      if (isSameBuyer()) {
        if (isOpen || isUnderWay || error instanceof ChangeNotKnown) showNotKnown(category)
        else showFailure(error, steps, category)
        const failure = getMessages().at(-1)
        noteFailure(() => getMessages().some(it => it === failure))
      }
      if (!(error instanceof ServiceError) || hadNoAnswer(error))
        void readAfterwards(isSameBuyer, isMade)
      return isFailure(error, 'rejected') ? 'refused' : 'failed'
    }
  })
}

/** As `changeCart`, for whoever wants to know whether the same change can be tried again */
export const tryToChangeCart = (
  change: CartChange,
  category: CategoryType,
): Promise<ChangeOutcome> =>
  noteChange(make(change, category), outcome => outcome === 'made' || outcome === 'there')

/** Whether `finishChanges` has something to wait for */
export const isChanging = (): boolean => useCartStore.getState().isBusy || hasLeftBehind()

/**
 * Resolves once all changes so far have ended. A visitor's products that have not come into the account
 * get another try first.
 */
export const finishChanges = (): Promise<void> =>
  whileBusy(() =>
    withPatience(({ timeLeft }) => inTurn(() => bringLeftBehind(timeLeft))).catch(error =>
      console.error('The cart was not read in time', describeError(error)),
    ),
  )

/**
 * Changes the cart, and tells whether that succeeded. It never rejects: what went wrong stands among
 * the messages of the category, and the cart is shown as the service last knew it.
 */
export const changeCart = async (change: CartChange): Promise<boolean> =>
  (await tryToChangeCart(change, 'CART')) === 'made'
