import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import {
  ConnectionState,
  type DeviceConnection,
  findConnection,
  useConnectionsStateStore,
} from '@qv/qde-engine/stores/connectionsStore'

/** An operation needs a device that is not connected. */
export class DMNotConnectedError extends Error {
  override name = 'DMNotConnectedError'
}

function expectConnected(connection: DeviceConnection | undefined, which: string): BLEDevice {
  if (connection?.connectionState !== ConnectionState.ConnectedAsRwmGattClient)
    throw new DMNotConnectedError(`Device ${which} is not connected`)
  return connection.device
}

/** By Bluetooth id. */
export const expectConnectedId = (id: string) => expectConnected(findConnection(id), id)

export const expectConnectedSerialNumber = (serialNumber: string) =>
  expectConnected(
    useConnectionsStateStore.getState().getDeviceConnection(serialNumber),
    serialNumber,
  )
