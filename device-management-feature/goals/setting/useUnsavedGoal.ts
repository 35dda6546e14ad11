import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { useState } from 'react'
import { useCorvessaEditGoalStore } from '../goalStores'
import { isSameGoal } from '../WeeklyGoal'

/**
 * Asks before a goal is lost that somebody is setting, as when a push leads away. Gives back what
 * takes whether they are at it.
 */
export function useUnsavedGoal(isSaving: boolean) {
  const [isAtIt, setAtIt] = useState(false)
  const isChanged = useCorvessaEditGoalStore(
    s => s.goal !== undefined && s.unchanged !== undefined && !isSameGoal(s.goal, s.unchanged),
  )
  useUnsavedWork(isSaving ? 'saving' : isAtIt && isChanged ? 'changed' : 'unchanged')
  return setAtIt
}
