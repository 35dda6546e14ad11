/*
 * Turns a treatment into a `LogCard`: the name as title, the kind as subtitle and a summary made
 * from the log and the loaded words. `isAccent` decides both the bar's colour and the subtitle.
 */
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { durationWords } from '@qv/device-records/treatments/useCardWords'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { getTreatmentLogSummary } from './getTreatmentLogSummary'
import { LogCard } from './LogCard'
import { TREATMENT_LOG_CARD, treatmentLogDefaults } from './logCards'

type Props = { treatmentLog: TreatmentLog; isAccent: boolean; onPress: () => void }

/** A treatment of the face or the eyes. */
export function TreatmentLogCard({ treatmentLog, isAccent, onPress }: Props) {
  const content = useContent(TREATMENT_LOG_CARD, 'TreatmentLogCard')
  const entries = content.status === 'ready' ? content.entries : undefined
  // Spreading undefined adds nothing, so before the content has come `withDefaults` has only the
  // defaults to work with. Where both entries have a key, `common` wins.
  const texts = withDefaults({ ...entries?.result, ...entries?.common }, treatmentLogDefaults)
  // The summary is held back only during 'loading'. After a failed load it is drawn with the
  // default words, so the card still tells what was done.
  return (
    <LogCard
      label="treatment-log-card"
      color={isAccent ? colors.glisaneAccentPink : colors.glisaneRegularPurple}
      title={treatmentLog.name}
      subtitle={isAccent ? texts.accent_treatment_label : texts.regular_treatment_label}
      summary={
        content.status === 'loading'
          ? undefined
          : getTreatmentLogSummary(
              treatmentLog,
              texts.area_string,
              texts.areas_string,
              texts.alert_string,
              texts.alerts_string,
              ...durationWords(texts),
            )
      }
      onPress={onPress}
    />
  )
}
