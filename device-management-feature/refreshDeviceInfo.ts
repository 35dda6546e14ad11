/** An operation needs a device that is not connected. */
export class DMNotConnectedError extends Error {
  override name = 'DMNotConnectedError'
}

/** Reads the device's information anew into its connection entry. */
export async function refreshDeviceInfo(id: string): Promise<void> {
  // The engine is large, and the app's start loads this file.
  const engine = await import('@qv/qde-engine')
  const connection = engine.useConnectionsStateStore.getState().deviceConnections.get(id)
  if (connection?.connectionState !== engine.ConnectionState.ConnectedAsRwmGattClient)
    throw new DMNotConnectedError(`Device ${id} is not connected`)
  await engine.RwmGattClientService.getInstance().refreshDeviceInfo(id)
}
