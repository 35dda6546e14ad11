import { getAccountNumber } from '@qv/services/signIn/accountNumber'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { logDeviceError } from './deviceLog'

export const component = 'rwm-gatt-client'

/** Owns what was paired while nobody was signed in. */
export const anonymous = 'anonymous'

/** The signed-in person's account number, which owns the devices that they pair. */
export async function getOwner(): Promise<string> {
  try {
    return (await getAccountNumber()) || anonymous
  } catch (error) {
    logDeviceError('QDEEngine:: failed to get user', component, error, {})
    return anonymous
  }
}

export async function getAccessToken(): Promise<string | undefined> {
  return (await useAuthStore.getState().getAccessToken())?.token
}
