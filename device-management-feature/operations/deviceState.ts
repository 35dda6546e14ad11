import { WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { updateConnectedDevice } from '@qv/qde-engine/stores/connectionsStore'
import { awaitConnectedId } from './connectedDevice'
import { loadClient, onConnected } from './engineClient'

/** Reads the device's information anew into its connection entry. */
export const refreshDeviceInfo = onConnected((client, id) => client.refreshDeviceInfo(id))

/** Per cent */
export const getBatteryLevel = onConnected((client, id) => client.getBatteryLevel(id))

/** Reads it into the connection entry. */
export const updateBatteryLevel = onConnected((client, id) => client.updateBatteryLevel(id))

/** A device that is being paired is asked without `needsConnection`. */
export async function checkForChargerConnected(id: string, needsConnection: boolean) {
  if (needsConnection) await awaitConnectedId(id)
  return (await (await loadClient()).getWakeStatus(id)) === WakeStatus.ChargerConnected
}

/** In seconds since 1970 */
export const setLastConnected = (id: string, lastConnected: number) =>
  updateConnectedDevice(id, { lastConnected })

export const getAudioVolume = onConnected((client, id) => client.getAudioVolume(id))

export const setAudioVolume = onConnected((client, id, volume: number) =>
  client.setAudioVolume(id, volume),
)
