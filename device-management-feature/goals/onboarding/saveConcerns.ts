import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { logDeviceError } from '../../deviceLog'
import type { Device } from '../../devices/Device'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { setCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { hasConcerns } from '../concerns'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { deepCopyGoal } from '../WeeklyGoal'

/** Adds what the person has chosen to their goal, whose days and minutes stay. Nobody waits for it. */
export function saveConcerns(device: Device) {
  const { goal } = useCorvessaEditGoalStore.getState()
  if (!goal || !hasConcerns(goal.concerns)) return
  const saved = deepCopyGoal(useCorvessaGoalStore.getState().weeklyGoal)
  setCorvessaWeeklyGoal(getLocalization(LocalizationFormat.CONTENT_STACK), {
    ...saved,
    concerns: goal.concerns,
  }).catch(error =>
    logDeviceError(
      'Device Management:: setWeeklyGoal failed',
      'CorvessaOnboardingScreen',
      error,
      {},
      getLiveDevice(device),
    ),
  )
}
