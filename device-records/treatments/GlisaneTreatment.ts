/** Where a treatment comes from. These numbers stand in stored records and travel to the services. */
export const TreatmentSourceType = {
  glisaneDefault: 0,
  glisaneCustom: 1,
  glisanePreDefined: 2,
} as const
export type TreatmentSourceType = (typeof TreatmentSourceType)[keyof typeof TreatmentSourceType]

export const TreatmentHeadType = {
  glisaneGentle: 0,
  glisaneNormal: 1,
  glisaneFirm: 2,
  glisaneAccent: 3,
} as const
export type TreatmentHeadType = (typeof TreatmentHeadType)[keyof typeof TreatmentHeadType]

/** What a treatment is made of. */
export const TreatmentZoneAreaType = {
  forehead: 0,
  rightCheekAndNose: 1,
  leftCheekAndNose: 2,
  chin: 3,
  rightEyeArea: 4,
  leftEyeArea: 5,
  fullFace: 6,
  rightHalfFace: 7,
  leftHalfFace: 8,
  neck: 9,
  décolleté: 10,
  custom: 11,
} as const
export type TreatmentZoneAreaType =
  (typeof TreatmentZoneAreaType)[keyof typeof TreatmentZoneAreaType]

/** The parts of the face. Each is the number of its bit in a zone's bit field. */
export const TreatmentZoneSubAreaType = {
  rightForehead: 0,
  leftForehead: 1,
  rightBridge: 2,
  LeftBridge: 3,
  rightTemple: 4,
  leftTemple: 5,
  rightEyeAbove: 6,
  leftEyeAbove: 7,
  rightEyeSide: 8,
  leftEyeSide: 9,
  rightEyeUnder: 10,
  leftEyeUnder: 11,
  rightNose: 12,
  leftNose: 13,
  rightCheekbone: 14,
  leftCheekbone: 15,
  rightCheek: 16,
  leftCheek: 17,
  rightLaughLine: 18,
  leftLaughLine: 19,
  rightUpperLip: 20,
  leftUpperLip: 21,
  rightChin: 22,
  leftChin: 23,
  rightJawline: 24,
  leftJawline: 25,
  rightNeck: 26,
  leftNeck: 27,
  rightDécolleté: 28,
  leftDécolleté: 29,
} as const
export type TreatmentZoneSubAreaType =
  (typeof TreatmentZoneSubAreaType)[keyof typeof TreatmentZoneSubAreaType]

export type TreatmentZone = {
  name?: string
  /** Whole seconds */
  duration: number
  areaType: TreatmentZoneAreaType
}

/** A treatment of the face as the app and its services know it; the device has a form of its own. */
export type GlisaneTreatment = {
  id: string
  name: string
  description: string
  isActive: boolean
  imageUrl?: string
  headSetId: string
  productId?: string
  type: TreatmentSourceType
  /** Milliseconds since 1970 for one made in the app, else what the service sent */
  createdAt: number | string
  createdBy?: string
  /** In the order in which they run */
  zones: TreatmentZone[]
}
