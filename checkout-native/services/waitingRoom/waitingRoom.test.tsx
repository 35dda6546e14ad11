/*
 * Plays the waiting room against a made-up server and a clock that moves only when told. A test
 * sets the configuration, the stored ticket or the server's answers, opens the room or calls
 * `giveBackPlace`, and lets time pass with `wait`. Then it compares the requests that were sent
 * with what `inWaitingRoom` heard, in order. The stored ticket and the configuration store are
 * shared between tests, so `beforeEach` sets both anew.
 */
import { storage } from '@qv/platform/storage'
import { setLocale } from '@qv/services/localization/localizationStore'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, screen } from '@testing-library/react'
import { useConfigStore } from '../configuration/configStore'
import { useStringsStore } from '../strings/stringsStore'
import { giveBackPlace } from './giveBackPlace'
import { WaitingRoom, type WaitingRoomDirection } from './WaitingRoom'

/**
 * Has to match what `keyOf` in the ticket module makes of the queue name "sale", since tests write
 * and read the stored ticket directly.
 */
const key = 'wrTicket-sale'
const waitingRoom = { waitingRoomUrl: 'https://queue', queueName: 'sale' }
/**
 * The slash in the id shows that it is escaped in an address: "a/1" has to arrive as "a%2F1".
 * Without a `pollingPeriod` the room asks again after its usual 15 seconds.
 */
const waiting = { id: 'a/1', queueName: 'sale', queueStatus: 'waitList', waitTime: 5 }
const served = { ...waiting, ticketStatus: 'served' }

const report = jest.fn<void, [boolean]>()
const open = (direction: WaitingRoomDirection = 'entering') =>
  renderScreens({
    'Order Summary': <WaitingRoom direction={direction} inWaitingRoom={report} />,
    Device: null,
  })
