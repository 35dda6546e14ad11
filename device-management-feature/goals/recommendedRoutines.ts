import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaAreaCategoryType, type Routine } from '@qv/device-records/routines/Routine'
import { getCorvessaArea, getCorvessaRoutineDuration } from '../routines/routineFacts'
import { getRecommendedRoutineTypesFromConcerns } from './routineTypesOfGoal'
import { DefaultDailyCategoryGoals, isEmptyGoalSet, type WeeklyGoal } from './WeeklyGoal'

const categories = Object.values(CorvessaAreaCategoryType)

/** A routine that leaves out a region counts as if its length were off by so many seconds. */
const penaltyForMissingCategory = 1000

const categoriesOf = ({ steps }: Routine) =>
  steps.map(step => getCorvessaArea(step.areaType)?.categoryType)

/** The routines of a kind, the one whose length comes closest first. */
function rank(
  routines: Routine[],
  type: CorvessaRoutineType,
  seconds: number,
  goal: WeeklyGoal | undefined,
): Routine[] {
  const unwanted = goal ? categories.filter(it => !goal.dailyCategoryGoals[it]?.duration) : []

  /** Without a goal, a routine shall be for the whole body. */
  function distance(routine: Routine, treated: (CorvessaAreaCategoryType | undefined)[]) {
    const isComplete = goal !== undefined || categories.every(it => treated.includes(it))
    const difference = Math.abs(getCorvessaRoutineDuration(routine) - seconds)
    return difference + (isComplete ? 0 : penaltyForMissingCategory)
  }

  return routines
    .filter(it => it.type === type)
    .map(routine => ({ routine, treated: categoriesOf(routine) }))
    .filter(({ treated }) => !unwanted.some(it => treated.includes(it)))
    .map(({ routine, treated }) => ({ routine, distance: distance(routine, treated) }))
    .sort((one, other) => one.distance - other.distance)
    .map(({ routine }) => routine)
}

/** Three routines at most that suit a goal, or anybody. Of equal ones the first counts. */
export function getRecommendedRoutines(
  goal: WeeklyGoal | undefined,
  routines: Routine[],
): Routine[] {
  const setGoal = goal && !isEmptyGoalSet(goal) ? goal : undefined
  const minutes = (setGoal?.dailyCategoryGoals ?? DefaultDailyCategoryGoals).reduce(
    (sum, it) => sum + it.duration,
    0,
  )
  const best = (type: CorvessaRoutineType, count: number, wanted?: WeeklyGoal) =>
    rank(routines, type, minutes * 60, wanted).slice(0, count)

  const types = getRecommendedRoutineTypesFromConcerns(goal)
  const [first, second] = types
  if (first === undefined) {
    const { revitalize, restore, recover } = CorvessaRoutineType
    return [revitalize, restore, recover].flatMap(type => best(type, 1))
  }
  if (second === undefined) return best(first, 2, setGoal)
  return [...best(first, 1, setGoal), ...best(second, 1, setGoal)]
}
