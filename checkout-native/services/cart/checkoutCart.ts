import { findBuyer } from '@qv/services/cart/buyer'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { createTurns } from '@qv/services/createTurns'
import { hadNoAnswer, isFailure, ServiceError } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { getMarket, isInMarket } from '../configuration/market'
import type { CategoryType, Message } from '../messages/Message'
import {
  addMessage,
  clearMessages,
  setMessages,
  showMessage,
  useMessageStore,
} from '../messages/messageStore'
import { Cart } from './Cart'
import {
  type CartAnswer,
  type CartPlace,
  type CartStep,
  getCart,
  mergeCart,
  removeCart,
  updateCart,
} from './cartClient'
import { setCart, setSignupInfo, useCartStore } from './cartStore'
import { forgetOrdered, getOrdered, keepOrdered, toStepsWithoutOrdered } from './orderedCarts'
import { getVisitorsCartId, saveVisitorsCartId } from './visitorsCarts'

/** Whatever asks for the cart or changes it, so that no answer is older than what is shown. */
export const inTurn = createTurns()

/** What the service last said, and about whose cart */
let held: (CartAnswer & { place: CartPlace }) | undefined
/** The cart as it was last shown for that */
let shown: Cart | undefined
/** Changes that have not ended yet */
let waiting = 0

/**
 * Empties what the app shows of a cart, for somebody else or another market. The service keeps its
 * own.
 */
export function forgetCart() {
  held = undefined
  shown = undefined
  setCart(new Cart())
  setSignupInfo()
  useCartStore.setState({ version: -1, load: 'waiting' })
  clearMessages()
}
forgetWithPerson(forgetCart)

async function findPlace(): Promise<CartPlace> {
  const buyer = await findBuyer()
  const market = getMarket()
  if (!buyer || !market) throw new Error('It is not known yet whose cart it is')
  return {
    ...market,
    ...buyer,
    anonymousCartId: await getVisitorsCartId(market.country),
    isCurrent: () => buyer.isCurrent() && isInMarket(market),
  }
}

/** The message that the cart could not be loaded goes as soon as it is asked for again. */
function setLoad(load: 'waiting' | 'loaded' | 'failed') {
  if (useCartStore.getState().load === 'failed') clearMessages(['CART'])
  useCartStore.setState({ load })
}

/** Drops the answer if that person has left, or has changed the market, since it was asked for. */
function keep(place: CartPlace, answer: CartAnswer) {
  if (!place.isCurrent()) return
  held = { ...answer, place }
  setLoad('loaded')
}

/** A screen that shows a change ahead of its answer keeps showing it while more are on their way. */
function showHeld() {
  const isAhead = shown && useCartStore.getState().cart !== shown
  if (!held?.place.isCurrent() || (isAhead && waiting > 0)) return
  setCart(held.cart)
  shown = useCartStore.getState().cart
  useCartStore.setState({ version: held.version })
}

/** Takes what was ordered last out of the account's cart, unless that has been done. */
async function removeOrdered(place: CartPlace): Promise<void> {
  const ordered = await getOrdered(place.accountNumber, place.country)
  if (!ordered) return
  const now = await getCart(place)
  const isOrdered = now.cart.id === ordered.id && now.version === ordered.version
  let left = isOrdered ? { cart: new Cart(), version: -1 } : now
  if (isOrdered && ordered.id) await removeCart(place, ordered.id)
  const steps = toStepsWithoutOrdered(left.cart, ordered)
  if (steps.length > 0) {
    keep(place, now)
    left = await send(place, steps)
  }
  await forgetOrdered(place.accountNumber, place.country)
  keep(place, left)
}

/**
 * Brings a visitor's cart into the account, and gives the place without it. Until that succeeds, it
 * stays for another time. Nothing comes into a cart that was ordered.
 */
async function merge(place: CartPlace): Promise<CartPlace> {
  await removeOrdered(place)
  if (!place.accountNumber || !place.anonymousCartId) return place
  try {
    keep(place, await mergeCart(place))
    saveVisitorsCartId(place.country, '')
    return { ...place, anonymousCartId: '' }
  } catch (error) {
    console.error("The visitor's cart did not reach the account", describeError(error))
    return place
  }
}

async function readCart() {
  const place = await findPlace()
  const merged = await merge(place)
  if (merged === place) keep(place, await getCart(place))
  showHeld()
}

/**
 * Shows the right cart: the account's, or the one that the visitor has in this market. Whether it
 * could be had tells `load` in the store. Call it within `inTurn`.
 */
export async function loadCart(): Promise<void> {
  const isSameBuyer = rememberBuyer()
  setLoad('waiting')
  setSignupInfo()
  try {
    await readCart()
  } catch (error) {
    console.error('The cart was not loaded', describeError(error))
    if (!isSameBuyer()) return
    setLoad('failed')
    const { genericErrorMessage } = getCommonStrings()
    showMessage(genericErrorMessage || 'Unable to load the cart', 'ERROR', 'CART')
  }
}

/**
 * Reads the cart again. If that fails, nothing is said and what is shown stays as it is. Call it
 * within `inTurn`.
 */
export const readCartAgain = (): Promise<void> =>
  readCart().catch(error => console.error('The cart was not read again', describeError(error)))

