import { findBuyer } from '@qv/services/cart/buyer'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { inHalfTheTime, longestReturnMs } from '@qv/services/cart/patience'
import { checkoutsWaitingCarts } from '@qv/services/cart/waitingCarts'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { createTurns } from '@qv/services/createTurns'
import { isFailure } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { getCartCountry, getMarket, isInMarket } from '../configuration/market'
import { addMessage, clearMessages, setMessages } from '../messages/messageStore'
import { toStepsWithoutOrdered } from '../sending/orderedCart'
import { findOrdered, forgetOrdered, getOrdered, keepOrdered } from '../sending/orderedCarts'
import { Cart } from './Cart'
import { type CartAnswer, type CartPlace, getCart, mergeCart, removeCart } from './cartClient'
import { setCart, setSignupInfo, useCartStore } from './cartStore'
import { getMessages, showLeftBehind } from './changeMessages'
import { dropHeld, getHeld, keep, loadFailed, setLoad, showHeld } from './heldCart'
import { moveAdditions } from './lateAdditions'
import { sendSteps } from './sendSteps'

/** Whatever asks for the cart or changes it, so that no answer is older than what is shown. */
export const inTurn = createTurns()

/** A visitor's products have not come into the account that is there now. */
let isLeftBehind = false

/** Whether whoever the cart was last loaded for is still there, such as a visitor who signs in */
let isSameVisitor = () => false

/**
 * Empties what the app shows of a cart, for somebody else or another market. The service keeps its
 * own.
 */
export function forgetCart() {
  dropHeld()
  isLeftBehind = false
  setCart(new Cart())
  setSignupInfo()
  useCartStore.setState({ version: -1, load: 'waiting' })
  clearMessages()
}
forgetWithPerson(() => {
  // A visitor's cart goes with them as they sign in, and so does why a change of it has failed.
  const unread = isSameVisitor() ? getMessages().filter(it => it.category === 'CART') : []
  forgetCart()
  setMessages(unread)
})

type OwnPlace = CartPlace & { saveAnonymousCartId: (id: string) => void }

/** Whose cart it is now. Requests take no longer than `timeLeft` says. */
export async function findPlace(timeLeft?: () => number): Promise<OwnPlace> {
  const buyer = await findBuyer()
  const market = getMarket()
  if (!buyer || !market) throw new Error('It is not known yet whose cart it is')
  const visitors = buyer.accountNumber
    ? undefined
    : await checkoutsWaitingCarts.ofVisitor(market.country)
  return {
    ...market,
    ...buyer,
    anonymousCartId: visitors?.id ?? '',
    saveAnonymousCartId: id => visitors?.save(id),
    timeLeft,
    isCurrent: () => buyer.isCurrent() && isInMarket(market),
  }
}

/**
 * Where a visitor's latest changes belong who has signed in meanwhile: in their own cart, as long as it has
 * not gone into the account. That one may have more of the same.
 */
export async function findVisitorsPlace(account: OwnPlace): Promise<OwnPlace> {
  const { accountNumber, country } = account
  const anonymousCartId = (await checkoutsWaitingCarts.waitingFor(accountNumber, country)).at(-1)
  if (!anonymousCartId) return account
  return { ...account, accountNumber: '', anonymousCartId, isCurrent: () => false }
}

/** Takes what was ordered last out of the account's cart, unless that has been done. */
async function removeOrdered(place: CartPlace): Promise<CartAnswer | undefined> {
  const ordered = await getOrdered(place.accountNumber, place.country)
  if (!ordered) return undefined
  const now = await getCart(place)
  const isOrdered = now.cart.id === ordered.id && now.version === ordered.version
  let left = isOrdered ? { cart: new Cart(), version: -1 } : now
  if (isOrdered && ordered.id) await removeCart(place, ordered.id)
  const steps = toStepsWithoutOrdered(left.cart, ordered)
  if (steps.length > 0) {
    keep(place, now)
    left = await sendSteps(place, steps)
  }
  await forgetOrdered(place.accountNumber, place.country)
  keep(place, left, { isOrdered: true })
  return left
}

/** A service that has failed gets another try at once; one that is slow gets it the next time. */
const tryToMerge = (place: CartPlace, id: string) =>
  mergeCart(place, id).catch(error => {
    if (isFailure(error, 'broken')) return mergeCart(place, id)
    throw error
  })

/**
 * Brings visitors' carts into the account for which they wait, and gives what it has then, if there was
 * something to do. A cart that does not come waits for another time, and the person learns that. Nothing
 * comes into a cart that was ordered.
 */
