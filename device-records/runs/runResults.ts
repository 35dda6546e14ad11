import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { localDay } from '@qv/services/localDay'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'

/** How long a connected device takes to send its logs to the service, in milliseconds */
const handOverMs = 10_000

type Listener = (type: DeviceType) => void

const expiries = new Set<Listener>()
const listeners = new Set<Listener>()

/**
 * A store that holds results of runs registers here how they expire:
 *
 *   expireWithRuns(type => useUsageStore.getState().setUsageExpiry(type, 0))
 */
export function expireWithRuns(expire: Listener) {
  expiries.add(expire)
}

/** By kind of device, how often its results have expired */
const news = new Map<DeviceType, number>()

/** Expires the stored results of a kind of device, so that the next page asks the service. */
export function expireResults(type: DeviceType) {
  news.set(type, (news.get(type) ?? 0) + 1)
  for (const expire of expiries) expire(type)
}

/**
 * Asks the service for results of runs, and again if they expired before the answer came: it then
 * lacks the latest run, or is in the former language. One that comes after midnight may still be of
 * the day before, and of its week.
 */
export async function askForResults<Result>(
  type: DeviceType,
  ask: () => Promise<Result>,
): Promise<Result> {
  const before = news.get(type)
  const day = localDay()
  const answer = await ask()
  return news.get(type) === before && localDay() === day ? answer : askForResults(type, ask)
}

/** Calls `listener` when the service has new logs of a kind of device. Returns what ends that. */
export function onHandOver(listener: Listener) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

const handOvers = new Map<DeviceType, ReturnType<typeof setTimeout>>()

function awaitHandOver(type: DeviceType) {
  clearTimeout(handOvers.get(type))
  const end = () => {
    expireResults(type)
    for (const listener of listeners) listener(type)
  }
  handOvers.set(type, setTimeout(end, handOverMs))
}

/** The results expire at once, and again when the device has sent its log to the service. */
function endRun(type: DeviceType) {
  expireResults(type)
  awaitHandOver(type)
}

useActiveSessionsStateStore.subscribe((now, before) => {
  for (const [id, { sessionActive }] of before.sessionStates)
    if (sessionActive && !now.sessionStates.get(id)?.sessionActive) endRun(DeviceType.Corvessa)
})

useActiveTreatmentsStateStore.subscribe((now, before) => {
  for (const [id, { treatmentActive }] of before.treatmentStates)
    if (treatmentActive && !now.treatmentStates.get(id)?.treatmentActive) endRun(DeviceType.Glisane)
})

const { ConnectedAsRwmGattClient } = ConnectionState

// A device that connects sends the logs of its use without the phone.
useConnectionsStateStore.subscribe(({ deviceConnections }, before) => {
  for (const [id, { connectionState, device }] of deviceConnections) {
    const former = before.deviceConnections.get(id)?.connectionState
    if (connectionState === ConnectedAsRwmGattClient && former !== connectionState)
      awaitHandOver(device.type ?? DeviceType.Glisane)
  }
})

// The service names treatments and awards in the person's language, so a new one expires them.
useLocalizationStore.subscribe(({ locale }, { locale: former }) => {
  if (!former.language) return
  if (locale.language === former.language && locale.country === former.country) return
  expireResults(DeviceType.Glisane)
  expireResults(DeviceType.Corvessa)
})
