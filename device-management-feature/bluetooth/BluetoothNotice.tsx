/*
 * Shows on a page that Bluetooth is missing, and gives the button that leads to the settings. The
 * notice and the button are separate, so a page can place them apart. Both take their words from
 * useBluetoothTexts and need the same obstacle, or text and button would speak of different
 * things.
 */
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'
import { useBluetoothTexts } from '../alerts/useBluetoothTexts'
import { FlashLayout } from '../firmware/FlashLayout'
import { type BluetoothObstacle, openSettingsFor } from './bluetoothObstacle'

const BluetoothIcon = vectorIcon({ line: 'M6.5 7.5l11 9L12 21.5v-19l5.5 5-11 9' })

type Props = {
  obstacle: BluetoothObstacle
  /**
   * Has an effect only when the obstacle is 'off'. For a missing permission the link is left out
   * even if this is given.
   */
  onTryAnyway?: () => void
}

/** In place of a page's work that cannot go on without Bluetooth, on the page's strong colour. */
export function BluetoothNotice({ obstacle, onTryAnyway }: Props) {
  // Both cases come under the same keys, so the layout below needs no choice of words.
  const texts = useBluetoothTexts(obstacle)
  return (
    <FlashLayout
      headline={texts.title}
      subHeadline={texts.message}
      middle={<BluetoothIcon size={120} strokeWidth={1} color={colors.white} style={styles.icon} />}
    >
      {obstacle === 'off' && onTryAnyway && (
        <TextLink
          text={texts.try_anyway_button_text}
          onPress={onTryAnyway}
          textStyle={styles.link}
          label="bluetooth-notice-try-anyway"
        />
      )}
    </FlashLayout>
  )
}

/** Leads to where the person can mend it. */
export const BluetoothSettingsButton = ({ obstacle }: Pick<Props, 'obstacle'>) => (
  <QVButton
    block
    btnText={useBluetoothTexts(obstacle).settings_button_text}
    btnAccessibilityLabel="bluetooth-settings-btn"
    onPress={() => void openSettingsFor(obstacle)}
  />
)

const styles = StyleSheet.create({
  icon: { marginVertical: 20 },
  link: { ...textStyles.labelMedium, color: colors.white },
})
