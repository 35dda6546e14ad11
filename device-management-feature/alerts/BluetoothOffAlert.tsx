import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { create } from 'zustand'

export const BLUETOOTH_OFF_ALERT = partQuery('fetchAllBluetoothOffAlertComponent', {
  alert: from('all_bluetooth_off_alert_component', {
    title: text,
    message: text,
    settings_button_text: text,
    try_anyway_button_text: text,
  }),
  common: from('all_common_strings', { cancel_string: text }),
})

const defaults = {
  title: 'Bluetooth is off',
  message: 'Pelto needs Bluetooth to reach your device.',
  settings_button_text: 'Settings',
  try_anyway_button_text: 'Try anyway',
  cancel_string: 'Cancel',
}

type BluetoothOffAlertStore = {
  /** The alert was answered since the app started. */
  BTAlertShown: boolean
  setBTAlertShown: (value: boolean) => void
}

export const useBluetoothOffAlertStore = create<BluetoothOffAlertStore>()(set => ({
  BTAlertShown: false,
  setBTAlertShown: BTAlertShown => set({ BTAlertShown }),
}))

type Props = {
  onGoToSettingsPress: () => void
  onCancelPress: () => void
  /** Offered from the second time on */
  onTryAnywayPress?: () => void
}

/** An operation needs Bluetooth, which is switched off. */
export function BluetoothOffAlert({ onGoToSettingsPress, onCancelPress, onTryAnywayPress }: Props) {
  const { BTAlertShown, setBTAlertShown } = useBluetoothOffAlertStore()
  const texts = useAlertTexts(BLUETOOTH_OFF_ALERT, 'BluetoothOffAlert', defaults)
  const then = (action: () => void) => () => {
    setBTAlertShown(true)
    action()
  }
  return (
    <CustomAlert
      hideClose
      style="error"
      title={texts.title}
      message={texts.message}
      buttons={[
        {
          text: texts.settings_button_text,
          onButtonPress: then(onGoToSettingsPress),
          adjustsFontSizeToFit: false,
        },
        {
          text: texts.cancel_string,
          onButtonPress: then(onCancelPress),
          variant: 'outlined',
          isCancel: true,
          adjustsFontSizeToFit: false,
        },
      ]}
      footerComponent={
        BTAlertShown && onTryAnywayPress ? (
          <TextLink
            text={texts.try_anyway_button_text}
            onPress={onTryAnywayPress}
            textStyle={textStyles.labelSmall}
            label="bluetooth-off-alert-try-anyway"
          />
        ) : undefined
      }
    />
  )
}
