/*
 * Turns catalogue products into the records that GraphQL answers with. wireProduct adds the
 * variants and, for a set, the bundle; the parts of a set go through wireProduct again, so a
 * record can nest. Stock, prices, pictures and sale texts come from helpers whose results are
 * spread into the record, where a later spread or field replaces an earlier one of the same name.
 * The view carries the place, language and quantity through all of this.
 */
import type { FilmName } from '../pictures/films.ts'
import { video } from '../videos/index.ts'
import { categoryOf, wayTo } from '../world/catalogue/categories.ts'
import { focuses } from '../world/catalogue/focuses.ts'
import {
  hasLabel,
  hasPicture,
  hasVariantList,
  hasWholesale,
  isSoldIn,
} from '../world/catalogue/gaps.ts'
import { generalTexts } from '../world/catalogue/generalTexts.ts'
import type { KindName } from '../world/catalogue/kinds.ts'
import { type Price, priceOf } from '../world/catalogue/prices.ts'
import type { Part, Product, Variant } from '../world/catalogue/products.ts'
import { isSubscribable, mostOf, scanCardsFor } from '../world/catalogue/purchase.ts'
import { runs, salesFor } from '../world/catalogue/sales.ts'
import { scatter } from '../world/catalogue/selection.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { available, type Stock, stockOf, stockOfSet } from '../world/catalogue/stock.ts'
import { type Language, say, type Words } from '../world/catalogue/words.ts'
import { findMarket } from '../world/markets.ts'
import { pricingJson } from './pricingJson.ts'
import { contentOf, picture } from './productContent.ts'
import type { View } from './shopPlace.ts'

// Most fields are functions: GraphQL calls only those that a query asks for.

export function wireProduct(product: Product, view: View) {
  const { origin, country, language } = view
  const { title, set, line } = product
  // Null for the whole list means that the product shows none. A single variant that is not sold
  // in the country becomes null in its place, so the others keep their positions.
  const variants = hasVariantList(product)
    ? product.variants.map(variant =>
        isSoldIn(variant, country) ? wireVariant(product, variant, view) : null,
      )
    : null
  return {
    ...contentOf(product, view),
    id: product.id,
    slug: product.slug,
    title: say(title, language),
    secondaryTitle: line.brand,
    variantSelectLabel: product.choice && say(product.choice, language),
    variants,
    bundle: set && (() => wireSet(product, view)),
    categories: () => categoriesOf(product, language),
    productDataSource: dataSource(view),
    productImages: imagesOf(product, set ? product.id : (product.variants[0]?.sku ?? ''), origin),
    relevancyRank: scatter(product.id) % 1000,
    ...saleTexts(product, product.id, view),
  }
}

/**
 * A country whose shop has commerce gets "maralt" as its source, and others get "content". wireSet
 * asks the same question for its type and its pricingJson, so the two have to stay in step.
 */
export const dataSource = ({ origin, country }: View) => ({
  source: shopOf(country)?.commerce ? 'maralt' : 'content',
  // Canada's platform stands behind another gateway, whose paths are shorter.
  apiBaseUrl: country === 'CA' ? `${origin}/commerce/apis` : `${origin}/commerce`,
  storeId: findMarket(country)?.store,
  webBaseUrl: `${origin}/shop/`,
})

