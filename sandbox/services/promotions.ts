/*
 * Prices a quantity of one product for the commerce platform and names the promotions that apply.
 * The handler checks the store, the caller and the body, then has priceSingle or priceSet work out
 * amounts for one piece before and after promotions. The quantity and a subscriber's share come in
 * afterwards, in facet. Every amount in the answer is therefore for the whole quantity.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import {
  type ChosenPart,
  mandatoryParts,
  offerOn,
  type Price,
  priceOf,
  priceOfParts,
} from '../world/catalogue/prices.ts'
import { findProduct, type Product } from '../world/catalogue/products.ts'
import { runs, salesFor } from '../world/catalogue/sales.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { markets } from '../world/markets.ts'
import type { World } from '../world/world.ts'
import { expectAccess } from './access.ts'
import { expectFields } from './expect.ts'

type Promotion = { offerId: string; promotionClass: string; discount: string; message: string }

/** What the commerce platform asks for a quantity of something, before and after its promotions */
export const promotionService: Service = ({ world }) => {
  const promotions = async (call: Call) => {
    const country = expectPlatform(call)
    // The token stands here without a scheme.
    const { authorization } = call.headers
    // A call without a token is priced for a visitor; a token that is there has to pass
    // expectAccess.
    const person = authorization ? expectAccess(world, authorization) : undefined
    const body = expectFields(await call.json(), {
      categoryId: 'list',
      quantity: 'text',
      productId: 'text',
      isSubscriptionIncludedInPromotion: 'flag',
      isFromBrowse: 'flag',
    })
    const { id = '' } = call.params
    const product = findProduct(id)
    if (!product || id !== body.productId) throw new Refusal(404, { error: `No product "${id}"` })
    // The quantity comes as text. "2" is accepted, while "1.5", "abc" and an empty text, which
    // turns into 0, are refused.
    const quantity = Number(body.quantity)
    if (!Number.isInteger(quantity) || quantity < 1)
      throw new Refusal(400, { error: `"${body.quantity}" is not a quantity` })

    // The list may be missing, so it is not among the expected fields above and is read as
    // unknown; readChosen does the checking.
    const chosen = readChosen((body as { skus?: unknown }).skus, product)
    // A set is priced from all the chosen parts. A single product uses just the first choice, or
    // its first variant if none was made.
    const answer = product.set
      ? priceSet(world, country, product, chosen)
      : priceSingle(world, country, product, chosen[0]?.sku ?? product.variants[0]?.sku ?? '')
    if (!answer) throw new Refusal(404, { error: `${id} has no price in ${country}` })

    // Preferred customers have a subscription, which makes all but sets cheaper for them.
    const isSubscriber = person?.accountType === 'PREF' && !product.set
    // This adds the promotion to the list; the amounts themselves are lowered in facet, by the
    // same 10%. Both have to change together.
    if (isSubscriber) answer.promotion.push(promotion('SUBSCRIBER', 10, subscriberMessage))
    const { before, after } = answer
    // Takes amounts for one piece. For a subscriber who orders 2 of something that went from 50 to
    // 40, the value and the original are 100 and the discounted amount is 2 × 40 × 0.9 = 72.
    const facet = (name: string, value: number, discounted: number) => {
      // The subscriber's share is taken off to the fraction, so that it can be added again.
      const exact = (amount: number) => Math.round(amount * quantity * 10_000) / 10_000
      return {
        [name]: {
          [name]: exact(value),
          [`${name}AfterDiscount`]: exact(discounted * (isSubscriber ? 0.9 : 1)),
          [`${name}Original`]: exact(value),
        },
      }
    }
    // GRP is the gap between retail and wholesale, so a piece at 50 and 40 has 10. The facets for
    // subscription points start from nine tenths of the normal points.
    const priceFacets = {
      ...facet('Regular Price', before.retail, after.retail),
      ...facet('Wholesale Price', before.wholesale, after.wholesale),
      ...facet('Member Price', before.wholesale, after.wholesale),
      ...facet('CV', before.points.cv, after.points.cv),
      ...facet('PV', before.points.pv, after.points.pv),
      ...facet('SB', before.points.sb, after.points.sb),
      ...facet('GRP', before.retail - before.wholesale, after.retail - after.wholesale),
      ...facet('Sub Retail Price', before.retailSubscription, before.retailSubscription),
      ...facet('Sub Wholesale Price', before.wholesaleSubscription, before.wholesaleSubscription),
      ...facet('Sub CV', before.points.cv * 0.9, after.points.cv * 0.9),
      ...facet('Sub PV', before.points.pv * 0.9, after.points.pv * 0.9),
      ...facet('Sub SB', before.points.sb * 0.9, after.points.sb * 0.9),
    }
    // The total is the discounted retail price for the whole quantity, whoever asks. Its key has
    // to match the one that facet puts together from the name.
    const priceAfterDiscount = priceFacets['Regular Price']?.['Regular PriceAfterDiscount']
    return {
      json: {
        totalValue: { priceAfterDiscount, priceFacets },
        promotion: answer.promotion,
        isSubscribeSaveEnabled: country === 'CA',
      },
    }
  }
  // The shorter path fits the base address that dataSource gives for Canada.
  return {
    'POST /commerce/orchestrationservices/storefront/catalogs/products/:id/promotions': promotions,
    'POST /commerce/apis/catalogs/products/:id/promotions': promotions,
  }
}

