/** @jest-environment ./testing/testEnvironment.cjs */
import { identity } from '@qv/platform/identity'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
} from '@qv/services/globalVariables/globalStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getMaraltUser } from '@qv/services/signIn/maraltSession'
import { usePurchasedProductsStore } from '@qv/services/sponsor/purchasedProducts'
import { qjService } from '@qv/services/sponsor/qjService'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/react'
import { signOut } from './signOut'

let account: TestSandbox

// Puts a sponsor, a product and biometric login in place before each test. Otherwise the later
// checks for empty values would pass even if the sign-out cleared nothing.
beforeEach(async () => {
  account = await openTestAccount()
  await getMaraltUser()
  await privacyCenter.loadAgreements('9001004711')
  qjService.useQjServiceStore.getState().addSponsorID('US01008800')
  usePurchasedProductsStore.getState().updateProducts([{ sku: '01001234' }])
  setEnableBiometricLogin(true)
})
// Some tests replace Date.now, so the real clock is put back before the sandbox is closed.
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

/**
 * Reads the stores anew at each call, which lets waitFor poll it while a sign-out is still
 * running.
 */
const inMemory = () => ({
  sponsor: qjService.useQjServiceStore.getState().sponsorID,
  user: useAuthStore.getState().user?.sapid,
  biometrics: getEnableBiometricLogin(),
  purchases: usePurchasedProductsStore.getState().products.length,
})

const logout = '/commerce/customers/logout'
const provider = '/identity/.well-known/openid-configuration'
const agreements = '/cloud/privacy-center-api/v1/user-agreements/anonymous/US'

/** In what order the services were asked, and what they said. */
async function askedSince(count: number) {
  // `count` is the number of requests already made, so slicing leaves the later ones; 0 takes in
  // those of the setup as well.
  const seen = (await account.requests('/')).slice(count)
  // Dropping other paths keeps the order and the repeats of these three, so a comparison with
  // toEqual checks both.
  return seen
    .filter(({ path }) => [logout, provider, agreements].includes(path))
    .map(({ path, status }) => [path, status])
}

// Each row after the first breaks one service. The expectations differ only in that service's
// status: a failure must neither stop the later steps nor leave anything of the person in memory.
test.each([
  ['all services answer', ''],
  ['the identity provider fails', provider],
  ['the commerce platform fails', logout],
  ['the privacy centre fails', agreements],
])('takes every step in its order when %s', async (_, broken) => {
  if (broken) await account.control('faults', { path: broken, status: 503 })
  // Cuts off what the setup has asked, since the expected list holds just the three requests of
  // the sign-out.
  const before = (await account.requests('/')).length
  const last: string[] = []
  // Records the newest in-app messaging call at the moment each callback runs. Reading "logout"
  // both times proves that messaging let go of the person before the consultations were emptied.
  const note = (step: string) => () =>
    last.push(`${step} after ${bench.calls('inAppMessages').at(-1)?.name}`)
  await signOut({ clearConsultations: note('consultations'), leave: note('leave') })

  // With the provider broken, for example, this gives logout 200, provider 503, agreements 200.
  const status = (path: string) => [path, path === broken ? 503 : 200]
  expect(await askedSince(before)).toEqual([logout, provider, agreements].map(status))
  expect(last).toEqual(['consultations after logout', 'leave after logout'])
  expect(inMemory()).toEqual({ sponsor: '', user: undefined, biometrics: false, purchases: 0 })
  expect(await useAuthStore.getState().getAccessToken()).toBeUndefined()
})

const nothing = () => {}

test.each([
  ['the identity provider', 'get', provider],
  ['the commerce platform', 'delete', logout],
] as const)(
  'the phone has forgotten the person while %s is still slow',
  async (_, method, path) => {
    // The answer is held until answer() is called, so the state between clearing the phone and
    // hearing from the service can be looked at.
    const answer = holdAnswer(method, path)
    const leave = jest.fn()
    const signedOut = signOut({ clearConsultations: nothing, leave })
    await waitFor(() => expect(inMemory()).toMatchObject({ user: undefined, biometrics: false }))
    expect(await identity.isAuthenticated()).toEqual({ authenticated: false })
    // signOut calls leave after the services have been told, so it must still be waiting here
    // although the phone is already cleared.
    expect(leave).not.toHaveBeenCalled()
    answer()
    await signedOut
    expect(leave).toHaveBeenCalled()
    // Compares without regard to order or to other entries, because counting from 0 includes the
    // setup's requests.
    expect(await askedSince(0)).toEqual(
      expect.arrayContaining([
        [logout, 200],
        [provider, 200],
      ]),
    )
  },
)

test('tells the commerce platform also after the tokens have expired', async () => {
  // The time is taken before the spy is set, as the mock would otherwise call itself. The clock
  // then stands still 61 minutes ahead, 3,660,000 ms, which is past the life of the tokens.
  const now = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => now + 61 * 60_000)
  await signOut({ clearConsultations: nothing, leave: nothing })
  expect(await askedSince(0)).toContainEqual([logout, 200])
})

// Each row lets somebody sign in while the previous sign-out is stuck at a different point. What
// that sign-out still does afterwards must not touch the new session.
test.each([
  ['the identity provider', provider, 'distributor'],
  ['the provider’s page', '/identity/session/end', 'customer'],
  ['the commerce platform', logout, 'distributor'],
])('whoever signs in while %s is still being told stays', async (_, path, person) => {
  // Only the first request to this path waits the 1.5 seconds, so the delay is spent on the
  // sign-out.
  await account.control('faults', { path, delay: 1500, times: 1 })
  const { visited } = account.person
  const signedOut = signOut({ clearConsultations: nothing, leave: nothing })
  await waitFor(() => expect(inMemory().user).toBeUndefined())
  // In the customer row the sign-in must not start before the provider's page has really been
  // visited.
  if (person === 'customer') await waitFor(() => expect(visited.at(-1)).toContain(path))

  account.person.choice = { person }
  await useAuthStore.getState().signIn()
  // The old sign-out has to finish before the checks, or its last steps could not have done any
  // harm yet.
  await signedOut
  const now = Date.now()
  // Moves past the life of the first token, so the new session must prove that it can still give
  // one.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 61 * 60_000)
  expect(await useAuthStore.getState().getAccessToken()).toBeDefined()
  expect(await useAuthStore.getState().getUser()).toMatchObject({ preferred_username: person })
})

test('leaves alone what somebody has agreed to who signs in meanwhile', async () => {
  // Holding the logout answer places the new sign-in before signOut loads the agreements, which it
  // does for whoever is present by then.
  const answer = holdAnswer('delete', logout)
  const signedOut = signOut({ clearConsultations: nothing, leave: nothing })
  await waitFor(() => expect(inMemory().user).toBeUndefined())
  account.person.choice = { person: 'distributor' }
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()
  answer()
  await signedOut
  // Counted from the start of the test: the anonymous agreements must not have been fetched in
  // place of those of the new person.
  expect(await askedSince(0)).not.toContainEqual([agreements, 200])
})
