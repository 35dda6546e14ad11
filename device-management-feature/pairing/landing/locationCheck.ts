import { locationServices } from '@qv/platform/locationServices'
import { bluetoothPermissions } from '@qv/platform/permissions/bluetoothPermissions'
import { logDeviceError, logDeviceEvent } from '../../deviceLog'

const source = 'PairingLandingScreen'

/** The person has left the location services off. */
const leftOff = 'ERR00'

/** Older Android phones search for Bluetooth devices only with the location services on. */
export const needsLocation = () => bluetoothPermissions().includes('fineLocation')

/** Asks for the location services where the search needs them. */
export async function checkLocationSettingsEnabled(): Promise<'on' | 'off' | 'unknown'> {
  if (!needsLocation()) return 'on'
  try {
    const answer = await locationServices.promptForEnableLocationIfNeeded({ interval: 10_000 })
    return answer === false ? 'off' : 'on'
  } catch (error) {
    logDeviceError('Device Management:: checkLocationSettingsEnabled failed', source, error, {})
    const { code, message } = Object(error) as { code?: string; message?: string }
    if (code === leftOff) return 'off'
    logDeviceEvent('Device_Management_Location_Check_Fail', source, { message, code })
    return 'unknown'
  }
}