function wireVariant(product: Product, variant: Variant, view: View) {
  const { world, country, language, quantity, wanted } = view
  const { sku, label, size, colour } = variant
  const stock = stockOf(world, sku)
  const price = priceOf(world, country, sku)
  // Some variants have no id on purpose: a scatter value divisible by 3 gives null. It depends on
  // the SKU alone, so a variant does not gain or lose its id between calls.
  const id = scatter(sku) % 3 === 0 ? null : `V${sku}`
  return {
    ...contentOf(product, view),
    ...stockFields(stock),
    ...tradeFields,
    ...priceFields(price, quantity, hasWholesale(product)),
    id,
    sku,
    globalId: `G${sku}`,
    slug: `${product.slug}-${sku}`,
    title: say(product.title, language),
    primaryBrand: product.line.brand,
    brandFamily: product.line.name,
    variantLabel: hasLabel(variant) ? say(label, language) : null,
    variantColor: colour ?? null,
    shadeable: colour !== undefined,
    size: size ? say(size, language) : null,
    nettoWeight: size ? say(size, language) : null,
    // Kept as a function, so that the text is put together when a query asks for it.
    pricingJson: () => pricingJson(product, variant, view),
    productImages: imagesOf(product, sku, view.origin),
    productType: product.kind,
    searchKeywords: [say(focuses[product.focus].benefit, language)],
    matchingVariant: [sku, id, `G${sku}`].includes(wanted ?? null),
    isExclusive: scatter(sku) % 40 === 0,
    purchaseTypes: { buyOnce: true, subscription: isSubscribable(product) },
    scanQualifiedCount: scanCardsFor(product),
    ...saleTexts(product, sku, view),
  }
}

function wireSet(product: Product, view: View) {
  const { set } = product
  if (!set) return null
  const { fixed, discount, parts } = set
  // The platform calls a fixed set "skuKit" where other shops say "kit"; a set of chosen parts is
  // a "bundle" in both.
  const isCommerce = shopOf(view.country)?.commerce
  const [whole, chosen] = isCommerce ? ['skuKit', 'bundle'] : ['kit', 'bundle']
  const price = priceOf(view.world, view.country, product.id)
  return {
    ...stockFields(stockOfSet(view.world, product)),
    ...tradeFields,
    ...priceFields(price, view.quantity),
    id: product.id,
    type: fixed ? whole : chosen,
    retailDiscount: fixed ? 0 : discount,
    wholesaleDiscount: fixed ? 0 : discount,
    cvDiscount: 0,
    pvDiscount: 0,
    sbDiscount: 0,
    grpDiscount: 0,
    // A set has no sales of its own; outside the commerce platform the price counts only with this.
    pricingJson: isCommerce ? null : JSON.stringify({ retail: {}, wholesale: {} }),
    purchaseTypes: { buyOnce: true, subscription: false },
    isExclusive: false,
    // It has to stay a function, because every part builds a whole product record of its own.
    kitProducts: () => parts.map(part => wirePart(part, view, fixed)),
  }
}

/**
 * Parts of a fixed set leave no choice, so just their first variant is passed on. The quantity in
 * the view goes back to 1, which makes the totals inside a part those of one piece; how many
 * pieces the set holds stands in quantity beside it.
 */
function wirePart({ product, quantity, mandatory }: Part, view: View, isFixed: boolean) {
  const variants = isFixed ? product.variants.slice(0, 1) : product.variants
  return {
    isMandatory: mandatory,
    quantity,
    product: wireProduct({ ...product, variants }, { ...view, quantity: 1 }),
  }
}

/**
 * Defaults shared by variants and sets. They are spread early, so that a variant can put its own
 * scanQualifiedCount over the 0 given here.
 */
const tradeFields = {
  availableChannels: ['web', 'app'],
  channels: ['web', 'app'],
  customerTypes: ['CUST', 'PREF', 'DIST'],
  chargeShipping: true,
  dangerousGoods: false,
  excludeFromSearch: false,
  foreignOrderLimit: 10,
  marketAttributes: { discount: true, redeem: true, earn: true },
  orderType: 'standard',
  restrictedMarkets: [],
  scanQualifiedCount: 0,
}

function stockFields(stock: Stock) {
  const count = available(stock)
  // Back-ordered means nothing in stock but something on order. With 0 in stock and 12 on order
  // the expected date is told; with 1 in stock the date stays null, even if more is on order.
  const isBackordered = stock.inStock === 0 && stock.onOrder > 0
  const date = isBackordered ? (stock.expected ?? null) : null
  return {
    availableQuantity: count,
    atpQuantity: stock.inStock,
    backorderQuantity: stock.onOrder,
    maxQuantity: mostOf(stock),
    backorderedAvailableDate: date,
    status: {
      status: stock.status,
      isBackordered,
      backorderedAvailableDate: date,
      inventory: isBackordered ? 'backordered' : count > 0 ? 'inStock' : 'outOfStock',
    },
  }
}

