/*
 * Draws one card of a day's use of the body device, either for a routine or for the sessions
 * outside of one. The texts come from the CMS and are merged over defaults, while name, type and
 * sessions come from the log. What would need the texts to read properly is left undefined while
 * they load, and `LogCard` is drawn all the same.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import { durationWords } from '@qv/device-records/treatments/useCardWords'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { getOfflineSessionLogsSummary, getRoutineLogSummary } from '../records/logSummaries'
import { LogCard } from './LogCard'
import { CORVESSA_USAGE_LOG_CARD, usageLogDefaults } from './logCards'
import { RoutineIcon, SessionIcon } from './usageIcons'

type Props = {
  deviceColors: DeviceColors
  /**
   * Decides which card is drawn. If it is given, the offline sessions are ignored.
   */
  routineLog?: RoutineLog
  /** Shown where there is no routine */
  offlineSessionLogs?: SessionLog[]
  onPress: () => void
}

/** A routine, or all sessions of a day that were no part of one. */
export function CorvessaUsageLogCard({
  deviceColors,
  routineLog,
  offlineSessionLogs,
  onPress,
}: Props) {
  const content = useContent(CORVESSA_USAGE_LOG_CARD, 'CorvessaUsageLogCard')
  // Just loading holds texts back. After a failure there are no entries, and the card is drawn
  // from the defaults.
  const isLoading = content.status === 'loading'
  const entries = content.status === 'ready' ? content.entries : undefined
  // Where a key is in both collections, the one from `common` counts, as it is spread last.
  // Spreading undefined adds nothing, so this also works before the entries are there.
  const texts = withDefaults({ ...entries?.result, ...entries?.common }, usageLogDefaults)

  // No routine means the card for offline sessions, even if `offlineSessionLogs` is missing too.
  if (!routineLog)
    return (
      <LogCard
        label="offline-sessions-card"
        color={colors.neutral40}
        icon={<SessionIcon color={colors.neutral60} />}
        title={isLoading ? undefined : texts.offline_sessions_title}
        summary={
          isLoading
            ? undefined
            : getOfflineSessionLogsSummary(
                offlineSessionLogs,
                texts.session_string,
                texts.sessions_string,
                ...durationWords(texts),
              )
        }
        onPress={onPress}
      />
    )

  // A routine type without an entry here gets a card without a subtitle.
  const kinds: { [Type in CorvessaRoutineType]?: string } = {
    [CorvessaRoutineType.restore]: texts.restore_routine_name,
    [CorvessaRoutineType.revitalize]: texts.revitalize_routine_name,
    [CorvessaRoutineType.recover]: texts.recover_routine_name,
  }
  // The name and the kind show at once and the summary follows. Three sessions of 60, 45 and 15
  // seconds come to 120, so the summary reads "3 areas | 2 minutes".
  return (
    <LogCard
      label="routine-log-card"
      color={deviceColors.usageHighlight}
      icon={<RoutineIcon color={colors.primaryBlack} />}
      title={routineLog.name}
      subtitle={kinds[routineLog.type]}
      summary={
        isLoading
          ? undefined
          : getRoutineLogSummary(
              routineLog,
              texts.area_string,
              texts.areas_string,
              ...durationWords(texts),
            )
      }
      onPress={onPress}
    />
  )
}
