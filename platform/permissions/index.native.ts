import { type PermissionStatus, PermissionsAndroid, Platform } from 'react-native'
import type { PermissionName, PermissionState, PermissionStates, Permissions } from './contract'

export type { PermissionName, PermissionState, Permissions } from './contract'

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_FINE_LOCATION } = PermissionsAndroid.PERMISSIONS

const known = {
  bluetoothScan: { permission: BLUETOOTH_SCAN, since: 31 },
  bluetoothConnect: { permission: BLUETOOTH_CONNECT, since: 31 },
  fineLocation: { permission: ACCESS_FINE_LOCATION, since: 1 },
}

const states: Record<PermissionStatus, PermissionState> = {
  granted: 'granted',
  denied: 'denied',
  never_ask_again: 'blocked',
}

/** Android tells only after asking that it will not ask again. */
const blocked = new Set<PermissionName>()

function remember(name: PermissionName, state: PermissionState): PermissionState {
  if (state === 'blocked') blocked.add(name)
  else blocked.delete(name)
  return state
}

function onAndroid(name: PermissionName) {
  if (Platform.OS !== 'android' || name === 'bluetooth') return undefined
  const { permission, since } = known[name]
  return Number(Platform.Version) >= since ? permission : undefined
}

/** iOS asks for Bluetooth by itself, when it is first used, and has no call that tells earlier. */
const elsewhere = (name: PermissionName): PermissionState =>
  Platform.OS === 'ios' && name === 'bluetooth' ? 'granted' : 'unavailable'

async function check(name: PermissionName): Promise<PermissionState> {
  const permission = onAndroid(name)
  if (!permission) return elsewhere(name)
  if (await PermissionsAndroid.check(permission)) return remember(name, 'granted')
  return blocked.has(name) ? 'blocked' : 'denied'
}

async function forEach<N extends PermissionName>(
  names: readonly N[],
  state: (name: N) => Promise<PermissionState> | PermissionState,
) {
  const entries = await Promise.all(names.map(async name => [name, await state(name)]))
  return Object.fromEntries(entries) as PermissionStates<N>
}

async function requestMultiple<N extends PermissionName>(names: readonly N[]) {
  const asked = names.map(onAndroid).filter(permission => permission !== undefined)
  const answers = asked.length > 0 ? await PermissionsAndroid.requestMultiple(asked) : undefined
  return forEach(names, name => {
    const permission = onAndroid(name)
    return permission && answers ? remember(name, states[answers[permission]]) : elsewhere(name)
  })
}

export const permissions: Permissions = {
  check: names => forEach(names, check),
  request: async name => (await requestMultiple([name]))[name],
  requestMultiple,
}
