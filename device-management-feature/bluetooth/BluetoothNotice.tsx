import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useBluetoothTexts } from '../alerts/BluetoothOffAlert'
import { FlashLayout } from '../firmware/FlashLayout'
import { type BluetoothObstacle, openSettingsFor } from './bluetoothObstacle'

/** In place of a page's work that cannot go on without Bluetooth, on the page's strong colour. */
export function BluetoothNotice({ obstacle }: { obstacle: BluetoothObstacle }) {
  const texts = useBluetoothTexts(obstacle)
  return (
    <FlashLayout headline={texts.title} subHeadline={texts.message}>
      <TextLink
        text={texts.settings_button_text}
        onPress={() => openSettingsFor(obstacle)}
        textStyle={{ ...textStyles.labelLarge, color: colors.white }}
        label="bluetooth-notice-settings"
      />
    </FlashLayout>
  )
}
