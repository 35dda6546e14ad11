import { jwtDecode } from 'jwt-decode'
import { useAuthStore } from './authStore'

/** The signed-in person's id at the identity provider; empty for a visitor. */
export async function getIdentityUid(): Promise<string> {
  const access = await useAuthStore.getState().getAccessToken()
  return access?.token ? (jwtDecode<{ uid?: string }>(access.token).uid ?? '') : ''
}
