/*
 * Asks first for the award and then for the score of a finished session, and hands the outcome to
 * the caller's finish. While it asks, the question it returns says what is being waited for and
 * offers a way to skip. The requests belong to the person signed in when they begin, so this is
 * checked again after each wait. A failed award is only logged, a failed score is marked in the
 * result, and a failed access token leads to an alert with a choice.
 */
import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import type { Device } from '@qv/device-records/devices/Device'
import type { SessionLog } from '@qv/device-records/routines/RoutineLog'
import { DMAccessTokenError } from '@qv/device-records/service/accessToken'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { randomUuid } from '@qv/platform/random'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { isOwnerAway } from '@qv/services/signIn/brokenSession'
import { currentSession } from '@qv/services/signIn/session'
import { useState } from 'react'
import { useDemoModeStore } from '../../demoModeStore'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { isEmptyGoalSet } from '../../goals/WeeklyGoal'
import type { EarnedAwardParams } from '../../results/resultRoutes'
import { untilOwnerIsBack } from '../../run/forOwner'
import { beginResultWait } from '../../run/resultWait'
import { createScope } from '../../run/scope'
import { getCorvessaJustAchievedAward } from '../../service/awards'
import { getCorvessaKexiScore } from '../../service/scores'

/**
 * Both fields are optional: an empty result means that nothing was earned and nothing failed.
 */
export type SessionResult = Partial<Pick<EarnedAwardParams, 'award' | 'kexiScoreQueryFailed'>>

/** What is asked for, and how to go on without waiting for it */
type Question = { isForScore: boolean; skip: () => void }

/** Asks what a session has earned. In demo mode it earns nothing, and a score needs a goal. */
export function useSessionResult(device: Device) {
  const [question, setQuestion] = useState<Question>()
  // The function is passed and not called, so the id is made once and stays the same when the
  // question is asked again.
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
    if (isOwnerAway()) {
      // Nothing is being asked during this wait, so there is nothing to skip either.
      setQuestion(undefined)
      await untilOwnerIsBack()
    }
    // This has to come after the wait for the owner, so that the check below refers to the session
    // that the requests are made in.
    const { isCurrent } = currentSession()
    const askAgainForOwner = () => {
      if (isOwnerAway()) void fetchResult(log, finish)
    }
    const language = getLocalization(LocalizationFormat.CONTENT_STACK)
    const hasGoal = !isEmptyGoalSet(useCorvessaGoalStore.getState().weeklyGoal)
    const patience = createScope()
    const wait = beginResultWait()
    let award: SessionResult['award']
    // The award is read when this runs: skipped early, the result has none, but skipped during the
    // wait for the score it keeps the award that has come. Only with a goal is the score marked as
    // failed.
    const withoutScore = () => {
      patience.end()
      finish({ award, ...(hasGoal && { kexiScoreQueryFailed: true }) })
    }
    setQuestion({ isForScore: hasGoal, skip: withoutScore })
    award = await patience.whileOpen(
      wait.award(getCorvessaJustAchievedAward(language, runId, undefined, log)).catch(error => {
        // The error ends here, so a missing award does not keep the score from being asked for.
        logFailure('getCorvessaJustAchievedAward', error)
        return undefined
      }),
    )
    // Somebody else may have signed in, in whose name the score would be asked for.
    if (!isCurrent()) return askAgainForOwner()
    // The score itself is not passed on; finish only learns that asking for it did not fail.
    try {
      if (hasGoal)
        await patience.whileOpen(wait.score(getCorvessaKexiScore(language, runId, undefined, log)))
      finish({ award })
    } catch (error) {
      if (!isCurrent()) return askAgainForOwner()
      if (!(error instanceof DMAccessTokenError)) {
        logFailure('getCorvessaKexiScore', error)
        return withoutScore()
      }
      logFailure('queryKexiScore:: getAccessToken', error)
      // The alert takes over from here, and finish waits for its answer. A retry starts from the
      // beginning, with the award.
      setQuestion(undefined)
      showOne(answer => (
        <AccountErrorAlert
          onRetryPress={answer(() => void fetchResult(log, finish))}
          onClosePress={answer(withoutScore)}
          onNavigatePress={answer(withoutScore)}
        />
      ))
    }
  }

  return { fetchResult, question }
}
