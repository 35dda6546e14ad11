/*
 * Checks which routines end up in the library's two lists and in what order. The fixtures are
 * three maker's routines, one for each of the types 0, 1 and 2, so a test can tell from the ids
 * alone what was picked.
 */
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { KEXI_SCORE_ROUTINE_ID, type Routine } from '@qv/device-records/routines/Routine'
import { DefaultGoalSet, EmptyConcernSet, EmptyGoalSet } from '../../goals/WeeklyGoal'
import { recommendedRoutines, trendingRoutines } from './libraryLists'

const aRoutine = (id: string, type: Routine['type'], name = 'of the maker'): Routine => ({
  id,
  source: 0,
  name,
  description: '',
  isActive: true,
  type,
  createdAt: 0,
  steps: [{ areaType: CorvessaAreaType.restoreAbdomen, duration: 300 }],
})
const ofMaker = [aRoutine('calm', 0), aRoutine('smooth', 1), aRoutine('strong', 2)]

const texts = {
  goal_based_routine_name: 'Your goal',
  goal_based_routine_description: 'For today',
  goal_based_routine_imageConnection: { edges: [{ node: { url: '/goal.svg' } }] },
  goal_based_routine_sound_id: 'waves',
}

test('whoever has wishes gets the routine for their goal, in the editors’ words', () => {
  const goal = { ...DefaultGoalSet, concerns: { ...EmptyConcernSet, restoreConcern1: true } }
  expect(recommendedRoutines(goal, [], ofMaker, texts)).toEqual([
    expect.objectContaining({
      id: KEXI_SCORE_ROUTINE_ID,
      name: 'Your goal',
      description: 'For today',
      imageUrl: '/goal.svg',
      soundId: 'waves',
    }),
  ])
  // Without a name for the goal's routine the list is empty at once, before the goal is looked at.
  expect(recommendedRoutines(goal, [], ofMaker, {})).toEqual([])
})

test('anybody else gets one of each kind, their own copy before the maker’s', () => {
  const mine = aRoutine('smooth', 1, 'mine')
  const recommended = recommendedRoutines(EmptyGoalSet, [mine], ofMaker, texts)
  // The person's own routines go in ahead of the maker's, and a maker's routine with an id already
  // taken is dropped, so 'smooth' appears once, as 'mine'.
  expect(recommended.map(it => [it.id, it.name])).toEqual([
    ['smooth', 'mine'],
    ['calm', 'of the maker'],
    ['strong', 'of the maker'],
  ])
})

test('the popular ones come in the editors’ order, without those that are gone', () => {
  const ids = (...named: string[]) => trendingRoutines(named, ofMaker).map(it => it.id)
  // An unknown id adds nothing, while an id named twice yields its routine twice: four ids in,
  // three routines out.
  expect(ids('strong', 'gone', 'calm', 'strong')).toEqual(['strong', 'calm', 'strong'])
  expect(trendingRoutines(undefined, ofMaker)).toEqual([])
})
