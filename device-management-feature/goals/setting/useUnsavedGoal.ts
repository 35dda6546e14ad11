import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { useState } from 'react'
import { useKeepsStack } from '../../navigation/keptStack'
import { useCorvessaEditGoalStore } from '../goalStores'
import { isSameGoal } from '../WeeklyGoal'

/**
 * Asks before a goal is lost that somebody is setting, as when a push leads away. Gives back what
 * takes whether they are at it.
 */
export function useUnsavedGoal(isSaving: boolean) {
  const [isAtIt, setAtIt] = useState(false)
  const differs = useCorvessaEditGoalStore(
    s => s.goal !== undefined && s.unchanged !== undefined && !isSameGoal(s.goal, s.unchanged),
  )
  // It is out of the store until its owner is back, whom the provider has signed out.
  const isOwnerAway = useIsOwnerAway()
  const [isChanged, setChanged] = useState(differs)
  if (!isOwnerAway && isChanged !== differs) setChanged(differs)
  // Whoever wanted to set or remove it, and was signed out by the provider, finds the page again.
  useKeepsStack('draft')
  // The end of the session has cut off the save: nobody has to wait for an answer that they won't hear.
  const isHeld = isSaving && !isOwnerAway
  useUnsavedWork(isHeld ? 'saving' : isAtIt && isChanged ? 'changed' : 'unchanged')
  return setAtIt
}