/**
 * Even `wait(0)` is of use: it lets pending promises settle, such as reading the storage and the
 * answer that follows, without moving the clock.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
const reports = () => report.mock.calls.map(([isWaiting]) => isWaiting)
const requests = (sent: { method: string; url: string }[]) =>
  sent.map(({ method, url }) => `${method} ${url}`)

beforeEach(async () => {
  // Comes first because the clock is faked as well: `lastCallTime`, `takenAt` and `orderedAt` then
  // follow `wait` exactly.
  jest.useFakeTimers()
  // Failed requests are logged by the ticket functions, and several tests cause them on purpose.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  report.mockClear()
  await buyAs('1001')
  // A ticket left over from another test would be taken for one that this phone holds.
  await storage.removeItem(key)
  useConfigStore.setState({ waitingRoom })
  useStringsStore.setState({ waitingRoom: { wrTime: 'About {waitTime} minutes' } })
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('holds somebody back until their ticket is served, and takes one ticket for it', async () => {
  const answers: object[] = [waiting, { ...waiting, pollingPeriod: 3000 }, served]
  const sent = playServer(() => ({ data: answers.shift() }))
  const { unmount } = open()
  await wait(0)
  expect(screen.getByText('About 5 minutes')).toBeTruthy()
  // The second room opens within the 1500 milliseconds for which a ticket is fresh, so it reports
  // the stored one and sends nothing.
  unmount()
  open()
  await wait(0)
  expect(sent).toHaveLength(1)
  // The first answer names no period, so the next question comes after 15 seconds. Its answer says
  // 3000, hence the 3 seconds below.
  await wait(15)
  expect(sent).toHaveLength(2)
  await wait(3)
  expect(reports()).toEqual([true, true, true, false])
  expect(screen.queryByText(/minutes/)).toBeNull()
  // Once served, no further timer is set: a whole minute adds no request.
  await wait(60)
  expect(requests(sent)).toEqual([
    'get https://queue/ticket',
    'get https://queue/ticket/a%2F1',
    'get https://queue/ticket/a%2F1',
  ])
  expect(sent[0]?.params).toEqual({ queue: 'sale' })
})

test.each([
  ['the queue is closed', { data: { ...waiting, queueStatus: 'closed' } }, waitingRoom],
  ['no ticket can be had', { status: 500 }, waitingRoom],
  ['the queue is not known', { status: 404 }, waitingRoom],
  ['there is no queue', {}, undefined],
  ['the queue has no name', {}, { waitingRoomUrl: 'https://queue' }],
])('lets people in when %s', async (_, answer, configuration) => {
  // `undefined` means that the configuration has come without a queue, which lets people in at
  // once. `null` would mean that it has not come yet, and the room would wait for it.
  useConfigStore.setState({ waitingRoom: configuration })
  playServer(() => answer)
  open()
  await wait(0)
  expect(reports()).toEqual([false])
})

test('lets people in when nothing is heard of a queue, and calls nobody back', async () => {
  useConfigStore.setState({ waitingRoom: null })
  const sent = playServer(() => ({ data: waiting }))
  open()
  // Nothing is reported after 9 seconds, but it is after 10: `requestTimeout` ends in between.
  await wait(9)
  expect(reports()).toEqual([])
  await wait(1)
  // The queue becomes known too late. The effect runs again, but `letIn` already holds the present
  // place, so no ticket is asked for.
  act(() => useConfigStore.setState({ waitingRoom }))
  await wait(20)
  expect(reports()).toEqual([false])
  expect(sent).toEqual([])
})

test('keeps somebody waiting while the service fails, and takes a new ticket for one that is lost', async () => {
  const answers: object[] = [{ data: waiting }, { status: 500 }, { status: 404 }, { data: served }]
  const sent = playServer(() => answers.shift() ?? {})
  open()
  // Questions go out at 0, 15 and 30 seconds. The 500 leaves the stored ticket as it was, still
  // waiting. The 404 makes the same turn ask again without an id, so four requests give three
  // reports.
  await wait(30)
  expect(reports()).toEqual([true, true, false])
  expect(sent.map(({ params }) => params)).toEqual([
    { queue: 'sale' },
    undefined,
    undefined,
    { queue: 'sale' },
  ])
})

test.each([200, 500])(
  'gives the ticket back after an order, also when that is answered with %s',
  async status => {
    await storage.setItem(key, JSON.stringify(served))
    const sent = playServer(() => ({ status }))
    const { unmount } = open('exiting')
    await wait(0)
    // The ticket leaves the storage before the service is told, so the second room finds no id and
    // sends nothing, even if the first request failed.
    unmount()
    open('exiting')
    await wait(0)
    expect(requests(sent)).toEqual(['delete https://queue/ticket/a%2F1'])
    expect(await storage.getItem(key)).toBeNull()
    expect(reports()).toEqual([])
  },
)

test('whoever comes back to order anew takes another place, once the former was given back', async () => {
  const answers: object[] = [{ data: served }, { status: 204 }, { data: { ...waiting, id: 'b' } }]
  const sent = playServer(() => answers.shift() ?? {})
  const { container } = open()
  await wait(0)
  // Out of view, the room keeps its old place although the count of given back tickets rises. So
  // the 30 seconds bring only the first question and the deletion, and a new ticket is asked for
  // after `goBack`.
  act(() => container.navigate('Device'))
  giveBackPlace()
  await wait(30)
  expect(sent).toHaveLength(2)
  act(() => container.goBack())
  await wait(0)
  expect(sent[2]?.params).toEqual({ queue: 'sale' })
  expect(reports()).toEqual([false, true])
})

test('an order gives back the place that was held when it went out, and none that was taken since', async () => {
  const sent = playServer(() => ({ data: waiting }))
  // The clock stands still until `wait`, so the ticket is taken at this very millisecond.
  const orderedAt = Date.now()
  open()
  // Meanwhile the service is asked about the same place again.
  await wait(20)
  // The ticket was taken one millisecond after this order, so it stays. The question at 15 seconds
  // brought the same id and kept the first `takenAt`; had it been renewed, the call with
  // `orderedAt` below would leave the ticket too.
  giveBackPlace('US', orderedAt - 1)
  await wait(0)
  expect(sent).toHaveLength(2)
  giveBackPlace('US', orderedAt)
  await wait(0)
  expect(requests(sent)[2]).toBe('delete https://queue/ticket/a%2F1')
})

const buyIn = (country: string) => setLocale({ country, language: 'en' })

test.each<[string, boolean, () => unknown]>([
  ['is given back once its queue is known', true, () => {}],
  ['stays when another person has come meanwhile', false, () => buyAs('1002')],
  ['stays as long as they buy in another country', false, () => buyIn('JP')],
])('the place of an order that is found after a restart %s', async (_, isGivenBack, happen) => {
  useConfigStore.setState({ waitingRoom: null })
  await storage.setItem(key, JSON.stringify(served))
  const sent = playServer(() => ({ status: 204 }))
  // Has to come before `happen`, because the session and the country are noted at the time of the
  // call.
  giveBackPlace()
  await happen()
  expect(sent).toEqual([])
  // This change of the store wakes the waiting `giveBack`. For another person it stops without a
  // request, and for another country it goes on waiting; the ticket stays in both cases.
  useConfigStore.setState({ waitingRoom })
  await wait(0)
  expect(requests(sent)).toEqual(isGivenBack ? ['delete https://queue/ticket/a%2F1'] : [])
  expect(await storage.getItem(key)).toEqual(isGivenBack ? null : expect.any(String))
})

test('the place of an order of another country is given back when the person buys there again', async () => {
  await buyIn('JP')
  await storage.setItem(key, JSON.stringify(served))
  const sent = playServer(() => ({ status: 204 }))
  giveBackPlace('US')
  await buyIn('US')
  // Being back in the country is not enough: while the queue is `null`, the place goes on waiting.
  useConfigStore.setState({ waitingRoom: null })
  await wait(0)
  expect(sent).toEqual([])
  useConfigStore.setState({ waitingRoom })
  await wait(0)
  expect(sent).toHaveLength(1)
})
