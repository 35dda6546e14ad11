import { bodyRoutineCovers } from '../../pictures/bodyRoutineCovers.ts'
import { picture } from '../../pictures/index.ts'
import { keysOf } from '../../pictures/series.ts'

/** From these people choose one for a routine of their own. */
export const all_corvessa_routine_images = {
  title: 'Pictures for routines',
  imagesConnection: keysOf(bodyRoutineCovers).map(picture),
}
