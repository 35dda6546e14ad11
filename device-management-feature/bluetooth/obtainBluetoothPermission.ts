import {
  checkPermissionState,
  PermissionState,
  requestBluetoothPermissions,
} from '@qv/qde-engine/stores/bluetoothStore'

const isGranted = async () => (await checkPermissionState()) === PermissionState.Granted

/** Asks for Bluetooth where the app may not use it yet, and tells whether it may now. */
export async function obtainBluetoothPermission(): Promise<boolean> {
  if (await isGranted()) return true
  await requestBluetoothPermissions()
  return isGranted()
}
