/*
 * Runs `useFreshScores` in a bare component against a fake source and counts how often it loads.
 * The source, the counter and the expiry live at module level, and `beforeEach` resets the latter
 * two. Fake timers move the clock over midnight, through absences and past a run.
 */
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act } from '@testing-library/react'
import { useFreshScores } from './useFreshScores'

const tenMinutes = 600_000
let asked = 0
let expiry = 0
/**
 * One object for all renders keeps the callbacks inside the hook stable, as they are memoised on
 * it.
 */
const source = {
  deviceType: DeviceType.Corvessa,
  // Read at each call, so a test can age the scores by setting the variable.
  expiry: () => expiry,
  load: async () => {
    asked++
    expiry = Date.now() + tenMinutes
  },
  failure: '',
  widget: '',
}

function Scores({ isGiven }: { isGiven: boolean }) {
  useFreshScores(source, undefined, isGiven)
  return null
}

const open = (isGiven: boolean) => renderScreens({ SCORES: <Scores isGiven={isGiven} /> })

const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000))

beforeEach(() => {
  // Five minutes before midnight on 5 May, as months count from 0.
  jest.useFakeTimers({ now: new Date(2024, 4, 5, 23, 55) })
  asked = 0
  expiry = 0
})
afterEach(() => jest.useRealTimers())

test('a page that is left open asks again when a new day begins', async () => {
  open(false)
  await wait(3)
  expect(asked).toBe(1)
  // Now 00:01. The expiry of 00:05 has not passed, but those scores were loaded at 23:55, on the
  // day before, so they count as old.
  await wait(3)
  expect(asked).toBe(2)
  // The second load expires at about 00:10, yet an hour later nothing has been asked: an expiry
  // that passes does not start a load by itself.
  await wait(60)
  expect(asked).toBe(2)
})

test('scores that the host has brought along are for the day on which it did', async () => {
  open(true)
  // The expiry is 0 here, so it is the given scores alone that hold back the question until
  // midnight.
  await wait(3)
  expect(asked).toBe(0)
  await wait(3)
  expect(asked).toBe(1)
})

test('the parts of a page ask once when the person comes back, maybe from another phone', async () => {
  const leaveFor = async (minutes: number) => {
    act(() => bench.appState('background'))
    await wait(minutes)
    act(() => bench.appState('active'))
    // Lets the promises that the return has started settle before the count is read.
    await wait(0)
  }
  jest.setSystemTime(new Date(2024, 4, 5, 12))
  renderScreens({
    SCORES: (
      <>
        <Scores isGiven />
        <Scores isGiven />
      </>
    ),
  })
  await wait(1)
  expect(asked).toBe(0)
  await leaveFor(1)
  expect(asked).toBe(1)
  // The last load is a minute old and still fresh. A return asks all the same, since it skips the
  // check of the expiry.
  await leaveFor(1)
  expect(asked).toBe(2)
})

test.each([
  ['its own scores', false, 1],
  ['scores that the host has brought along', true, 0],
])('a page with %s asks once the service has heard of a run', async (_, isGiven, before) => {
  jest.setSystemTime(new Date(2024, 4, 5, 12))
  open(isGiven)
  await wait(1)
  const { setActiveSessionState } = useActiveSessionsStateStore.getState()
  act(() => setActiveSessionState('device', { sessionActive: true }))
  await wait(1)
  expect(asked).toBe(before)
  act(() => setActiveSessionState('device', { sessionActive: false }))
  // Plays the part of the store, whose expiry a run sets to 0. Without it, the page that loaded
  // its own scores at noon would find them fresh until 12:10 and not ask.
  expiry = 0
  await wait(1)
  expect(asked).toBe(before + 1)
})
