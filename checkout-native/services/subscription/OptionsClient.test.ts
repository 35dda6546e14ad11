/** @jest-environment ./testing/clockChangeEnvironment.cjs */

import { playServer } from '@qv/testing/playServer'
import { getOptionsClientInstance, OptionsClient } from './OptionsClient'
import type { ShipDate } from './ShipDate'
import { SubscriptionType } from './SubscriptionType'

/**
 * Only declared here, so the test environment has to provide it as a global.
 */
declare const setTimeZone: (zone: string) => void

type Configuration = ConstructorParameters<typeof OptionsClient>[0]

const makeClient = (configuration: Configuration, market = 'US') =>
  new OptionsClient(configuration, { selectContractLengthText: '{months} months' }, market)

/** The phone shows this time of a day that the market has too, or is a day ahead of it. */
function setClock(date: string, daysAhead = 0) {
  // Without a zone in the string, 09:30 is local time, so the zone has to be set before the clock.
  // With Tokyo a day ahead, 2024-03-20 becomes 09:30 on the 21st there, which is 00:30 UTC and
  // still 17:30 on the 20th in Phoenix.
  const clock = new Date(`${date}T09:30`)
  clock.setDate(clock.getDate() + daysAhead)
  jest.useFakeTimers({ now: clock })
}

const dateOf = (day?: ShipDate) => day?.formatted.slice(0, 10)

/** "2024-04-01 to 2024-04-20, 2024-03-21 to 2024-03-31" */
function describeDays(days: ShipDate[]): string {
  // Spans follow the order of the list and are not sorted, so a jump back in time opens a new span
  // and the expected strings check the order of the days as well.
  const spans: [string, string][] = []
  for (const day of days) {
    const date = dateOf(day) ?? ''
    const last = spans.at(-1)
    // Dates without a time are parsed as UTC, where a day has 86,400,000 milliseconds even when
    // the phone's zone changes its clocks.
    const isNext = last && Date.parse(date) - Date.parse(last[1]) === 86_400_000
    if (isNext) last[1] = date
    else spans.push([date, date])
  }
  return spans.map(([first, last]) => `${first} to ${last}`).join(', ')
}

const [immediate, future, byDefault, always] = [
  new SubscriptionType('immediate', true),
  new SubscriptionType('future', false),
  new SubscriptionType('default', false),
  new SubscriptionType('always', false),
]

/**
 * Settings of the client lie beside the inputs and results, and the test separates them again by
 * taking out the four named fields. An empty `days` demands that no day is offered, and an
 * undefined `date` that none is proposed.
 */
type Case = {
  today: string
  type?: SubscriptionType
  /** Not looked at where absent */
  days?: string
  date: string | undefined
} & Configuration

/**
 * In the first case the 1st to the 20th are no longer ahead in March, so they are expected in
 * April, and the 21st to the 31st still in March: 31 days, each number of the month once, with
 * April listed first. In the second, the closed dates 29 to 31 leave nothing of March after the
 * 28th, so only 1 to 28 April remain.
 */
