/*
 * Holds the texts of the product and category pages and derives the GraphQL types for them from
 * the same records. A text added to a record is thus in the schema and in the answer at once.
 * typesOf walks a record and writes one type for each level; stringTypes joins the results into a
 * piece of schema that products.ts builds in.
 */
import type { Language } from '../world/catalogue/words.ts'

/** Texts of the web shop's pages, which the service hands out too; the app has its own. */
const pdp = {
  accounts: { signIn: 'Sign in' },
  activeIngredients: 'Active ingredients',
  addToCartButton: 'Add to cart',
  allIngredients: 'All ingredients',
  benefitsAndKeyFeatures: 'Benefits and key features',
  buyOnce: 'Buy once',
  cartToast: {
    addedToCart: 'Added to your cart',
    viewCart: 'View cart',
    failedAddToCart: 'Not added',
  },
  countryOfOrigin: 'Country of origin',
  description: 'Description',
  disclaimers: 'Good to know',
  exclusiveOffer: {
    title: 'Just for you',
    message: 'This offer is for some customers only.',
    noQualification: 'You do not have this offer yet.',
    usedUpQty: 'You have used up this offer.',
    notAvailable: 'This offer is over.',
  },
  frequentlyAskedQuestions: 'Questions and answers',
  generalDisclaimer: 'Colors may look different on a screen.',
  generic: { back: 'Back', done: 'Done', enter: 'Enter', select: 'Select', quantity: 'Quantity' },
  howToUseIt: 'How to use it',
  importer: 'Importer',
  inactiveIngredients: 'Inactive ingredients',
  item: 'Item',
  keyIngredients: 'Key ingredients',
  loyalty: {
    message: 'Collect points with every order.',
    linkText: 'How it works',
    linkUrl: '/points',
  },
  maxQuantityExceeded: 'That is more than we can send',
  nettoWeight: 'Net weight',
  nutritionFacts: 'Nutrition facts',
  otherIngredients: 'Other ingredients',
  points: { sv: 'SV', csv: 'CSV', pv: 'PV', cv: 'CV' },
  price: {
    retail: 'Price',
    wholesale: 'Member price',
    subscription: 'Subscription price',
    retailSales: 'Sale price',
    wholesaleSales: 'Member sale price',
  },
  product: 'Product',
  productDetails: 'Details',
  provenResults: 'Results',
  recommendations: 'Recommendations',
  refund: { message: '30 days to return it', linkText: 'Returns', linkUrl: '/returns' },
  resources: 'Downloads',
  resourcesSubtitle: 'To read at home',
  selectPurchaseType: 'How would you like to buy it?',
  selectVariant: 'Choose one',
  shipping: { message: 'With you in', boldText: '3 to 5 working days' },
  similarProducts: 'You may also like',
  socialImpactAndSustainability: 'People and planet',
  status: {
    outOfStock: 'Out of stock',
    onBackorder: 'On its way to us',
    reachedPurchaseLimit: 'You have reached the limit',
    discontinued: 'No longer made',
    notReleasedForSale: 'Coming soon',
    stopStatus: 'Not for sale at the moment',
    notSoldSeperately: 'Only sold in a set',
  },
  steps: 'Steps',
  subscribe: 'Subscribe',
  subscribeButton: 'Subscribe',
  total: 'Total',
  viewReport: 'View the report',
  warnings: 'Warnings',
  whatPowersIt: 'What powers it',
  whatsIncluded: 'What is included',
  whyYoullLoveIt: 'Why you’ll love it',
  dataSource: 'content',
  subscriptions: {
    message: 'Save 10% with every delivery.',
    triggerText: 'How it works',
    modal: {
      content: [{ uid: 'how', header: 'Delivered each month', body: 'Change or end it any time.' }],
      footer: 'No obligation',
    },
  },
  kitAndOrBundle: {
    thisKitContainsAmountItems: 'This set contains {amount} items',
    moreDetailsOnTheProductPageHere: 'More on the page of the product',
    addMoreToYourBundle: 'Add more to your set',
  },
}
/**
 * The null error is added here and not in pdp, because typesOf handles texts, records and lists
 * and could not derive a type from null. Its schema field is written by hand in typesOf.
 */
export const pdpStrings = { ...pdp, error: null }

/**
 * The shape that typesOf can walk: texts, nested records and lists of records. Numbers, flags and
 * lists of plain texts do not fit.
 */
type Fields = { [name: string]: string | Fields | Fields[] }

/** A GraphQL type for a record of texts, and those that it needs */
function typesOf(name: string, fields: Fields): string {
  // Types for nested records are gathered here, since GraphQL does not allow one type to be
  // declared inside another.
  const below: string[] = []
  const lines = Object.entries(fields).map(([field, value]) => {
    if (typeof value === 'string') return `${field}: String`
    // The path becomes the name, which keeps equal field names apart: content below modal below
    // subscriptions gives PdpStrings_subscriptions_modal_content.
    const type = `${name}_${field}`
    // The first entry of a list stands for them all, so a field that only a later entry has would
    // not get into the type.
    below.push(typesOf(type, (Array.isArray(value) ? value[0] : value) ?? {}))
    return `${field}: ${Array.isArray(value) ? `[${type}]` : type}`
  })
  // Nested names are longer than this one, so the error field is added at the top level alone.
  // ProductError has to be declared by the schema that takes these types in.
  if (name === 'PdpStrings') lines.push('error: ProductError')
  // The type itself comes first, then those it needs. A record { back: 'Back' } under the name T
  // gives "type T { back: String }".
  return [`type ${name} { ${lines.join(' ')} }`, ...below].join('\n')
}

/**
 * The keys become field names in the schema, so their spelling is part of what a query has to
 * write, and changing one breaks the queries that ask for it.
 */
const cp: Record<string, [en: string, de: string]> = {
  sortBy: ['Sort by', 'Sortieren'],
  sortByPriceLowToHigh: ['Price: low to high', 'Preis aufsteigend'],
  sortByPriceHightToLow: ['Price: high to low', 'Preis absteigend'],
  showMore: ['Show more', 'Mehr zeigen'],
  products: ['products', 'Produkte'],
  sortbyatoz: ['A to Z', 'A bis Z'],
  sortbyztoa: ['Z to A', 'Z bis A'],
  sortbyfeatured: ['Featured', 'Empfohlen'],
}
/**
 * German takes the second text of a pair; every other language falls back to the first, which is
 * English.
 */
export const cpStrings = (language: Language) =>
  Object.fromEntries(
    Object.entries(cp).map(([name, texts]) => [name, texts[language === 'de' ? 1 : 0]]),
  )

/**
 * The types depend on the keys and not on the texts, so any language would do here.
 */
export const stringTypes = `${typesOf('PdpStrings', pdp)}
${typesOf('CpStrings', cpStrings('en'))}`