/**
 * Multiplies the numbers of a record and rounds them to two decimals: 19.99 times 3 gives 59.97,
 * and 15 points times 0.9 give 13.5. Nulls and texts pass unchanged, which priceFields relies on
 * for missing member prices.
 */
const times = (record: object, factor: number) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      typeof value === 'number' ? Math.round(value * factor * 100) / 100 : value,
    ]),
  )

/** For one piece, and in all for the quantity that was asked for */
function priceFields(price: Price | undefined, quantity: number, hasMemberPrice = true) {
  // Without a price there is nothing to spread, so the price and points fields are absent from the
  // record.
  if (!price) return {}
  const { points, listPoints, currencyCode, ...amounts } = price
  // Without member prices the three wholesale amounts become null, not 0, which would read as
  // free.
  const members = hasMemberPrice
    ? { wholesaleOriginal: amounts.wholesale }
    : { wholesale: null, wholesaleSales: null, wholesaleSubscription: null }
  // The members come last, because their nulls have to replace the wholesale amounts of the price.
  const each = { ...amounts, retailOriginal: amounts.retail, ...members }
  // A subscription earns nine tenths of the points, rounded before the quantity is multiplied in.
  const subscription = times(points, 0.9)
  const groups = { wholesale: points, subscription, original: listPoints }
  return {
    price: { currencyCode, ...each },
    totalPrice: { currencyCode, ...times(each, quantity) },
    points: groups,
    totalPoints: Object.fromEntries(
      Object.entries(groups).map(([name, group]) => [name, times(group, quantity)]),
    ),
  }
}

/** What is easier to understand when it moves */
const filmOf: { [Kind in KindName]?: FilmName } = {
  faceDevice: 'change-head',
  bodyDevice: 'body-welcome',
}

function imagesOf(product: Product, number: string, origin: string) {
  if (!hasPicture(product)) return []
  if (product.set) return [picture(origin, number)]
  // The order matters: the main picture first, then the one with "-2", and a film, where the kind
  // has one, at the end. A set has just its main picture.
  const pictures = [picture(origin, number), picture(origin, `${number}-2`)]
  const film = product.kind && filmOf[product.kind]
  return film ? [...pictures, { url: `${origin}${video(film)}` }] : pictures
}

/** The label of a sale that runs, and its small print */
function saleTexts(product: Product, number: string, { world, origin, country, language }: View) {
  // If several sales run at once, the last in the list gives the label. A set is not looked up at
  // all.
  const sale = product.set
    ? undefined
    : salesFor(world, country, product, number).findLast(it => runs(it))
  // The retail percentage goes before the wholesale one. No running sale, or a percentage of 0,
  // leaves all four texts null.
  const percent = sale?.retail ?? sale?.wholesale
  const text = (words: Words) => say(words, language)
  return {
    salesLabel: percent ? text(generalTexts.off).replace('{n}', String(percent)) : null,
    salesText: percent ? text(generalTexts.saleEnds) : null,
    salesDisclaimer: percent
      ? text(generalTexts.whileStocksLast).replace(
          '{page}',
          `${origin}/site/documents/terms-of-use`,
        )
      : null,
    activeEventDisclaimer: percent ? text(generalTexts.saleEnds) : null,
  }
}

function categoriesOf({ categories }: Product, language: Language) {
  // The last but one step of the way to a category is its parent. For a way a, b, c the category c
  // is placed under b, and b under a.
  const wire = (id: string): object => ({
    id,
    displayName: say(categoryOf(id)?.name ?? '', language),
    subcategories: categories.filter(each => wayTo(each).at(-2) === id).map(wire),
  })
  // The tree starts from categories without a parent, whose way has one step. A category further
  // down shows up only if the product lists those above it too.
  return categories.filter(id => wayTo(id).length === 1).map(wire)
}
