/*
 * Checks the way from a weekly goal to routines: wishes are ranked into kinds, a goal is turned
 * into a routine of its own, and a library is searched for routines that suit it. Small builders
 * make goals and routines from minutes, so the expected lengths can be worked out by hand. The
 * last group also needs the area store filled before each test, because the ranking looks up the
 * region of each step.
 */
import { CorvessaAreaType as Area } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaAreaCategoryType, type Routine } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { getKexiScoreRoutine } from './kexiScoreRoutine'
import { getRecommendedRoutines } from './recommendedRoutines'
import {
  getLocalizedGoalStringFromConcerns,
  getRecommendedRoutineTypesFromConcerns,
} from './routineTypesOfGoal'
import {
  type ConcernSet,
  DefaultGoalSet,
  EmptyConcernSet,
  EmptyGoalSet,
  type WeeklyGoal,
} from './WeeklyGoal'

const { restore, revitalize, recover } = CorvessaRoutineType

/**
 * `minutes` stands in the order legs, torso, arms, with the index as category. A shorter array
 * leaves the later regions without an entry.
 */
const aGoal = (minutes: number[], ...concerns: (keyof ConcernSet)[]): WeeklyGoal => ({
  daysPerWeek: 5,
  dailyCategoryGoals: minutes.map((duration, index) => ({
    categoryType: index as CorvessaAreaCategoryType,
    duration,
  })),
  concerns: { ...EmptyConcernSet, ...Object.fromEntries(concerns.map(it => [it, true])) },
})

test('the kinds of routines follow the wishes, and equal ones a fixed order', () => {
  const ranked = (...concerns: (keyof ConcernSet)[]) =>
    getRecommendedRoutineTypesFromConcerns(aGoal([], ...concerns))
  // Two wishes each for restore and recover: the tie goes to restore, and revitalize drops out
  // with no wish.
  expect(
    ranked('restoreConcern1', 'restoreConcern2', 'recoveryConcern1', 'recoveryConcern3'),
  ).toEqual([restore, recover])
  // One wish each, so the fixed order decides and not the order in which the wishes are passed.
  expect(ranked('recoveryConcern1', 'restoreConcern1', 'revitilizeConcern1')).toEqual([
    revitalize,
    restore,
    recover,
  ])
  expect(ranked()).toEqual([])
  const text = (second: boolean) =>
    getLocalizedGoalStringFromConcerns(aGoal([], 'recoveryConcern1'), 'a', 'b', 'c', second)
  // A single wish yields one kind, so there is a best text but no second best.
  expect([text(false), text(true)]).toEqual(['c', undefined])
})

/** Steps as area and seconds. */
const stepsFor = (minutes: number[], concern: keyof ConcernSet) =>
  getKexiScoreRoutine(aGoal(minutes, concern))?.steps.map(it => [it.areaType, it.duration])

test('a goal becomes a routine that takes its minutes', () => {
  // 12 minutes for the legs are 720 seconds, or six areas of 120. The torso keeps its 180, and 6
  // minutes for the arms become twice 180.
  expect(stepsFor([12, 3, 6], 'recoveryConcern1')).toEqual([
    [Area.recoverLeftCalf, 120],
    [Area.recoverRightCalf, 120],
    [Area.recoverLeftQuad, 120],
    [Area.recoverRightQuad, 120],
    [Area.recoverLeftHamstring, 120],
    [Area.recoverRightHamstring, 120],
    [Area.restoreAbdomen, 180],
    [Area.recoverLeftFullArm, 180],
    [Area.recoverRightFullArm, 180],
  ])
  expect(stepsFor([8, 3, 6], 'revitilizeConcern2')).toEqual([
    [Area.revitalizeLeftThighAndButtock, 240],
    [Area.revitalizeRightThighAndButtock, 240],
    [Area.revitalizeAbdomen, 180],
    [Area.revitalizeLeftUpperArm, 180],
    [Area.revitalizeRightUpperArm, 180],
  ])
  // 11 minutes do not divide evenly by four areas, so three take 3 minutes and one takes 2.
  // Regions with no minutes add no steps.
  expect(stepsFor([11, 0, 0], 'restoreConcern1')).toEqual([
    [Area.restoreLeftLowerLeg, 180],
    [Area.restoreLeftUpperLeg, 180],
    [Area.restoreRightLowerLeg, 120],
    [Area.restoreRightUpperLeg, 180],
  ])
})

