import {
  checkMultiple,
  PERMISSIONS,
  type Permission,
  requestMultiple as requestFromUser,
} from 'react-native-permissions'
import type { PermissionName, PermissionState, PermissionStates, Permissions } from './contract'

export type { PermissionName, PermissionState, Permissions } from './contract'

const systemNames: Record<PermissionName, Permission> = {
  bluetooth: PERMISSIONS.IOS.BLUETOOTH,
  bluetoothScan: PERMISSIONS.ANDROID.BLUETOOTH_SCAN,
  bluetoothConnect: PERMISSIONS.ANDROID.BLUETOOTH_CONNECT,
  fineLocation: PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION,
}

/** Android tells only after asking that it will not ask again. */
const blocked = new Set<PermissionName>()

type SystemStates = Partial<Record<Permission, PermissionState>>

function toStates<N extends PermissionName>(
  names: readonly N[],
  found: SystemStates,
  read: (name: N, state: PermissionState) => PermissionState,
) {
  const states = names.map(name => [name, read(name, found[systemNames[name]] ?? 'unavailable')])
  return Object.fromEntries(states) as PermissionStates<N>
}

const systemNamesOf = (names: readonly PermissionName[]) => names.map(name => systemNames[name])

async function check<N extends PermissionName>(names: readonly N[]) {
  const found: SystemStates = await checkMultiple(systemNamesOf(names))
  return toStates(names, found, (name, state) => {
    if (state === 'denied' && blocked.has(name)) return 'blocked'
    blocked.delete(name)
    return state
  })
}

async function requestMultiple<N extends PermissionName>(names: readonly N[]) {
  const found: SystemStates = await requestFromUser(systemNamesOf(names))
  return toStates(names, found, (name, state) => {
    if (state === 'blocked') blocked.add(name)
    else blocked.delete(name)
    return state
  })
}

export const permissions: Permissions = {
  check,
  request: async name => (await requestMultiple([name]))[name],
  requestMultiple,
}
