/*
 * Translates body routines between the service's records and the app's `Routine`, one mapper for
 * each direction. Both copy field by field and keep no state, so a new field has to be added to
 * the record type and to both mappers, or it is lost on the way.
 */
import type { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import type { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'

/** A routine for the body as the service writes it. */
export type RoutineData = {
  identifier: string
  source?: CorvessaRoutineSourceType | null
  name: string
  description: string
  active: boolean
  sound_id?: string
  image_url?: string
  type: CorvessaRoutineType
  routine_created_at: number | string
  routine_created_by?: string
  steps: { name?: string; duration: number; area_type: CorvessaAreaType }[]
}

/**
 * A source that is null or absent counts as preDefined, and an empty image_url becomes undefined,
 * so readers meet just one form of having no picture.
 */
export const mapRoutineDataToRoutine = (data: RoutineData): Routine => ({
  id: data.identifier,
  source: data.source ?? CorvessaRoutineSourceType.preDefined,
  name: data.name,
  description: data.description,
  isActive: data.active,
  soundId: data.sound_id,
  imageUrl: data.image_url || undefined,
  type: data.type,
  createdAt: data.routine_created_at,
  createdBy: data.routine_created_by,
  steps: data.steps.map(({ name, duration, area_type }) => ({
    name,
    duration,
    areaType: area_type,
  })),
})

/**
 * Not an exact inverse: a record that came without a source goes back with preDefined written out.
 */
export const mapRoutineToRoutineData = (routine: Routine): RoutineData => ({
  identifier: routine.id,
  source: routine.source,
  name: routine.name,
  description: routine.description,
  active: routine.isActive,
  sound_id: routine.soundId,
  image_url: routine.imageUrl,
  type: routine.type,
  routine_created_at: routine.createdAt,
  routine_created_by: routine.createdBy,
  steps: routine.steps.map(({ name, duration, areaType }) => ({
    name,
    duration,
    area_type: areaType,
  })),
})
