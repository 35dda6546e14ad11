/*
 * Leads a device through recovery: a search of at most eight seconds, then the writing of its
 * firmware, with `phase` telling the page how far it has come. The work begins when the person
 * continues from the instructions, which calls recoverDevice; a device found goes on to
 * writeFirmware, none found to tellThatNoneWasFound. The retry button and the return of Bluetooth
 * both lead back to recoverDevice. A failure is not final, since a device that connects afterwards
 * still turns the phase to succeeded.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { getBluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { checkLocationSettingsEnabled } from '../bluetooth/locationCheck'
import { useRetryWithBluetooth } from '../bluetooth/useRetryWithBluetooth'
import { logDeviceError, logDeviceEvent } from '../deviceLog'
import { getLiveDevice, useIsConnected } from '../devices/state/useLiveDevice'
import { useFlash } from '../firmware/useFlash'
import { useDeviceColors } from '../look/useDeviceColors'
import type { RecoverPhase, RecoverTexts } from './deviceRecoverPage'
import { findStuckDevice } from './findStuckDevice'
import { RecoverInstructionsAlert } from './RecoverInstructionsAlert'

const source = 'DeviceRecoverScreen'

type Options = { device: Device; texts: RecoverTexts; goBack: () => void }

/** Finds a stuck device and writes its firmware anew, as often as the person tries. */
export function useRecovery({ device, texts, goBack }: Options) {
  // Starts as 'recovering' although no search runs yet: the hook begins nothing by itself, and the
  // caller has to open the instructions first.
  const [phase, setPhase] = useState<RecoverPhase>('recovering')
  const [found, setFound] = useState<ScannedDevice>()
  const { flash, isFlashing, tellWritten } = useFlash()
  const { showOne, run } = usePanels()
  const { distractor } = useDeviceColors(device)
  // Belongs to the latest attempt. A ref is enough, as nothing drawn depends on it, and the
  // cleanup below reads it only on unmount, so it ends the search that is current then.
  const search = useRef<AbortController>(undefined)
  useEffect(() => () => search.current?.abort(), [])

  const logEvent = (name: string) => logDeviceEvent(name, source, {}, getLiveDevice(device))
  const logError = (message: string, error: unknown) =>
    logDeviceError(`Device Management:: ${message}`, source, error, {}, getLiveDevice(device))

  const showInstructions = () =>
    showOne(answer => (
      <RecoverInstructionsAlert
        onClosePress={answer(goBack)}
        onContinuePress={answer(recoverDevice)}
      />
    ))

  function recoverDevice() {
    setPhase('recovering')
    logEvent('Device_Management_Scanning')
    const started = new AbortController()
    search.current = started
    run({
      color: distractor,
      message: texts.searching_for_device_distractor_text,
      // Takes the signal from `started`, not from the ref, which a later attempt overwrites. An
      // abort during the location check also counts, because findStuckDevice looks at the signal
      // before it scans.
      async work() {
        await checkLocationSettingsEnabled(source)
        return findStuckDevice({ logError, signal: started.signal })
      },
      // A scan that fails does not throw but gives undefined, so it arrives here like a search
      // without a find. writeFirmware catches its own errors, which is why its promise can be
      // dropped.
      done: stuck => (stuck ? void writeFirmware(stuck) : tellThatNoneWasFound()),
      failed: tellThatNoneWasFound,
    })
  }

  async function writeFirmware(stuck: ScannedDevice) {
    logEvent('Device_Management_Found_Device')
    // Set before the writing, so that the id is there to compare when the writing fails and the
    // device connects later.
    setFound(stuck)
    try {
      await flash(stuck.id)
      logEvent('Device_Management_Recovery_Succeeded')
      setPhase('recovery_succeeded')
    } catch (error) {
      logEvent('Device_Management_Recovery_Failed')
      logError('updateFirmware:: updateBLEFirmware failed', error)
      setPhase('recovery_failed')
    }
  }

  // While the alert is open the phase stays 'recovering'; only the Bluetooth case moves it to
  // 'recovery_failed', the phase in which useRetryWithBluetooth is switched on below.
  function tellThatNoneWasFound() {
    // The page itself says that there is no Bluetooth.
    if (getBluetoothObstacle()) return setPhase('recovery_failed')
    showOne(answer => (
      <CustomAlert
        hideClose
        style="error"
        title={texts.no_device_found_alert_title}
        messageComponent={
          <View style={{ gap: 8 }}>
            <ContentText style={[textStyles.bodyMediumBold, black]}>
              {texts.no_device_found_alert_message_1}
            </ContentText>
            <ContentText style={[textStyles.bodyMedium, black]}>
              {texts.no_device_found_alert_message_2}
            </ContentText>
          </View>
        }
        buttons={[
          {
            text: texts.no_device_found_alert_retry_button_text,
            onButtonPress: answer(recoverDevice),
          },
          {
            text: texts.no_device_found_alert_cancel_button_text,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: answer(() => {
              logEvent('Device_Management_Cancel')
              goBack()
            }),
          },
        ]}
      />
    ))
  }

  // One that still waits for its firmware does not connect, so it has come back late.
  const isBack = useIsConnected(device) && found?.id === getLiveDevice(device)?.id
  // Counts only after a failure. tellLate changes the phase, which makes this false again, so one
  // late return is told once.
  const isLate = phase === 'recovery_failed' && isBack
  // An effect event sees the current tellWritten and logEvent without having them as dependencies;
  // otherwise the effect would run again whenever they change.
  const tellLate = useEffectEvent(() => {
    tellWritten()
    logEvent('Device_Management_Recovery_Succeeded')
    setPhase('recovery_succeeded')
  })
  useEffect(() => {
    if (isLate) tellLate()
  }, [isLate])

  const bluetoothObstacle = useRetryWithBluetooth(phase === 'recovery_failed', recoverDevice)
  // Without this the person would wait out the rest of the search time although Bluetooth is
  // already gone.
  useEffect(() => {
    if (bluetoothObstacle) search.current?.abort()
  }, [bluetoothObstacle])

  return { phase, found, isFlashing, bluetoothObstacle, showInstructions }
}

const black = { color: colors.primaryBlack }
