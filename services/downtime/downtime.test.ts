/*
 * Checks how the hours to a maintenance are counted, which of two windows the store puts first,
 * and how an answer from the CMS ends up in the store. The store is one object for the whole file,
 * so what a test leaves there is what the next one starts with.
 */
import type { ApolloClient } from '@apollo/client'
import { setLocalization } from '../localization/localization'
import { useDowntimeConfigStore } from './downtimeStore'
import { getDowntimeConfig } from './getDowntimeConfig'
import { hoursUntil } from './hoursUntil'

const now = Date.parse('2026-12-23T12:00:00Z')

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}))

// Hours are cut, not rounded: 13:59:59 is one second short of two hours and gives 1. Offsets
// count, as 20:30 at +0530 is 15:00 UTC, three hours ahead. Past and unreadable dates give 0.
test.each([
  ['2026-12-23 15:30:00Z', 3],
  ['2026-12-23 13:59:59+00:00', 1],
  ['2026-12-23 20:30:00+0530', 3],
  ['2026-12-23 15:30Z', 3],
  ['2026-12-24 9:00:00Z', 21],
  ['2026-12-23T14:00:00.000Z', 2],
  ['2026-12-23 12:30:00Z', 0],
  ['2026-12-22 12:00:00Z', 0],
  ['soon', 0],
  ['', 0],
])('until %s there are %i whole hours', (date, hours) => {
  expect(hoursUntil(date, now)).toBe(hours)
})

const window = (next_downtime_date: string, hours_to_next_downtime: number, active = false) => ({
  next_downtime_date,
  hours_to_next_downtime,
  downtime_active: active,
})

// The dates are labels that tell which window was chosen. A tie goes to `all`, and a market with 0
// hours does not beat an `all` with 4.
test.each([
  { all: window('all', 3), market: window('market', 2), hours: 2, date: 'market' },
  { all: window('all', 5), market: window('market', 5), hours: 5, date: 'all' },
  { all: window('all', 4), market: window('market', 0), hours: 4, date: 'all' },
  { all: window('all', 0), market: window('market', 0), hours: 0, date: 'market' },
  { all: window('all', 0), market: undefined, hours: 0, date: '' },
])('the next maintenance is the one that begins first: $date', ({ all, market, hours, date }) => {
  const store = useDowntimeConfigStore.getState()
  store.setDowntimeConfig({ globalDowntime: all, ...(market && { marketDowntime: market }) })
  expect(store.getHoursUntilNextMaintenance()).toBe(hours)
  expect(store.getNextDowntimeDateString()).toBe(date)
})

test('maintenance of the market alone holds the app too', () => {
  const store = useDowntimeConfigStore.getState()
  // Holds because the windows left by the cases above are all inactive.
  expect(store.isAppInMaintenance()).toBe(false)
  store.setDowntimeConfig({ globalDowntime: window('', 0), marketDowntime: window('', 0, true) })
  expect(store.isAppInMaintenance()).toBe(true)
})

test('reads the maintenance of the app and its market, and keeps what it knew on a failure', async () => {
  await setLocalization('JP', 'ja')
  const inMaintenance = async (answer: Promise<object>) => {
    await getDowntimeConfig({ query: () => answer } as unknown as ApolloClient)
    return useDowntimeConfigStore.getState().isAppInMaintenance()
  }
  const content = (app_name: string, market_code: string) => {
    const market = { market_code, downtime_active: true }
    const node = { app_name, environment: 'prod', market_downtime_config: [market] }
    const items = [{ downtime_config_referencesConnection: { edges: [{ node }] } }]
    return Promise.resolve({ data: { result: { items } } })
  }
  expect(await inMaintenance(content('Pelto', 'JP'))).toBe(true)
  // The failure has to follow an answer that gave true; after a false one, keeping the state and
  // clearing it would look the same.
  expect(await inMaintenance(Promise.reject(new Error('offline')))).toBe(true)
  expect(await inMaintenance(content('Pelto', 'US'))).toBe(false)
  // Back to true first, so that the false below can only come from the other app's name.
  expect(await inMaintenance(content('Pelto', 'JP'))).toBe(true)
  expect(await inMaintenance(content('Another app', 'JP'))).toBe(false)
})
