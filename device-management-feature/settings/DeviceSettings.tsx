/*
 * Shows the settings page of one device and carries out what the person chooses there. The saved
 * record gives the name, serial number and muting, while useLiveDevice supplies values such as
 * battery level, firmware version and type. Handlers log the event first and then open another
 * page or change the device store. Status and FirmwareRow subscribe to their own live values,
 * apart from those that the page itself follows.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { SettingSwitch } from '@qv/mobile-ui/button/SettingSwitch'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType, DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { accountTypeOf } from '@qv/services/signIn/accountTypeOf'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { lastWrite } from '@qv/services/storedState'
import { tellIfLost } from '@qv/services/tellIfLost'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { attentionColors, deviceStatus } from '../devices/state/deviceStatus'
import { useDeviceState, useLiveDevice } from '../devices/state/useLiveDevice'
import { useDeviceColors } from '../look/useDeviceColors'
import type { DeviceRoutes } from '../navigation/deviceRoutes'
import {
  useCorvessaOnboardingRouteStore,
  useDeviceTroubleshootingRouteStore,
  useDeviceUpdateRouteStore,
} from '../routeStores'
import { BatteryIndicator } from '../widgets/BatteryIndicator'
import { SelectedDeviceHeader } from '../widgets/SelectedDeviceHeader'
import { StatusBadge } from '../widgets/StatusBadge'
import { DemoModeNotice, useDemoModeSwitch } from './demoMode'
import type { SettingsTexts } from './deviceSettingsPage'
import { SettingRow } from './SettingRow'
import { logEvent } from './settingsLog'
import { useForgetDevice } from './useForgetDevice'
import { VolumeRow } from './VolumeRow'

type Props = { device: Device; texts: SettingsTexts }

/** Which settings there are depends on what is saved of the device and on what the engine knows. */
export function DeviceSettings({ device, texts }: Props) {
  const navigation = useNavigation<NavigationProp<DeviceRoutes & ReactNavigation.RootParamList>>()
  const { background } = useDeviceColors(device)
  const liveType = useLiveDevice(device, 'type')
  const liveSubType = useLiveDevice(device, 'subType')
  // The selector gives a plain boolean, so this subscription causes a new render only when the
  // answer flips. Without a user the account type is not asked for, and the demo mode row stays
  // hidden.
  const isDistributor = useAuthStore(s => !!s.user && accountTypeOf(s.user) === 'DIST')
  // Called for every device, even where the row is hidden, because hooks must run in the same
  // order at each render.
  const demoMode = useDemoModeSwitch(device)
  const forget = useForgetDevice(device, texts)
  // Comes from the saved record, so the audio and tutorial rows do not depend on a live value.
  const isBodyDevice = device.deviceType === DeviceType.Corvessa
  // Needs the live type to be Corvessa, so the volume row is missing until that is known. The
  // subtype only rules out Tandrel: any other value lets the row show.
  const hasSpeaker = liveType === DeviceType.Corvessa && liveSubType !== DeviceSubType.Tandrel

  // Changes nothing itself; the whole device goes along as the parameter of the rename page.
  function rename() {
    logEvent(device, 'Device_Management_Rename_Device')
    navigation.navigate('DEVICE_RENAME', { device })
  }

  // Takes the new position of the switch. The switch shows device.muteAudio and keeps no state of
  // its own, so it follows once the page is given the updated record.
  function muteRoutines(muteAudio: boolean) {
    // The event is named after the new value: turning the switch on logs the mute event, turning
    // it off the unmute event.
    logEvent(device, muteAudio ? 'DM_Mute_Device_Routine_Audio' : 'DM_Unmute_Device_Routine_Audio')
    useDeviceStore.getState().updateDevice({ ...device, muteAudio })
    // Asked for after updateDevice, since before it the last write could only be an earlier one.
    // The handler does not wait, and void marks the promise as deliberately left to tellIfLost.
    void tellIfLost(lastWrite('device-storage'))
  }

  function solveProblems() {
    logEvent(device, 'Device_Management_Recover_Device')
    useDeviceTroubleshootingRouteStore.open(navigation, { device })
  }

  // Only the tutorial row leads here, and that is shown for body devices alone.
  function learnToUse() {
    logEvent(device, 'Device_Management_Launch_Corvessa_Tutorial')
    useCorvessaOnboardingRouteStore.open(navigation, { device })
  }

  // The demo notice lies outside the ScrollView, so it does not scroll away with the rows. Muting
  // and demo mode need a switch inside their row, where the label for screen readers repeats the
  // row's title.
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      <ScrollView>
        <View style={styles.head}>
          <SelectedDeviceHeader device={device} />
        </View>
        <View style={styles.list}>
          <SettingRow label="device-settings-name" title={texts.name_title} onPress={rename}>
            <Text style={styles.text}>{device.name}</Text>
          </SettingRow>
          <SettingRow label="device-settings-serial-number" title={texts.serial_number_title}>
            <Text selectable style={styles.text}>
              {device.serialNumber}
            </Text>
          </SettingRow>
          <SettingRow label="device-settings-status" title={texts.status_title}>
            <Status device={device} texts={texts} />
          </SettingRow>
          {isBodyDevice && (
            <SettingRow title={texts.audio_title}>
              <SettingSwitch
                value={Boolean(device.muteAudio)}
                onValueChange={muteRoutines}
                aria-label={texts.audio_title}
                {...accessibility('device-settings-audio')}
              />
            </SettingRow>
          )}
          {hasSpeaker && <VolumeRow device={device} title={texts.device_volume_title} />}
          <FirmwareRow device={device} texts={texts} />
          <SettingRow
            label="device-settings-troubleshooting"
            title={texts.troubleshooting_title}
            onPress={solveProblems}
          />
          {isBodyDevice && (
            <SettingRow
              label="device-settings-tutorial"
              title={texts.corvessa_onboarding_text}
              onPress={learnToUse}
            />
          )}
          {isBodyDevice && isDistributor && (
            <SettingRow title={texts.demo_mode_title}>
              <SettingSwitch
                value={demoMode.isOn}
                onValueChange={demoMode.toggle}
                aria-label={texts.demo_mode_title}
                {...accessibility('device-settings-demo-mode')}
              />
            </SettingRow>
          )}
          <SettingRow
            label="device-settings-forget"
            title={texts.forget_device_button_text}
            titleColor={colors.errorMain}
            onPress={forget}
            leadsOn={false}
          />
        </View>
      </ScrollView>
      {demoMode.isNoticeShown && (
        <DemoModeNotice text={texts.demo_mode_snackbar_text} onClose={demoMode.hideNotice} />
      )}
    </View>
  )
}

