/*
 * What the search service is asked for of a product. An answer holds each product whole, as its own
 * page would show it, though a list reads only a part.
 */
const image = 'url alt thumbnail'

/**
 * Each entry carries its own field name, so it can stand alone in a selection. `productPage` names
 * them one by one for the product, while `variant` joins them all. A field added inside an entry
 * is therefore asked for at both levels, but a new entry reaches only the variants until
 * `productPage` names it too.
 */
const blocks = {
  benefits: `benefits { benefits image { ${image} } youTubeVideoId }`,
  disclaimerWarnings: `disclaimerWarnings { icon { ${image} } markdown }`,
  faqs: 'faqs { question answers }',
  features: 'features { subtitle features backgroundColor }',
  ingredients: `ingredients {
    keyIngredients { name description }
    nutritionInformationImage { ${image} }
    productName allIngredients otherIngredients activeIngredients inactiveIngredients
    ingredientDisclaimers markdown
  }`,
  productDetails: `productDetails {
    description includedItems highlights { iconUrl label } originCountry importer warnings
  }`,
  productImages: `productImages { ${image} }`,
  resources: 'resources { title url }',
  results: 'results { summary results { percentage text } report { url text } youTubeVideoId }',
  usage: 'usage { steps recommendations warnings additionalText youTubeVideoId markdown }',
}

const purchaseTypes = 'purchaseTypes { buyOnce subscription }'
/**
 * The inner fields without their braces, because a bundle may ask for `status { status }` alone
 * while a variant takes all three.
 */
const wholeStatus = 'status isBackordered backorderedAvailableDate'

/**
 * Filled in once, when the module loads, so the constants it uses have to stand above it. The line
 * breaks between the joined blocks are mere space to GraphQL.
 */
const variant = `
  availableChannels availableQuantity brandFamily channels chargeShipping customerTypes
  dangerousGoods description disclaimers excludeFromSearch foreignOrderLimit globalId id isExclusive
  marketAttributes { discount redeem earn }
  matchingVariant maxQuantity nettoWeight orderType
  points { wholesale { cv pv } subscription { cv pv } }
  price {
    currencyCode retail wholesale retailSales wholesaleSales retailSubscription
    wholesaleSubscription
  }
  pricingJson primaryBrand productType
  ${purchaseTypes}
  restrictedMarkets salesDisclaimer salesLabel salesText scanQualifiedCount searchKeywords shadeable
  size sku slug
  status { ${wholeStatus} }
  title variantColor variantLabel
  ${Object.values(blocks).join('\n')}
`

/**
 * Both flags count as true when left out. With `bundleSales` false a bundle's price is asked for
 * as retail, wholesale and currencyCode. Neither flag touches the variants, which ask for sale
 * prices and back order dates in either case.
 */
export type ProductSelection = {
  /** Whether the sale prices of bundles are asked for */
  bundleSales?: boolean
  /** Whether it is told until when a bundle is on back order */
  bundleBackorder?: boolean
}

/** A page of products */
export const productPage = ({ bundleSales = true, bundleBackorder = true }: ProductSelection) => `
  products {
    bundle {
      availableQuantity
      points { wholesale { pv } }
      price { retail wholesale ${bundleSales ? 'retailSales wholesaleSales' : ''} currencyCode }
      ${purchaseTypes}
      status { ${bundleBackorder ? wholeStatus : 'status'} }
      type
    }
    ${blocks.benefits}
    categories { displayName id subcategories { displayName id } }
    description
    ${blocks.disclaimerWarnings}
    disclaimers
    error { name message status errors lines }
    ${blocks.faqs}
    ${blocks.features}
    id
    ${blocks.ingredients}
    ${blocks.productDetails}
    ${blocks.productImages}
    refundPolicy
    ${blocks.resources}
    ${blocks.results}
    salesDisclaimer salesLabel salesText
    seoInformation { metaDescription metaTitle canonicalURL ogImage { ${image} } }
    shippingText slug
    sustainability { youTubeVideoId description highlights { description } }
    thirdPartyScripts title
    ${blocks.usage}
    variantSelectLabel
    variants { ${variant} }
  }
  validCount totalCount skip
`

/**
 * Shared by the product pages and by the filter counts, which put `pageableInfo { TotalCount }`
 * beside it and ask for no products.
 */
export const facets = 'facetFilter { Key Name values { Count Name Selected } }'

export const sortAndPaging =
  'sort { Key Name Selected } pageableInfo { Page Size Count TotalCount }'

const properties = 'properties { name imageURL description }'

/**
 * GraphQL selections cannot repeat themselves, so each level is written out. This one ends two
 * levels below the top, and deeper categories would not be in the answer.
 */
export const categoryTree = `
  ${properties} identifier parentId
  subCategories { identifier parentId ${properties}
    subCategories { identifier parentId ${properties} }
  }
`
