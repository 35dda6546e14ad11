/**
 * Builds the field selections of the product service's GraphQL queries as plain text. Small
 * fragments are spliced into VariantQuery, which goes into the kit products of a bundle and into
 * ProductQuery; ProductsQuery wraps the latter for lists. The templates are evaluated when the
 * module loads, so a fragment must stand above those that use it. Some fragments are only a braced
 * block that needs a field name in front, others bring their field name along.
 */
const picture = '{ url alt thumbnail }'
const points = '{ wholesale { cv pv sb } subscription { cv pv sb } original { cv pv sb } }'
/**
 * Holds only the block, so that price and totalPrice can ask for the same fields.
 */
const price = `{
  currencyCode retail wholesale retailSales wholesaleSales retailSubscription wholesaleSubscription
  retailOriginal wholesaleOriginal
}`

const features = `features { image ${picture} subtitle features backgroundColor textColor }`
const benefits = `benefits { benefits youTubeVideoId image ${picture} }`
const disclaimerWarnings = `disclaimerWarnings { icon ${picture} markdown }`
const resources = `resources { title url image ${picture} }`
const productDetails = `productDetails {
  description includedItems highlights { iconUrl label } originCountry importer warnings
}`
const results = `results {
  summary results { percentage text } report { url text } youTubeVideoId image ${picture}
}`
const usage = `usage {
  steps recommendations warnings additionalText youTubeVideoId image ${picture} markdown
}`
/**
 * The argument is spliced in as a field name: ProductQuery asks for activeIngredients, while
 * VariantQuery leaves that field out.
 */
const ingredients = (active: 'activeIngredients' | '') => `ingredients {
  keyIngredients { name description image ${picture} }
  nutritionInformationImage ${picture}
  productName allIngredients otherIngredients ${active} inactiveIngredients ingredientDisclaimers
  markdown
}`

/**
 * Has no outer braces, so its users wrap it, as in variants { ... }. It asks for pricingJson
 * beside price because priceWithSales looks for the sales there.
 */
export const VariantQuery = `
  availableChannels availableQuantity atpQuantity maxQuantity backorderQuantity
  backorderedAvailableDate
  ${benefits}
  brandFamily channels chargeShipping customerTypes dangerousGoods description disclaimers
  ${disclaimerWarnings}
  excludeFromSearch
  faqs { question answers }
  ${features}
  foreignOrderLimit globalId id
  ${ingredients('')}
  isExclusive
  marketAttributes { discount redeem earn }
  matchingVariant nettoWeight orderType
  points ${points}
  price ${price}
  totalPoints ${points}
  totalPrice ${price}
  pricingJson primaryBrand
  ${productDetails}
  productImages ${picture}
  productType
  purchaseTypes { buyOnce subscription }
  ${resources}
  restrictedMarkets
  ${results}
  salesDisclaimer salesLabel salesText scanQualifiedCount searchKeywords shadeable size sku slug
  status { status inventory }
  title
  ${usage}
  variantColor variantLabel`

/**
 * Asks for full variants of the kit products, whose own prices and stock are needed. The nesting
 * ends there, as VariantQuery asks for no bundle.
 */
const bundle = `bundle {
  id type
  price ${price}
  pricingJson
  points ${points}
  parentId retailDiscount wholesaleDiscount pvDiscount cvDiscount sbDiscount grpDiscount
  availableChannels customerTypes
  purchaseTypes { buyOnce subscription }
  status { status inventory }
  availableQuantity atpQuantity maxQuantity backorderQuantity backorderedAvailableDate
  chargeShipping dangerousGoods excludeFromSearch isExclusive
  marketAttributes { discount redeem earn }
  restrictedMarkets scanQualifiedCount
  kitProducts { quantity isMandatory product { id variants { ${VariantQuery} } } }
}`

/**
 * Contains VariantQuery twice, directly and through the bundle, so a field added there is asked
 * for in both places. productDataSource is asked for without market and language, which the
 * product handle fills in itself.
 */
export const ProductQuery = `
  id slug variantSelectLabel title
  productImages ${picture}
  salesLabel salesText description salesDisclaimer
  ${features}
  ${productDetails}
  ${benefits}
  ${results}
  sustainability {
    youTubeVideoId description highlights { description image ${picture} } image ${picture}
  }
  ${usage}
  ${resources}
  faqs { question answers }
  ${ingredients('activeIngredients')}
  disclaimers
  ${disclaimerWarnings}
  seoInformation { metaDescription metaTitle canonicalURL ogImage ${picture} }
  refundPolicy shippingText thirdPartyScripts
  categories { displayName id subcategories { displayName id } }
  warranty secondaryTitle
  variants { ${VariantQuery} }
  ${bundle}
  productDataSource { source webBaseUrl apiBaseUrl storeId }
  error { name errors lines message status }
  relevancyRank`

export const ProductsQuery = `products { ${ProductQuery} }`
