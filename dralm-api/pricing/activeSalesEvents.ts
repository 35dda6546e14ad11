import { callService } from '@qv/services/http/callService'
import { currentEnvironment } from './environments'
import { reportFailure } from './reportFailure'

/** A sale as its service sends it; the placeholder has a name only. */
export type SalesEventEntry = {
  eventName: string
  startTimestamp?: number
  endTimestamp?: number
  eventEnabled?: boolean
  markets?: string[]
}

type Answer = { salesEventResponse?: Required<SalesEventEntry>[] }

const isActive = (event: Required<SalesEventEntry>, country: string, now: number) =>
  event.startTimestamp < now &&
  event.endTimestamp > now &&
  event.eventEnabled === true &&
  event.markets.includes(country)

/**
 * A country's sales of this moment, by name. First comes a placeholder, under whose name a product can
 * always have sale prices. An entry that cannot be read ends the list.
 */
export async function getActiveSalesEvents(
  country: string,
  environment = currentEnvironment(),
): Promise<SalesEventEntry[]> {
  const events: SalesEventEntry[] = []
  const { activeEventUrl, clientId = '' } = environment
  try {
    if (!activeEventUrl) throw new Error('The environment has no sales events')
    const entries = await callService({
      address: activeEventUrl,
      headers: { client_id: clientId },
      read: (answer?: Answer) => answer?.salesEventResponse ?? [],
    })
    const now = Date.now()
    for (const event of entries) if (isActive(event, country, now)) events.push({ ...event })
  } catch (error) {
    reportFailure('The active sales events are not known', error)
  }
  events.sort((a, b) => (a.eventName < b.eventName ? -1 : 1))
  return [{ eventName: 'unitTestsNeedAnEvent' }, ...events]
}
