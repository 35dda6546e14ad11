import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { useState } from 'react'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { isSameGoal, type WeeklyGoal } from '../WeeklyGoal'

/**
 * Asks before a goal is lost that somebody is setting, as when a push leads away. Gives back what
 * takes the goal that they begin with, or none while they set none.
 */
export function useUnsavedGoal(isSaving: boolean) {
  const [beginning, setBeginning] = useState<WeeklyGoal>()
  const edited = useCorvessaEditGoalStore(s => s.goal)
  const saved = useCorvessaGoalStore(s => s.weeklyGoal)
  const isChanged =
    beginning !== undefined &&
    edited !== undefined &&
    !isSameGoal(edited, beginning) &&
    !isSameGoal(edited, saved)
  useUnsavedWork(isSaving ? 'saving' : isChanged ? 'changed' : 'unchanged')
  return setBeginning
}
