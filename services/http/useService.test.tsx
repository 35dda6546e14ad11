/*
 * Renders small pages that use `useService` and checks what they show as answers come, fail or
 * arrive late. Each question stays open in `asked` until a test settles it, so a test decides the
 * order of events. A page prints its state as one line of text, which the tests compare.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useAuthStore } from '../signIn/authStore'
import { endSession } from '../signIn/session'
import { useService } from './useService'

type Order = { item: string; count: number }

/** The questions that have reached the service, each with the way to answer it. */
let asked: { answer: (order: Order) => void; fail: () => void }[] = []
/**
 * The index in `asked` is the order of asking, over all pages and persons.
 */
const getOrder = () =>
  new Promise<Order>((answer, reject) => {
    asked.push({ answer, fail: () => reject(new Error('Not today')) })
  })

function Page({ id = 1 }: { id?: number }) {
  const order = useService(`order ${id}`, getOrder)
  const { item, count } = order.page ?? {}
  return (
    <>
      <p>{[order.status, order.reloading && 'reloading', item, count].filter(Boolean).join(' ')}</p>
      {order.status !== 'loading' && <button type="button" onClick={order.refresh} />}
      <input
        aria-label="Count"
        onChange={event => order.keep(held => held && { ...held, count: +event.target.value })}
      />
    </>
  )
}

const shown = () => screen.getAllByText(/^(loading|failed|ready)/).map(it => it.textContent)
const shows = (...pages: string[]) => waitFor(() => expect(shown()).toEqual(pages))
const pressRefresh = () => fireEvent.click(screen.getByRole('button'))
/**
 * The former session ends first, as it does between two people on one phone. The session count and
 * the person are both part of the question's key.
 */
const signIn = (person_id: string) =>
  act(async () => {
    await endSession()
    useAuthStore.setState({ isAuthenticated: true, user: { person_id } })
  })

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  asked = []
  await signIn('Maya')
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('two parts of a page that ask the same share an answer, and another question has its own', async () => {
  render([<Page key={1} />, <Page key={2} />, <Page key={3} id={2} />])
  // Three pages, but two questions: "order 1" is asked once for both pages that show it.
  expect(asked).toHaveLength(2)
  asked[0]?.answer({ item: 'serum', count: 1 })
  await shows('ready serum 1', 'ready serum 1', 'loading')
})

test('a failure stays in view while the person tries again, and what was there outlives one', async () => {
  render(<Page />)
  asked[0]?.fail()
  await shows('failed')
  // A failure is not retried by itself; the next question comes from the button.
  expect(asked).toHaveLength(1)
  pressRefresh()
  await shows('failed reloading')
  asked[1]?.answer({ item: 'serum', count: 1 })
  await shows('ready serum 1')
  pressRefresh()
  await shows('ready reloading serum 1')
  asked[2]?.fail()
  await shows('ready serum 1')
})

test('nobody waits for ever', async () => {
  jest.useFakeTimers()
  render(<Page />)
  // One second more than the 20 seconds that `useService` waits for an answer.
  await act(() => jest.advanceTimersByTimeAsync(21_000))
  await shows('failed')
})

test('what was saved meanwhile is newer than an answer on its way', async () => {
  render(<Page />)
  asked[0]?.answer({ item: 'serum', count: 1 })
  await shows('ready serum 1')
  pressRefresh()
  // Changes the held answer at once and is also remembered for the request on its way. When that
  // brings cream with count 1, the change is applied to it as well, which gives cream 3.
  fireEvent.change(screen.getByLabelText('Count'), { target: { value: '3' } })
  await shows('ready reloading serum 3')
  asked[1]?.answer({ item: 'cream', count: 1 })
  await shows('ready cream 3')
})

test('nobody sees the answer to another person, who has left before or after it came', async () => {
  render([<Page key={1} />, <Page key={2} id={2} />])
  asked[0]?.answer({ item: 'serum', count: 1 })
  await shows('ready serum 1', 'loading')
  await signIn('Theo')
  await shows('loading', 'loading')
  // Maya's second question is answered only now, after she has left, and must show nowhere. The
  // last one asked is Theo's for order 2; his order 1 stays open, so the first page goes on
  // loading.
  asked[1]?.answer({ item: 'cream', count: 1 })
  asked.at(-1)?.answer({ item: 'oil', count: 2 })
  await shows('loading', 'ready oil 2')
})
