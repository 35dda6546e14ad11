import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import type { SessionLog } from '@qv/device-records/routines/RoutineLog'
import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { hasEndedUnheard } from '../../run/hasEndedUnheard'
import { unloggedSession } from '../run/routineLog'

/**
 * What is known of a session that has ended out of reach: the device was back `msAway` after it last
 * told of it.
 */
export function unheardSession(session: ActiveSessionState, msAway: number): SessionLog {
  const { sessionActive, sessionState, sessionTimeElapsed = 0, sessionDuration = 0 } = session
  const wentOn = sessionActive && sessionState !== CorvessaSessionState.Paused
  const isWhole = wentOn && hasEndedUnheard(sessionDuration - sessionTimeElapsed, msAway)
  // The device does not know which area it treats.
  const step = { areaType: CorvessaAreaType.restoreLeftLowerLeg, duration: sessionDuration }
  return {
    ...unloggedSession(step, isWhole ? sessionDuration : sessionTimeElapsed),
    ccEventCount: session.ccEventCount,
  }
}
