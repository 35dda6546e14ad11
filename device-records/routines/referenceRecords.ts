import type { CorvessaAreaType } from './CorvessaAreaType'
import type { CorvessaRoutineType } from './CorvessaRoutineType'
import type { CorvessaAreaCategoryType, CorvessaRoutineSourceType } from './Routine'

// What the editors say about routines for the body in general.

export type CorvessaAreaCategory = {
  type: CorvessaAreaCategoryType
  name: string
  iconUrl?: string
}

export type CorvessaArea = {
  type: CorvessaAreaType
  categoryType: CorvessaAreaCategoryType
  routineType: CorvessaRoutineType
  name: string
  imageUrl?: string
  instructionsImageUrl?: string
  runImageUrl?: string
  completeImageUrl?: string
  forceProductMeter: boolean
}

export type CorvessaRoutineSource = { type: CorvessaRoutineSourceType; name: string }

export type CorvessaSound = { id: string; name: string; audioUrl?: string }

/** Products that go with a kind of routine */
export type CorvessaRoutineProductSet = {
  routineType: CorvessaRoutineType
  products: { sku: string; showCart: boolean }[]
}
