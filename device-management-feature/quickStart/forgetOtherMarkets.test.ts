/*
 * Checks that a change of market drops the session of a device not sold there and leaves the other
 * one alone.
 */
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { forgetOtherMarkets } from './forgetOtherMarkets'

test('the session of a device that the new market does not sell is forgotten', () => {
  const { setActiveSessionState } = useActiveSessionsStateStore.getState()
  const connectionState = ConnectionState.ConnectedAsRwmGattClient
  // Each device takes its subtype as its id, so the keys left in the session map tell directly
  // which one survived.
  for (const subType of [DeviceSubType.Tandrel, DeviceSubType.Corvessa]) {
    const device = { id: `${subType}`, name: '', address: '', type: DeviceType.Corvessa, subType }
    // The connection is needed too: `forgetOtherMarkets` goes through the connections, not the
    // sessions.
    useConnectionsStateStore.getState().setDeviceConnection({ device, connectionState })
    setActiveSessionState(device.id, { sessionActive: true })
  }
  forgetOtherMarkets('DE')
  const { sessionStates } = useActiveSessionsStateStore.getState()
  expect([...sessionStates.keys()]).toEqual([`${DeviceSubType.Corvessa}`])
})
