import type { Routine } from '@qv/device-records/routines/Routine'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { getKexiScoreRoutine } from './kexiScoreRoutine'
import type { WeeklyGoal } from './WeeklyGoal'

/** How the editors present it */
export type GoalRoutineTexts = {
  goal_based_routine_name?: string
  goal_based_routine_description?: string
  goal_based_routine_imageConnection?: Picture
  goal_based_routine_sound_id?: string
}

/** The routine that is made for a weekly goal, if there is such a goal and the editors name it. */
export function routineForGoal(goal: WeeklyGoal, texts: GoalRoutineTexts): Routine | undefined {
  const name = texts.goal_based_routine_name
  const routine = name ? getKexiScoreRoutine(goal) : undefined
  return (
    routine && {
      ...routine,
      name: name ?? '',
      description: texts.goal_based_routine_description ?? '',
      imageUrl: pictureSource(texts.goal_based_routine_imageConnection)?.uri,
      soundId: texts.goal_based_routine_sound_id,
    }
  )
}
