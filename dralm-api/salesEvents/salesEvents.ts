import { callService } from '@qv/services/http/callService'
import { describeError } from '@qv/services/logging/describeError'
import { settings } from '@qv/services/settings'
import { create } from 'zustand'
import type { SalesEvent } from './SalesEvent'

const fetchEvery = 20 * 60_000
const longestSleep = 2 * 60_000

type Settings = { country: string; environment: string; clientId: string }

type Answer = {
  salesEventResponse?: {
    eventName: string
    startTimestamp: number
    endTimestamp: number
    markets?: string[] | null
  }[]
}

/** The sales that run now, by name; all markets together. */
export const useSalesEventStore = create<{ activeEvents: SalesEvent[] }>()(() => ({
  activeEvents: [],
}))

let current: Settings = { country: '', environment: 'test', clientId: '' }
let held: SalesEvent[] = []
let fetches = 0
let hasFailed = false
let refetch: ReturnType<typeof setInterval> | undefined
let wake: ReturnType<typeof setTimeout> | undefined

/** Sales of all markets, whether they run now or not. */
async function fetchEvents({ environment, clientId }: Settings): Promise<SalesEvent[]> {
  const gateway = settings.gateways[environment]
  if (!gateway) throw new Error(`There is no gateway for the environment "${environment}"`)
  return callService({
    address: `${gateway}/sales-event/v1`,
    params: { activeWithin: 30 },
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      client_id: clientId,
    },
    read: ({ salesEventResponse }: Answer) => {
      const events = (salesEventResponse ?? []).map(event => ({
        eventName: event.eventName,
        startTime: event.startTimestamp,
        endTime: event.endTimestamp,
        markets: event.markets ?? [],
      }))
      // Of two with one name the later counts.
      return [...new Map(events.map(event => [event.eventName, event])).values()]
    },
  })
}

const isActive = ({ startTime, endTime }: SalesEvent, now: number) =>
  startTime <= now && now <= endTime

/** Until the next event begins or has just ended */
function sleepFrom(now: number) {
  const changes = held.flatMap(({ startTime, endTime }) => [startTime, endTime + 1])
  return Math.min(longestSleep, ...changes.filter(at => at > now).map(at => at - now))
}

/** Publishes what runs now, and sleeps until that changes. After a failure it asks as it wakes up. */
function followClock() {
  const now = Date.now()
  clearTimeout(wake)
  wake = setTimeout(() => {
    followClock()
    if (hasFailed) void refresh()
  }, sleepFrom(now))
  setActiveEvents(held.filter(event => isActive(event, now)))
}

async function refresh() {
  fetches += 1
  const own = fetches
  let events: SalesEvent[] | undefined
  try {
    events = await fetchEvents(current)
  } catch (error) {
    console.warn('Error getting sales events', describeError(error))
  }
  // A later question, perhaps to another environment, has the say.
  if (own !== fetches) return
  hasFailed = !events
  // Without an answer, the sales that are known go on until their end.
  if (events) held = events
  followClock()
}

/** Begins to follow the sales, or goes on with other settings. */
function init({ country, environment, clientId }: Settings) {
  const isKnown =
    country === current.country &&
    environment === current.environment &&
    clientId === current.clientId
  if (isKnown) return
  if (environment !== current.environment) held = []
  current = { country, environment, clientId }
  clearInterval(refetch)
  refetch = setInterval(refresh, fetchEvery)
  void refresh()
}

function setActiveEvents(activeEvents: SalesEvent[] = []) {
  activeEvents.sort((a, b) => (a.eventName < b.eventName ? -1 : 1))
  // Prices are drawn anew only when something has changed.
  const isSame =
    JSON.stringify(activeEvents) === JSON.stringify(useSalesEventStore.getState().activeEvents)
  if (!isSame) useSalesEventStore.setState({ activeEvents })
}

const namesIn = (events: SalesEvent[], country = current.country) =>
  events.filter(event => event.markets.includes(country)).map(event => event.eventName)

/** The names of the sales that run now in a market, in order; by default in that of the app. */
const getActiveEventsSnapshot = (country?: string): string[] =>
  namesIn(useSalesEventStore.getState().activeEvents, country)

/** The same in one text, to compare what ran at two moments */
export const runningSales = (country?: string): string => getActiveEventsSnapshot(country).join()

/** The names for a screen, which draws again when they change. */
const useActiveEvents = (country?: string): string[] =>
  namesIn(
    useSalesEventStore(state => state.activeEvents),
    country,
  )

export const salesEvents = {
  init,
  getActiveEvents: useActiveEvents,
  getActiveEventsSnapshot,
  setActiveEvents,
}