/**
 * Shows the badge for the device's state and, only while it is connected with Bluetooth on, the
 * battery.
 */
function Status({ device, texts }: Props) {
  const state = useDeviceState(device)
  // 0 stands in when no level is known. For a device out of reach the indicator is left out below,
  // so this 0 does not appear there as an empty battery.
  const batteryLevel = useLiveDevice(device, 'batteryLevel') || 0
  const odmCode = useLiveDevice(device, 'odmCode') || OdmCode.Flex
  // isAtWork is set after the spread and so replaces the value in state: the badge is chosen as
  // for a device that is not at work.
  return (
    <>
      <StatusBadge {...deviceStatus({ ...state, isAtWork: false }, texts)} />
      {state.isConnected && state.isBluetoothOn && (
        <View style={styles.battery}>
          <BatteryIndicator batteryPercentage={batteryLevel} odmCode={odmCode} />
        </View>
      )}
    </>
  )
}

/**
 * One live value, hasUpdate, decides both whether the row can be pressed and whether the badge
 * shows, so the two always agree.
 */
function FirmwareRow({ device, texts }: Props) {
  const navigation = useNavigation()
  // The dashes also replace an empty version, not just a missing one.
  const version = useLiveDevice(device, 'orvantaDeviceFirmwareVersion') || '--'
  const hasUpdate = useLiveDevice(device, 'firmwareUpdateAvailable')

  function update() {
    logEvent(device, 'Device_Management_Update')
    useDeviceUpdateRouteStore.open(navigation, 'DEVICE_UPDATE', { device })
  }

  // Replaces the first $1 in the label, so 'Version $1' with 1.2 reads 'Version 1.2'. The version
  // comes from a function because a dollar sign in a plain replacement string could be taken as a
  // pattern. Without a label the text stays empty.
  return (
    <SettingRow
      label="device-settings-firmware"
      title={texts.firmware_title}
      onPress={hasUpdate ? update : undefined}
    >
      <Text style={styles.text}>{texts.version_label?.replace('$1', () => version)}</Text>
      {hasUpdate && <StatusBadge {...attentionColors} text={texts.update_available_string} />}
    </SettingRow>
  )
}

/**
 * The battery box is 24 high, but its margins of -2 above and below leave it 20 in the layout.
 * flexShrink lets a long name or serial number give way to the width of its row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { padding: 20 },
  list: { backgroundColor: colors.white },
  text: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
  // No higher than the badge beside it, which keeps to the upper edge.
  battery: { width: 24, height: 24, marginVertical: -2 },
})
