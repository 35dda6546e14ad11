/** @jest-environment ./testing/testEnvironment.cjs */

import { identity } from '@qv/platform/identity'
import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import type { TestPerson } from '@qv/testing/testPerson'
import { waitFor } from '@testing-library/dom'
import { getHostedOktaSignInActive } from '../globalVariables/globalStore'
import { callService } from '../http/callService'
import { setLocalization } from '../localization/localization'
import { useLocalizationStore } from '../localization/localizationStore'
import { AuthClient } from './AuthClient'
import { accountTypeOf } from './accountTypeOf'
import { AuthErrorCode, TokenHandling } from './authErrors'
import { useAuthStore } from './authStore'
import { getMaraltUser } from './maraltSession'
import { OktaWrapper } from './OktaWrapper'
import { getSessionId } from './sessionId'

const minutes = 60_000
const customer = { person: 'customer' }
const store = () => useAuthStore.getState()

let sandbox: TestSandbox

/**
 * Counts what lies beneath the path too: `/identity/token` includes its introspections, and `/`
 * stands for every request to the sandbox.
 */
const countRequests = async (path: string) => (await sandbox.requests(path)).length

async function signInAs(choice: TestPerson['choice']) {
  sandbox.person.choice = choice
  await store().signIn()
}

/** What the app would wait 10 s for comes after 100 ms. */
function hurryTimers() {
  // The real timer is taken before the spy is set, or the replacement would call itself without
  // end. A delay of 9000 ms is passed on as 90.
  const { setTimeout } = globalThis
  return jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((run: () => void, ms = 0) => setTimeout(run, ms / 100)) as never)
}

/**
 * The clock then stands still at that moment, and timers go on in real time. Calls add up, because
 * `start` is read from a clock that may be shifted already: three hours ahead, then ten minutes
 * less three hours, ends ten minutes after the real start.
 */
function passTime(milliseconds: number) {
  const start = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => start + milliseconds)
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test.each<[string, TestPerson['choice']]>([
  ['cancels on the page', { cancel: 'yes' }],
  ['closes the window', 'close'],
])('lets somebody sign in who first %s', async (_, choice) => {
  await expect(signInAs(choice)).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
  // Giving up must leave no half of a sign-in behind, neither the flag nor a user nor a ticket.
  expect(store()).toMatchObject({ isAuthenticated: false, user: undefined, qjUser: undefined })

  await signInAs(customer)
  // The ticket is there before anybody asks for the user, so `signIn` itself has fetched it.
  expect(store()).toMatchObject({ isAuthenticated: true, qjUser: { ticket: expect.any(String) } })
  const user = await store().getUser()
  expect(user).toMatchObject({ sapid: 'US01004711', user_profile: { sapId: 'US01004711' } })
})

test('asks the provider for its page in the language of the app', async () => {
  await setLocalization('CA', 'fr')
  await signInAs(customer)
  expect(sandbox.person.visited[0]).toContain('ui_locales=fr')
})

test('gives the place of a pending sign-in to a second one, also after a sign-out', async () => {
  const first = signInAs('wait')
  // Set up before the second sign-in, which is what makes the first one reject; without a handler
  // by then, the rejection would count as unhandled.
  const ended = expect(first).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
  // The first sign-in has to be waiting at the provider's page, or there would be nothing pending
  // whose place could be taken.
  await waitFor(() => expect(sandbox.person.visited.at(-1)).toContain('/identity/sign-in/'))
  await store().signOut()
  await signInAs(customer)
  await ended
  expect(store().isAuthenticated).toBe(true)
})

test('asks once for the user, and drops an answer about somebody who has left', async () => {
  await signInAs(customer)
  const answer = holdAnswer('get', '/identity/me')
  // Two callers at once share a single request, and both are still waiting for it when the
  // customer leaves. They get undefined, not the customer's record and not the distributor's.
  const late = [store().getUser(), store().getUser()]
  await waitFor(async () => expect(await countRequests('/identity/me')).toBe(1))
  await store().customSignOut()
  await store().customSignIn('distributor', 'pelto')
  answer()
  expect(await Promise.all(late)).toEqual([undefined, undefined])
  expect(await store().getUser()).toMatchObject({ preferred_username: 'distributor' })
})

