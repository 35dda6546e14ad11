/** Services leave out what they do not have, or send null in its place. */
type Sent<T> = { [Name in keyof T]?: T[Name] | null }

type Texts = (string | null)[]
type Picture = Sent<{ url: string }>

export type Details = Sent<{
  description: string
  includedItems: Texts
  highlights: Sent<{ iconUrl: string; label: string }>[]
}>

export type Benefits = Sent<{ benefits: string; image: Picture }>

export type Usage = Sent<{
  video: Picture
  steps: Texts
  recommendations: Texts
  warnings: Texts
  additionalText: Texts
}>

export type Ingredients = Sent<{
  keyIngredients: Sent<{
    name: string
    description: string
    image: Sent<{ src: string }> & Picture
  }>[]
  productName: string
  allIngredients: string
  activeIngredients: string
  inactiveIngredients: string
  otherIngredients: string
  ingredientDisclaimers: Texts
  nutritionInformationImage: Picture
}>

export type Question = Sent<{ question: string; answers: Texts }>

export type Resource = Sent<{ title: string; url: string; image: Picture }>

export type Results = Sent<{
  summary: Texts
  results: Sent<{ text: string; percentage: string | number }>[]
  report: Sent<{ text: string; url: string }>
}>

export type Feature = Sent<{ subtitle: string; features: Texts; image: Picture }>

export type Sustainability = Sent<{
  description: string
  image: Picture
  highlights: Sent<{ description: string; image: Picture }>[]
}>

export type Warning = Sent<{ icon: Picture; markdown: string }>

/** What a product or one of its variants tells about itself */
export type Content = Sent<{
  description: string
  productDetails: Details
  benefits: Benefits
  usage: Usage
  ingredients: Ingredients[]
  faqs: Question[]
  resources: Resource[]
  results: Results
  features: Feature[]
  sustainability: Sustainability
  disclaimers: Texts
  disclaimerWarnings: Warning[]
  salesText: string
  salesLabel: string
  salesDisclaimer: unknown
  activeEventDisclaimer: string
}>

/** The product client gives the content as it came. */
export const contentOf = (record: object | undefined) => (record ?? {}) as Content

/** What is there of a list; nothing where something else came in its place */
export const listOf = <T>(list: (T | null | undefined)[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(item => item !== null && item !== undefined) : []

export const hasItems = (list: unknown[] | null | undefined) => listOf(list).length > 0
