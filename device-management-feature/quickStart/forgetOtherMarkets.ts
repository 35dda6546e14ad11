import { validateDeviceSubType } from '@qv/qde-engine/bridge/deviceNaming'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'

/**
 * The engine no longer follows the devices that this market does not sell: what they were doing when
 * the market changed would seem to go on for ever.
 */
export function forgetOtherMarkets(country: string) {
  const { clearActiveSessionState } = useActiveSessionsStateStore.getState()
  for (const { device } of useConnectionsStateStore.getState().deviceConnections.values())
    if (!validateDeviceSubType(device.type, device.subType, country))
      clearActiveSessionState(device.id)
}