test('completes a user without name and type once the market is known and its shop answers', async () => {
  await signInAs({ username: 'nameless', password: 'pelto' })
  // Without a country `customersAddress` throws before it asks, so the user stays incomplete and
  // the shop sees no request.
  useLocalizationStore.setState({ locale: {} })
  expect(await store().getUser()).toMatchObject({ name: null, sapid: 'US01004799' })
  expect(await countRequests('/commerce')).toBe(0)

  await setLocalization('US', 'en')
  // Fails a single request, so the first attempt to complete the user comes to nothing and a later
  // `getUser` has to try again.
  await sandbox.control('faults', { path: '/commerce', status: 503, times: 1 })
  expect(await store().getUser()).toMatchObject({ name: null })
  await store().getUser()
  const whole = { name: 'Noor Haddad', user_profile: { beType: 'CUST' } }
  // Watched in the store, since the name and type may arrive after `getUser` has given its answer.
  await waitFor(() => expect(store().user).toMatchObject(whole))
  // Once the user is complete, asking again must cost no request to any service.
  const asked = await countRequests('/')
  expect(await store().getUser()).toMatchObject(whole)
  expect(await countRequests('/')).toBe(asked)
})

test('a customer whose account type nobody knows counts as a retail customer', async () => {
  // The shop answers well but leaves out `accountType`. The user then keeps null for `beType`, and
  // `accountTypeOf` is what turns that into `CUST`.
  await sandbox.control('faults', {
    path: '/commerce/customers',
    status: 200,
    body: { accounts: { name: 'Noor Haddad' } },
  })
  await signInAs({ username: 'nameless', password: 'pelto' })
  const user = await store().getUser()
  expect(user).toMatchObject({ name: 'Noor Haddad', user_profile: { beType: null } })
  expect(accountTypeOf(user ?? {})).toBe('CUST')
})

test('keeps the commerce session out of the plain store', async () => {
  await storage.setItem('sessionID', 'from-an-earlier-version')
  // Reading moves the old id into the secure store, from where it is then given.
  expect(await getSessionId()).toBe('from-an-earlier-version')
  // With a mode the new id is kept even though one is there already; without it, the old one would
  // have stayed.
  await getMaraltUser('X-SK-SESSION-ID')
  expect(await getSessionId()).toMatch(/^[0-9a-f-]{36}$/)
  expect(await storage.getItem('sessionID')).toBeNull()
})

test('is signed out on the phone when the provider fails', async () => {
  await signInAs(customer)
  await store().getUser()
  // The fault hits one request and is used up by the sign-out. The last check therefore runs
  // against a working provider, and nobody is found because the phone has let go of the person.
  await sandbox.control('faults', { path: '/identity', status: 503, times: 1 })
  await expect(store().signOut()).rejects.toMatchObject({ code: AuthErrorCode.OKTA_INTERNAL })
  expect(store()).toMatchObject({ isAuthenticated: false, user: undefined, qjUser: undefined })
  expect(await store().getUser()).toBeUndefined()
})

/**
 * Ends the session at the provider alone; the phone still holds its tokens and learns of it when
 * it next asks.
 */
const endAtProvider = () => sandbox.control('identity', { endSessionOf: 'customer' })
const failAt = (path: string) => sandbox.control('faults', { path, status: 503, times: 1 })

test.each<[string, () => Promise<unknown>]>([
  ['signs out', () => store().signOut()],
  ['signs out while the provider fails', () => failAt('/identity').then(store().signOut)],
  ['is signed out on the phone alone', () => store().customSignOut()],
  ['is refused by the provider when their record is asked for', endAtProvider],
  [
    'is refused by the provider when their tokens have expired',
    async () => {
      // The session ends first, then the tokens expire: the next request for one has to refresh,
      // and it is the refresh that gets refused.
      await endAtProvider()
      passTime(61 * minutes)
      await store().getAccessToken()
    },
  ],
  ['has lost their tokens', async () => secureStorage.removeItem('identityTokens')],
])('the provider asks who signs in after somebody who %s', async (_, end) => {
  await signInAs(customer)
  // Signing out rejects while the provider fails. What counts here is the state it leaves, so the
  // error is let go.
  await end().catch(() => {})
  // For a session ended at the provider, this is the question that brings the refusal; the flag
  // below is false only after it.
  expect(await store().getUser()).toBeUndefined()
  expect(store().isAuthenticated).toBe(false)
  // Without a question there would be no page to close.
  await expect(signInAs('close')).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
  // Somebody else can now choose themselves, so the provider did not silently let the customer in
  // again.
  await signInAs({ person: 'distributor' })
  expect(await store().getUser()).toMatchObject({ preferred_username: 'distributor' })
})

