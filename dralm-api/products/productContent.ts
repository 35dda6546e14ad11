/**
 * What products and their variants tell about themselves. The question to the product service, what
 * `buildProductDetails` copies of the answer, and the types all come from these lists: what a page is
 * to show of a product, it has by a line here.
 */

const text = 'text'

/** A text, a list of something, or fields with their own shapes */
type Shape = typeof text | readonly [Shape] | Fields
type Fields = { readonly [name: string]: Shape }

/** As the service sends it: it leaves out what it does not know, or sends null. */
type Sent<Described> = Described extends typeof text
  ? string
  : Described extends readonly [infer Item]
    ? (Sent<Item> | null)[]
    : { -readonly [Name in keyof Described]?: Sent<Described[Name]> | null }

const select = (shape: Shape): string =>
  shape === text
    ? ''
    : Array.isArray(shape)
      ? select(shape[0])
      : `{ ${selectionOf(shape as Fields)} }`

/** The fields as GraphQL asks for them */
export const selectionOf = (fields: Fields): string =>
  Object.entries(fields)
    .map(([name, shape]) => `${name} ${select(shape)}`)
    .join('\n')

const address = { url: text } as const
const image = { url: text, alt: text, thumbnail: text } as const

const origin = { originCountry: text, importer: text, warnings: [text] } as const

const ingredients = {
  nutritionInformationImage: image,
  productName: text,
  allIngredients: text,
  otherIngredients: text,
  activeIngredients: text,
  inactiveIngredients: text,
  ingredientDisclaimers: [text],
} as const

const usage = {
  steps: [text],
  recommendations: [text],
  warnings: [text],
  additionalText: [text],
  youTubeVideoId: text,
} as const

/** What a variant may tell in place of its product */
const commonContent = {
  description: text,
  productDetails: {
    description: text,
    includedItems: [text],
    highlights: [{ iconUrl: text, label: text }],
    ...origin,
  },
  benefits: { benefits: text, image, youTubeVideoId: text },
  ingredients: [
    { keyIngredients: [{ name: text, description: text, image: address }], ...ingredients },
  ],
  faqs: [{ question: text, answers: [text] }],
  features: [{ subtitle: text, features: [text], image, backgroundColor: text }],
  disclaimers: [text],
  disclaimerWarnings: [{ icon: image, markdown: text }],
  salesText: text,
  salesLabel: text,
  salesDisclaimer: text,
  activeEventDisclaimer: text,
} as const satisfies Fields

export const productContent = {
  ...commonContent,
  usage,
  resources: [{ title: text, url: text }],
  results: {
    summary: [text],
    results: [{ text, percentage: text }],
    report: { text, url: text },
    image,
    youTubeVideoId: text,
  },
  sustainability: {
    description: text,
    image,
    highlights: [{ description: text, image }],
    youTubeVideoId: text,
  },
} as const satisfies Fields

export const variantContent = {
  ...commonContent,
  usage: { ...usage, image: address, markdown: text },
  resources: [{ title: text, url: text, image: address }],
  nettoWeight: text,
  size: text,
} as const satisfies Fields

/** Of a product in a bundle, whose own page tells the rest */
export const partContent = {
  description: text,
  productDetails: { description: text, ...origin },
  activeEventDisclaimer: text,
} as const satisfies Fields

export const partVariantContent = {
  usage: { recommendations: [text], warnings: [text] },
  ingredients: [{ keyIngredients: [{ name: text, description: text }], ...ingredients }],
  resources: variantContent.resources,
  disclaimers: [text],
  disclaimerWarnings: commonContent.disclaimerWarnings,
  salesDisclaimer: text,
  activeEventDisclaimer: text,
} as const satisfies Fields

export type ProductContent = Sent<typeof productContent>
export type VariantContent = Sent<typeof variantContent>

/** Pages look for it with the chosen variant and with the product, whichever has it. */
export type PartContent = Sent<typeof partContent> & Sent<typeof partVariantContent>
