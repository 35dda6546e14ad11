/*
 * Decides from a device's stored version and the configured minimum whether an update is required,
 * without contacting the device. Type and maker select the configuration key, and the version
 * found there is compared with the device's own.
 */
import { DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import {
  type Configurations,
  getConfigurations,
} from '@qv/services/configuration/configurationStore'
import { compareVersion } from '../compareVersion'

type LiveDevice = Pick<BLEDevice, 'type' | 'odmCode' | 'orvantaDeviceFirmwareVersion'>

/**
 * Undefined means that no minimum applies. The maker counts only for a Glisane.
 */
function minimumKey({ type, odmCode }: LiveDevice) {
  if (type === DeviceType.Corvessa) return 'MIN_FIRMWARE_VERSION_CORVESSA'
  if (type !== DeviceType.Glisane) return undefined
  if (odmCode === OdmCode.Flex) return 'MIN_FIRMWARE_VERSION_GLISANE_FLEX'
  if (odmCode === OdmCode.Rosti) return 'MIN_FIRMWARE_VERSION_GLISANE_ROSTI'
  return undefined
}

/** Whether the device's firmware is older than its market allows. */
export function needsFirmwareUpdate(
  device: LiveDevice | undefined,
  configurations: Configurations = getConfigurations(),
): boolean {
  const version = device?.orvantaDeviceFirmwareVersion
  const key = device && minimumKey(device)
  const minimum = key && configurations[key]
  // Nothing is demanded when the version or the minimum is unknown. Otherwise only an older
  // version counts: 1.9.9 against 1.10.0 gives true, and an equal version gives false.
  if (!version || !minimum) return false
  return compareVersion(version, String(minimum)) < 0
}
