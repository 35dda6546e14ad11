/*
 * Shows one routine handed over in the route params: a picture with its name and day, the figures
 * of its sessions, and a card for each area treated. The same `sessions` array feeds the figures
 * and the cards, so both tell of the same routine. Just the words and the picture are loaded here,
 * and each use of `texts` allows for their absence.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { CorvessaRoutineAreaCard } from '@qv/device-records/routines/RoutineAreaCard'
import { SessionFigures } from '@qv/device-records/routines/SessionFigures'
import { useRoutineReference } from '@qv/device-records/routines/useRoutineReference'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { ChecklistIcon } from '@qv/mobile-ui/icons/runIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import type { RouteProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { BodySummaryPage } from './BodySummaryPage'
import { FETCH_ALL_ROUTINE_SUMMARY, routineDefaults } from './bodySummaryPages'
import { TopPicture } from './TopPicture'

type Props = { route: RouteProp<AchievementsRoutes, 'ROUTINE_SUMMARY'> }

/** A routine of a day in the past. */
export function RoutineSummaryScreen({ route }: Props) {
  const { deviceSubType, date, routineLog } = route.params
  const { name, sessions } = routineLog
  const content = useContent(FETCH_ALL_ROUTINE_SUMMARY, 'RoutineCompleteScreen')
  // Called for its effect alone, as nothing it may return is used. Being a hook, it has to run in
  // every render and so must stay above any early return.
  useRoutineReference()
  const { background, primaryA } = getDeviceColors(DeviceType.Corvessa, deviceSubType)
  // The day is formatted once here and put into the completed text below.
  const day = formatVisibleDate(date, DateLength.long)

  // The presence of the page decides, not the status. Without a page there are no texts at all,
  // not even the defaults.
  const texts = content.page && withDefaults(content.page, routineDefaults)

  // Until `completed_text` is there, the pattern is a bare '$1', so the picture shows the day
  // alone. The cards keep the order of `sessions`, and `isFirst` is true for index 0 only; a
  // routine of three areas gives true, false, false.
  return (
    <BodySummaryPage
      label="routine-summary"
      title={texts?.title}
      content={content}
      color={background}
    >
      <TopPicture
        picture={texts?.header_background_imageConnection}
        title={name}
        text={fillIn(texts?.completed_text || '$1', day)}
      />
      <SessionFigures sessions={sessions} texts={texts} color={primaryA} />
      <View style={styles.areas}>
        <DataHeader icon={ChecklistIcon} title={texts?.areas_completed_header} showExpand={false} />
        {sessions.map(({ area, duration }, index) => (
          <CorvessaRoutineAreaCard
            // biome-ignore lint/suspicious/noArrayIndexKey: a session is its place
            key={index}
            isFirst={index === 0}
            routineStep={{ areaType: area, duration }}
          />
        ))}
      </View>
    </BodySummaryPage>
  )
}

const styles = StyleSheet.create({ areas: { backgroundColor: colors.white } })
