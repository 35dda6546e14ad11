import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { currentSession } from '@pelto/services/signIn/session'
import type { SessionLog } from '@qv/achievements-feature/records/RoutineLog'
import { randomUuid } from '@qv/platform/random'
import { useState } from 'react'
import { DMAccessTokenError } from '../../accessToken'
import { AccountErrorAlert } from '../../alerts/AccountErrorAlert'
import { usePanels } from '../../alerts/usePanels'
import { useDemoModeStore } from '../../demoModeStore'
import { logDeviceError } from '../../deviceLog'
import type { Device } from '../../devices/Device'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { isEmptyGoalSet } from '../../goals/WeeklyGoal'
import type { EarnedAwardParams } from '../../results/resultRoutes'
import { getCorvessaJustAchievedAward } from '../../service/awards'
import { getCorvessaKexiScore } from '../../service/scores'

export type SessionResult = Partial<Pick<EarnedAwardParams, 'award' | 'kexiScoreQueryFailed'>>

/** Asks what a session has earned. In demo mode it earns nothing, and a score needs a goal. */
export function useSessionResult(device: Device) {
  const [asksFor, setAsksFor] = useState<'score' | 'award'>()
  const [runId] = useState(randomUuid)
  const { showOne } = usePanels()
  const logFailure = (call: string, error: unknown) =>
    logDeviceError(
      `Device Management:: ${call} failed`,
      'CorvessaLumbraScreen',
      error,
      {},
      getLiveDevice(device),
    )

  async function fetchResult(log: SessionLog, finish: (result: SessionResult) => void) {
    if (useDemoModeStore.getState().enabled) return finish({})
    const { isCurrent } = currentSession()
    const language = getLocalization(LocalizationFormat.CONTENT_STACK)
    const hasGoal = !isEmptyGoalSet(useCorvessaGoalStore.getState().weeklyGoal)
    setAsksFor(hasGoal ? 'score' : 'award')
    const award = await getCorvessaJustAchievedAward(language, runId, undefined, log).catch(
      error => {
        logFailure('getCorvessaJustAchievedAward', error)
        return undefined
      },
    )
    // Somebody else has signed in, in whose name the score would be asked for.
    if (!isCurrent()) return
    try {
      if (hasGoal) await getCorvessaKexiScore(language, runId, undefined, log)
      finish({ award })
    } catch (error) {
      if (!isCurrent()) return
      const withoutScore = () => finish({ award, kexiScoreQueryFailed: true })
      if (!(error instanceof DMAccessTokenError)) {
        logFailure('getCorvessaKexiScore', error)
        return withoutScore()
      }
      logFailure('queryKexiScore:: getAccessToken', error)
      setAsksFor(undefined)
      showOne(answer => (
        <AccountErrorAlert
          onRetryPress={answer(() => void fetchResult(log, finish))}
          onClosePress={answer(withoutScore)}
          onNavigatePress={answer(withoutScore)}
        />
      ))
    }
  }

  return { fetchResult, asksFor }
}
