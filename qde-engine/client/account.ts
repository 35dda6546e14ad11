import { Logger } from '@pelto/services/logging/Logger'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import type { BLEDevice } from '../stores/BLEDevice'

export const component = 'rwm-gatt-client'

/** Owns what was paired while nobody was signed in. */
export const anonymous = 'anonymous'

const readAccountNumber = async () => (await useAuthStore.getState().getUser())?.user_profile?.sapId

/** The signed-in person's account number, which owns the devices that they pair. */
export async function getOwner(): Promise<string> {
  try {
    return (await readAccountNumber()) || anonymous
  } catch (error) {
    void logDeviceError('QDEEngine:: failed to get user', component, error, {})
    return anonymous
  }
}

export async function getAccessToken(): Promise<string | undefined> {
  return (await useAuthStore.getState().getAccessToken())?.token
}

/** Reports an error with who and which device it concerns. */
export async function logDeviceError(
  message: string,
  source: string,
  error: unknown,
  context: Record<string, unknown>,
  device?: BLEDevice,
): Promise<void> {
  const userId = await readAccountNumber().catch(() => undefined)
  Logger.error(message, source, error, {
    userId: userId ?? '',
    ...context,
    ...(device && {
      serialNumber: device.orvantaDeviceSerialNumber,
      odmCode: device.odmCode,
      odmName: device.odmName,
      firmwareVersion: device.orvantaDeviceFirmwareVersion,
    }),
  })
}