test('the provider asks again after a sign-in that it completed and the app did not', async () => {
  // By then the provider has accepted the customer and has a session for them, while the app gets
  // no tokens. The next sign-in must still show a page, which is why it can be closed.
  await failAt('/identity/token')
  await expect(signInAs(customer)).rejects.toMatchObject({ code: AuthErrorCode.OKTA_INTERNAL })
  await expect(signInAs('close')).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
})

test('refreshes expired tokens once for all who ask, and fetches a new ticket', async () => {
  await signInAs(customer)
  const before = await store().getAccessToken()
  const { ticket } = store().qjUser ?? {}
  const asked = await countRequests('/identity/token')

  passTime(61 * minutes)
  // Asked together, so that both callers meet the expired token before either has a new one.
  const [after, again] = await Promise.all([store().getAccessToken(), store().getAccessToken()])
  expect(after?.token).not.toBe(before?.token)
  expect(again).toEqual(after)
  // Introspections lie beneath the same path and are taken off again: with three new requests, two
  // of them introspections, one refresh remains.
  const tokenCalls = (await countRequests('/identity/token')) - asked
  const introspections = await countRequests('/identity/token/introspection')
  expect(tokenCalls - introspections).toBe(1)
  // The new ticket is fetched without holding up whoever asked for the token, so it may come a
  // little later.
  await waitFor(() => expect(store().qjUser?.ticket).not.toBe(ticket))
})

test.each([
  ['fails', { status: 503 }],
  ['hangs', { delay: 400 }],
])('a provider that %s signs nobody out, and holds nobody up', async (_, fault) => {
  await signInAs(customer)
  const user = await store().getUser()
  await sandbox.control('faults', { path: '/identity', ...fault })
  // The token has expired, so the provider is needed, and it does not help. Callers then get
  // undefined rather than an error, and the person stays signed in; a refused refresh token is
  // what signs them out.
  passTime(61 * minutes)
  const hurry = hurryTimers()
  expect(await store().getAccessToken()).toBeUndefined()
  expect(store()).toMatchObject({ isAuthenticated: true, user })

  // As after a restart.
  useAuthStore.setState({ isAuthenticated: false, user: undefined })
  // The provider still gives no answer, so the user has to come from what the phone has kept.
  expect(await store().getUser()).toEqual(user)
  expect(store().isAuthenticated).toBe(true)

  // The real timers come back first, because `waitFor` measures its own patience with them.
  hurry.mockRestore()
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  // Tried repeatedly, as an earlier question may still hang when the fault is lifted. The clock is
  // still 61 minutes ahead, so a token here means that the refresh has worked.
  await waitFor(async () => expect(await store().getAccessToken()).toBeDefined())
})

test('asks the provider again for its addresses after a web page in their place', async () => {
  const path = '/identity/.well-known'
  // Status 200 makes the page look like a good answer. If it were kept as the provider's
  // addresses, the second sign-in would fail as well.
  await sandbox.control('faults', {
    path,
    status: 200,
    body: '<html>Welcome to our Wi-Fi',
    times: 1,
  })
  await expect(signInAs(customer)).rejects.toMatchObject({ code: AuthErrorCode.OKTA_INTERNAL })
  await signInAs(customer)
  expect(store().isAuthenticated).toBe(true)
})

