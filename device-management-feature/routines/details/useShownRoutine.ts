import { KEXI_SCORE_ROUTINE_ID, type Routine } from '@qv/device-records/routines/Routine'
import {
  useCorvessaCustomRoutineJustCreatedStore,
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { useMemo, useState } from 'react'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { getKexiScoreRoutine } from '../../goals/kexiScoreRoutine'

/** The routine that is made for the weekly goal, which another phone may have changed by now */
function useGoalRoutine(given: Routine): Routine | undefined {
  const goal = useCorvessaGoalStore(s => s.weeklyGoal)
  return useMemo(() => {
    const made = given.id === KEXI_SCORE_ROUTINE_ID ? getKexiScoreRoutine(goal) : undefined
    return made && { ...given, type: made.type, steps: made.steps }
  }, [given, goal])
}

/**
 * A routine as it is now, or the copy that the person has made of it on this page. A deleted one
 * stays as it was last.
 */
export function useShownRoutine(given: Routine) {
  const [id, setId] = useState(given.id)
  const [expectsCopy, setExpectsCopy] = useState(false)
  const copy = useCorvessaCustomRoutineJustCreatedStore(s => s.justCreatedRoutineId)
  if (expectsCopy && copy) {
    setExpectsCopy(false)
    setId(copy)
  }

  const own = useMyRoutineStore(s => s.myRoutines.find(it => it.id === id))
  const makers = useOrvantaCorvessaRoutineStore(s => s.orvantaRoutines.find(it => it.id === id))
  const ofGoal = useGoalRoutine(given)
  const current = own ?? makers ?? (id === given.id ? ofGoal : undefined)
  const [last, setLast] = useState(given)
  if (current && current !== last) setLast(current)

  return {
    routine: current ?? last,
    isFavorite: Boolean(own),
    /** The next routine that the person makes is a copy of this one: shows that. */
    awaitCopy() {
      useCorvessaCustomRoutineJustCreatedStore.getState().setJustCreatedRoutineId(undefined)
      setExpectsCopy(true)
    },
  }
}
