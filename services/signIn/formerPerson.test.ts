/** @jest-environment ./testing/testEnvironment.cjs */

import { identity } from '@qv/platform/identity'
import { storage } from '@qv/platform/storage'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { jwtDecode } from 'jwt-decode'
import { privacyCenter } from '../agreements/privacyCenter'
import { httpClient } from '../http/httpClient'
import { usePurchasedProductsStore } from '../sponsor/purchasedProducts'
import { qjService } from '../sponsor/qjService'
import { useAuthStore } from './authStore'
import { useBrokenSession } from './brokenSession'
import { getMaraltUser, joinSession } from './maraltSession'
import { OktaWrapper } from './OktaWrapper'
import { getSessionId, getVisitorSessionId } from './sessionId'
import { signedIn } from './signedIn'

/**
 * Asked for at every use, because a state object taken before a sign-in would not show what the
 * sign-in has put there.
 */
const store = () => useAuthStore.getState()
const distributor = 'US01008800'

let sandbox: TestSandbox

/**
 * The choice has to be set before `signIn`, which meets it at the provider's page. `getUser` then
 * loads the record, so the person is fully there when this resolves.
 */
async function signInAs(person: string) {
  sandbox.person.choice = { person }
  await store().signIn()
  await store().getUser()
}

async function signUp() {
  await store().signInWithSessionToken((await sandbox.createAccount()).sessionToken)
}

/**
 * Without an EID token `jwtDecode('')` throws, so a missing token fails the test instead of
 * passing as an undefined owner.
 */
const eidOwner = async () => jwtDecode((await store().getEid())?.token ?? '').sub

