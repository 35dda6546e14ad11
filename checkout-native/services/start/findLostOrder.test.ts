/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { tabsShown } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox } from '@qv/testing/startTestSandbox'
import { openOrders } from '../sending/openOrders'
import { findLostOrder } from './findLostOrder'

test('nobody hears of a lost order before its owner is in the app', async () => {
  const sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'US')
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  const account = String((await useAuthStore.getState().getUser())?.sapid)
  const anHourAgo = Date.now() - 3_600_000
  await openOrders.set(account, { externalId: 'lost', at: anHourAgo, cart: { lines: [] } as never })
  const asked = () => sandbox.requests('/cloud/order/v1')

  const found = findLostOrder()
  // Long enough for an answer of the sandbox
  await new Promise(resolve => setTimeout(resolve, 500))
  expect(await asked()).toEqual([])
  expect(useOverlayStore.getState().overlays).toEqual([])

  tabsShown()
  await found
  expect(await asked()).toHaveLength(1)
  expect(useOverlayStore.getState().overlays).toHaveLength(1)
  await sandbox.close()
})