test('a return from the sign-in page is no return to the app', async () => {
  const pending = signInAs('wait')
  // Checked without awaiting anything, so the mark must be set before `signIn` first gives up
  // control.
  expect(getHostedOktaSignInActive()).toBe(true)
  const ended = expect(pending).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
  await waitFor(() => expect(sandbox.person.visited.at(-1)).toContain('/identity/sign-in/'))
  await signInAs(customer)
  await ended
  // The sign-ins overlap, which is why `markSigningIn` counts them: `open` goes 1, 2, 1, 0. The
  // end of the first must not clear the mark for the second, and it falls at 0.
  expect(getHostedOktaSignInActive()).toBe(false)
})

test('is signed out once the provider refuses the refresh token', async () => {
  await signInAs(customer)
  // The sandbox forgets the tokens it gave out, so the refresh is refused instead of merely
  // failing, and that ends the session on the phone.
  await sandbox.control('reset', {})
  passTime(61 * minutes)
  expect(await store().getAccessToken()).toBeUndefined()
  expect(store().isAuthenticated).toBe(false)
})

// The limit lies between the two rows, at some 35 minutes. An older token is exchanged by a
// remint, so authorizing still happens once in both.
test.each([
  [34, 0],
  [36, 1],
])('an EID token that is %d minutes old is reminted %d times', async (age, times) => {
  await signInAs(customer)
  const first = await store().getEid()
  passTime(age * minutes)
  expect((await store().getEid())?.token).toMatch(times === 0 ? (first?.token ?? '') : /^ey/)
  expect(await countRequests('/cloud/remint')).toBe(times)
  expect(await countRequests('/cloud/authorize')).toBe(1)
})

test('replaces an EID token that cannot be read', async () => {
  await signInAs(customer)
  // Not a JWT, so its age cannot be read. It is replaced without an error reaching the caller.
  await secureStorage.setItem(TokenHandling.EID_STORAGE_KEY, 'spoilt')
  expect((await store().getEid())?.token).toMatch(/^ey/)
  await sandbox.control('faults', { path: '/cloud', status: 500 })
  // Spoilt a second time, since the call before has stored a good token, which would be used
  // without asking the failing service.
  await secureStorage.setItem(TokenHandling.EID_STORAGE_KEY, 'spoilt')
  const error = { code: AuthErrorCode.EID_AUTHORIZATION_FAILED, message: 'Failed to authorize' }
  await expect(store().getEid()).rejects.toMatchObject(error)
})

// `tryObtainTicket` makes four tries: after three failures the last one succeeds, after four its
// error comes through and `getQJUser` gives false.
test.each([
  [3, true],
  [4, false],
])('a ticket that fails %d times: %s', async (times, answer) => {
  await signInAs(customer)
  const { qjUser } = store()
  // Set after the sign-in, which fetches a ticket of its own and would otherwise use up some of
  // the failures. If the tries run out, the former ticket stays as it was.
  await sandbox.control('faults', { path: '/site/qj-gateway/qj-auth', status: 500, times })
  expect(await store().getQJUser('DIST')).toBe(answer)
  expect(store().qjUser).toEqual(
    answer
      ? { ...qjUser, ticket: expect.any(String), subRank: 30, qjDataFound: true, accType: 'DIST' }
      : qjUser,
  )
})

const hours = 60 * minutes

test.each([
  ['a year ahead', 365 * 24 * hours],
  ['three hours ahead', 3 * hours],
  ['two hours behind', -2 * hours],
])('a phone whose clock is %s signs people in, who stay when it is set right', async (_, wrong) => {
  passTime(wrong)
  await signInAs(customer)
  const [before, eid] = [await store().getAccessToken(), await store().getEid()]
  // The token carries the real time, so to a phone three hours ahead it seems three hours old at
  // once, and to one two hours behind it seems made in the future. Neither may lead to a remint at
  // every use.
  expect(await store().getEid()).toEqual(eid)
  expect(await countRequests('/cloud/remint')).toBe(0)

  const asked = await countRequests('/identity/token')
  // Takes the error back and adds ten minutes: three hours ahead becomes ten minutes after the
  // sign-in by the right time.
  passTime(10 * minutes - wrong)
  const after = await store().getAccessToken()
  expect(after?.token).toMatch(/^ey/)
  expect(after).not.toEqual(before)
  // The correction costs one refresh. If the new token were again judged by the old error of the
  // clock, every call would fetch another.
  expect(await store().getAccessToken()).toEqual(after)
  expect(await countRequests('/identity/token')).toBe(asked + 1)
  // The same holds for the EID token: one remint after the correction, then the renewed one is
  // used again.
  const renewed = await store().getEid()
  expect(await store().getEid()).toEqual(renewed)
  expect(await countRequests('/cloud/remint')).toBe(1)
})