beforeEach(async () => {
  sandbox = await startTestSandbox()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test.each<[string, () => Promise<unknown>]>([
  ['signs in over them', () => signInAs('distributor')],
  ['signs in without a browser', () => store().customSignIn('distributor', 'pelto')],
  ['signs up over them', signUp],
  [
    'signs up after the provider has ended their session',
    () => endAtProvider(sandbox, 'customer').then(signUp),
  ],
  [
    'signs in after they have signed out',
    () =>
      store()
        .customSignOut()
        .then(() => signInAs('distributor')),
  ],
])('nothing of a person is left for whoever %s', async (_, enter) => {
  // First there must be something of the customer to lose; the checks before `enter` make sure of
  // it, as emptiness afterwards would otherwise prove nothing.
  await signInAs('customer')
  // Called while the customer is signed in, so `keepSessionId` stores the id as personal. That
  // mark is what makes the forgetter in `sessionId.ts` remove it.
  await getMaraltUser()
  await privacyCenter.loadAgreements('9001004711')
  qjService.useQjServiceStore.getState().addSponsorID('US01008800')
  usePurchasedProductsStore.getState().updateProducts([{ sku: '01001234' }])
  expect(await eidOwner()).toBe('US01004711')
  expect(await getSessionId()).toBeTruthy()

  await enter()
  expect(await getSessionId()).toBeNull()
  expect(await privacyCenter.getAgreements()).toEqual({})
  expect(await privacyCenter.getPeltoAgreement()).toEqual({})
  expect(qjService.useQjServiceStore.getState().sponsorID).toBe('')
  expect(usePurchasedProductsStore.getState().products).toEqual([])
  // Emptying the store in memory is not enough, since the persisted copy would return at the next
  // start. `String` turns the null of a removed key into text that `toContain` accepts.
  expect(String(await storage.getItem('purchased-products-storage'))).not.toContain('01001234')
  const newcomer = (await store().getUser())?.sapid
  // A new account has no number known beforehand, so the EID token is compared with the user's own
  // record. This line comes first because the two could also agree on the former person.
  expect(newcomer).not.toBe('US01004711')
  expect(await eidOwner()).toBe(newcomer)
})

// The first look-up runs without a person, so its id is stored as a visitor's and outlives the
// sign-in. The second finds an id there and, having no mode, does not replace it.
test('a visitor keeps their session at the shop when they sign in', async () => {
  await getMaraltUser()
  const visitors = await getSessionId()
  await signInAs('customer')
  await getMaraltUser()
  expect(await getSessionId()).toBe(visitors)
})

// `joinSession` marks the session as personal before it asks. A dropped request leaves the mark,
// so signing out removes the id; a 503 is an answer, so the mark is taken back and the id stays
// for visitors.
test.each([
  ['may be in an account is for no visitor any more', { drop: true }, false],
  ['could not be put into an account goes on for the next visitor', { status: 503 }, true],
])('a session that %s', async (_, fault, stays) => {
  await getMaraltUser()
  const visitors = await getSessionId()
  await signInAs('customer')
  await sandbox.control('faults', { path: '/commerce/customers', ...fault })
  await expect(joinSession()).rejects.toThrow()
  expect(await getSessionId()).toBe(visitors)
  await store().customSignOut()
  expect(await getVisitorSessionId()).toBe(stays ? visitors : null)
})

test.each<[string, 'get' | 'post', string, () => Promise<unknown>]>([
  ['EID token', 'post', '/cloud/authorize', () => store().getEid()],
  ['gateway ticket', 'get', '/site/qj-gateway', () => store().changeAccountType('DIST')],
  ['session at the shop', 'get', '/commerce/customers', () => getMaraltUser()],
  [
    'account',
    'get',
    '/site/customer',
    async () => {
      // Taken while the customer is signed in, so it is bound to their session. `validateStatus`
      // lets any status count as an answer, which leaves the change of person as the reason to
      // reject; if it does not, the error below gives a message that the test does not accept.
      const { whileSignedIn } = await signedIn()
      const request = { validateStatus: () => true }
      await whileSignedIn(httpClient.get(`${sandbox.origin}/site/customer`, request))
      throw new Error('The chain went on')
    },
  ],
])('late answer about the %s serves nobody', async (_, method, path, ask) => {
  await signInAs('customer')
  const answer = holdAnswer(method, path)
  // The handler is attached at once, since the rejection may come while the next person is signing
  // in, long before `late` is awaited.
  const late = ask().catch((error: Error) => error.message)
  // The request must have arrived before the sign-out, or it would not be a late answer at all.
  await waitFor(async () => expect((await sandbox.requests(path)).length).toBeGreaterThan(0))
  await store().customSignOut()
  await store().customSignIn('distributor', 'pelto')
  answer()

  // How the end shows depends on who asks: `getMaraltUser` catches the rejection and gives null,
  // while the chain written out above passes the session's message on.
  expect([undefined, null, 'This person is no longer signed in']).toContain(await late)
  expect(store().qjUser).toBeUndefined()
  expect(await getSessionId()).toBeNull()
  expect(await eidOwner()).toBe(distributor)
  expect(await signedIn()).toMatchObject({ accountNumber: distributor })
})

test('to sign in over somebody else breaks no session, whoever asks for their tokens meanwhile', async () => {
  await signInAs('customer')
  const { clearTokens } = identity
  // Stays undefined if `clearTokens` is never called, so that the check for false cannot pass
  // without the moment it is about.
  let isBroken: boolean | undefined
  // Asks for a token in the gap where the customer's tokens are gone and the distributor's are not
  // there yet, which must not look like a session that broke.
  jest.spyOn(identity, 'clearTokens').mockImplementationOnce(async () => {
    await clearTokens()
    await store().getAccessToken()
    isBroken = useBrokenSession.getState().isUntold
  })
  await store().customSignIn('distributor', 'pelto')
  expect(isBroken).toBe(false)
  expect((await signedIn()).accountNumber).toBe(distributor)
})

test('somebody whose sign-in ends only as the app starts is not taken for whoever signs in meanwhile', async () => {
  // A wrapper of its own, not initialized yet, so that the distributor's sign-in begins before the
  // configuration does.
  const wrapper = new OktaWrapper()
  jest.spyOn(OktaWrapper, 'getInstance').mockReturnValue(wrapper)
  // The real function is kept before the spy below replaces it; the customer's sign-in during
  // `createConfig` goes through it directly.
  const { signIn } = identity
  const password = 'pelto'
  const next = store().customSignIn('distributor', password)
  jest.spyOn(identity, 'createConfig').mockImplementation(async () => {
    await signIn({ username: 'customer', password })
    return true
  })
  // Asks for the user just before the distributor's sign-in goes through, when the customer's is
  // the one that the SDK holds. What the store learns then must not outlast the change.
  jest.spyOn(identity, 'signIn').mockImplementation(async person => {
    await store().getUser()
    await signIn(person)
  })
  await wrapper.initialize({} as Parameters<typeof identity.createConfig>[0])
  await next
  expect((await store().getUser())?.sapid).toBe(distributor)
})
