/*
 * Keeps two independent facts in one store: whether Bluetooth is on, which callers report, and one
 * permission state folded from all the permissions the phone needs. A check reads the permissions,
 * translates each result, folds them and stores the outcome. A request asks for what is missing
 * and then runs the same check, so the store is written from one place. After initialisation each
 * change of the app state repeats the check, until the release.
 */
import { appState } from '@qv/platform/appState'
import { permissions } from '@qv/platform/permissions'
import { bluetoothPermissions } from '@qv/platform/permissions/bluetoothPermissions'
import type { PermissionState as PhonePermission } from '@qv/platform/permissions/contract'
import type { Removable } from '@qv/platform/removable'
import { systemSettings } from '@qv/platform/systemSettings'
import { Logger } from '@qv/services/logging/Logger'
import { create } from 'zustand'

export const PermissionState = {
  Unknown: 'Unknown',
  Unavailable: 'Unavailable',
  Blocked: 'Blocked',
  NotYetGranted: 'Not Yet Granted',
  Limited: 'Limited',
  Granted: 'Granted',
} as const
export type PermissionState = (typeof PermissionState)[keyof typeof PermissionState]

/**
 * Unavailable and Unknown do not count as refused: neither is an answer that the user could change
 * by granting.
 */
export const isRefused = (state: PermissionState) =>
  state === PermissionState.Blocked || state === PermissionState.NotYetGranted

type BluetoothStore = {
  /** Whether Bluetooth is on; undefined until the engine has told. */
  isEnabled: boolean | undefined
  permissionState: PermissionState
  setBluetoothState(isEnabled: boolean): void
}

export const useBluetoothStateStore = create<BluetoothStore>()(set => ({
  isEnabled: undefined,
  permissionState: PermissionState.Unknown,
  setBluetoothState: isEnabled => set({ isEnabled }),
}))

const results: Record<PhonePermission, [state: PermissionState, line: string]> = {
  unavailable: [
    PermissionState.Unavailable,
    'This feature is not available (on this device / in this context)',
  ],
  denied: [
    PermissionState.NotYetGranted,
    'The permission has not yet been requested, but is requestable',
  ],
  limited: [PermissionState.Limited, 'The permission is limited: some actions are possible'],
  granted: [PermissionState.Granted, 'The permission has been granted'],
  blocked: [
    PermissionState.Blocked,
    'The permission is blocked and must be set from the setting menu',
  ],
}

function toPermissionState(result: PhonePermission): PermissionState {
  // A result without an entry in the table, such as undefined for a name the check did not return,
  // becomes Unknown and logs nothing.
  const [state, line] = results[result] ?? [PermissionState.Unknown]
  if (line) Logger.info(`QDE Engine: ${line}`)
  return state
}

/**
 * The states keep the order of the names, which the fold relies on when it picks the first or the
 * last.
 */
async function readStates() {
  const names = bluetoothPermissions()
  const found = await permissions.check(names)
  return names.map(name => ({ name, state: toPermissionState(found[name]) }))
}

/** One state for all permissions: the worst decides, and among granted ones the last. */
function foldPermissionStates(states: PermissionState[]): PermissionState {
  const { Blocked, Unavailable, NotYetGranted, Unknown } = PermissionState
  const barred = states.find(it => it === Blocked || it === Unavailable)
  if (barred) return barred
  if (states.includes(NotYetGranted)) return NotYetGranted
  // Granted then Limited gives Limited, while Limited then Granted gives Granted. Unknown counts
  // only when nothing else is there, as with an empty list.
  return states.findLast(it => it !== Unknown) ?? Unknown
}

export async function checkPermissionState(): Promise<PermissionState> {
  const states = await readStates()
  const permissionState = foldPermissionStates(states.map(it => it.state))
  useBluetoothStateStore.setState({ permissionState })
  return permissionState
}

/** Asks for what is missing, or opens the phone's settings where asking is no longer possible. */
export async function requestBluetoothPermissions(): Promise<void> {
  const states = await readStates()
  const arrows = '<'.repeat(45)
  Logger.info(`QDE Engine: ${arrows} requestBluetoothPermissions called ${arrows}`)
  // One blocked permission is enough to go to the settings, even when another could still be asked
  // for.
  if (states.some(it => it.state === PermissionState.Blocked)) {
    // The state is read again when the user comes back from there.
    return systemSettings.openApp().catch(() => console.warn('cannot open settings'))
  }
  const missing = states.filter(it => it.state === PermissionState.NotYetGranted).map(it => it.name)
  const [first] = missing
  // Nothing to ask for: unavailable and unknown permissions are not requested, and the stored
  // state stays as it was.
  if (!first) return
  if (missing.length === 1) await permissions.request(first)
  else await permissions.requestMultiple(missing)
  // The answers to the request are not used; a fresh read also covers the permissions that were
  // not asked for.
  await checkPermissionState()
}

let subscription: Removable | undefined

/** Keeps the state true to the phone: permissions change while the app is in the background. */
export async function initPermissionsStoreState(): Promise<void> {
  await checkPermissionState()
  // A second call adds no second listener, because the right side runs only while there is no
  // subscription. If the first check fails, none is made.
  subscription ??= appState.onChange(() => {
    // Nobody awaits this check, so a failure has to be caught here; the store then keeps its last
    // state.
    checkPermissionState().catch(error =>
      Logger.warn('QDE Engine: permissions not read', { error }),
    )
  })
}

export function releasePermissionsStateStore() {
  subscription?.remove()
  // Clearing the variable lets a later initialisation subscribe again.
  subscription = undefined
}
