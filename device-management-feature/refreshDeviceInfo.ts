import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'

/** An operation needs a device that is not connected. */
export class DMNotConnectedError extends Error {
  override name = 'DMNotConnectedError'
}

/** Reads the device's information anew into its connection entry. */
export async function refreshDeviceInfo(id: string): Promise<void> {
  const connection = useConnectionsStateStore.getState().deviceConnections.get(id)
  if (connection?.connectionState !== ConnectionState.ConnectedAsRwmGattClient)
    throw new DMNotConnectedError(`Device ${id} is not connected`)
  const { RwmGattClientService } = await import('@qv/qde-engine')
  await RwmGattClientService.getInstance().refreshDeviceInfo(id)
}