const subscriberMessage = '10% off for active subscriber'

/**
 * The percentage is sent as text, and without a message of its own a promotion of 20 reads "20%
 * off".
 */
const promotion = (offerId: string, percent: number, message = `${percent}% off`): Promotion => ({
  offerId,
  promotionClass: 'itemDiscount',
  discount: String(percent),
  message,
})

/** The market of a call, which has to name the platform's store there */
export function expectPlatform({ query }: Call): string {
  const locale = query.get('locale') ?? ''
  // The language must be in small letters, with an optional part after a hyphen, and the country
  // in two capitals: en_US and zh-hant_TW pass, en-US does not. A failed match leaves the country
  // empty.
  const [, country = ''] = /^[a-z]{2}(?:-[a-z]+)?_([A-Z]{2})$/.exec(locale) ?? []
  if (!country) throw new Refusal(400, { error: `"${locale}" is not a locale such as en_US` })
  const store = query.get('storeId')
  const market = markets.find(each => each.country === country)
  // A missing storeId is null, which differs from any text and from undefined too, so a market
  // without a store cannot be reached by leaving it out.
  if (!market || market.store !== store || !shopOf(country)?.commerce)
    throw new Refusal(404, { error: `The platform has no store "${store}" in ${country}` })
  return country
}

/** The SKUs that a price is asked for; in a set each is one of its parts. */
function readChosen(skus: unknown, product: Product): ChosenPart[] {
  // No list at all means no choice, and the callers then fall back to the first variant or the
  // mandatory parts.
  if (skus === undefined) return []
  if (!Array.isArray(skus)) throw new Refusal(400, { error: 'Field skus must be a list' })
  return skus.map(entry => {
    const { skuId, productId, type } = expectFields(entry, {
      skuId: 'text',
      productId: 'text',
      type: 'text',
    })
    const part = product.set?.parts.find(each => each.product.id === productId)
    // In a set the owner of the SKU is the part, otherwise the product itself. A product that is
    // not in the set leaves it undefined, and the comparison below refuses that.
    const owner = product.set ? part?.product : product
    if (type !== (product.set ? 'kit' : 'DEFAULT') || owner?.id !== productId)
      throw new Refusal(400, { error: `${productId} cannot be a "${type}" of ${product.id}` })
    if (!owner.variants.some(({ sku }) => sku === skuId))
      throw new Refusal(400, { error: `${productId} has no SKU "${skuId}"` })
    // How many pieces a part counts for comes from the set and is not read from the call.
    return { sku: skuId, quantity: part?.quantity ?? 1 }
  })
}

/**
 * What promotions can change. Subscription prices are not among it, which is why the handler takes
 * them from before.
 */
type Amounts = Pick<Price, 'retail' | 'wholesale' | 'points'>
type Priced = { before: Price; after: Amounts; promotion: Promotion[] }

function priceSingle(
  world: World,
  country: string,
  product: Product,
  sku: string,
): Priced | undefined {
  // The handler turns a missing price into a 404.
  const price = priceOf(world, country, sku)
  if (!price) return undefined
  const { retail, wholesale, retailSales, wholesaleSales, points, listPoints } = price
  const offer = offerOn(world, country, product, sku)
  const sales = salesFor(world, country, product, sku).filter(sale => runs(sale))
  // The points before are the list points and those after are the current ones. Retail and
  // wholesale fall back to the normal price separately, so a sale may lower just one of them.
  return {
    before: { ...price, points: listPoints },
    after: { retail: retailSales ?? retail, wholesale: wholesaleSales ?? wholesale, points },
    promotion: [
      ...sales.map(sale => promotion(sale.eventName, sale.retail ?? sale.wholesale ?? 0)),
      ...(offer ? [promotion(`OFFER-${product.id}`, offer)] : []),
    ],
  }
}

/** A fixed set has one price; one of chosen parts costs what they cost, less the set's discount. */
function priceSet(
  world: World,
  country: string,
  product: Product,
  chosen: ChosenPart[],
): Priced | undefined {
  // A fixed set ignores the choice, though readChosen has checked it. A set of free choice without
  // any chosen parts is priced by its mandatory ones.
  const parts = product.set?.fixed || chosen.length === 0 ? mandatoryParts(product) : chosen
  const after = priceOfParts(world, country, product, parts)
  // The 0 at the end stands in for the set's own discount, which gives the price before. A fixed
  // set has no such step, so before and after are the same object.
  const before = product.set?.fixed ? after : priceOfParts(world, country, product, parts, 0)
  if (!before || !after || !product.set) return undefined
  const { fixed, discount } = product.set
  const bundleOffer = promotion(`BUNDLE-${product.id}`, discount, 'Price Offer for Bundle')
  // A fixed set names no promotion, in line with its equal prices before and after.
  return { before, after, promotion: fixed ? [] : [bundleOffer] }
}
