/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { isAnythingInHand } from '@qv/services/inHand'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import { Privacy } from './Privacy'
import { saveContactConsent, saveOrderSharing } from './privacyPreferences'

/**
 * Matches just the start of the contact switch's accessible name, so the tests don't repeat the
 * whole sentence.
 */
const contact = /^Opt in/
/**
 * Set by each test, through open or directly, since writes reads its requests and afterEach closes
 * it.
 */
let account: TestSandbox

async function open(username: string) {
  account = await openTestAccount(username)
  render(<Privacy />)
}

/**
 * getByRole throws while the switch isn't on the page, so inside waitFor this also waits for it to
 * appear.
 */
const isOn = (name: string | RegExp) =>
  (screen.getByRole('switch', { name }) as HTMLInputElement).checked
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('switch', { name }))
const service = '/site/qjservice'
/**
 * Leaves out the reads and gives the POSTs since the account was opened; a second look in the same
 * test still has the earlier ones in front.
 */
const writes = async () =>
  (await account.requests(service)).filter(({ method }) => method === 'POST')

// Real timers come back before the sandbox closes, even when a test fails between faking and
// restoring them.
afterEach(async () => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  await account.close()
})

// The list holds the readers offered, and only the first of them starts switched on. For preferred
// that is three readers with Sponsor on, and four switches in all, because the contact switch is
// there for everyone.
test.each<[string, string[]]>([
  ['customer', ['Sponsor']],
  ['preferred', ['Sponsor', 'Group Leaders', 'Upline Brand Representatives']],
  ['distributor', []],
  // Who has no sponsor
  ['korean', []],
])('a %s chooses who sees their orders: %j', async (username, readers) => {
  await open(username)
  await waitFor(() => {
    expect(isOn(contact)).toBe(true)
    expect(readers.filter(isOn)).toEqual(readers.slice(0, 1))
  })
  expect(screen.getAllByRole('switch')).toHaveLength(readers.length + 1)
})

test('two quick presses leave the switch as the service holds it', async () => {
  await open('customer')
  await waitFor(() => expect(isOn(contact)).toBe(true))
  // The delay keeps the first write under way while the second press arrives.
  await account.control('faults', { path: service, method: 'POST', delay: 50 })
  press(contact)
  press(contact)
  await waitFor(() => expect(isOn(contact)).toBe(false))
  // toMatchObject also compares the length of an array, so this proves that the second press sent
  // nothing. The value 1 stands for a consent taken back, 0 for one given.
  expect(await writes()).toMatchObject([{ query: { value: '1' }, status: 200 }])

  press(contact)
  await waitFor(() => expect(isOn(contact)).toBe(true))
  expect(await writes()).toMatchObject([{}, { query: { value: '0' }, status: 200 }])
})

test('a change that the service refuses is not shown', async () => {
  await open('preferred')
  await waitFor(() => expect(isOn('Sponsor')).toBe(true))
  // Without a method the fault hits reads as well as writes, so the page can't ask the service for
  // the true value after the refusal either.
  await account.control('faults', { path: service, status: 503 })
  press('Group Leaders')
  await waitFor(async () => expect(await writes()).toMatchObject([{ body: { 'D-2': 0 } }]))
  const groupLeaders = screen.getByRole<HTMLInputElement>('switch', { name: 'Group Leaders' })
  // The switch is disabled while its change is being handled; looking earlier could miss a wrong
  // final state.
  await waitFor(() => expect(groupLeaders.disabled).toBe(false))
  expect(isOn('Group Leaders')).toBe(false)
})

test('a change whose answer was lost shows as the service holds it', async () => {
  await open('customer')
  await waitFor(() => expect(isOn(contact)).toBe(true))
  // The service takes the write and only its answer is lost, once. The later read gets through and
  // finds the consent switched off.
  const lost = { path: service, method: 'POST', drop: true, after: true, times: 1 }
  await account.control('faults', lost)
  press(contact)
  await waitFor(() => expect(isOn(contact)).toBe(false))
  expect(screen.queryByRole('alert')).toBeNull()
})

test('who has left the page learns that a change was refused, and nothing takes them away before', async () => {
  account = await openTestAccount('customer')
  const { rerender } = render(
    <OverlayStack>
      <Privacy />
    </OverlayStack>,
  )
  await waitFor(() => expect(isOn(contact)).toBe(true))
  await account.control('faults', { path: service, method: 'POST', status: 400 })
  press(contact)
  // Only Privacy is removed. The OverlayStack stays mounted, as the dialog must have somewhere to
  // appear after the page is gone.
  rerender(<OverlayStack>{null}</OverlayStack>)
  expect(isAnythingInHand()).toBe(true)
  const alert = await screen.findByRole('dialog', { name: 'Privacy' })
  within(alert).getByText('Your change was not saved.')
  // The open dialog still counts as something in hand; closing it is what releases the hold.
  await waitFor(() => expect(isAnythingInHand()).toBe(true))
  fireEvent.click(within(alert).getByText('Close'))
  await waitFor(() => expect(isAnythingInHand()).toBe(false))
})

test('the switches follow another phone when their owner comes back, and stay without an answer', async () => {
  await open('customer')
  await waitFor(() => expect(isOn(contact)).toBe(true))
  // Saving past the component changes the service but not the switches on screen, just as another
  // phone would.
  await Promise.all([saveContactConsent(false), saveOrderSharing('D-1', false)])
  const comeBack = () => {
    bench.appState('background')
    bench.appState('active')
  }
  act(comeBack)
  await waitFor(() => expect([isOn(contact), isOn('Sponsor')]).toEqual([false, false]))

  // The service now holds true while the screen shows false, so a switch that stays off proves
  // that the failed reads changed nothing.
  await saveContactConsent(true)
  await account.control('faults', { path: service, status: 503 })
  const asked = (await account.requests(service)).length
  // These two stay real, so work queued through them still runs while the clock is faked.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask'] })
  act(comeBack)
  act(() => jest.advanceTimersByTime(5000))
  jest.useRealTimers()
  // Two more requests are the contact consent and the order sharing, both asked again on the
  // return.
  await waitFor(async () => expect(await account.requests(service)).toHaveLength(asked + 2))
  expect(isOn(contact)).toBe(false)
  expect(screen.queryByText(/couldn’t load/)).toBeNull()
})

test('nothing is asked or changed for nobody', async () => {
  account = await openTestAccount()
  await useAuthStore.getState().resetAuthState()
  render(<Privacy />)
  press(contact)
  // The press without a user ends in one crash report, and waiting for it makes sure the attempt
  // is over before the requests are counted.
  await waitFor(() => expect(bench.calls('crashReports')).toHaveLength(1))
  expect(await account.requests(service)).toEqual([])
})
