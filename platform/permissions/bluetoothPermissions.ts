import { phone } from '../phone'
import type { PermissionName } from './contract'

/** What the app needs for Bluetooth on this phone, in the order in which it is asked for. */
export function bluetoothPermissions(): PermissionName[] {
  if (phone.platform === 'ios') return ['bluetooth']
  return phone.apiLevel > 30 ? ['bluetoothScan', 'bluetoothConnect'] : ['fineLocation']
}
