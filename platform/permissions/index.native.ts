/*
 * Puts the app's permission names into the system's, asks the library, and hands the answers back
 * under the app's names. Checks and requests share `readStates`. What a request finds blocked is
 * kept in `blocked` for as long as the module lives, so that later checks can report it.
 */
import { isDevice } from 'expo-device'
import { Platform } from 'react-native'
import {
  checkMultiple,
  PERMISSIONS,
  type Permission,
  requestMultiple as requestFromUser,
} from 'react-native-permissions'
import type { PermissionName, PermissionState, PermissionStates, Permissions } from './contract'

export type { PermissionName, PermissionState, Permissions } from './contract'

const systemNames: Record<PermissionName, Permission> = {
  camera: PERMISSIONS[Platform.OS === 'ios' ? 'IOS' : 'ANDROID'].CAMERA,
  bluetooth: PERMISSIONS.IOS.BLUETOOTH,
  bluetoothScan: PERMISSIONS.ANDROID.BLUETOOTH_SCAN,
  bluetoothConnect: PERMISSIONS.ANDROID.BLUETOOTH_CONNECT,
  fineLocation: PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION,
  readStorage: PERMISSIONS.ANDROID.READ_EXTERNAL_STORAGE,
  writeStorage: PERMISSIONS.ANDROID.WRITE_EXTERNAL_STORAGE,
}

/** An iPhone simulator has neither Bluetooth nor a camera, and what is simulated needs none. */
const absent: PermissionState = isDevice ? 'unavailable' : 'granted'

/** Android tells only after asking that it will not ask again. */
const blocked = new Set<PermissionName>()

type Found = Partial<Record<Permission, PermissionState>>

async function readStates<N extends PermissionName>(
  names: readonly N[],
  read: (permissions: Permission[]) => Promise<Found>,
) {
  const found = await read(names.map(name => systemNames[name]))
  return names.map(name => {
    // A permission missing from the answer counts as unavailable, which `absent` turns into
    // granted on a simulator.
    const state = found[systemNames[name]] ?? 'unavailable'
    return { name, state: state === 'unavailable' ? absent : state }
  })
}

const byName = <N extends PermissionName>(states: { name: N; state: PermissionState }[]) =>
  Object.fromEntries(states.map(({ name, state }) => [name, state])) as PermissionStates<N>

async function check<N extends PermissionName>(names: readonly N[]) {
  const states = await readStates(names, checkMultiple)
  for (const it of states) {
    // After a refusal for good, a check on Android still reads "denied", and the remembered name
    // turns that into "blocked". Any other answer, such as "granted" after a change in the
    // settings, forgets the name, so a later "denied" can be asked for again.
    if (it.state !== 'denied') blocked.delete(it.name)
    else if (blocked.has(it.name)) it.state = 'blocked'
  }
  return byName(states)
}

async function requestMultiple<N extends PermissionName>(names: readonly N[]) {
  const states = await readStates(names, requestFromUser)
  for (const { name, state } of states) if (state === 'blocked') blocked.add(name)
  return byName(states)
}

export const permissions: Permissions = {
  check,
  // Goes through the request for several, so a single refusal is remembered as well.
  request: async name => (await requestMultiple([name]))[name],
  requestMultiple,
}
