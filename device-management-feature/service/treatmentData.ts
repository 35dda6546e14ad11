/*
 * Translates facial treatments between the service's records and the app's `GlisaneTreatment`, and
 * joins the service's texts for the default treatments to the built-in ones. The mappers copy
 * field by field and keep no state, so a new field needs a place in the record type and in both
 * directions, or saving a treatment would drop it.
 */
import { sameId } from '@qv/device-records/sameId'
import {
  defaultAccentTreatment,
  defaultTreatment,
} from '@qv/device-records/treatments/defaultTreatments'
import type {
  GlisaneTreatment,
  TreatmentSourceType,
  TreatmentZoneAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'

/** A facial treatment as the service writes it. */
export type TreatmentData = {
  treatment_id: string
  name: string
  description: string
  active: boolean
  image_url?: string
  head_set_id: string
  product_id?: string
  type: TreatmentSourceType
  treatment_created_at: number | string
  treatment_created_by?: string
  /**
   * The service wraps each zone in an object of its own, so both mappers have to unpack or rebuild
   * that extra level.
   */
  zones: {
    treatment_zone: { name?: string; duration: number; area_type: TreatmentZoneAreaType }
  }[]
}

/** The service's names and pictures for what every device has from the factory. */
type DefaultTreatmentData = {
  default_treatment_id: string
  name: string
  description: string
  image_url?: string
  head_set_id: string
  product_id?: string
}

export type PredefinedTreatmentsData = {
  treatments: TreatmentData[]
  default_treatments: DefaultTreatmentData[]
}

export const mapTreatmentDataToTreatment = (data: TreatmentData): GlisaneTreatment => ({
  id: data.treatment_id,
  name: data.name,
  description: data.description,
  isActive: data.active,
  imageUrl: data.image_url,
  headSetId: data.head_set_id,
  productId: data.product_id,
  type: data.type,
  createdAt: data.treatment_created_at,
  createdBy: data.treatment_created_by,
  zones: data.zones.map(({ treatment_zone: { name, duration, area_type } }) => ({
    name,
    duration,
    areaType: area_type,
  })),
})

/**
 * A treatment without a productId is sent with an empty string, and reading keeps that string.
 * After one round trip the productId is therefore '' and no longer undefined.
 */
export const mapTreatmentToTreatmentData = (treatment: GlisaneTreatment): TreatmentData => ({
  treatment_id: treatment.id,
  name: treatment.name,
  description: treatment.description,
  active: treatment.isActive,
  image_url: treatment.imageUrl,
  head_set_id: treatment.headSetId,
  product_id: treatment.productId ?? '',
  type: treatment.type,
  treatment_created_at: treatment.createdAt,
  treatment_created_by: treatment.createdBy,
  zones: treatment.zones.map(({ name, duration, areaType }) => ({
    treatment_zone: { name, duration, area_type: areaType },
  })),
})

/** The default treatments as the service describes them; their zones are those of the device. */
export const mapTreatmentDataToDefaultTreatments = (data: DefaultTreatmentData[]) =>
  data.flatMap((entry): GlisaneTreatment[] => {
    const builtIn = [defaultTreatment, defaultAccentTreatment].find(it =>
      sameId(it.id, entry.default_treatment_id),
    )
    // A default treatment that the app has no built-in match for is left out, since its record
    // brings no zones to show or run.
    if (!builtIn) return []
    // The built-in treatment comes first, so its zones and type stay while the service's id,
    // texts, picture and head replace its own.
    return [
      {
        ...builtIn,
        id: entry.default_treatment_id,
        name: entry.name,
        description: entry.description,
        imageUrl: entry.image_url,
        headSetId: entry.head_set_id,
        productId: entry.product_id,
      },
    ]
  })
