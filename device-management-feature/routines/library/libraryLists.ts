import { pictureSource } from '@pelto/services/content/picture'
import { getKexiScoreRoutine } from '../../goals/kexiScoreRoutine'
import { getRecommendedRoutines } from '../../goals/recommendedRoutines'
import type { WeeklyGoal } from '../../goals/WeeklyGoal'
import type { Routine } from '../Routine'
import type { LibraryTexts } from './routineLibraryPage'

type GoalTexts = Pick<
  LibraryTexts,
  | 'goal_based_routine_name'
  | 'goal_based_routine_description'
  | 'goal_based_routine_imageConnection'
  | 'goal_based_routine_sound_id'
>

/** The one made for the person's goal. Without such a goal, some that would suit them. */
export function recommendedRoutines(
  goal: WeeklyGoal,
  mine: Routine[],
  ofMaker: Routine[],
  texts: GoalTexts,
): Routine[] {
  const name = texts.goal_based_routine_name
  if (!name) return []
  const forGoal = getKexiScoreRoutine(goal)
  if (forGoal)
    return [
      {
        ...forGoal,
        name,
        description: texts.goal_based_routine_description ?? '',
        imageUrl: pictureSource(texts.goal_based_routine_imageConnection)?.uri,
        soundId: texts.goal_based_routine_sound_id,
      },
    ]
  const known = new Set(mine.map(it => it.id))
  return getRecommendedRoutines(goal, [...mine, ...ofMaker.filter(it => !known.has(it.id))])
}

/** Those that the editors name, in their order. */
export const trendingRoutines = (ids: string[] = [], ofMaker: Routine[]) =>
  ids.flatMap(id => ofMaker.find(it => it.id === id) ?? [])
