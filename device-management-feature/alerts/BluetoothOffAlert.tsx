import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useEffect, useEffectEvent } from 'react'
import { create } from 'zustand'
import {
  type BluetoothObstacle,
  openSettingsFor,
  useIsInTheWay,
} from '../bluetooth/bluetoothObstacle'
import { useBluetoothTexts } from './useBluetoothTexts'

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
