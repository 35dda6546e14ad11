/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { tabsShown } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox } from '@qv/testing/startTestSandbox'
import { sentCarts } from '../sending/sentCarts'
import { findLostOrder } from './findLostOrder'

// Keeps one order that is still open and one unread thanks, then checks that findLostOrder holds
// back until the tabs are shown. After that the service is asked once and two overlays appear,
// which a second call does not double.
test('people hear of a lost order, and read thanks that they have missed, once they are in the app', async () => {
  const sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'US')
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  const account = String((await useAuthStore.getState().getUser())?.sapid)
  const anHourAgo = Date.now() - 3_600_000
  const cart = { version: 4, country: 'US' }
  const last = { at: anHourAgo, state: 'open', cart } as const
  const open = { externalId: 'lost', since: anHourAgo, last }
  const ends = [{ id: 5, kind: 'placed', orderId: '77' } as const]
  await sentCarts.set(`${account} US`, { open, ends })
  const asked = () => sandbox.requests('/cloud/order/v1')

  const found = findLostOrder()
  // Long enough for an answer of the sandbox
  await new Promise(resolve => setTimeout(resolve, 500))
  // Nothing may have been asked or shown by now, because findLostOrder awaits the tabs before it
  // does anything else.
  expect(await asked()).toEqual([])
  expect(useOverlayStore.getState().overlays).toEqual([])

  tabsShown()
  await found
  expect(await asked()).toHaveLength(1)
  expect(useOverlayStore.getState().overlays).toHaveLength(2)
  // The kept end still has no isTold, so this call gets as far as tellLostOrder again; the
  // unchanged count shows that nothing is put up twice.
  await findLostOrder()
  expect(useOverlayStore.getState().overlays).toHaveLength(2)
  // Nobody has closed them yet.
  expect((await sentCarts.get(`${account} US`))?.ends).toEqual(ends)
  await sandbox.close()
})
