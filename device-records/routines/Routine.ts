import type { CorvessaAreaType } from './CorvessaAreaType'
import type { CorvessaRoutineType } from './CorvessaRoutineType'

export const CorvessaAreaCategoryType = { legs: 0, torso: 1, arms: 2 } as const
export type CorvessaAreaCategoryType =
  (typeof CorvessaAreaCategoryType)[keyof typeof CorvessaAreaCategoryType]

export const CorvessaRoutineSourceType = {
  preDefined: 0,
  custom: 1,
  /** Made on the phone from the weekly goal */
  kexiScore: 2,
} as const
export type CorvessaRoutineSourceType =
  (typeof CorvessaRoutineSourceType)[keyof typeof CorvessaRoutineSourceType]

export type RoutineStep = {
  name?: string
  /** Whole seconds */
  duration: number
  areaType: CorvessaAreaType
}

/** A routine for the body device. */
export type Routine = {
  id: string
  source: CorvessaRoutineSourceType
  name: string
  description: string
  isActive: boolean
  /** The sound that plays during the run */
  soundId?: string
  imageUrl?: string
  type: CorvessaRoutineType
  /** Milliseconds since 1970 for one made in the app, else what the service sent */
  createdAt: number | string
  createdBy?: string
  /** In the order in which they run */
  steps: RoutineStep[]
}

/** Every routine that is made from a weekly goal has this id. */
export const KEXI_SCORE_ROUTINE_ID = '6f0d2c8e-3b1a-4c57-8e94-2ad5c71b9e30'
