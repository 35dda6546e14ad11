/*
 * Shows the numbered steps that prepare a stuck device, as a warning with one button to go on. The
 * editors' texts are merged with the defaults, and blank steps are dropped before the rest are
 * numbered.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { StyleSheet, Text, View } from 'react-native'

const RECOVER_INSTRUCTIONS_ALERT = partQuery('fetchAllRecoverInstructionsAlertComponent', {
  alert: from('all_recover_instructions_alert_component', {
    title: text,
    instructions: [text],
    continue_button_text: text,
  }),
})

/**
 * The steps have no default: without any, the alert shows just its title and button.
 */
const defaults = { title: 'Prepare your device', continue_button_text: 'Continue' }

type Props = {
  /** Without it there is no close button. */
  onClosePress?: () => void
  onContinuePress: () => void
}

/** What a person does to a stuck device before the app can find it. */
export function RecoverInstructionsAlert({ onClosePress, onContinuePress }: Props) {
  const texts = useAlertTexts(RECOVER_INSTRUCTIONS_ALERT, 'RecoverInstructionsAlert', defaults)
  // Filtering before numbering avoids gaps: 'Hold the button', '' and 'Wait' become steps 1 and 2,
  // not 1 and 3.
  const steps = texts.instructions?.filter(Boolean) ?? []
  return (
    <CustomAlert
      style="warning"
      title={texts.title}
      messageComponent={steps.length > 0 ? <Steps steps={steps} /> : undefined}
      hideClose={!onClosePress}
      onClosePress={onClosePress}
      buttons={[{ text: texts.continue_button_text, onButtonPress: onContinuePress }]}
    />
  )
}

/**
 * `place` counts from 0, hence the + 1. It can serve as key because the rows hold no state of
 * their own.
 */
const Steps = ({ steps }: { steps: string[] }) => (
  <View role="list" style={styles.steps}>
    {steps.map((step, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two steps may say the same
      <View key={place} role="listitem" style={styles.step}>
        <Text style={[styles.text, styles.number]}>{place + 1}.</Text>
        <Text style={[styles.text, styles.wrapped]}>{step}</Text>
      </View>
    ))}
  </View>
)

/**
 * The numbers share a minimum width and end at the right, so their dots line up. `wrapped` keeps a
 * long step within its own column.
 */
const styles = StyleSheet.create({
  steps: { gap: 8 },
  step: { flexDirection: 'row', gap: 8 },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  number: { minWidth: 18, textAlign: 'right' },
  wrapped: { flex: 1 },
})
