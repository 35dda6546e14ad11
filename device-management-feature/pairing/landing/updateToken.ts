/*
 * Fetches the access token of the person signed in and passes it to the device service.
 */
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { logDeviceError } from '../../deviceLog'
import { BLEDeviceService } from '../../operations/BLEDeviceService'

/** Has the device engine work in the name of who is signed in now. */
export async function updateToken() {
  // Taken before the wait: if the session changes meanwhile, the token belongs to the earlier
  // person and is dropped.
  const { isCurrent } = currentSession()
  Logger.debug('QDE-Pairing: Checking user login status for QDE Engine')
  try {
    const access = await useAuthStore.getState().getAccessToken()
    if (!isCurrent()) return
    // Without a token the service is not called, so what it was given before stays as it is.
    if (!access?.token) return Logger.warn('QDE-Pairing: User NOT signed in')
    Logger.debug('QDE-Pairing: User signed in')
    Logger.debug('QDE-Pairing: Aquired access token')
    BLEDeviceService.setAuthToken(access.token)
  } catch (error) {
    // Logged and not thrown on, as the caller does not wait for the result.
    logDeviceError('Device Management:: updateToken failed', 'PairingLandingScreen', error, {})
  }
}
