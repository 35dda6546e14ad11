import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { appState } from '@qv/platform/appState'
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { create } from 'zustand'
import {
  type BluetoothObstacle,
  openSettingsFor,
  useIsInTheWay,
} from '../bluetooth/bluetoothObstacle'
import { useBluetoothTexts } from './useBluetoothTexts'
import { useStillWaiting } from './useStillWaiting'

type BluetoothOffAlertStore = {
  /** The alert was answered since the app started. */
  BTAlertShown: boolean
  setBTAlertShown: (value: boolean) => void
}

export const useBluetoothOffAlertStore = create<BluetoothOffAlertStore>()(set => ({
  BTAlertShown: false,
  setBTAlertShown: BTAlertShown => set({ BTAlertShown }),
}))

function followApp(tell: () => void) {
  const changes = appState.onChange(tell)
  return () => changes.remove()
}
const isAppActive = () => appState.current === 'active'

type Props = {
  obstacle?: BluetoothObstacle
  /** Without it the settings open, and the alert stays. */
  onGoToSettingsPress?: () => void
  onCancelPress: () => void
  /** Offered from the second time on */
  onTryAnywayPress?: () => void
  /** Nothing is in the way any more, and the person still waits for that; else the alert is cancelled. */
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
  const isStillWaiting = useStillWaiting()
  // The phone's settings, where it is switched on, are another app.
  const isInView = useSyncExternalStore(followApp, isAppActive)
  const end = useEffectEvent(() => {
    if (onReturn) isStillWaiting() ? onReturn() : onCancelPress()
  })
  useEffect(() => {
    if (!isInTheWay && isInView) end()
  }, [isInTheWay, isInView])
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