// A small lead is tolerated, since clocks differ: four minutes into the future is accepted, six is
// not. At the other end the limit falls between 34 and 36 minutes.
test.each([
  [-6, false],
  [-4, true],
  [34, true],
  [36, false],
])('an EID token of an earlier run that seems %d minutes old is used: %s', (age, isUsed) => {
  // `iat` counts in seconds, hence the division. An age of -6 puts it 360 seconds ahead of the
  // phone's clock.
  const iat = (Date.now() - age * minutes) / 1000
  // Header, payload and an empty signature are enough, since it is the age that is judged here.
  const eid = `${btoa('{}')}.${btoa(JSON.stringify({ iat }))}.`
  expect(new AuthClient().isEIDValid(eid)).toBe(isUsed)
})

test('a clock that is behind makes no old EID token young at the next start', async () => {
  passTime(-3 * hours)
  await signInAs(customer)
  const { token } = (await store().getEid()) ?? {}
  // Taken from the running wrapper now, because the fresh one below has not been configured and
  // could not give it.
  const idToken = await OktaWrapper.getInstance().getIdToken()
  // It now shows the hour in which the token was made.
  passTime(3 * hours)
  // Fresh modules stand for a restart: what the first run remembered about the clock is gone, and
  // what was stored has to do.
  await jest.isolateModulesAsync(async () => {
    const { OktaWrapper: Wrapper } = await import('./OktaWrapper')
    jest.spyOn(Wrapper.getInstance(), 'getIdToken').mockResolvedValue(idToken)
    const client = new (await import('./AuthClient')).AuthClient()
    // The token is still found on the phone, so the next check is about its age and not its
    // absence. By the clock alone it would seem just made.
    expect(await client.retrieveSavedEID()).toBe(token)
    expect(client.isEIDValid(token ?? '')).toBe(false)
  })
})

test('an EID token that a service refuses is reminted before its next use', async () => {
  await signInAs(customer)
  const { token } = (await store().getEid()) ?? {}
  // Two refusals, one for each token below: a stranger's and the person's own.
  await sandbox.control('faults', { path: '/cloud/cart', status: 401, times: 2 })
  const askWith = (eid?: string) =>
    callService({
      address: `${sandbox.origin}/cloud/cart`,
      headers: { Authorization: `JWT ${eid}` },
    })
  // A refusal of some other token says nothing about the one that is kept, so it must not cause a
  // remint.
  await expect(askWith('of somebody else')).rejects.toMatchObject({ status: 401 })
  await store().getEid()
  expect(await countRequests('/cloud/remint')).toBe(0)
  await expect(askWith(token)).rejects.toMatchObject({ status: 401 })
  // Asked twice for one remint: the refusal counts against the old token and not against its
  // successor.
  await store().getEid()
  await store().getEid()
  expect(await countRequests('/cloud/remint')).toBe(1)
})

// A wrapper of its own, since the shared one may be configured already.
test('opens the gate with the first configuration that the SDK takes', async () => {
  const wrapper = new OktaWrapper()
  const createConfig = jest.spyOn(identity, 'createConfig')
  const settings = {} as Parameters<typeof identity.createConfig>[0]
  // The spy still calls the real `createConfig`, which rejects settings without a client id.
  // Whoever asks for a token then gets that same error instead of waiting for ever.
  await expect(wrapper.initialize(settings)).rejects.toThrow('client id')
  await expect(wrapper.getAccessToken()).rejects.toThrow('client id')
  createConfig.mockResolvedValue(true)
  await wrapper.initialize(settings)
  // This other error shows that the question now gets past the configuration and fails because
  // nobody is signed in. The earlier failure has not stuck.
  await expect(wrapper.getAccessToken()).rejects.toMatchObject({
    code: AuthErrorCode.NOT_AUTHENTICATED,
  })
})
