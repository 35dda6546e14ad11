import { awards } from './awards.ts'
import { badges } from './badges.ts'
import { bodyAreaPictures } from './bodyAreas.ts'
import { bodyGoals } from './bodyGoals.ts'
import { bodyResults } from './bodyResults.ts'
import { bodyRoutineCovers } from './bodyRoutineCovers.ts'
import { bodyScores } from './bodyScores.ts'
import { consultations } from './consultations.ts'
import { deviceArt } from './deviceArt.ts'
import { deviceHelp } from './deviceHelp.ts'
import { devicePage } from './devicePage.ts'
import { deviceSteps } from './deviceSteps.ts'
import { errors } from './errors.ts'
import { faceMap } from './faceMap.ts'
import { firstRun } from './firstRun.ts'
import { helpScenes } from './helpScenes.ts'
import { home } from './home.ts'
import { pairing } from './pairing.ts'
import { portraits } from './portraits.ts'
import { products } from './products.ts'
import { routineEditing } from './routineEditing.ts'
import { routineLibrary } from './routineLibrary.ts'
import { routineRun } from './routineRun.ts'
import { routines } from './routines.ts'
import { selfies } from './selfies.ts'
import { skin } from './skin.ts'
import { treatmentCovers } from './treatmentCovers.ts'
import { usage } from './usage.ts'
import { wellness } from './wellness.ts'

/**
 * Every drawing by its name. A new one is a line in the table it belongs to: things from `shelf`,
 * `devices.ts`, `people.ts` and `scenes.ts`, put in their places before a wall.
 */
export const drawings = {
  ...awards,
  ...badges,
  ...bodyAreaPictures,
  ...bodyGoals,
  ...bodyResults,
  ...bodyRoutineCovers,
  ...bodyScores,
  ...consultations,
  ...deviceArt,
  ...deviceHelp,
  ...devicePage,
  ...deviceSteps,
  ...errors,
  ...faceMap,
  ...firstRun,
  ...helpScenes,
  ...home,
  ...pairing,
  ...portraits,
  ...products,
  ...routineEditing,
  ...routineLibrary,
  ...routineRun,
  ...routines,
  ...selfies,
  ...skin,
  ...treatmentCovers,
  ...usage,
  ...wellness,
}
