import type { Product } from '@qv/dralm-api/products/Product'
import type { Picture } from '@qv/services/content/picture'
import type { Fields } from '../answers/ConsultationQuestion'

/** A product, and the keys of the focus areas that it is good for */
export type ConcernedProduct = { sku: string; concerns?: string[] | null }

type Group<Entry> = { results?: Entry[] | null } | null

export type RoutineStep = { step?: string; products?: ConcernedProduct[] | null }
/** The SKUs of what is good for a focus area */
type FocusGroup = { focus?: string; products?: string[] | null }

/** Either of them */
export type ProductRow = {
  step?: string
  focus?: string
  products?: (string | ConcernedProduct)[] | null
}

/** What the recommendation service chose by somebody's answers */
export type SkinRecommendations = {
  mySkinRoutine?: Group<RoutineStep>
  byFocus?: Group<FocusGroup>
  otherRecommendations?: Group<ConcernedProduct>
}

/** The service's whole answer */
export type RecommendationAnswer = {
  result?: { recommendations?: SkinRecommendations | null } | null
}

/** Each recommended SKU with its product, which has that variant alone */
export type ProductContentBySku = Partial<Record<string, Product>>

export type FocusArea = Fields<{ key: string; name: string }>

/** What the CMS says around recommended products */
export type RecommendationTexts = Fields<{
  /** By the `step` of the routine */
  routine_steps: Partial<Record<string, string | null>>
  /** For the first card of a row, the second, and so on */
  ranking_labels: (string | null)[]
  /** Before what a product is good for */
  goal_iconConnection: Picture
  /** Before a focus area that is one of the person's own */
  goal_concern_iconConnection: Picture
  more_recommendation_title: string
  recommendation_text: string
  /** What the best products come with, where they are shown by themselves first */
  recommendation_landing: Fields<{
    imageConnection: Picture
    recommendation_landing_title: string
    recommendation_landing_description: string
    focus_areas_addressed: string
    more_recommendations_text: string
    more_recommendations_button: string
  }>
}>
