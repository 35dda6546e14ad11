import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { useEffect, useEffectEvent } from 'react'
import { create } from 'zustand'
import {
  type BluetoothObstacle,
  openSettingsFor,
  useIsInTheWay,
} from '../bluetooth/bluetoothObstacle'

export const BLUETOOTH_OFF_ALERT = partQuery('fetchAllBluetoothOffAlertComponent', {
  alert: from('all_bluetooth_off_alert_component', {
    title: text,
    message: text,
    settings_button_text: text,
    try_anyway_button_text: text,
  }),
  common: from('all_common_strings', { cancel_string: text }),
  permission: from('all_pairing_landing_page', {
    ble_permission_alert_title: text,
    ble_permission_alert_message: text,
    ble_permission_settings_button_title: text,
  }),
})

const defaults = {
  title: 'Bluetooth is off',
  message: 'Pelto needs Bluetooth to reach your device.',
  settings_button_text: 'Settings',
  try_anyway_button_text: 'Try anyway',
  cancel_string: 'Cancel',
  ble_permission_alert_title: 'Pelto may not use Bluetooth',
  ble_permission_alert_message: 'You can allow it in your phone’s settings.',
  ble_permission_settings_button_title: 'Settings',
}

export function useBluetoothTexts(obstacle: BluetoothObstacle) {
  const texts = useAlertTexts(BLUETOOTH_OFF_ALERT, 'BluetoothOffAlert', defaults)
  if (obstacle === 'off') return texts
  return {
    ...texts,
    title: texts.ble_permission_alert_title,
    message: texts.ble_permission_alert_message,
    settings_button_text: texts.ble_permission_settings_button_title,
  }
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
  obstacle?: BluetoothObstacle
  /** Without it the settings open, and the alert stays. */
  onGoToSettingsPress?: () => void
  onCancelPress: () => void
  /** Offered from the second time on */
  onTryAnywayPress?: () => void
  /** Nothing is in the way any more. */
  onReturn?: () => void
}

/** An operation needs Bluetooth, which is switched off, or which the app may not use. */
export function BluetoothOffAlert({
  obstacle = 'off',
  onGoToSettingsPress = () => void openSettingsFor(obstacle),
  onCancelPress,
  onTryAnywayPress,
  onReturn,
}: Props) {
  const { BTAlertShown, setBTAlertShown } = useBluetoothOffAlertStore()
  const texts = useBluetoothTexts(obstacle)
  const isInTheWay = useIsInTheWay(obstacle)
  const goOn = useEffectEvent(() => onReturn?.())
  useEffect(() => {
    if (!isInTheWay) goOn()
  }, [isInTheWay])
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