/** For whoever opens the cart: it may have changed elsewhere, or could not be had so far. */
export const refreshCart = (): Promise<void> =>
  inTurn(() => (useCartStore.getState().load === 'loaded' ? readCartAgain() : loadCart()))

/**
 * What the cart has just now, without what was ordered already. It rejects where its service does not
 * tell.
 */
export const readCartNow = (): Promise<Cart> =>
  inTurn(async () => {
    await readCart()
    if (!held?.place.isCurrent()) throw new Error('It is not known any more whose cart it is')
    return held.cart
  })

/** Prices and points depend on who is there, and that may be known later than what is in the cart. */
export const showPrices = () => setCart(useCartStore.getState().cart)

/** What a cart has of that which some steps are about */
function tellOf({ lineItems, scanCards = [] }: Cart, steps: CartStep[]): string {
  const lines = lineItems.filter(({ sku }) => steps.some(step => 'sku' in step && step.sku === sku))
  const cards = steps.some(step => 'scanCard' in step) ? scanCards : []
  return JSON.stringify([
    lines.map(({ sku, oneTime, quantity }) => [sku, oneTime, quantity]),
    cards.map(({ scanNumber }) => scanNumber),
  ])
}

/**
 * Sends a change, and never twice: where no answer comes, the cart itself tells whether it has
 * arrived.
 */
async function send(place: CartPlace, steps: CartStep[]): Promise<CartAnswer> {
  const before = held?.place.isCurrent() ? held : await getCart(place).catch(() => undefined)
  try {
    return await updateCart(place, steps, before?.version ?? -1)
  } catch (error) {
    if (!hadNoAnswer(error)) throw error
    const now = await getCart(place).catch(() => undefined)
    if (now) keep(place, now)
    else if (place.isCurrent()) setLoad('failed')
    // Somebody else may have changed the cart, so its version does not say whose change it was.
    if (now && before && tellOf(now.cart, steps) !== tellOf(before.cart, steps)) return now
    throw error
  }
}

const getMessages = () => useMessageStore.getState().messages

const generalFailure = () =>
  getCommonStrings().genericErrorMessage || 'Failed to update persisted cart'

/**
 * What the service has to say about a change, in place of what the person had read when they made
 * it. What has come since, such as why the change before was refused, is still to be read.
 */
function showServiceMessages(
  { messages }: CartAnswer,
  category: CategoryType,
  read: readonly Message[],
) {
  if (!Array.isArray(messages)) return
  setMessages(getMessages().filter(it => it.category !== category || !read.includes(it)))
  for (const { type, message } of messages) {
    if (type === 'ERROR') addMessage(message || generalFailure(), type, category)
    else if (message) addMessage(message, 'INFO', category)
  }
}

/** A refused change comes with its reason, in the person's language. */
type Refusal = { messages?: { message?: string }[] }

function showFailure(error: unknown, steps: CartStep[], category: CategoryType) {
  const { messages } = ((error instanceof ServiceError && error.answer) || {}) as Refusal
  const reason = Array.isArray(messages) && messages[0]?.message
  const isAdding = steps.every(step => step.action === 'add' && step.quantity > 0)
  const general = isAdding
    ? getCommonStrings().errorAddingCart || 'Unable to add product to cart'
    : generalFailure()
  showMessage(reason || general, 'ERROR', category)
}

/** "refused": the service does not do it. "failed": it has not said so, and another try may succeed. */
export type ChangeOutcome = 'made' | 'refused' | 'failed'

/** As `changeCart`, for whoever wants to know whether the same change can be tried again */
export async function tryToChangeCart(
  steps: CartStep[],
  category: CategoryType,
): Promise<ChangeOutcome> {
  const isSameBuyer = rememberBuyer()
  const read = getMessages()
  waiting += 1
  useCartStore.setState({ isBusy: true })
  try {
    return await inTurn(async () => {
      const found = await findPlace()
      // Somebody else may have signed in while this waited for its turn.
      if (!isSameBuyer()) return 'failed'
      const place = await merge(found)
      const answer = await send(place, steps)
      // It is kept by country, so this is right even if the person or the market has changed
      // meanwhile.
      if (!place.accountNumber) saveVisitorsCartId(place.country, answer.cart.id ?? '')
      keep(place, answer)
      if (place.isCurrent()) showServiceMessages(answer, category, read)
      return 'made'
    })
  } catch (error) {
    console.error('The cart was not changed', describeError(error))
    if (isSameBuyer()) showFailure(error, steps, category)
    return isFailure(error, 'rejected') ? 'refused' : 'failed'
  } finally {
    waiting -= 1
    useCartStore.setState({ isBusy: waiting > 0 })
    showHeld()
  }
}

/**
 * Changes the cart, and tells whether that succeeded. It never rejects: what went wrong stands among
 * the messages of the category, and the cart is shown as the service last knew it.
 */
export const changeCart = async (steps: CartStep[]): Promise<boolean> =>
  (await tryToChangeCart(steps, 'CART')) === 'made'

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
      const { cart, version = -1 } = held?.place.isCurrent() ? held : {}
      const known = await getOrdered(accountNumber, country)
      const ordered = known ?? { id: cart?.id, version, country }
      if (!known) await keepOrdered(accountNumber, ordered)
      if (ordered.id === cart?.id && ordered.version === version) {
        keep(place, { cart: new Cart(), version: -1 })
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