export async function merge(place: CartPlace): Promise<CartAnswer | undefined> {
  let merged = await removeOrdered(place)
  let isWhole = true
  const { accountNumber, country } = place
  for (const id of await checkoutsWaitingCarts.waitingFor(accountNumber, country)) {
    try {
      merged = await tryToMerge(inHalfTheTime(place), id)
      checkoutsWaitingCarts.forget(id)
      moveAdditions({ accountNumber: '', anonymousCartId: id, country }, place)
      keep(place, merged)
    } catch (error) {
      console.error("The visitor's cart did not reach the account", describeError(error))
      if (isFailure(error, 'notFound')) {
        // It has come already, or its service has thrown it away.
        checkoutsWaitingCarts.forget(id)
        continue
      }
      isWhole = false
      // The next one would have to wait as long.
      if (isFailure(error, 'offline')) break
    }
  }
  if (place.isCurrent()) {
    isLeftBehind = !isWhole
    showLeftBehind(isLeftBehind)
  }
  return merged
}

/** What the service has just now, without what was ordered already */
export async function readFresh(place: CartPlace): Promise<CartAnswer> {
  const answer = (await merge(place)) ?? (await getCart(place))
  keep(place, answer)
  return answer
}

async function readCart(timeLeft?: () => number): Promise<Cart> {
  const place = await findPlace(timeLeft)
  const { cart } = await readFresh(place)
  showHeld()
  if (!place.isCurrent()) throw new Error('It is not known any more whose cart it is')
  return cart
}

/**
 * Shows the right cart: the account's, or the one that the visitor has in this market. Whether it
 * could be had tells `load` in the store. Call it within `inTurn`.
 */
export async function loadCart(): Promise<void> {
  const isSameBuyer = rememberBuyer()
  isSameVisitor = checkoutsWaitingCarts.rememberVisitor()
  setLoad('waiting')
  setSignupInfo()
  try {
    await readCart()
  } catch (error) {
    console.error('The cart was not loaded', describeError(error))
    if (!isSameBuyer()) return
    setLoad('failed')
    const { genericErrorMessage } = getCommonStrings()
    addMessage(genericErrorMessage || 'Unable to load the cart', 'ERROR', 'CART', loadFailed)
  }
}

/**
 * Reads the cart again. If that fails, nothing is said and what is shown stays as it is. Call it
 * within `inTurn`.
 */
export const readCartAgain = (timeLeft?: () => number): Promise<void> =>
  readCart(timeLeft).then(
    () => {},
    error => console.error('The cart was not read again', describeError(error)),
  )

/** For whoever comes back to the app: another phone may have changed the cart of their account. */
export const readCartOnReturn = (): Promise<void> =>
  inTurn(async () => {
    const accountNumber = knownAccountNumber()
    const { load, itemCount } = useCartStore.getState()
    if (!accountNumber || load !== 'loaded') return
    // What was ordered stays in view until the thanks have taken it over. Then it may still have to leave
    // the service, or another phone could order it again.
    if (itemCount > 0 && findOrdered(accountNumber, getCartCountry())) return
    await readCartAgain(() => longestReturnMs)
  })

/** For whoever opens the cart: it may have changed elsewhere, or could not be had so far. */
export const refreshCart = (): Promise<void> =>
  inTurn(() => (useCartStore.getState().load === 'loaded' ? readCartAgain() : loadCart()))

/**
 * What the cart has just now, without what was ordered already. It rejects where its service does not
 * tell.
 */
export const readCartNow = (timeLeft?: () => number): Promise<Cart> =>
  inTurn(() => readCart(timeLeft))

export const hasLeftBehind = () => isLeftBehind

/** Another try for a visitor's products that have not come into the account */
export async function bringLeftBehind(timeLeft: () => number): Promise<void> {
  if (isLeftBehind) await readCart(timeLeft)
}

/** Prices and points depend on who is there, and that may be known later than what is in the cart. */
export const showPrices = () => setCart(useCartStore.getState().cart)

/**
 * Empties the account's cart after an order, and tells whether the service has done so. If not, that
 * is done before the cart is next read or changed.
 */
export function removeUserCart(): Promise<boolean> {
  const isSameBuyer = rememberBuyer()
  return inTurn(async () => {
    try {
      const place = await findPlace()
      // Somebody else may have signed in while this waited for its turn.
      if (!isSameBuyer()) return false
      const { accountNumber, country } = place
      if (!accountNumber) return true
      const { cart, version = -1 } = getHeld() ?? {}
      const known = await getOrdered(accountNumber, country)
      const ordered = known ?? { id: cart?.id, version, country }
      if (!known) await keepOrdered(accountNumber, ordered)
      if (ordered.id === cart?.id && ordered.version === version) {
        keep(place, { cart: new Cart(), version: -1 }, { isOrdered: true })
        if (place.isCurrent()) setSignupInfo()
        showHeld()
      }
      await removeOrdered(place)
      showHeld()
      return true
    } catch (error) {
      console.error('Failed to remove users cart', describeError(error))
      return false
    }
  })
}
