import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useReturns } from '@qv/services/useReturns'
import { readWeeklyGoal } from '../service/weeklyGoal'

/** Reads the saved goal, which another phone may have changed; without an answer it stays. */
export const readGoalAgain = () =>
  void readWeeklyGoal(getLocalization(LocalizationFormat.CONTENT_STACK)).catch(() => {})

/** For a page on which a goal is set: what is not changed there follows the saved one. */
export const useGoalReturns = () => useReturns(readGoalAgain)
