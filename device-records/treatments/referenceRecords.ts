/*
 * Describes the reference lists that `useOrvantaTreatmentStore` keeps; the records refer to heads
 * and parts of the face by their type numbers instead of containing them.
 */
import type {
  TreatmentHeadType,
  TreatmentSourceType,
  TreatmentZoneAreaType,
  TreatmentZoneSubAreaType,
} from './GlisaneTreatment'

// What the editors say about facial treatments in general.

export type TreatmentSource = { type: TreatmentSourceType; name: string }

export type TreatmentHeadSet = {
  id: string
  types: TreatmentHeadType[]
  name: string
  description: string
  imageUrl?: string
}

export type TreatmentZoneArea = {
  type: TreatmentZoneAreaType
  isFaceZone: boolean
  name: string
  imageUrl?: string
  runImageUrl?: string
  runV2ImageUrl?: string
  headTypes: TreatmentHeadType[]
  subAreaTypes: TreatmentZoneSubAreaType[]
  /** Seconds */
  defaultDuration: number
  maxDuration: number
  minDuration: number
}

/**
 * Its `type` is also a bit number: `rightBridge` is 2, so its bit in a zone's bit field has the
 * value 4.
 */
export type TreatmentZoneSubArea = {
  type: TreatmentZoneSubAreaType
  name: string
  imageUrl?: string
  kexiScoreImageUrl?: string
}
