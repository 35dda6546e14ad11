import { isOnPlatform } from '../configuration/commercePlatform'
import { getConfigurations } from '../configuration/configurationStore'
import { createTurns } from '../createTurns'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { hadNoAnswer, isFailure } from '../http/ServiceError'
import { describeError } from '../logging/describeError'
import { useAuthStore } from '../signIn/authStore'
import { followReturns } from '../useReturns'
import { addingTexts } from './addingTexts'
import type { CartBackend, CartCount, CartLine } from './CartBackend'
import { type CartOrder, isItemSubscriptionOnly, type SkuOrder } from './CartItem'
import { CloudCartBackend } from './CloudCartBackend'
import { getCartInUse } from './cartInUse'
import { getCartMarket } from './cartMarket'
import { type CartPlace, findCartPlace, platform } from './cartPlace'
import { newcomer, raiseCartVersion, showsThanks, useCartStore } from './cartStore'
import { followBuyer } from './followBuyer'
import { KrCartBackend } from './KrCartBackend'
import {
  findAdditions,
  forgetAdditions,
  isDoubtful,
  moveAdditions,
  noteCount,
  rememberAddition,
} from './lateAdditions'
import { adoptSession, MaraltCartBackend } from './MaraltCartBackend'
import { getMrlBodyFromItem, type MaraltCartLine } from './maraltCartLine'
import { type Clock, inHalfTheTime, longestReturnMs, restartClocks, withPatience } from './patience'
import { shopsWaitingCarts } from './waitingCarts'

/** Whatever asks for a cart or changes it, so that no answer is older than what is shown. */
const inTurn = createTurns()

function backendOf({ isOnPlatform, country }: CartPlace): CartBackend {
  if (isOnPlatform) return MaraltCartBackend
  return country === 'KR' ? KrCartBackend : CloudCartBackend
}

const logFailure = (error: unknown) =>
  console.error('The cart was not loaded', describeError(error))

/** Whose cart the store's `itemCount` is about; undefined until that is known. */
let counted: CartPlace | undefined
/** The latest question about the count has no answer, or none yet. */
let isCountMissing = false

/** Visitors' carts in which the latest answer found nothing: on the platform every visitor has one. */
const emptyCarts = new Set<string>()

/** The shop's page finds a visitor's cart by its id. That of the platform finds it by the session. */
const showVisitorsCart = (place: CartPlace, id = place.anonymousCartId) =>
  place.isCurrent() && useCartStore.setState({ anonymousCartId: place.isOnPlatform ? '' : id })

/** Has the cart page load again, for the cart of whoever is there now. */
const raiseVersion = (place: CartPlace) => place.isCurrent() && raiseCartVersion()

/** The count is dropped if the person or the market has changed. `added` of it are new. */
function keep(place: CartPlace, { itemCount, anonymousCartId }: CartCount, added?: number) {
  const { anonymousCartId: former } = place
  if (anonymousCartId !== undefined) place.saveAnonymousCartId(anonymousCartId)
  // The platform's page was told of a session that has run out.
  if (place.isOnPlatform && former && anonymousCartId !== former) raiseVersion(place)
  showVisitorsCart(place, anonymousCartId)
  emptyCarts[itemCount === 0 ? 'add' : 'delete'](place.anonymousCartId)
  if (!place.isCurrent() || itemCount === undefined) return
  counted = { ...place, anonymousCartId: anonymousCartId ?? place.anonymousCartId }
  isCountMissing = false
  noteCount(itemCount, added)
  useCartStore.setState({ itemCount })
}

async function load(place: CartPlace, added?: number) {
  isCountMissing = true
  const { itemCount } = useCartStore.getState()
  const answer = await backendOf(place).getCart(place)
  // What the cart page has told meanwhile is newer, if it still shows this cart.
  const isOld = place.isCurrent() && useCartStore.getState().itemCount !== itemCount
  keep(place, isOld ? { ...answer, itemCount: undefined } : answer, added)
  isCountMissing = false
}

