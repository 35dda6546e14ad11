/*
 * Shows the sessions handed over in the route params: a picture with their count and the date,
 * then a row for each with its duration and alerts. The sessions come with the navigation, so just
 * the words and the picture are loaded here. Until that content is ready `texts` is undefined, and
 * everything built below has to allow for it.
 */
import { formatDuration } from '@qv/device-records/formats/duration'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { durationWords } from '@qv/device-records/treatments/useCardWords'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import type { RouteProp } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { BodySummaryPage } from './BodySummaryPage'
import {
  FETCH_ALL_CORVESSA_OFFLINE_SESSIONS_SUMMARY,
  offlineSessionsDefaults,
} from './bodySummaryPages'
import { TopPicture } from './TopPicture'
import { SessionIcon } from './usageIcons'

/** "$1" stands for the count; without a text that is shown alone. */
const counted = (count: number, one?: string, many?: string) =>
  fillIn((count === 1 ? one : many) || '$1', String(count))

type Props = { route: RouteProp<AchievementsRoutes, 'OFFLINE_SESSIONS_SUMMARY'> }

/** The sessions of a day that were no part of a routine, with the app or without it. */
export function OfflineSessionSummaryScreen({ route }: Props) {
  // The count in the title and the rows both come from `sessionLogs`, so they cannot disagree. An
  // empty array gives the count 0 and no rows.
  const { deviceSubType, date, sessionLogs } = route.params
  const content = useContent(FETCH_ALL_CORVESSA_OFFLINE_SESSIONS_SUMMARY, 'RoutineCompleteScreen')
  // The type is fixed, as these sessions belong to Corvessa; the route tells only the subtype.
  const { background } = getDeviceColors(DeviceType.Corvessa, deviceSubType)
  // Page and common entries become one object, and the common one wins where both have a key,
  // because it is spread last. In any state but 'ready' the result is undefined rather than the
  // defaults, so default words do not show during loading.
  const texts =
    content.status === 'ready'
      ? withDefaults({ ...content.page, ...content.entries.common }, offlineSessionsDefaults)
      : undefined

  // `counted` takes the singular text for exactly 1 and the plural for everything else, 0
  // included. With a plural of '$1 alerts', 3 gives '3 alerts'; while `texts` is undefined the
  // title is just '3'. The details wait for `texts`, since `durationWords` needs them. For a
  // session without alerts the inner style is `false`, which React Native ignores, so the count
  // keeps the grey of the text around it.
  return (
    <BodySummaryPage
      label="offline-sessions-summary"
      title={texts?.title}
      content={content}
      color={background}
    >
      <TopPicture
        picture={texts?.header_background_imageConnection}
        title={counted(sessionLogs.length, texts?.single_offline_session_header, texts?.header)}
        text={formatVisibleDate(date, DateLength.long)}
      />
      <View style={styles.sessions}>
        {sessionLogs.map(({ duration, movementAlertCount }, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a session is its place
            key={index}
            accessible
            style={styles.session}
            {...accessibility('offline-session')}
          >
            <SessionIcon color={colors.neutral60} />
            <View style={styles.texts}>
              <ContentText style={styles.label}>{texts?.offline_session_label}</ContentText>
              {texts && (
                <Text style={styles.details}>
                  {formatDuration(duration, ...durationWords(texts))}
                  {' | '}
                  <Text style={movementAlertCount > 0 && styles.alarming}>
                    {counted(movementAlertCount, texts.single_alert_text, texts.alerts_text)}
                  </Text>
                </Text>
              )}
            </View>
          </View>
        ))}
      </View>
    </BodySummaryPage>
  )
}

/**
 * Only the left border has a width, so `borderColor` colours a bar and not a frame.
 */
const styles = StyleSheet.create({
  sessions: { gap: 10, paddingHorizontal: 16 },
  session: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderLeftWidth: 4,
    borderColor: colors.neutral40,
    backgroundColor: colors.white,
  },
  // Keeps its height until the texts have loaded
  texts: { flex: 1, gap: 2, minHeight: 42 },
  label: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  details: { ...textStyles.bodyMedium, color: colors.neutral70 },
  alarming: { color: colors.errorMain },
})
