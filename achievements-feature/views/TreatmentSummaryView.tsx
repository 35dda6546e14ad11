/*
 * Shows the result of one facial treatment from top to bottom: the face map with the score, the
 * score's message, three figures, and maps of the alerts if there were any. Two sources meet here:
 * the log gives the numbers, the CMS gives labels and pictures. The figures are worked out from
 * the log alone and appear at once, while labels and map layers follow when the content is ready.
 * If the content fails, default labels stand in and the maps stay without layers.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import type { ImageOverlayType } from '@qv/mobile-ui/imageOverlay/ImageOverlay'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useMemo } from 'react'
import {
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native'
import { FaceMap } from './FaceMap'
import { MeasuredOverlay } from './MeasuredOverlay'
import { faceParts, SUMMARY_CONTENT, type SummaryTexts } from './summaryContent'
import { faceMaps, summaryFigures } from './treatmentSummary'

type Props = {
  /**
   * Best the same object from one render to the next, as the map layers are kept for as long as it
   * is.
   */
  treatmentLog: TreatmentLog
  /** Below the score's message, where both are given */
  kexiScoreMessageLinkText?: string
  /**
   * The link needs both this and its text, and a message above it; if one is missing, no link is
   * drawn. It is called without the press event.
   */
  onKexiScoreMessageLinkPress?: () => void
}

/** A number needs its label, so these stand in where the CMS gives none. */
const defaults = {
  kexi_score_complete_label: 'Complete',
  kexi_score_partial_label: 'Partial',
  kexi_score_missed_label: 'Missed',
  total_duration_v2_label: 'Total time',
  zone_count_v2_label: 'Zones',
  alert_count_v2_label: 'Alerts',
  pressure_alert_v2_label: 'Pressure',
  movement_alert_v2_label: 'Movement',
}

/** What came of one facial treatment. It belongs into a scroll view. */
export function TreatmentSummaryView({
  treatmentLog,
  kexiScoreMessageLinkText,
  onKexiScoreMessageLinkPress,
}: Props) {
  const content = useContent(SUMMARY_CONTENT, 'TreatmentSummaryView')
  // Set once the content is ready, so loading and failure both leave it undefined and the code
  // below falls back on empty objects.
  const entries = content.status === 'ready' ? content.entries : undefined
  // While loading there are no texts at all, not even the defaults, so that a label does not
  // change before the reader's eyes. After a failure the defaults fill an empty object.
  const texts: SummaryTexts =
    content.status === 'loading' ? {} : withDefaults(entries?.result ?? {}, defaults)
  // Building the layers goes through 32 parts of the face and every zone for each of three maps,
  // so it is repeated only for another log or other content. Without entries there are no parts,
  // and all three lists are empty.
  const maps = useMemo(
    () => faceMaps(treatmentLog, faceParts(entries?.face ?? {})),
    [treatmentLog, entries],
  )
  const { duration, zones, pressureAlerts, movementAlerts } = summaryFigures(treatmentLog)
  // Decides on the red figure and on the row of maps alike: 2 pressure and 0 movement alerts give
  // 2, so the row appears with the pressure map alone.
  const alerts = pressureAlerts + movementAlerts
  // The flag decides whether there is a score, not the number, so a score of 0 is passed on and
  // shown.
  const { hasKexiScore, kexiScore, kexiScoreMessage } = treatmentLog
  // One picture of the face lies under both alert maps; they differ in their layers.
  const alertBackground = pictureSource(texts.alert_overlay_background_imageConnection)?.uri
  return (
    <View {...accessibility('treatment-summary')}>
      <FaceMap
        texts={texts}
        overlays={maps.states}
        score={hasKexiScore ? kexiScore : undefined}
        logo={entries?.assets.kexi_score_logoConnection}
      />
      {kexiScoreMessage ? (
        <View style={styles.message}>
          <Text style={styles.messageText}>{kexiScoreMessage}</Text>
          {kexiScoreMessageLinkText && onKexiScoreMessageLinkPress && (
            <TouchableOpacity
              accessibilityRole="button"
              onPress={() => onKexiScoreMessageLinkPress()}
              style={styles.link}
              {...accessibility('treatment-summary-score-link')}
            >
              <HelpIcon color={colors.white} />
              <Text numberOfLines={1} style={styles.linkText}>
                {kexiScoreMessageLinkText}
              </Text>
            </TouchableOpacity>
          )}
        </View>
      ) : null}
      <ScrollView horizontal style={styles.figures} contentContainerStyle={styles.figureRow}>
        <Figure value={formatNumericDuration(duration)} label={texts.total_duration_v2_label} />
        <Figure value={zones} label={texts.zone_count_v2_label} />
        <Figure value={alerts} label={texts.alert_count_v2_label} isAlarming={alerts > 0} />
      </ScrollView>
      {alerts > 0 && (
        <View style={styles.alertMaps}>
          <AlertMap
            count={pressureAlerts}
            label={texts.pressure_alert_v2_label}
            background={alertBackground}
            overlays={maps.pressure}
          />
          <AlertMap
            count={movementAlerts}
            label={texts.movement_alert_v2_label}
            background={alertBackground}
            overlays={maps.movement}
          />
        </View>
      )}
    </View>
  )
}

const HelpIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12ZM9.5 9.6a2.5 2.5 0 1 1 3.6 2.25c-.7.35-1.1.9-1.1 1.65M12 16.6v.01',
})

/**
 * The label is missing while the content loads, and the value then stands alone.
 */
type FigureProps = { value: string | number; label?: string; isAlarming?: boolean }

/**
 * Being accessible as a whole, value and label are read out together as one element instead of as
 * two loose texts.
 */
const Figure = ({ value, label, isAlarming = false }: FigureProps) => (
  <View accessible style={styles.figure}>
    <FittingText fits style={[styles.value, isAlarming && styles.alarming]}>
      {value}
    </FittingText>
    <FittingText fits style={styles.figureLabel}>
      {label}
    </FittingText>
  </View>
)

type AlertMapProps = {
  count: number
  label?: string
  /**
   * Without it the map is left out, but the count and its label remain.
   */
  background?: string
  overlays: ImageOverlayType[]
}

function AlertMap({ count, label = '', background, overlays }: AlertMapProps) {
  // Read before the early return, since hooks must run in the same order on every render and the
  // count may change between two of them.
  const { width } = useWindowDimensions()
  // A kind without alerts takes no room, so the other map has the whole row and stands in its
  // middle.
  if (count === 0) return null
  return (
    <View style={styles.alertMap}>
      {background && (
        <View style={{ width: width / 5 }}>
          <MeasuredOverlay background={background} overlays={overlays} />
        </View>
      )}
      <Text style={styles.alertCaption}>
        <Text style={styles.alertCount}>{count}</Text> {label}
      </Text>
    </View>
  )
}

/**
 * Three figures of 104 make 312. On a screen 360 wide, flexGrow lets the row fill it and leaves 24
 * on each side; on one narrower than 312 the row scrolls sideways. The link's minimum height of 44
 * keeps it easy to hit although its text is small.
 */
const styles = StyleSheet.create({
  message: { padding: 16, alignItems: 'center', backgroundColor: colors.secondaryA80 },
  messageText: { ...textStyles.bodyLargeBold, color: colors.white, textAlign: 'center' },
  link: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  linkText: {
    ...textStyles.bodyMedium,
    flexShrink: 1,
    color: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.white,
  },
  figures: { backgroundColor: colors.primaryGray },
  figureRow: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16 },
  figure: { width: 104, paddingHorizontal: 4, alignItems: 'center' },
  value: { ...textStyles.displayMedium_H2, color: colors.glisanePrimaryB },
  alarming: { color: colors.error100 },
  figureLabel: { ...textStyles.bodySmall, maxWidth: '100%', color: colors.primaryBlack },
  alertMaps: {
    flexDirection: 'row',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: colors.white,
  },
  alertMap: { flex: 1, alignItems: 'center', gap: 8 },
  alertCaption: { ...textStyles.bodyMedium, color: colors.primaryBlack, textAlign: 'center' },
  alertCount: { fontFamily: fontFamily.bold, color: colors.errorPressed },
})