/** Gives what the account has then, if anything came. A cart that does not come waits for another time. */
async function mergeFrom(country: string, place: CartPlace): Promise<CartCount | undefined> {
  let merged: CartCount | undefined
  for (const id of await shopsWaitingCarts.waitingFor(place.accountNumber, country)) {
    try {
      const backend = backendOf(place)
      // Without it, nobody could tell later what has come with the visitor's cart.
      const held = isDoubtful(id) ? (await backend.getCart(place)).itemCount : undefined
      const answer = await backend.mergeAnonymousCart({ ...place, anonymousCartId: id })
      if (!emptyCarts.has(id)) merged = answer
      shopsWaitingCarts.forget(id)
      if (held !== undefined) moveAdditions(id, place, held)
    } catch (error) {
      console.error("The visitor's cart did not reach the account", describeError(error))
      // The next one would have to wait as long.
      if (isFailure(error, 'offline')) break
    }
  }
  return merged
}

/** Who waits for so long is told what has not come yet. */
const slowMs = 1000

/** Brings the visitors' carts that wait for this account into it. */
async function merge(place: CartPlace): Promise<CartCount | undefined> {
  if (!place.accountNumber) return undefined
  await adoptSession().catch(logFailure)
  const country = place.isOnPlatform ? platform : place.country
  async function tellLeftBehind() {
    const waiting = await shopsWaitingCarts.waitingFor(place.accountNumber, country)
    const isLeftBehind = waiting.some(id => !emptyCarts.has(id))
    if (place.isCurrent()) useCartStore.setState({ isLeftBehind })
  }
  const timer = setTimeout(tellLeftBehind, slowMs)
  const merged = await mergeFrom(country, place)
  clearTimeout(timer)
  await tellLeftBehind()
  if (!merged) return undefined
  if (!showsThanks()) raiseVersion(place)
  counted = undefined
  keep(place, merged)
  return merged
}

async function synchronise() {
  isCountMissing = false
  const place = await findCartPlace()
  if (!place) return
  showVisitorsCart(place)
  const merged = await merge(place)
  if (merged?.itemCount === undefined) await load(place)
  // The platform can be reached from every market, and its session would not wait for long.
  if (!place.isOnPlatform) await mergeFrom(platform, { ...place, isOnPlatform: true })
}

/** Counts again what is in the cart, if `isMeant` says so of it. */
export const reload = (
  isMeant: (place: CartPlace) => boolean = () => true,
  timeLeft?: CartPlace['timeLeft'],
): Promise<void> =>
  inTurn(async () => {
    const place = await findCartPlace(timeLeft)
    if (place && isMeant(place)) await load(place)
  }).catch(logFailure)

const isMissing = () => isCountMissing || useCartStore.getState().isLeftBehind

/** Not while somebody may order on the cart page, which would load again with what comes. */
async function readAgain() {
  if (!useCartStore.getState().isPageInUse) await synchronise()
}

/** Another try at once for what has not come, for who opens or leaves the cart page, or asks for it */
export const readMissing = (): Promise<void> =>
  inTurn(async () => {
    if (isMissing()) await readAgain()
  }).catch(logFailure)

/** Another phone may have changed the cart of an account. Nobody sees this count while the other is in use. */
function countOnReturn() {
  const { isAuthenticated } = useAuthStore.getState()
  if (isAuthenticated && !isMissing() && getCartInUse().route === 'Checkout')
    void reload(undefined, () => longestReturnMs)
}

/** Shows the right cart from now on. */
export function followCart(): () => void {
  const returns = followReturns(countOnReturn)
  const end = followBuyer({
    nameCart: () =>
      `${getCartMarket()?.country} ${isOnPlatform()} ${useAuthStore.getState().isAuthenticated}`,
    forget() {
      counted = undefined
      useCartStore.setState({ itemCount: 0, anonymousCartId: '', ...newcomer })
    },
    readInputs: () => [
      getConfigurations(),
      getCartMarket()?.country,
      isOnPlatform(),
      // The maker's accounts have one cart for both, so the other may have changed it.
      useFeatureFlagStore.getState().isEnabled(toggles.nativeCart),
    ],
    synchronise,
    // Nobody sees this count while the app's own checkout is on.
    isMissing: () => isMissing() && getCartInUse().route === 'Checkout',
    readAgain,
    inTurn,
  })
  return () => {
    returns()
    end()
  }
}