const cases: Case[] = [
  {
    zrmMode: 'basicOptions',
    today: '2024-03-20',
    days: '2024-04-01 to 2024-04-20, 2024-03-21 to 2024-03-31',
    date: '2024-04-15',
  },
  {
    zrmMode: 'immediateFuture',
    zrmDisabledDates: '29,30,31',
    zrmBlackoutPeriod: 3,
    today: '2024-03-28',
    type: future,
    days: '2024-04-01 to 2024-04-28',
    date: '2024-04-15',
  },
  { zrmMode: 'defaultAlways', today: '2024-03-20', type: byDefault, days: '', date: undefined },
  { zrmMode: 'defaultAlways', today: '2024-03-20', type: always, date: '2024-03-21' },
  ...[byDefault, always].map(type => ({
    zrmMode: 'defaultAlways',
    defaultNextAvailableFuture: true,
    today: '2024-03-20',
    type,
    date: '2024-03-21',
  })),
  {
    zrmMode: 'immediateFuture',
    defaultNextAvailableFuture: true,
    today: '2024-03-20',
    type: future,
    date: '2024-03-21',
  },
  {
    zrmMode: 'immediateFuture',
    defaultNextAvailableFuture: true,
    today: '2024-03-20',
    type: immediate,
    date: '2024-04-20',
  },
  {
    zrmMode: 'immediateFuture',
    futureDatesStartNextMonth: true,
    today: '2024-01-15',
    type: future,
    days: '2024-02-01 to 2024-02-28',
    date: '2024-02-16',
  },
  {
    zrmMode: 'immediateFuture',
    futureDatesStartNextMonth: true,
    today: '2024-01-30',
    type: future,
    days: '2024-03-01 to 2024-03-30',
    date: '2024-03-01',
  },
  // The next ship date is the last day of the month itself, so its number counts.
  { zrmMode: 'immediateFuture', today: '2024-04-30', type: future, date: '2024-05-30' },
  {
    zrmMode: 'immediateFuture',
    today: '2023-01-31',
    type: immediate,
    days: '2023-02-01 to 2023-03-03',
    date: '2023-02-28',
  },
  { zrmMode: 'immediateOnly', today: '2024-03-20', days: '', date: undefined },
  {
    zrmMode: 'immediateOnly',
    allowSIRecurDateChange: true,
    useDfltShipDayRecur: true,
    today: '2024-03-20',
    date: '2024-04-15',
  },
  // A default day that has passed is not offered again.
  {
    zrmMode: 'basicOptions',
    defaultNextAvailableFuture: true,
    today: '2024-03-31',
    date: '2024-04-15',
  },
  // A blackout that reaches into the next month
  {
    zrmMode: 'basicOptions',
    zrmBlackoutPeriod: 3,
    today: '2024-01-29',
    days: '2024-03-01 to 2024-03-01, 2024-02-02 to 2024-03-02',
    date: '2024-02-15',
  },
  // The 29th to 31st of February fall on closed days in March.
  {
    zrmMode: 'basicOptions',
    zrmDisabledDates: '1,2',
    today: '2023-01-31',
    days: '2023-02-03 to 2023-02-28, 2023-03-03 to 2023-03-03',
    date: '2023-02-15',
  },
  { today: '2024-03-20', days: '', date: undefined },
]

// Arizona keeps no summer time, so the default zone stays at -07:00 in every month that the tests
// use.
beforeEach(() => setTimeZone('America/Phoenix'))
// Later tests would otherwise run on the frozen clock of an earlier one.
afterEach(() => jest.useRealTimers())

// Every case runs twice with the same expected dates. On the phone in Tokyo the calendar is
// already a day further, so a client that took the phone's day for the market's would fail there.
describe.each([
  { zone: 'America/Phoenix', daysAhead: 0 },
  { zone: 'Asia/Tokyo', daysAhead: 1 },
])('on a phone in $zone', ({ zone, daysAhead }) => {
  test.each(cases)('$zrmMode on $today gives $date', ({ today, type, days, date, ...rest }) => {
    setTimeZone(zone)
    setClock(today, daysAhead)
    const client = makeClient(rest)
    const offered = describeDays(client.getAvailableShipDays(type))
    // Where a case names no `days`, the offered ones are compared with themselves and cannot fail.
    // An empty string is not nullish, so it is still checked.
    expect({ days: offered, date: dateOf(client.getDefaultRecurringDate(type)) }).toEqual({
      days: days ?? offered,
      date,
    })
  })
})

// The clock is set to 09:30, yet the expected times start from noon of the phone's day. Noon in
// Tokyo on the 15th is 03:00 UTC, which is 20:00 on the 14th at -07:00, so the US day is the 14th.
// Noon in Phoenix is 19:00 UTC, already 04:00 on the 16th in Japan.
test.each([
  ['America/Phoenix', 'US', '2024-04-15T12:00:00-07:00'],
  ['Asia/Tokyo', 'US', '2024-04-14T20:00:00-07:00'],
  ['America/Phoenix', 'CL', '2024-04-15T19:00:00-07:00'],
  ['America/Phoenix', 'JP', '2024-04-16T04:00:00-07:00'],
])('reads noon in %s on the clock of %s', (zone, market, formatted) => {
  setTimeZone(zone)
  setClock('2024-04-15')
  // The expected numbers come from the formatted date itself, so months count from 1: April is 4.
  const [year, month, dayOfMonth] = formatted.slice(0, 10).split('-').map(Number)
  expect(makeClient({}, market).today).toEqual({ formatted, dayOfMonth, month, year })
})

