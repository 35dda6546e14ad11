import { locationServices } from '@qv/platform/locationServices'
import { bluetoothPermissions } from '@qv/platform/permissions/bluetoothPermissions'
import { logDeviceError, logDeviceEvent } from '../deviceLog'

/** Older Android phones search for Bluetooth devices only with the location services on. */
export const needsLocation = () => bluetoothPermissions().includes('fineLocation')

/** Asks for the location services where the search needs them. `source` is the file that asks, for the log. */
export async function checkLocationSettingsEnabled(
  source: string,
): Promise<'on' | 'off' | 'unknown'> {
  if (!needsLocation()) return 'on'
  try {
    return (await locationServices.askToSwitchOn()) ? 'on' : 'off'
  } catch (error) {
    logDeviceError('Device Management:: checkLocationSettingsEnabled failed', source, error, {})
    const { code, message } = Object(error) as { code?: string; message?: string }
    logDeviceEvent('Device_Management_Location_Check_Fail', source, { message, code })
    return 'unknown'
  }
}
