import { CorvessaAreaType as Area } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import {
  CorvessaAreaCategoryType,
  CorvessaRoutineSourceType,
  KEXI_SCORE_ROUTINE_ID,
  type Routine,
  type RoutineStep,
} from '@qv/device-records/routines/Routine'
import { getRecommendedRoutineTypesFromConcerns } from './routineTypesOfGoal'
import { isEmptyGoalSet, MaxDurationPerArea, type WeeklyGoal } from './WeeklyGoal'

/**
 * The areas of a category in the order in which they run. The minutes are dealt out one by one, and
 * the number is an area's place in that.
 */
type Areas = [Area, place: number][]
type Plan = { areas: Areas /** For more than ten minutes */; smallerAreas?: Areas }

const { legs, torso, arms } = CorvessaAreaCategoryType
type Plans = Record<CorvessaAreaCategoryType, Plan>

const plans: Record<CorvessaRoutineType, Plans> = {
  [CorvessaRoutineType.restore]: {
    [legs]: {
      areas: [
        [Area.restoreLeftFullLeg, 0],
        [Area.restoreRightFullLeg, 1],
      ],
      smallerAreas: [
        [Area.restoreLeftLowerLeg, 2],
        [Area.restoreLeftUpperLeg, 0],
        [Area.restoreRightLowerLeg, 3],
        [Area.restoreRightUpperLeg, 1],
      ],
    },
    [torso]: { areas: [[Area.restoreAbdomen, 0]] },
    [arms]: {
      areas: [
        [Area.restoreLeftArm, 0],
        [Area.restoreRightArm, 1],
      ],
    },
  },
  [CorvessaRoutineType.revitalize]: {
    [legs]: {
      areas: [
        [Area.revitalizeLeftThighAndButtock, 0],
        [Area.revitalizeRightThighAndButtock, 1],
      ],
    },
    [torso]: { areas: [[Area.revitalizeAbdomen, 0]] },
    [arms]: {
      areas: [
        [Area.revitalizeLeftUpperArm, 0],
        [Area.revitalizeRightUpperArm, 1],
      ],
    },
  },
  [CorvessaRoutineType.recover]: {
    [legs]: {
      areas: [
        [Area.recoverLeftFullLeg, 0],
        [Area.recoverRightFullLeg, 1],
      ],
      smallerAreas: [
        [Area.recoverLeftCalf, 4],
        [Area.recoverRightCalf, 5],
        [Area.recoverLeftQuad, 0],
        [Area.recoverRightQuad, 1],
        [Area.recoverLeftHamstring, 2],
        [Area.recoverRightHamstring, 3],
      ],
    },
    // The abdomen is treated as when restoring.
    [torso]: { areas: [[Area.restoreAbdomen, 0]] },
    [arms]: {
      areas: [
        [Area.recoverLeftFullArm, 0],
        [Area.recoverRightFullArm, 1],
      ],
      smallerAreas: [
        [Area.recoverLeftForearm, 4],
        [Area.recoverRightForearm, 5],
        [Area.recoverLeftBicep, 0],
        [Area.recoverRightBicep, 1],
        [Area.recoverLeftTricep, 2],
        [Area.recoverRightTricep, 3],
      ],
    },
  },
}

/** An area takes five minutes at most; what it cannot take is left out. */
function toSteps({ areas, smallerAreas }: Plan, minutes: number): RoutineStep[] {
  const chosen = (minutes > 10 && smallerAreas) || areas
  return chosen
    .map(([areaType, place]) => {
      const dealt = Math.max(Math.ceil((minutes - place) / chosen.length), 0)
      return { areaType, duration: Math.min(dealt, MaxDurationPerArea) * 60 }
    })
    .filter(step => step.duration > 0)
}

/** The routine that fulfils a goal's minutes of a day; none without a goal or a wish behind it. */
export function getKexiScoreRoutine(goal: WeeklyGoal | undefined): Routine | undefined {
  const [type] = getRecommendedRoutineTypesFromConcerns(goal)
  if (!goal || isEmptyGoalSet(goal) || type === undefined) return undefined
  return {
    id: KEXI_SCORE_ROUTINE_ID,
    source: CorvessaRoutineSourceType.kexiScore,
    name: '',
    description: '',
    isActive: true,
    type,
    createdAt: Date.now(),
    createdBy: 'app',
    steps: [legs, torso, arms].flatMap(category =>
      toSteps(plans[type][category], goal.dailyCategoryGoals[category]?.duration ?? 0),
    ),
  }
}
