import { systemSettings } from '@qv/platform/systemSettings'
import {
  PermissionState,
  requestBluetoothPermissions,
  useBluetoothStateStore,
} from '@qv/qde-engine/stores/bluetoothStore'
import { Logger } from '@qv/services/logging/Logger'

/** What keeps the app from every device */
export type BluetoothObstacle = 'off' | 'forbidden'

type Bluetooth = ReturnType<typeof useBluetoothStateStore.getState>

const refusals: PermissionState[] = [PermissionState.Blocked, PermissionState.NotYetGranted]

const isInTheWay: Record<BluetoothObstacle, (bluetooth: Bluetooth) => boolean> = {
  forbidden: ({ permissionState }) => refusals.includes(permissionState),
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

/** Leads to where the person can take it out of the way. */
export const openSettingsFor = (obstacle: BluetoothObstacle) =>
  (obstacle === 'off' ? systemSettings.openBluetooth() : requestBluetoothPermissions()).catch(
    error => Logger.error('Bluetooth settings not opened', 'bluetoothObstacle', error),
  )
