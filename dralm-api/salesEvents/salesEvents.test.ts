/*
 * Plays the sales service and a fake clock to the sales module, then reads back which sales it
 * publishes and how often it asks. The module keeps its settings, its known sales and its count of
 * questions between tests, so the setup gives each test another `clientId` and empties the store.
 * Time passes through `pass`, which also lets answers arrive. The last test leaves the service out
 * and hands sales straight to the store.
 */
import { playServer } from '@qv/testing/playServer'
import { act, renderHook } from '@testing-library/react'
import type { SalesEvent } from './SalesEvent'
import { salesEvents, useSalesEventStore } from './salesEvents'

/**
 * Months count from 0, so this is noon UTC on 4 May.
 */
const now = Date.UTC(2026, 4, 4, 12)
const minute = 60_000

type Sale = [name: string, start: number, end: number, markets?: string[]]

/** Times are minutes from now. */
const answerWith = (...sales: Sale[]) => ({
  data: {
    salesEventResponse: sales.map(([eventName, start, end, markets = ['US']]) => ({
      eventName,
      startTimestamp: now + start * minute,
      endTimestamp: now + end * minute,
      markets,
      eventEnabled: true,
    })),
  },
})

/** Each test is another app to the service, so that each begins to ask anew. */
let inUs = { country: 'US', environment: 'prod', clientId: '0' }
/**
 * The async form lets promises settle too, so `pass(0)` is enough for an answer that does not
 * wait.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

const published = jest.fn()
beforeEach(() => {
  jest.useFakeTimers({ now })
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  // With settings it already has, `init` returns without a question.
  inUs = { ...inUs, clientId: `${Number(inUs.clientId) + 1}` }
  useSalesEventStore.setState({ activeEvents: [] })
  // This follows the emptying of the store, which itself calls `published`.
  published.mockClear()
})
useSalesEventStore.subscribe(published)
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('gives the sales of a market by name', async () => {
  const sent = playServer(() =>
    answerWith(['Spring', -1, 1], ['Glow', 0, 5, ['US', 'CA']], ['over', -9, -1], ['soon', 3, 9]),
  )
  expect(salesEvents.getActiveEventsSnapshot()).toEqual([])
  salesEvents.init(inUs)
  await pass(0)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['Glow', 'Spring'])
  expect(salesEvents.getActiveEventsSnapshot('CA')).toEqual(['Glow'])
  // An empty text is a country like another, and no sale has it; the app's own stands in for
  // `undefined` alone.
  expect(salesEvents.getActiveEventsSnapshot('')).toEqual([])
  expect(sent).toHaveLength(1)
  expect(sent[0]).toMatchObject({
    url: expect.stringMatching(/\/cloud\/sales-event\/v1$/),
    headers: { client_id: inUs.clientId },
  })
})

// The sale that is over has no moment left to wake up for, and must not disturb the waits for the
// others.
test('begins and ends sales on time, also while others are long over', async () => {
  playServer(() => answerWith(['over', -9, -1], ['short', 1, 3], ['late', 9, 10]))
  salesEvents.init(inUs)
  await pass(minute - 1)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual([])
  await pass(1)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['short'])
  // The end is included: at minute 3 exactly `short` still runs, and a millisecond later it is
  // gone.
  await pass(2 * minute)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['short'])
  await pass(1)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual([])
  await pass(6 * minute)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['late'])
  // `short` comes, `short` goes, `late` comes. The clock also wakes in between, at least every two
  // minutes, but publishes nothing then.
  expect(published).toHaveBeenCalledTimes(3)
})

test('asks every 20 minutes, and at once when the settings change', async () => {
  const sent = playServer(() => answerWith(['always', -9, 999]))
  salesEvents.init(inUs)
  salesEvents.init({ ...inUs })
  await pass(19 * minute)
  expect(sent).toHaveLength(1)
  salesEvents.init({ ...inUs, country: 'CA' })
  // The change at minute 19 starts the 20 minutes over. Had the former interval gone on, it would
  // have asked at minute 20 and this would be three questions.
  await pass(19 * minute)
  expect(sent).toHaveLength(2)
  await pass(minute)
  expect(sent).toHaveLength(3)
  expect(published).toHaveBeenCalledTimes(1)
})

test('after a failure the known sales go on until their end, and the service is soon asked again', async () => {
  let answer: () => object = () => answerWith(['long', -9, 999], ['short', -9, 21])
  playServer(() => answer())
  salesEvents.init(inUs)
  await pass(0)
  answer = () => ({ status: 503 })
  await pass(20 * minute)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['long', 'short'])
  // `short` ends at minute 21. The clock wakes a millisecond after it, drops the sale and asks
  // again, still in vain.
  await pass(minute + 1)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['long'])
  answer = () => answerWith(['another', -9, 999])
  // After a failure the next wake-up asks, at most two minutes later, long before the regular
  // question at minute 40.
  await pass(2 * minute)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['another'])
})

test('another environment has other sales, also while it does not answer', async () => {
  playServer(() => answerWith(['always', -9, 999]))
  salesEvents.init(inUs)
  await pass(0)
  playServer(() => ({ status: 503 }))
  salesEvents.init({ ...inUs, environment: 'test' })
  // `init` forgets the known sales at once, but the store is emptied when the failed question
  // comes back.
  await pass(0)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual([])
})

test('an answer to former settings does not replace a newer one', async () => {
  // The first question takes 2000 ms and the second 1000, so the answer to the former settings
  // arrives last and has to be dropped.
  const waits = [2000, 1000]
  playServer(async () => {
    const wait = waits.shift()
    await new Promise(resolve => setTimeout(resolve, wait))
    return answerWith([`after ${wait}`, -1, 9])
  })
  salesEvents.init({ ...inUs, environment: 'test' })
  salesEvents.init(inUs)
  await pass(3000)
  expect(salesEvents.getActiveEventsSnapshot()).toEqual(['after 1000'])
})

test('a screen draws again only when other sales run', () => {
  // The times are long past, which does not matter: `setActiveEvents` publishes what it is given
  // without a look at the clock.
  const sale = (eventName: string): SalesEvent => ({
    eventName,
    startTime: 0,
    endTime: 1,
    markets: ['US'],
  })
  let draws = 0
  const { result } = renderHook(() => {
    draws += 1
    return salesEvents.getActiveEvents('US')
  })
  act(() => salesEvents.setActiveEvents([sale('b'), sale('a')]))
  expect(result.current).toEqual(['a', 'b'])
  // The sales are sorted before they are compared, so another order is no change. The two draws
  // are the first one and that for `a` and `b`.
  act(() => salesEvents.setActiveEvents([sale('a'), sale('b')]))
  expect(draws).toBe(2)
  act(() => salesEvents.setActiveEvents([sale('a'), sale('c')]))
  expect(result.current).toEqual(['a', 'c'])
})
