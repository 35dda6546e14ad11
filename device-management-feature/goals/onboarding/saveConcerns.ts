import type { Device } from '@qv/device-records/devices/Device'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { currentSession } from '@qv/services/signIn/session'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { readWeeklyGoal, setCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { hasConcerns } from '../concerns'
import { useCorvessaEditGoalStore } from '../goalStores'
import { layConcerns } from '../layChanges'
import { deepCopyGoal, isEqualBenefits, type WeeklyGoal } from '../WeeklyGoal'

async function addConcerns(before: WeeklyGoal, edited: WeeklyGoal) {
  const language = getLocalization(LocalizationFormat.CONTENT_STACK)
  const saved = await currentSession().whileSignedIn(readWeeklyGoal(language))
  const concerns = layConcerns(before.concerns, edited.concerns, saved.concerns)
  await setCorvessaWeeklyGoal(language, { ...deepCopyGoal(saved), concerns })
}

/** Adds what the person has chosen to their goal, whose days and minutes stay. Nobody waits for it. */
export function saveConcerns(device: Device) {
  const { goal, unchanged } = useCorvessaEditGoalStore.getState()
  if (!goal || !unchanged || !hasConcerns(goal.concerns) || isEqualBenefits(goal, unchanged)) return
  addConcerns(unchanged, goal).catch(error =>
    logDeviceError(
      'Device Management:: setWeeklyGoal failed',
      'CorvessaOnboardingScreen',
      error,
      {},
      getLiveDevice(device),
    ),
  )
}
