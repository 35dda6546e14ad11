/*
 * Checks when ordering counts as closed, what people are told and how often the service is asked,
 * with the clock held at a fixed time. Each test starts from the store's initial state, set up for
 * the US, and with one checkout message already showing.
 */
import { playServer } from '@qv/testing/playServer'
import { addMessage, setMessages, useMessageStore } from '../messages/messageStore'
import { useDowntimeStore } from './downtimeStore'

const minute = 60_000
const now = Date.UTC(2026, 4, 4, 12)

const store = () => useDowntimeStore.getState()
const messages = () => useMessageStore.getState().messages.map(({ text }) => text)

/** Minutes from now */
const answerWith = (start?: number, end = 0) => ({
  data: {
    downtime:
      start === undefined
        ? {}
        : { downTimeStart: now + start * minute, downTimeEnd: now + end * minute },
    messages: [{ message: 'Closed for a while' }, { message: 'Second' }],
  },
})

beforeEach(() => {
  jest.useFakeTimers({ now })
  jest.spyOn(console, 'error').mockImplementation(() => {})
  useDowntimeStore.setState(useDowntimeStore.getInitialState(), true)
  store().initDowntimeSettings('US', 'en', 'app', 'https://cloud')
  setMessages([])
  // Shows whether a warning was given: the warning takes this message's place, otherwise it stays.
  addMessage('Out of stock', 'ERROR', 'CHECKOUT')
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// The warning needs less than 30 minutes to the start, so 31 gives none and 10 does. The start
// itself counts as closed and the end no longer does, hence true for 0 to 60 and false for -60 to
// 0.
test.each([
  ['in 31 minutes', 31, 60, false, 'Out of stock'],
  ['in 10 minutes', 10, 60, false, 'Closed for a while'],
  ['now', 0, 60, true, 'Out of stock'],
  ['until now', -60, 0, false, 'Out of stock'],
  ['never', undefined, undefined, false, 'Out of stock'],
])('with a downtime %s', async (_, start, end, isDown, message) => {
  const sent = playServer(() => answerWith(start, end))
  expect(await store().isDown()).toBe(isDown)
  expect(messages()).toEqual([message])
  expect(store().getDowntimeMessage()).toBe('Closed for a while')
  expect(sent[0]).toMatchObject({
    url: 'https://cloud/downtime/v2/en_US',
    headers: { client_id: 'app' },
  })
})

test.each([
  ['in 10 minutes', 10, /soon close/],
  ['now', 0, /is closed/],
])('a downtime without a word has one %s', async (_, start, said) => {
  playServer(() => ({ data: { ...answerWith(start, 60).data, messages: [{ message: '' }] } }))
  const isDown = await store().isDown()
  // While closed, the text comes from the store; before that, it is shown as a message.
  expect(isDown ? store().getDowntimeMessage() : messages()[0]).toMatch(said)
})

test('asks again after five minutes as long as no downtime is known, and in another market', async () => {
  let answer = answerWith()
  const sent = playServer(() => answer)
  await store().isDown()
  await jest.advanceTimersByTimeAsync(5 * minute)
  await store().isDown()
  // Exactly 300,000 ms have passed, and the answer is old only beyond that. The one millisecond
  // added below brings the second request.
  expect(sent).toHaveLength(1)
  answer = answerWith(0, 60)
  await jest.advanceTimersByTimeAsync(1)
  expect(await store().isDown()).toBe(true)
  // Now 55 minutes in, still before the end at 60. A known start is not asked for again, however
  // old it is.
  await jest.advanceTimersByTimeAsync(50 * minute)
  expect(await store().isDown()).toBe(true)
  expect(sent).toHaveLength(2)
  store().initDowntimeSettings('CA', 'en', 'app', 'https://cloud')
  await store().isDown()
  expect(sent).toHaveLength(3)
})

test('keeps nobody from ordering when the service fails, and asks it again', async () => {
  const sent = playServer(() => ({ status: 503 }))
  expect(await store().isDown()).toBe(false)
  expect(await store().isDown()).toBe(false)
  // A failure leaves no downtime held, so the next call asks without waiting five minutes.
  expect(sent).toHaveLength(2)
})
