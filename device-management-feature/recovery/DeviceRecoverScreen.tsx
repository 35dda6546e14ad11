/*
 * Shows the recovery of a stuck facial device, from the first instructions to success or failure.
 * `useRecovery` runs the process and reports a phase, and nearly everything on the page follows
 * from that phase: title, headline, picture, note, progress and the button at the foot. The
 * content has to be ready before the instructions open, since the texts are handed to the hook. A
 * failed recovery leads back to the same instructions.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useRef } from 'react'
import { View } from 'react-native'
import { devicePicturesEntry } from '../devicePictures'
import { useLiveDevice } from '../devices/state/useLiveDevice'
import { FlashLayout } from '../firmware/FlashLayout'
import { FlashProgress } from '../firmware/FlashProgress'
import { closeStack } from '../navigation/closeStack'
import { DevicePage } from '../page/DevicePage'
import { useDeviceContent } from '../page/useDeviceContent'
import { PairingHelpButton } from '../pairing/PairingHelpButton'
import { FETCH_ALL_DEVICE_RECOVER, type RecoverTexts, recoverDefaults } from './deviceRecoverPage'
import { useRecovery } from './useRecovery'

type Props = NativeStackScreenProps<{ DEVICE_RECOVER: { device: Device } }, 'DEVICE_RECOVER'>

/** Gets a facial device back that is stuck and waits for its firmware. */
export function DeviceRecoverScreen({ navigation, route }: Props) {
  const { device } = route.params
  const content = useDeviceContent(
    FETCH_ALL_DEVICE_RECOVER,
    'DeviceRecoverScreen',
    devicePicturesEntry,
  )
  // Until the content is ready both are empty objects, so the lookups below give undefined instead
  // of throwing, and the texts are the defaults.
  const { result = {}, pictures = {} } = content.status === 'ready' ? content.entries : {}
  const texts: RecoverTexts = withDefaults(result, recoverDefaults)
  const liveId = useLiveDevice(device, 'id')
  const { phase, found, isFlashing, bluetoothObstacle, showInstructions } = useRecovery({
    device,
    texts,
    goBack: () => navigation.goBack(),
  })

  // Keeps the instructions from opening again if the content stops being ready and becomes so once
  // more. Try again calls `showInstructions` directly and so is not held back by it.
  const hasBegun = useRef(false)
  const begin = useEffectEvent(() => {
    if (!hasBegun.current) showInstructions()
    hasBegun.current = true
  })
  const isReady = content.status === 'ready'
  useEffect(() => {
    if (isReady) begin()
  }, [isReady])

  const close = () => closeStack(navigation)
  // The phase is part of the field's name: 'recovery_failed' reads `recovery_failed_headline`, and
  // below `glisane_recovery_failed_imageConnection`. Renaming a phase means renaming those fields
  // too.
  const headline = texts[`${phase}_headline`]
  // Closing is withheld while firmware is being written, and the foot is empty while recovering. A
  // Bluetooth obstacle no longer matters after success, so it is not passed on then. The progress
  // follows the id of the device that was found, and the known device's id until there is one.
  return (
    <DevicePage
      label="device-recover"
      title={texts[`${phase}_title`]}
      onClose={isFlashing ? undefined : close}
      content={content}
      heldUpBy={phase === 'recovery_succeeded' ? undefined : bluetoothObstacle}
      onTryAnyway={phase === 'recovery_failed' ? showInstructions : undefined}
      color={colors.glisanePrimaryB}
      foot={
        phase !== 'recovering' && (
          <View {...accessibility('device-recover-btn')}>
            <QVButton
              block
              btnText={
                phase === 'recovery_failed' ? texts.retry_button_text : texts.done_button_text
              }
              onPress={phase === 'recovery_failed' ? showInstructions : close}
            />
          </View>
        )
      }
    >
      <FlashLayout
        headline={headline}
        middle={
          phase === 'recovering' && (
            <FlashProgress id={found?.id ?? liveId} color={colors.accentB40} label={headline} />
          )
        }
        picture={pictures[`glisane_${phase}_imageConnection`]}
        note={phase === 'recovering' ? texts.recovering_instructions : undefined}
      >
        {phase === 'recovery_failed' && (
          <PairingHelpButton color={colors.white} deviceType={DeviceType.Glisane} />
        )}
      </FlashLayout>
    </DevicePage>
  )
}
