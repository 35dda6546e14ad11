import { phone } from '@qv/platform/phone'
import { systemSettings } from '@qv/platform/systemSettings'
import {
  isRefused,
  PermissionState,
  requestBluetoothPermissions,
  useBluetoothStateStore,
} from '@qv/qde-engine/stores/bluetoothStore'
import { Logger } from '@qv/services/logging/Logger'

/** What keeps the app from every device */
export type BluetoothObstacle = 'off' | 'forbidden'

type Bluetooth = ReturnType<typeof useBluetoothStateStore.getState>

const isInTheWay: Record<BluetoothObstacle, (bluetooth: Bluetooth) => boolean> = {
  forbidden: ({ permissionState }) => isRefused(permissionState),
  off: ({ isEnabled }) => isEnabled === false,
}

function obstacleOf(bluetooth: Bluetooth): BluetoothObstacle | undefined {
  if (isInTheWay.forbidden(bluetooth)) return 'forbidden'
  return isInTheWay.off(bluetooth) ? 'off' : undefined
}

export const getBluetoothObstacle = () => obstacleOf(useBluetoothStateStore.getState())
export const useBluetoothObstacle = () => useBluetoothStateStore(obstacleOf)
export const useIsInTheWay = (obstacle: BluetoothObstacle) =>
  useBluetoothStateStore(isInTheWay[obstacle])

const isBlocked = () =>
  useBluetoothStateStore.getState().permissionState === PermissionState.Blocked

/** Has the phone ask, or opens its settings where it no longer does. */
async function openPermission() {
  const wasBlocked = isBlocked()
  await requestBluetoothPermissions()
  // Android tells only when it is to ask that it will not, and then shows nothing.
  if (phone.platform === 'android' && !wasBlocked && isBlocked()) await systemSettings.openApp()
}

/** Leads to where the person can take it out of the way. */
export const openSettingsFor = (obstacle: BluetoothObstacle) =>
  (obstacle === 'off' ? systemSettings.openBluetooth() : openPermission()).catch(error =>
    Logger.error('Bluetooth settings not opened', 'bluetoothObstacle', error),
  )
