/*
 * Writes firmware to a scanned device and then returns to the device search. One flash state
 * drives it: ready content moves it from waits to runs, an effect then starts the writing and
 * stores the outcome, and a second effect acts on that outcome once the screen has focus. A retry,
 * from the alert or after a Bluetooth obstacle, only sets the state back to runs, which starts the
 * writing effect again.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { keepAwake } from '@qv/platform/keepAwake'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { useContent } from '@qv/services/content/useContent'
import { useIsFocused } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useState } from 'react'
import { getBluetoothObstacle } from '../../bluetooth/bluetoothObstacle'
import { useRetryWithBluetooth } from '../../bluetooth/useRetryWithBluetooth'
import { logDeviceError } from '../../deviceLog'
import { devicePicturesEntry } from '../../devicePictures'
import { FlashLayout } from '../../firmware/FlashLayout'
import { FlashProgress } from '../../firmware/FlashProgress'
import { flashDevice } from '../../firmware/flashDevice'
import { useWritingPage } from '../../firmware/useWritingPage'
import { closeStack } from '../../navigation/closeStack'
import { DevicePage } from '../../page/DevicePage'
import type { PairingRoutes } from '../pairingRoutes'
import { FETCH_ALL_DEVICE_PREPARE, prepareTexts } from './devicePreparePage'

const source = 'DevicePrepareScreen'

/** The outcome is kept until the screen is in view. */
type Flash = 'waits' | 'runs' | 'withoutBluetooth' | 'succeeded' | 'failed'

/** Gives a device that waits for firmware its own, and leads back to the search, which then pairs it. */
export function DevicePrepareScreen({
  navigation,
  route,
}: NativeStackScreenProps<PairingRoutes, 'DEVICE_PREPARE'>) {
  const { scannedDevice } = route.params
  const { id, type, subType } = scannedDevice
  const content = useContent(FETCH_ALL_DEVICE_PREPARE, source, devicePicturesEntry)
  const { result, pictures } = content.status === 'ready' ? content.entries : {}
  // Until the content is ready, result is undefined, and spreading it gives an empty object, so
  // the defaults apply.
  const texts = prepareTexts({ ...result })
  const { show } = usePanels()
  const [flash, setFlash] = useState<Flash>('waits')
  const isFlashing = flash === 'runs'
  useWritingPage(isFlashing ? 'underWay' : 'none', true)
  const isInView = useIsFocused()
  // A boolean rather than the content itself, so a new content object that is still ready does not
  // start another write.
  const hasContent = content.status === 'ready'
  useEffect(() => {
    if (hasContent) setFlash('runs')
  }, [hasContent])

  // Handed to the page only while nothing is being written; the cancel button of the failure alert
  // uses it too.
  const close = () => closeStack(navigation)

  // An effect event reads the latest params without being a dependency of the effect that calls
  // it. autoSelect is false, so the restored device is listed for the person to choose instead of
  // opening by itself.
  const searchAgain = useEffectEvent(() =>
    navigation.popTo('DEVICE_SELECT', {
      deviceType: type,
      deviceSubType: subType ?? DeviceSubType.Undefined,
      autoSelect: false,
    }),
  )

  const tellFailure = useEffectEvent(() => {
    // Leaving failed first keeps the alert from being shown again when the focus returns. From
    // waits nothing restarts by itself, since hasContent does not change; the retry button does
    // it.
    setFlash('waits')
    show(answer => (
      <CustomAlert
        style="error"
        hideClose
        title={texts.prepare_failed_alert_title}
        message={texts.prepare_failed_alert_message}
        buttons={[
          { text: texts.retry_button_text, onButtonPress: answer(() => setFlash('runs')) },
          {
            text: texts.cancel_pairing_button_text,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: answer(close),
          },
        ]}
      />
    ))
  })

  useEffect(() => {
    if (!isFlashing) return
    // The update goes on when the phone's back key has closed the screen.
    let isHere = true
    const settle = (outcome: Flash) => {
      if (isHere) setFlash(outcome)
    }
    // Released in the cleanup, which runs when the state leaves runs as well as on unmount.
    const awake = keepAwake()
    flashDevice(id).then(
      () => settle('succeeded'),
      error => {
        const message = 'Device Management:: updateBLEFirmware failed'
        // Logged before settle looks at isHere, so a failure is recorded even when the screen is
        // gone.
        logDeviceError(message, source, error, {}, scannedDevice)
        // Asked at the moment of failure: with an obstacle the state becomes withoutBluetooth,
        // which shows no alert.
        settle(getBluetoothObstacle() ? 'withoutBluetooth' : 'failed')
      },
    )
    return () => {
      isHere = false
      awake.remove()
    }
  }, [isFlashing, id, scannedDevice])

  const obstacle = useRetryWithBluetooth(flash === 'withoutBluetooth', () => setFlash('runs'))
  useEffect(() => {
    // While another screen is on top the outcome stays in flash, and isInView as a dependency runs
    // this again on return.
    if (!isInView) return
    if (flash === 'succeeded') searchAgain()
    if (flash === 'failed') tellFailure()
  }, [flash, isInView])

  return (
    <DevicePage
      label="device-prepare"
      title={texts.preparing_title}
      onClose={isFlashing ? undefined : close}
      content={content}
      heldUpBy={obstacle}
      onTryAnyway={flash === 'withoutBluetooth' ? () => setFlash('runs') : undefined}
      color={colors.glisanePrimaryB}
    >
      <FlashLayout
        headline={texts.preparing_headline}
        middle={
          <FlashProgress id={id} color={colors.progressBlue} label={texts.preparing_headline} />
        }
        picture={pictures?.glisane_recovering_imageConnection}
        note={texts.preparing_instructions}
      />
    </DevicePage>
  )
}