test('no area takes more than five minutes, and none that has no minute is named', () => {
  // The torso asks for 7 minutes but gets 300 seconds, and the rest is not moved elsewhere. One
  // minute for the arms is enough for the left arm only.
  expect(stepsFor([10, 7, 1], 'restoreConcern1')).toEqual([
    [Area.restoreLeftFullLeg, 300],
    [Area.restoreRightFullLeg, 300],
    [Area.restoreAbdomen, 300],
    [Area.restoreLeftArm, 60],
  ])
  // With a wish but no minutes there still is a routine, only without steps; an undefined one
  // would fail here.
  expect(stepsFor([0, 0, 0], 'restoreConcern1')).toEqual([])
})

test('there is no such routine without a goal or a wish', () => {
  const wishes = { ...EmptyConcernSet, restoreConcern1: true }
  // In turn: no goal, a goal without a wish, and a wish without a goal.
  for (const goal of [undefined, DefaultGoalSet, { ...EmptyGoalSet, concerns: wishes }])
    expect(getKexiScoreRoutine(goal)).toBeUndefined()
})

const { legs, torso, arms } = CorvessaAreaCategoryType
/**
 * One area for each region serves routines of every kind here, since the ranking takes the kind
 * from the routine and only the region from its steps.
 */
const areas = {
  [legs]: Area.restoreLeftFullLeg,
  [torso]: Area.restoreAbdomen,
  [arms]: Area.restoreLeftArm,
}

/**
 * Splits the length evenly over the regions: 17 minutes for two of them are 510 seconds each.
 */
const aRoutine = (
  id: string,
  type: CorvessaRoutineType,
  minutes: number,
  categories: CorvessaAreaCategoryType[] = [legs, torso, arms],
): Routine => ({
  id,
  type,
  source: 0,
  name: id,
  description: '',
  isActive: true,
  createdAt: 0,
  steps: categories.map(it => ({
    areaType: areas[it],
    duration: (minutes * 60) / categories.length,
  })),
})

describe('the recommended routines', () => {
  beforeEach(() =>
    useOrvantaCorvessaRoutineStore.getState().setOrvantaAreas(
      Object.values(CorvessaAreaCategoryType).map(categoryType => ({
        type: areas[categoryType],
        categoryType,
        routineType: restore,
        name: '',
        forceProductMeter: false,
      })),
    ),
  )

  // The order matters, because the first of equally distant routines wins.
  const library = [
    aRoutine('legs and arms, 17', restore, 17, [legs, arms]),
    aRoutine('restore, 30', restore, 30),
    aRoutine('recover, 10', recover, 10),
    aRoutine('recover, 24', recover, 24),
    aRoutine('revitalize, 20', revitalize, 20),
    aRoutine('revitalize, 14', revitalize, 14),
  ]
  const recommended = (goal: WeeklyGoal | undefined, routines = library) =>
    getRecommendedRoutines(goal, routines).map(it => it.id)

  test('are one of each kind for the whole body, without a goal', () => {
    // At 17 minutes, 20 and 14 are equally far off, as are 10 and 24, so the earlier entry wins.
    // The 30-minute routine is 780 seconds off and still beats the one without torso, which gets
    // the penalty of 1000.
    const forAnybody = ['revitalize, 20', 'restore, 30', 'recover, 10']
    expect(recommended(undefined)).toEqual(forAnybody)
    expect(recommended(DefaultGoalSet)).toEqual(forAnybody)
    expect(recommended(undefined, [])).toEqual([])
  })

  test('are two of the one kind that the person wants, or the best of the two first', () => {
    // 8, 3 and 6 make 17 minutes. With a goal set there is no penalty for the missing torso, so
    // the exact length comes first.
    expect(recommended(aGoal([8, 3, 6], 'restoreConcern1'))).toEqual([
      'legs and arms, 17',
      'restore, 30',
    ])
    const manyWishes = ['recoveryConcern1', 'recoveryConcern2', 'restoreConcern1'] as const
    // 25 minutes are wanted: 24 is 1 minute off, and 30 is 5 off against 8 for the routine of 17.
    expect(recommended(aGoal([15, 5, 5], ...manyWishes))).toEqual(['recover, 24', 'restore, 30'])
    const { concerns } = aGoal([], 'restoreConcern1')
    // An empty goal still gives the kind through its wish, but length and penalty are those used
    // without a goal.
    expect(recommended({ ...EmptyGoalSet, concerns })).toEqual(['restore, 30', 'legs and arms, 17'])
  })

  test('leave out what the person does not want treated', () => {
    // No minutes for the torso rules out every routine that treats it, however well its length
    // fits.
    expect(recommended(aGoal([17, 0, 5], 'restoreConcern1'))).toEqual(['legs and arms, 17'])
    expect(recommended(aGoal([17, 5, 0], 'restoreConcern1'))).toEqual([])
    // A region without an entry counts as unwanted, just like one with zero minutes.
    expect(recommended(aGoal([17, 5], 'restoreConcern1'))).toEqual([])
  })
})
