import type { HpxCorvessaSessionLiveDataEvent } from '../protocol/events'
import { useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { createVanticData, useVanticStateStore } from '../stores/vanticStore'
import { nextVanticData } from './nextVanticData'

/** The number of the last event, one for all devices: the engine may deliver an event twice. */
let lastEventNumber = 0

export function processLiveData({
  deviceId,
  eventNumber,
  samples,
}: HpxCorvessaSessionLiveDataEvent) {
  if (eventNumber === lastEventNumber) return
  lastEventNumber = eventNumber
  const session = useActiveSessionsStateStore.getState().sessionStates.get(deviceId)
  if (!session) return
  const { vanticDataMap, setVanticData } = useVanticStateStore.getState()
  const before = vanticDataMap.get(deviceId) ?? createVanticData()
  setVanticData(deviceId, nextVanticData(before, samples, session.sessionTimeElapsed ?? 0))
}
