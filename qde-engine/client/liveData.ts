/*
 * Folds a live data event into its device's record in the vantic store, provided that the event is
 * no repeat and the device has a session state.
 */
import type { HpxCorvessaSessionLiveDataEvent } from '../protocol/events'
import { useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { createVanticData, useVanticStateStore } from '../stores/vanticStore'
import { nextVanticData } from './nextVanticData'

/** The number of each device's last event: the engine may deliver an event twice. */
const lastEventNumbers = new Map<string, number>()

export function processLiveData({
  deviceId,
  eventNumber,
  samples,
}: HpxCorvessaSessionLiveDataEvent) {
  if (eventNumber === (lastEventNumbers.get(deviceId) ?? 0)) return
  // Noted before the session is looked up, so an event that came without a session is not taken up
  // when it is delivered again.
  lastEventNumbers.set(deviceId, eventNumber)
  const session = useActiveSessionsStateStore.getState().sessionStates.get(deviceId)
  if (!session) return
  const { vanticDataMap, setVanticData } = useVanticStateStore.getState()
  const before = vanticDataMap.get(deviceId) ?? createVanticData()
  // Without an elapsed time 0 is passed, which is too early for a serum reading.
  setVanticData(deviceId, nextVanticData(before, samples, session.sessionTimeElapsed ?? 0))
}
