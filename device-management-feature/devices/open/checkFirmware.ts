import type { Device } from '@qv/device-records/devices/Device'
import { logDeviceError } from '../../deviceLog'
import { DMNotConnectedError } from '../../operations/connectedDevice'
import { refreshDeviceInfo } from '../../operations/deviceState'
import { getLiveDevice } from '../state/useLiveDevice'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'

/** Whether the device may be used with the firmware that it has. */
export async function checkFirmware(
  device: Device,
  source: string,
): Promise<'good' | 'too old' | 'not connected'> {
  const live = getLiveDevice(device)
  if (!live?.id || !needsFirmwareUpdate(live)) return 'good'
  try {
    // Another phone may have updated the device since its version was stored.
    await refreshDeviceInfo(live.id)
  } catch (error) {
    if (error instanceof DMNotConnectedError) return 'not connected'
    logDeviceError(
      'Device Management:: check for required firmware update:: refreshDeviceInfo failed',
      source,
      error,
      {},
      live,
    )
    return 'too old'
  }
  return needsFirmwareUpdate(getLiveDevice(device)) ? 'too old' : 'good'
}
