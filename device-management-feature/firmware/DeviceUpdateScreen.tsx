/*
 * Shows one page for the whole update, from the offer to the result. `useFirmwareUpdate` owns the
 * phase and does the work; the phase in turn picks the texts, the picture, the note and the
 * button. While the firmware is being written there is no close button, and `FlashProgress` shows
 * how far it is.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useOpener } from '@qv/services/signIn/useOpener'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useRef } from 'react'
import { View } from 'react-native'
import { logDeviceEvent } from '../deviceLog'
import { devicePicturesEntry } from '../devicePictures'
import { getLiveDevice, useLiveDevice } from '../devices/state/useLiveDevice'
import { useDeviceColors } from '../look/useDeviceColors'
import { closeStack } from '../navigation/closeStack'
import { useSignInForDevices } from '../navigation/useSignInForDevices'
import { DevicePage } from '../page/DevicePage'
import { useDeviceContent } from '../page/useDeviceContent'
import {
  FETCH_ALL_DEVICE_UPDATE,
  type UpdateTexts,
  updateDefaults,
  updatePicture,
} from './deviceUpdatePage'
import { FlashLayout } from './FlashLayout'
import { FlashProgress } from './FlashProgress'
import type { FirmwareRoutes } from './firmwareRoutes'
import { useFirmwareUpdate } from './useFirmwareUpdate'

type Props = NativeStackScreenProps<FirmwareRoutes, 'DEVICE_UPDATE'>

/** Gives a device its new firmware. There is a way out unless the device is at it. */
export function DeviceUpdateScreen({ navigation, route }: Props) {
  const { device } = route.params
  const content = useDeviceContent(
    FETCH_ALL_DEVICE_UPDATE,
    'DeviceUpdateScreen',
    devicePicturesEntry,
  )
  // `phase` and `isFlashing` differ on purpose: 'updating' begins with the questions about power
  // and connection, when the page can still be closed, while `isFlashing` covers only the writing
  // and the device's check after it.
  const { phase, isFlashing, bluetoothObstacle, update } = useFirmwareUpdate(device)
  // Without its owner the device cannot be reached for another try.
  const askToSignIn = useSignInForDevices(phase !== 'update_failed')
  const begin = useOpener() === 'away' ? askToSignIn : update
  const liveId = useLiveDevice(device, 'id')
  // The phone may forget the device meanwhile, whose update goes on.
  const id = useRef(liveId)
  // Ids 'A', undefined and 'B' in successive renders give 'A', 'A' and 'B'. Without the kept id,
  // `FlashProgress` would fall back to 0 in the middle of an update.
  id.current = liveId ?? id.current
  const line = device.deviceType === DeviceType.Corvessa ? 'corvessa' : 'glisane'
  const { primaryB, progress } = useDeviceColors(device)
  const { result = {}, pictures = {} } = content.status === 'ready' ? content.entries : {}
  const isWordless = content.status !== 'ready'
  // Until the content is ready, not even the defaults are shown, since the loaded texts would then
  // replace them before the person's eyes.
  const texts: UpdateTexts = isWordless ? {} : withDefaults(result, updateDefaults)

  const isUpdated = phase === 'update_succeeded'
  // Closes the whole stack: below this page may lie the one that required the update.
  useBackKey(() => closeStack(navigation), isUpdated)

  const close = () => closeStack(navigation)
  // Only the button after a success comes here. The close button and the back key leave without
  // this event.
  function finish() {
    logDeviceEvent('Device_Management_Done', 'DeviceUpdateScreen', {}, getLiveDevice(device))
    close()
  }

  const headline = texts[`${phase}_headline`]
  // Hides the button while there is nothing to press. It also narrows `phase` for the button's
  // text, which these two phases do not have.
  const isAtWork = phase === 'updating' || phase === 'validating'
  // Missing Bluetooth matters only during the work and after a failure: before the start and after
  // a success the page does not mention it.
  const isHeldUp = isAtWork || phase === 'update_failed'
  // The device's name goes in through a function because `replace` would read signs such as '$&'
  // in a plain string as a pattern.
  return (
    <DevicePage
      label="device-update"
      title={texts.title}
      onClose={isFlashing ? undefined : close}
      content={content}
      isAtWork={phase !== 'preparing'}
      heldUpBy={isHeldUp ? bluetoothObstacle : undefined}
      onTryAnyway={phase === 'update_failed' ? update : undefined}
      color={primaryB}
      foot={
        !isAtWork && (
          <View {...accessibility('device-update-btn')}>
            <QVButton
              block
              btnText={texts[`${phase}_button_text`]}
              onPress={isUpdated ? finish : begin}
            />
          </View>
        )
      }
    >
      <FlashLayout
        headline={headline}
        subHeadline={texts[`${phase}_sub_headline`]?.replace('$1', () => device.name)}
        middle={
          phase === 'updating' && (
            <FlashProgress id={id.current} color={progress} label={headline} />
          )
        }
        picture={updatePicture(pictures, line, phase)}
        note={
          phase === 'preparing' || phase === 'updating' || phase === 'validating'
            ? texts[`${phase}_note`]
            : undefined
        }
      />
    </DevicePage>
  )
}
