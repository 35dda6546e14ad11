/** "bluetooth" is what iOS knows; those after it are Android's. */
export type PermissionName =
  | 'camera'
  | 'bluetooth'
  | 'bluetoothScan'
  | 'bluetoothConnect'
  | 'fineLocation'
  | 'readStorage'
  | 'writeStorage'

/** "denied" can still be asked for; "blocked" can only be changed in the phone's settings. */
export type PermissionState = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked'

export type PermissionStates<N extends PermissionName> = Record<N, PermissionState>

export type Permissions = {
  check<N extends PermissionName>(names: readonly N[]): Promise<PermissionStates<N>>
  request(name: PermissionName): Promise<PermissionState>
  /** Asks for all of them in one go. */
  requestMultiple<N extends PermissionName>(names: readonly N[]): Promise<PermissionStates<N>>
}
