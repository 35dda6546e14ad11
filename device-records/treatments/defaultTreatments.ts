/*
 * Builds the two treatments that `useOrvantaTreatmentStore` starts with, each from the same basic
 * fields, an id, its texts and a list of zones.
 */
import { DEFAULT_ACCENT_TREATMENT_ID, DEFAULT_TREATMENT_ID } from './defaultTreatmentIds'
import {
  type GlisaneTreatment,
  TreatmentSourceType,
  TreatmentZoneAreaType,
} from './GlisaneTreatment'

/**
 * The order of the arguments becomes the order of the run. At 30 seconds each, four areas take 120
 * seconds.
 */
const zones = (...areas: TreatmentZoneAreaType[]) =>
  areas.map(areaType => ({ areaType, duration: 30 }))

/**
 * Spread first into both, so a field written after it wins.
 */
const builtIn = {
  type: TreatmentSourceType.glisaneDefault,
  headSetId: '1',
  isActive: true,
  createdAt: 0,
}

const { forehead, rightCheekAndNose, chin, leftCheekAndNose, rightEyeArea, leftEyeArea } =
  TreatmentZoneAreaType

// Both stand until the service has sent its own names and pictures for them.

export const defaultTreatment: GlisaneTreatment = {
  ...builtIn,
  id: DEFAULT_TREATMENT_ID,
  name: 'Default',
  description: 'Default treatment.',
  zones: zones(forehead, rightCheekAndNose, chin, leftCheekAndNose),
}

/**
 * Two zones of 30 seconds, so a run of 60.
 */
export const defaultAccentTreatment: GlisaneTreatment = {
  ...builtIn,
  id: DEFAULT_ACCENT_TREATMENT_ID,
  name: 'Default Accent',
  description: 'Default accent treatment.',
  zones: zones(rightEyeArea, leftEyeArea),
}
