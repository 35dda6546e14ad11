/*
 * Checks that a visitor's products reach a member's cart exactly once, even when answers get lost.
 * The played server keeps what it is sent in a list, and flags decide whether a change is stored
 * and whether its answer fails. The backend keeps visitors' carts in memory under one id for both
 * tests, so each test has to end with that cart merged.
 */
import { playServer } from '@qv/testing/playServer'
import type { CartLine } from './CartBackend'
import type { CartPlace } from './cartPlace'
import { KrCartBackend } from './KrCartBackend'

const visitor: CartPlace = {
  country: 'KR',
  language: 'ko',
  accountNumber: '',
  anonymousCartId: 'visitors',
  saveAnonymousCartId() {},
  isOnPlatform: false,
  configurations: { KR_CART_API_URL: 'https://kr', KR_API_CLIENT: 'client', KR_API_KEY: 'key' },
  isCurrent: () => true,
  getAccessToken: async () => 'token',
  getEidToken: async () => '',
}
/**
 * Keeps the visitor's cart id, by which the merge finds what the visitor chose.
 */
const member = { ...visitor, accountNumber: 'KR1' }

const count = async (place: CartPlace) => (await KrCartBackend.getCart(place)).itemCount

const line = (sku: string, quantity: number): CartLine => ({
  sku,
  quantity,
  oneTime: true,
  maraltLine: { quantity, skus: [] },
})

test('sends nothing twice that has arrived without an answer', async () => {
  const items = [{ sku: 'serum', quantity: 1 }]
  let isLost = true
  const sent = playServer(({ method, body }) => {
    if (method === 'get') return { data: { groups: [{ items }] } }
    // Stored before the error is thrown: the change has arrived, but the app cannot know.
    items.push(body as (typeof items)[0])
    if (isLost) throw new Error('The connection is lost behind the change')
    return {}
  })
  await KrCartBackend.addToCart(visitor, [line('serum', 2)])
  await expect(KrCartBackend.mergeAnonymousCart(member)).rejects.toThrow('1 products')
  expect(await count(visitor)).toBe(2)

  isLost = false
  await KrCartBackend.addToCart(visitor, [line('cream', 1)])
  // The account had 1 serum when 2 were sent and now has 3, so they have arrived and only the
  // cream goes out: 1 + 2 + 1 = 4.
  expect(await KrCartBackend.mergeAnonymousCart(member)).toEqual({})
  expect(await count(member)).toBe(4)
  expect(await count(visitor)).toBe(0)
  const changes = sent.filter(({ method }) => method !== 'get')
  expect(changes.map(({ method, body }) => [method, body])).toEqual([
    ['put', { memberId: 'KR1', sku: 'serum', quantity: 2 }],
    ['post', { memberId: 'KR1', sku: 'cream', quantity: 1 }],
  ])
})

test('brings all that a visitor has chosen into the cart of a member who goes on adding', async () => {
  const items: { sku: string; quantity: number }[] = []
  let hasArrived = false
  let isLost = true
  playServer(({ method, body }) => {
    if (method === 'get') return { data: { groups: [{ items }] } }
    if (hasArrived || !isLost) items.push(body as (typeof items)[0])
    if (isLost) throw new Error('The connection is lost')
    return {}
  })
  await KrCartBackend.addToCart(visitor, [line('serum', 2)])
  await expect(KrCartBackend.mergeAnonymousCart(member)).rejects.toThrow('1 products')
  isLost = false
  // These 3 must not pass for the 2 that were lost. Adding them raises the remembered `held` from
  // 0 to 3, so the next merge finds 3 where it wants 5 and sends the 2 again.
  await KrCartBackend.addToCart(member, [line('serum', 3)])
  isLost = true
  hasArrived = true
  await expect(KrCartBackend.mergeAnonymousCart(member)).rejects.toThrow('1 products')
  expect(await count(member)).toBe(5)
  // The visitor's line now stands at 3, of which 2 have arrived. The last merge sends the
  // remaining 1, which makes 6.
  await KrCartBackend.addToCart(visitor, [line('serum', 1)])
  isLost = false
  await KrCartBackend.mergeAnonymousCart(member)
  expect(await count(member)).toBe(6)
  expect(await count(visitor)).toBe(0)
})
