import type { Device } from '@qv/device-records/devices/Device'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { lastConnectedText } from './lastConnectedText'

export type DeviceState = {
  deviceType: DeviceType
  isBluetoothOn: boolean
  isConnected: boolean
  /** It runs a treatment or a session. A page that does not tell so gives false. */
  isAtWork: boolean
  wakeStatus?: WakeStatus
  /** Seconds since 1970 */
  lastConnected?: number
}

/** Of the CMS: `all_device_management_strings`, and `unknown_string` of `all_common_strings` */
type StatusTexts = {
  bluetooth_off_string?: string
  last_connected_string?: string
  session_in_progress_string?: string
  treatment_in_progress_string?: string
  asleep_string?: string
  charger_connected_string?: string
  connected_string?: string
  unknown_string?: string
}

const bad = { textColor: colors.errorMain, backgroundColor: colors.errorBackground }
const good = { textColor: colors.successPressed, backgroundColor: colors.successBackground }
const neutral = { textColor: colors.infoPressed, backgroundColor: colors.infoBackground }

/** What a `StatusBadge` says of a device. The first that holds counts. */
export function deviceStatus(state: DeviceState, texts: StatusTexts) {
  const { deviceType, isBluetoothOn, isConnected, isAtWork, wakeStatus, lastConnected } = state
  if (!isBluetoothOn) return { ...bad, text: texts.bluetooth_off_string }
  if (!isConnected) return { ...neutral, text: lastConnectedText(texts, lastConnected) }
  if (isAtWork && deviceType === DeviceType.Corvessa)
    return { ...good, text: texts.session_in_progress_string }
  if (isAtWork) return { ...good, text: texts.treatment_in_progress_string }
  if (wakeStatus === WakeStatus.Asleep) return { ...good, text: texts.asleep_string }
  if (wakeStatus === WakeStatus.ChargerConnected)
    return { ...neutral, text: texts.charger_connected_string }
  return { ...good, text: texts.connected_string }
}

/** New firmware, or treatments that have not reached the device */
export const attentionColors = {
  textColor: colors.warningPressed,
  backgroundColor: colors.warningBackground,
}

/** Whether a device holds its treatments as the phone knows them */
export const syncStatus = (
  device: Device,
  texts: { sync_required_string?: string; synced_string?: string },
) =>
  device.syncRequired
    ? { ...attentionColors, text: texts.sync_required_string }
    : { ...good, text: texts.synced_string }
