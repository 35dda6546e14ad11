/*
 * Answers permission checks and requests from the bench's `outside` values instead of a system
 * dialog. A request is written down, may change the set state, and then reads it back through the
 * same lookup that a check uses.
 */
import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import type { PermissionName, PermissionState, PermissionStates, Permissions } from './contract'

export type { PermissionName, PermissionState, Permissions } from './contract'

/** What is set for "bluetooth" also counts for Android's two Bluetooth permissions. */
function lookUp(set: Partial<PermissionStates<PermissionName>>, name: PermissionName) {
  const isBluetooth = name === 'bluetoothScan' || name === 'bluetoothConnect'
  return set[name] ?? (isBluetooth ? set.bluetooth : undefined) ?? 'granted'
}

const check = (name: PermissionName) => lookUp(outside.permission.value, name)

function request(name: PermissionName): PermissionState {
  record('permissions', 'request', name)
  // Only "denied" leads to a question: "blocked" and "granted" come back unchanged. Where nothing
  // is set, the lookup gives "granted", so nobody is asked.
  if (check(name) === 'denied') {
    outside.permission.change({ [name]: lookUp(outside.permissionAnswer.value, name) })
  }
  return check(name)
}

const forEach = <N extends PermissionName>(
  names: readonly N[],
  state: (name: N) => PermissionState,
) => Object.fromEntries(names.map(name => [name, state(name)])) as PermissionStates<N>

export const permissions: Permissions = {
  check: async names => forEach(names, check),
  request: async name => request(name),
  requestMultiple: async names => forEach(names, request),
}