const getKnownCount = () => (counted?.isCurrent() ? useCartStore.getState().itemCount : undefined)

const countOf = (lines: CartLine[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0)

/** Sends lines. Where no answer comes, the count tells whether they have arrived, now or at the next try. */
async function send(place: CartPlace, lines: CartLine[]): Promise<void> {
  if (getKnownCount() === undefined)
    await load(inHalfTheTime(place)).catch((error: unknown) => {
      // Nothing could tell later whether the lines have arrived.
      if (isFailure(error, 'offline')) throw error
      logFailure(error)
    })
  const before = getKnownCount()
  const known = counted ?? place
  counted = undefined
  let answer: CartCount
  try {
    answer = await backendOf(place).addToCart(place, lines)
  } catch (error) {
    if (!hadNoAnswer(error) || before === undefined) throw error
    rememberAddition(known, before, lines, isFailure(error, 'offline'))
    if (await isThere(place, lines).catch(() => false)) return
    throw error
  }
  const added = countOf(lines)
  keep(place, answer, added)
  if (answer.itemCount === undefined) await load(inHalfTheTime(place), added).catch(logFailure)
}

/** Whether all has come into the cart that a try without an answer was about. It is then forgotten. */
async function isThere(place: CartPlace, lines: CartLine[]): Promise<boolean> {
  if (findAdditions(lines).length === 0) return false
  await load(inHalfTheTime(place))
  if (!findAdditions(lines).some(it => it.isThere)) return false
  forgetAdditions(lines)
  return true
}

async function add(lines: CartLine[], isSamePerson: () => boolean): Promise<boolean> {
  // This code may have loaded after they had left.
  const isSameBuyer = isSamePerson() ? shopsWaitingCarts.rememberVisitor() : isSamePerson
  let isSent = false
  useCartStore.setState({ addingNote: undefined })

  async function make({ timeLeft }: Clock) {
    // Who has waited for this turn in vain has been told so.
    timeLeft()
    const place = await findCartPlace(timeLeft)
    // Somebody else may have signed in while this waited for its turn.
    if (!isSameBuyer()) return false
    if (!place) throw new Error('It is not known yet whose cart to add to')
    await merge(inHalfTheTime(place))
    if (await isThere(place, lines)) {
      if (isSameBuyer())
        useCartStore.setState({ addingNote: { text: addingTexts.addedAlready, isThere: true } })
      return false
    }
    forgetAdditions(lines)
    isSent = true
    await send(place, lines).catch(error => {
      if (!isFailure(error, 'refused') || place.accountNumber || !place.isCurrent()) throw error
      // The visitor's session may have run out. Their cart is read first now, which begins another.
      return send(place, lines)
    })
    raiseVersion(place)
    restartClocks()
    return true
  }

  try {
    return await withPatience(clock => inTurn(() => make(clock)))
  } catch (error) {
    console.error('Nothing was added to the cart', describeError(error))
    const mayCome = findAdditions(lines).some(it => it.isOffline)
    if (isSameBuyer())
      useCartStore.setState({
        error,
        addingNote: mayCome ? { text: addingTexts.addingNotKnown, isThere: false } : undefined,
      })
    // Of several products, some may have been added.
    if (isSent) void reload()
    return false
  }
}

export const addItemToCart = (
  { items, quantity = 1, vimbrelme, optionalBundleSkus }: CartOrder,
  isSameBuyer: () => boolean,
) =>
  add(
    [items].flat().map(item => ({
      sku: item.sku,
      quantity,
      oneTime: !isItemSubscriptionOnly(item),
      vimbrelme,
      maraltLine: getMrlBodyFromItem(item, quantity, optionalBundleSkus),
    })),
    isSameBuyer,
  )

export const addSkuToCart = (
  { sku, productId, quantity, oneTime, vimbrelme }: SkuOrder,
  isSameBuyer: () => boolean,
) => {
  const maraltLine: MaraltCartLine = {
    quantity,
    skus: [{ skuId: sku, productId, type: 'DEFAULT' }],
  }
  return add([{ sku, quantity, oneTime, vimbrelme, maraltLine }], isSameBuyer)
}
