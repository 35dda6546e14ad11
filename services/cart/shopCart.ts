import { getConfigurations } from '../configuration/configurationStore'
import { createTurns } from '../createTurns'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { hadNoAnswer } from '../http/ServiceError'
import { describeError } from '../logging/describeError'
import type { CartBackend, CartCount, CartLine } from './CartBackend'
import { type CartOrder, isItemSubscriptionOnly, type SkuOrder } from './CartItem'
import { CloudCartBackend } from './CloudCartBackend'
import { getCartInUse } from './cartInUse'
import { getCartMarket } from './cartMarket'
import { type CartPlace, findCartPlace, isOnPlatform, platform } from './cartPlace'
import { useCartStore } from './cartStore'
import { followBuyer } from './followBuyer'
import { KrCartBackend } from './KrCartBackend'
import { adoptSession, MaraltCartBackend } from './MaraltCartBackend'
import { getMrlBodyFromItem, type MaraltCartLine } from './maraltCartLine'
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

/** The shop's page finds a visitor's cart by its id. That of the platform finds it by the session. */
const showVisitorsCart = (place: CartPlace, id = place.anonymousCartId) =>
  place.isCurrent() && useCartStore.setState({ anonymousCartId: place.isOnPlatform ? '' : id })

/** The count is dropped if the person or the market has changed. */
function keep(place: CartPlace, { itemCount, anonymousCartId }: CartCount) {
  if (anonymousCartId !== undefined) place.saveAnonymousCartId(anonymousCartId)
  showVisitorsCart(place, anonymousCartId)
  if (!place.isCurrent() || itemCount === undefined) return
  counted = place
  isCountMissing = false
  useCartStore.setState({ itemCount })
}

async function load(place: CartPlace) {
  isCountMissing = true
  keep(place, await backendOf(place).getCart(place))
  isCountMissing = false
}

/** Has the cart page load again, for the cart of whoever is there now. */
const raiseVersion = (place: CartPlace) =>
  place.isCurrent() &&
  useCartStore.setState(({ cartVersion }) => ({ cartVersion: cartVersion + 1 }))

/** Gives what the account has then, if anything came. A cart that does not come waits for another time. */
async function mergeFrom(country: string, place: CartPlace): Promise<CartCount | undefined> {
  let merged: CartCount | undefined
  for (const id of await shopsWaitingCarts.waitingFor(place.accountNumber, country)) {
    try {
      merged = await backendOf(place).mergeAnonymousCart({ ...place, anonymousCartId: id })
      shopsWaitingCarts.forget(id)
    } catch (error) {
      console.error("The visitor's cart did not reach the account", describeError(error))
    }
  }
  return merged
}

/** Brings the visitors' carts that wait for this account into it. */
async function merge(place: CartPlace): Promise<CartCount | undefined> {
  if (!place.accountNumber) return undefined
  await adoptSession().catch(logFailure)
  // The platform can be reached from every market, and its session would not wait for long.
  const fromPlatform = await mergeFrom(platform, { ...place, isOnPlatform: true })
  const merged = place.isOnPlatform ? fromPlatform : await mergeFrom(place.country, place)
  if (!merged) return undefined
  counted = undefined
  keep(place, merged)
  raiseVersion(place)
  return merged
}

async function synchronise() {
  isCountMissing = false
  const place = await findCartPlace()
  if (!place) return
  showVisitorsCart(place)
  const merged = await merge(place)
  if (merged?.itemCount === undefined) await load(place)
  // The platform's page knows people by their tokens, whether or not there was something to merge.
  if (!merged && place.isOnPlatform && place.accountNumber) raiseVersion(place)
}

/** Counts again what is in the cart, if `isMeant` says so of it. */
export const reload = (isMeant: (place: CartPlace) => boolean = () => true): Promise<void> =>
  inTurn(async () => {
    const place = await findCartPlace()
    if (place && isMeant(place)) await load(place)
  }).catch(logFailure)

/** Shows the right cart from now on. */
export const followCart = () =>
  followBuyer({
    nameCart: () => `${getCartMarket()?.country} ${isOnPlatform()}`,
    forget() {
      counted = undefined
      useCartStore.setState({ itemCount: 0, anonymousCartId: '' })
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
    isMissing: () => isCountMissing && getCartInUse().route === 'Checkout',
    readAgain: synchronise,
    inTurn,
  })

const getKnownCount = () => (counted?.isCurrent() ? useCartStore.getState().itemCount : undefined)

/**
 * Sends lines, and never twice: where no answer comes, the count tells whether they have arrived.
 */
async function send(place: CartPlace, lines: CartLine[]): Promise<CartCount> {
  const backend = backendOf(place)
  if (getKnownCount() === undefined) await load(place).catch(logFailure)
  const before = getKnownCount()
  counted = undefined
  try {
    return await backend.addToCart(place, lines)
  } catch (error) {
    if (!hadNoAnswer(error) || before === undefined) throw error
    const now = await backend.getCart(place).catch(() => undefined)
    const added = lines.reduce((sum, { quantity }) => sum + quantity, 0)
    if (now?.itemCount !== before + added) throw error
    return now
  }
}

async function add(lines: CartLine[], isSameBuyer: () => boolean): Promise<boolean> {
  try {
    return await inTurn(async () => {
      const place = await findCartPlace()
      // Somebody else may have signed in while this waited for its turn.
      if (!isSameBuyer()) return false
      if (!place) throw new Error('It is not known yet whose cart to add to')
      await merge(place)
      const answer = await send(place, lines)
      keep(place, answer)
      if (answer.itemCount === undefined) await load(place).catch(logFailure)
      return true
    })
  } catch (error) {
    console.error('Nothing was added to the cart', describeError(error))
    if (isSameBuyer()) useCartStore.setState({ error })
    // Of several products, some may have been added.
    void reload()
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
