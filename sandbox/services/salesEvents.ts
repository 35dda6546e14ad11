/*
 * Lists the sales of one world over HTTP, cut down to the public fields of each. The client_id
 * header is checked first, then activeWithin becomes a span of milliseconds on both sides of now,
 * and a sale stays if it overlaps that span.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { type Sale, sales } from '../world/catalogue/sales.ts'
import { expectHeaders } from './expect.ts'

const clients = [settings.configurationClientId, settings.customerClientId]

const toWire = ({ eventName, startTimestamp, endTimestamp, markets, eventEnabled }: Sale) => ({
  eventName,
  startTimestamp,
  endTimestamp,
  markets,
  eventEnabled,
})

/** Sales of limited time, of all markets: all of them, or those that run within so many days of now */
export const salesEventService: Service = ({ world }) => ({
  'GET /cloud/sales-event/v1'(call) {
    expectHeaders(call, { client_id: clients })
    // Without activeWithin the reach is infinite, so both comparisons below let a sale through
    // whatever its times; activeWithin=2 gives 172,800,000 ms, and 0 leaves what runs right now.
    const reach = daysAround(call) * 86_400_000
    const now = Date.now()
    const near = sales(world).filter(
      ({ startTimestamp, endTimestamp }) =>
        startTimestamp <= now + reach && endTimestamp >= now - reach,
    )
    return { json: { salesEventResponse: near.map(toWire) } }
  },
})

function daysAround({ query }: Call): number {
  const days = query.get('activeWithin')
  if (days === null) return Number.POSITIVE_INFINITY
  // Digits alone pass, so "-1", "1.5" and an empty value are refused with 400.
  if (!/^\d+$/.test(days))
    throw new Refusal(400, { error: `activeWithin is a number of days, not "${days}"` })
  return Number(days)
}
