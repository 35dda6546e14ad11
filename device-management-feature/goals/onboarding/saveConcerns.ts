import type { Device } from '@qv/device-records/devices/Device'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { sendWishes } from '../../service/weeklyGoal'
import { hasConcerns } from '../concerns'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { isEqualBenefits } from '../WeeklyGoal'

/**
 * Adds what the person has chosen to their goal. Nobody waits for it: what cannot be sent now is sent
 * when they come back to the app.
 */
export function saveConcerns(device: Device) {
  const { goal, unchanged } = useCorvessaEditGoalStore.getState()
  if (!goal || !unchanged || !hasConcerns(goal.concerns) || isEqualBenefits(goal, unchanged)) return
  useCorvessaGoalStore.setState({
    unsentWishes: { before: unchanged.concerns, edited: goal.concerns },
  })
  sendWishes(getLocalization(LocalizationFormat.CONTENT_STACK)).catch(error =>
    logDeviceError(
      'Device Management:: setWeeklyGoal failed',
      'CorvessaOnboardingScreen',
      error,
      {},
      getLiveDevice(device),
    ),
  )
}