test('proposes the next open day of the month that it is by now', () => {
  setClock('2024-04-30')
  const client = makeClient({ zrmMode: 'basicOptions', defaultNextAvailableFuture: true })
  expect(dateOf(client.getDefaultRecurringDate())).toBe('2024-05-15')
  // The client is deliberately the same one. Had it kept the day of its creation, it would still
  // propose 15 May instead of the 3rd.
  setClock('2024-05-02')
  expect(dateOf(client.getDefaultRecurringDate())).toBe('2024-05-03')
})

test('asks when to ship only where there is a choice, and only if wanted', () => {
  const modes = ['immediateFuture', 'defaultAlways', 'immediateOnly', 'basicOptions', undefined]
  const clients = modes.map(zrmMode => makeClient({ zrmMode }))
  // The answers stand in the order of `modes`; the last one is for a client without a mode.
  expect(clients.map(client => client.showZrmShipWhen(true))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ])
  expect(clients.some(client => client.showZrmShipWhen())).toBe(false)
})

test('reads the settings as the editors write them', () => {
  setClock('2024-03-01')
  const daysWith = (settings: object) =>
    makeClient({ zrmMode: 'basicOptions', ...settings }).getAvailableShipDays().length
  // From 1 March, 31 days are on offer, 2 March to 1 April. The text closes the 5th and 10th in
  // spite of the spaces and skips `x`, leaving 29; a list instead of a text closes nothing.
  expect(daysWith({ zrmDisabledDates: ' 5, 10,x' })).toBe(29)
  expect(daysWith({ zrmDisabledDates: [5, 10] })).toBe(31)
  const contractLengths = [
    '{"length": 3, "contractType": "S", "isDefault": true}',
    '{"length": 6, "contractType": "M"}',
    'twelve',
    '{"length": 12, "contractType": "L", "isDefault": true}',
  ]
  // The text that is not JSON is left out without losing the others. Two lengths are marked as
  // default: the later one, 12, comes first, and 3 and 6 keep their order.
  expect(makeClient({ contractLengths }).contractLengths).toEqual([
    { value: 12, contractType: 'L', displayText: '12 months' },
    { value: 3, contractType: 'S', displayText: '3 months' },
    { value: 6, contractType: 'M', displayText: '6 months' },
  ])
})

test('asks for the rules of any market, and has none when they do not come', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {})
  const market = { clientId: 'app', country: 'US', language: 'en', environment: 'prod' }
  const entries = [{ select_contract_length_text: 'For {months} months' }]
  const Checkout = { zrmMode: 'basicOptions', contractLengths: ['{"length": 3}'] }
  const sent = playServer(({ url }) =>
    url.includes('content_types')
      ? { data: { entries } }
      : { data: { data: { configMaps: { Checkout } } } },
  )
  const client = await getOptionsClientInstance(market)
  expect(client).toMatchObject({
    mode: 'basicOptions',
    contractLengths: [{ value: 3, displayText: 'For 3 months' }],
  })
  expect(sent[0]).toMatchObject({ body: { variables: { country: 'US' } } })
  // The texts still arrive this time and only the rules are refused, which is enough for there to
  // be no client.
  playServer(({ url }) => (url.includes('content_types') ? { data: { entries } } : { status: 403 }))
  expect(await getOptionsClientInstance(market)).toBeUndefined()
  // The spy has counted since before the first call, so this also shows that the successful one
  // logged no error.
  expect(log).toHaveBeenCalledTimes(1)
  log.mockRestore()
})
