import type { Device } from '@qv/device-records/devices/Device'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { currentSession } from '@qv/services/signIn/session'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { readWeeklyGoal, setCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { hasConcerns } from '../concerns'
import { useCorvessaEditGoalStore } from '../goalStores'
import { type ConcernSet, deepCopyGoal } from '../WeeklyGoal'

async function addConcerns(concerns: ConcernSet) {
  const language = getLocalization(LocalizationFormat.CONTENT_STACK)
  const saved = await currentSession().whileSignedIn(readWeeklyGoal(language))
  await setCorvessaWeeklyGoal(language, { ...deepCopyGoal(saved), concerns })
}

/** Adds what the person has chosen to their goal, whose days and minutes stay. Nobody waits for it. */
export function saveConcerns(device: Device) {
  const { goal } = useCorvessaEditGoalStore.getState()
  if (!goal || !hasConcerns(goal.concerns)) return
  addConcerns(goal.concerns).catch(error =>
    logDeviceError(
      'Device Management:: setWeeklyGoal failed',
      'CorvessaOnboardingScreen',
      error,
      {},
      getLiveDevice(device),
    ),
  )
}
