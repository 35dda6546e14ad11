/*
 * Follows carts from a visitor to an account through the auth store and the session steps, with
 * `storage` as the phone. The helpers save a cart as a visitor and move the sign-in state; the
 * handing over is done by the stores' own subscriptions. Both stores are made once at import, so
 * `beforeEach` empties the phone and then restarts them. A `restart` within a test drops what
 * memory holds, so what follows rests on the phone and the sign-in state.
 */
import { storage } from '@qv/platform/storage'
import { type AuthUser, useAuthStore } from '../signIn/authStore'
import { breakSession } from '../signIn/brokenSession'
import { endSession } from '../signIn/session'
import { checkoutsWaitingCarts as carts, shopsWaitingCarts } from './waitingCarts'

/**
 * Users share one `sub` unless told otherwise, so `aUser()` and `aUser('A')` are the same person
 * before and after the account number is known.
 */
const aUser = (sapId?: string, sub = 'sub') => ({ sub, user_profile: { sapId } }) as AuthUser

/** With the steps of a real sign-in: the tokens come before the record of who it is. */
async function signIn(user?: AuthUser) {
  await endSession()
  // With no user yet, `claim` files the visitor's carts under `nobodyKnown`; the next step moves
  // them to the account number, or to `? sub` where there is none.
  useAuthStore.setState({ isAuthenticated: true })
  if (user) useAuthStore.setState({ user })
}

async function add(country: string, id: string) {
  const visitors = await carts.ofVisitor(country)
  visitors.save(id)
}

const visitorsId = async (country: string) => (await carts.ofVisitor(country)).id
const waiting = (account: string, country = 'US') => carts.waitingFor(account, country)

beforeEach(async () => {
  await endSession()
  await storage.removeItem('asyncCartId')
  await storage.removeItem('cartId')
  carts.restart()
  shopsWaitingCarts.restart()
  jest.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test('what a visitor has chosen waits for the first account after it, also over restarts', async () => {
  await add('US', 'u1')
  await add('GB', 'g1')
  await signIn(aUser('A'))
  expect(await waiting('A', 'GB')).toEqual(['g1'])
  carts.forget('g1')
  await endSession()
  expect(await visitorsId('US')).toBe('')
  await add('US', 'u2')
  await signIn(aUser('B'))
  expect(await waiting('B')).toEqual(['u2'])
  await endSession()
  await add('US', 'u3')
  await signIn(aUser('A'))
  carts.restart()
  // B's sign-in left u1 alone, since `claim` passes over carts that already have an account
  // number.
  expect(await waiting('A')).toEqual(['u1', 'u3'])
  expect(await waiting('A', 'GB')).toEqual([])
  expect(await waiting('B')).toEqual(['u2'])
})

test('an account number that comes late counts from the sign-in on', async () => {
  await add('US', 'u1')
  await signIn()
  carts.restart()
  useAuthStore.setState({ user: aUser('A') })
  expect(await waiting('A')).toEqual(['u1'])
})

test.each([
  ['the same person gets it back with the number', aUser(), ['u1']],
  ['of somebody unknown, nobody gets it', undefined, []],
])('where no account number comes before the sign-out: %s', async (_, user, expected) => {
  await add('US', 'u1')
  await signIn(user)
  // A cart under `? sub` keeps that owner here and later goes to A, who has the same `sub`, but
  // not to B, whose `sub` is `other`. With no user the owner is `nobodyKnown`, which becomes `-`
  // at the sign-out, and no sign-in claims that.
  await endSession()
  expect(await visitorsId('US')).toBe('')
  await signIn(aUser('B', 'other'))
  expect(await waiting('B')).toEqual([])
  await signIn(aUser('A'))
  expect(await waiting('A')).toEqual(expected)
})

test('a sign-in that the provider ends before anybody is known leaves a visitor their cart', async () => {
  await add('US', 'u1')
  const late = await carts.ofVisitor('GB')
  await signIn()
  await breakSession(undefined)
  // `late` still holds the current visit, because giving back clears its owner but keeps the
  // object. So g1 is saved as a visitor's cart.
  late.save('g1')
  expect([await visitorsId('US'), await visitorsId('GB')]).toEqual(['u1', 'g1'])

  // The same while the app is closed
  await signIn()
  await waiting('')
  useAuthStore.setState({ isAuthenticated: false })
  carts.restart()
  // Setting the flag alone gave nothing back; `ofVisitor` does it, for what was filed under
  // `nobodyKnown`.
  expect(await visitorsId('US')).toBe('u1')
  await signIn(aUser('A'))
  expect(await waiting('A')).toEqual(['u1'])
})

test('an answer that comes after a sign-in, or after the sign-out, brings the cart to that account', async () => {
  const [first, second] = [await carts.ofVisitor('US'), await carts.ofVisitor('GB')]
  await signIn(aUser('A'))
  first.save('u1')
  await endSession()
  // The visit held by `second` ended with A as its owner, so the late id is filed under A and B
  // finds nothing.
  second.save('g1')
  expect(await visitorsId('GB')).toBe('')
  await signIn(aUser('B'))
  expect(await waiting('B', 'GB')).toEqual([])
  expect([await waiting('A'), await waiting('A', 'GB')]).toEqual([['u1'], ['g1']])
})

test('carts of earlier versions of the app count, also while somebody is signed in', async () => {
  const shops = (userId: string) =>
    storage.setItem('cartId', JSON.stringify({ anonymousCartMap: { US: 's1' }, userId }))
  await storage.setItem('asyncCartId', '{"US":"u1"}')
  await shops('')
  shopsWaitingCarts.restart()
  carts.restart()
  expect([await visitorsId('US'), (await shopsWaitingCarts.ofVisitor('US')).id]).toEqual([
    'u1',
    's1',
  ])
  await signIn(aUser('A'))
  carts.restart()
  expect(await waiting('A')).toEqual(['u1'])

  await endSession()
  await shops('A')
  shopsWaitingCarts.restart()
  expect((await shopsWaitingCarts.ofVisitor('US')).id).toBe('')
  expect(await shopsWaitingCarts.waitingFor('A', 'US')).toEqual(['s1'])
})

test('a full phone hands no cart to somebody else after a restart, or to its owner again', async () => {
  await add('US', 'u1')
  await waiting('')
  const full = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('full'))
  await add('GB', 'g1')
  await new Promise(resolve => setTimeout(resolve))
  expect(await storage.getItem('asyncCartId')).toBe('{"US":"u1"}')
  useAuthStore.setState({ isAuthenticated: true, user: aUser('A') })
  carts.forget('g1')
  await new Promise(resolve => setTimeout(resolve))
  // The old text could stay while it merely lacked g1. Now u1 belongs to A, but the text still has
  // it as a visitor's, so the key is removed when the new text cannot be written.
  expect(await storage.getItem('asyncCartId')).toBeNull()
  full.mockRestore()
  carts.forget('none')
  expect(await waiting('A')).toEqual(['u1'])
})

test('a phone that cannot be read for a moment loses nothing', async () => {
  await storage.setItem('asyncCartId', '{"US":"u1"}')
  carts.restart()
  const locked = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('locked'))
  expect(await visitorsId('US')).toBe('')
  await add('US', 'u2')
  expect(await visitorsId('US')).toBe('u2')
  locked.mockRestore()
  await signIn(aUser('A'))
  // The failed reads left `isRead` false, so u2 and the claim were kept as early changes and made
  // again on top of u1 once the phone answered.
  expect(await waiting('A')).toEqual(['u1', 'u2'])
})
