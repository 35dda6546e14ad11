import { useEffect, useRef } from 'react'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { isEqualBenefits } from '../WeeklyGoal'

/**
 * The choice of wishes begins with those of the saved goal, which may still be on its way. What the
 * person has chosen meanwhile stays.
 */
export function useGoalToChoose() {
  const saved = useCorvessaGoalStore(s => s.weeklyGoal)
  const former = useRef(saved)
  useEffect(() => {
    const { goal, setGoal } = useCorvessaEditGoalStore.getState()
    const isSame = former.current === saved
    const hasChosen = !isSame && goal && !isEqualBenefits(goal, former.current)
    former.current = saved
    if (!hasChosen) setGoal(saved)
  }, [saved])
}
