import type { Device } from '@qv/device-records/devices/Device'
import { expireResults } from '@qv/device-records/runs/runResults'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { getCorvessaKexiScore } from '../../service/scores'
import { changeWeeklyGoal } from '../../service/weeklyGoal'
import type { WeeklyGoal } from '../WeeklyGoal'
import { goalEvents } from './goalEvents'
import type { SetGoalsTexts } from './setGoalsPage'

/** Saves a goal, and has the score of the week measured against it. */
export function useSaveGoal(device: Device | undefined, texts: Partial<SetGoalsTexts>) {
  const { start } = useDeviceWork('CorvessaSetGoalLanding', device)
  const [isSaving, setSaving] = useState(false)

  /** `change` gets the goal as it is then, which may have come from another phone. */
  const saveGoal = (change: (saved: WeeklyGoal) => WeeklyGoal, done?: () => void) =>
    start({
      action: 'setWeeklyGoal',
      call: 'setWeeklyGoal',
      waitsForOwner: true,
      message: texts.setting_goal_distractor_text,
      async work() {
        const language = getLocalization(LocalizationFormat.CONTENT_STACK)
        setSaving(true)
        const { before, goal } = await changeWeeklyGoal(language, change).finally(() =>
          setSaving(false),
        )
        Logger.info('Set Weekly Goal Succeeded')
        for (const [name, params] of goalEvents(before, goal))
          logDeviceEvent(name, 'CorvessaSetGoalScreen', params, device && getLiveDevice(device))
        // The stored score was measured against the former goal, as is one that is on its way.
        expireResults(DeviceType.Corvessa)
        await getCorvessaKexiScore(language).catch(error =>
          Logger.warn(`The week's score did not come: ${describeError(error).message}`),
        )
      },
      done,
      failure: () => ({
        title: texts.set_goal_failed_alert_title,
        message: texts.set_goal_failed_alert_message,
        okText: texts.ok_string,
      }),
    })

  /** While `isSaving`, the screen must stay: nobody would learn of a failure. */
  return { saveGoal, isSaving }
}
