import type { Device } from '@qv/device-records/devices/Device'
import { anonymous } from '@qv/qde-engine/client/account'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getLiveDevice } from './state/useLiveDevice'

/** Paired devices stay on the phone when their owner leaves it. One without an owner is anybody's. */
export function belongsToAnother(device: Pick<Device, 'serialNumber'>): boolean {
  const owner = getLiveDevice(device)?.userId || anonymous
  return owner !== anonymous && owner !== useAuthStore.getState().user?.user_profile?.sapId
}
