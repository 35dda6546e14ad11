import { createContext, type ReactElement } from 'react'

export type RecommendedList =
  'TopRecommendedProducts' | 'RecommendedSkinRoutineProducts' | 'RecommendedFocusProducts'

/** What the consultations do differently with their recommended products */
export type RecommendationSettings = {
  /** The names of the events begin with it. */
  events: string
  /** What they tell of besides, for the log */
  actionOf?: (
    part: RecommendedList | 'SkinRecommendationLanding',
    what: 'AddToCartClicked' | 'ProductCardClicked' | 'Visited',
  ) => string
  /** In place of those of the content. Their names are read out around them. */
  icons?: { goal: ReactElement; concern: ReactElement }
  /** The landing's way to all other products */
  moreButton: 'contained' | 'outlined'
  /** Whether products are also ranked by how good they are for a focus area */
  ranksByFocus: boolean
  wideCard: {
    hasBrand: boolean
    /** Where it says what the product is good for: always above it, or folded up below it */
    concerns: 'band' | 'panel'
  }
}

/** Another consultation lays its own over them: `<RecommendationSettingsContext value={...}>`. */
export const RecommendationSettingsContext = createContext<RecommendationSettings>({
  events: 'skinV2',
  moreButton: 'contained',
  ranksByFocus: false,
  wideCard: { hasBrand: false, concerns: 'panel' },
})
