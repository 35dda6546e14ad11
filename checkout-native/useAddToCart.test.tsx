/** @jest-environment ./testing/testEnvironment.cjs */

import { useToastStore } from '@qv/mobile-ui/toast/toastStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { breakSession } from '@qv/services/signIn/brokenSession'
import { endSession } from '@qv/services/signIn/session'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/react'
import { useMessageStore } from './services/messages/messageStore'
import { type AddResult, useAddToCart } from './useAddToCart'

/**
 * Set anew whenever Shop renders, so a test can press from outside the component and, after a
 * second page has mounted, reaches that page's hook.
 */
let add: (quantity?: number) => Promise<AddResult>
function Shop() {
  const addToCart = useAddToCart()
  add = quantity => addToCart({ sku: '01110601', PId: '', ID: '01110601' }, quantity)
  return null
}

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'DE')
})
afterEach(() => sandbox.close())

const signIn = () => useAuthStore.setState({ isAuthenticated: true })

test('adds a product once for two presses, and again for whoever comes next', async () => {
  renderScreens({ Shop })
  // Keeps the first press under way; without this it could finish before the second press, which
  // would then rightly be added.
  const answer = holdAnswer('put', '/cloud/cart')
  const first = add()
  await expect(add()).resolves.toEqual({ status: 'ignored' })

  signIn()
  // With the session over, the first press belongs to someone who has left. It must neither block
  // the next person's press nor report to them, so it ends as ignored although its answer still
  // arrives.
  await endSession()
  answer()
  await expect(add()).resolves.toMatchObject({ status: 'added' })
  await expect(first).resolves.toEqual({ status: 'ignored' })
})

test('asks whoever adds something as their session ends to sign in again', async () => {
  renderScreens({ Shop })
  signIn()
  // Not awaited, since the session has to break while the product is still being added.
  const adding = add()
  await breakSession('US00000001')
  await expect(adding).resolves.toEqual({ status: 'ignored' })
  expect(useToastStore.getState().toast?.text1).toBe('Please sign in again')
})

test.each([true, false])(
  'tells visitors also once they have signed in that a product was not added (own cart: %s)',
  async on => {
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: on }] })
    renderScreens({ Shop })
    await sandbox.control('faults', { path: '/cloud/cart', method: 'PUT', status: 503 })
    const answer = holdAnswer('put', '/cloud/cart')
    const adding = add()
    // The request must have gone out before the session changes, or the test would cover a press
    // that was never sent.
    const isSent = async () =>
      expect(await sandbox.requests('/cloud/cart')).toContainEqual(
        expect.objectContaining({ method: 'PUT' }),
      )
    await waitFor(isSent)
    // A sign-in begins so.
    await endSession()
    signIn()
    answer()
    // Unlike in the first test, the session ends before the sign-in and not after it: the visitor
    // is still the one waiting, so the failure has to reach them.
    await expect(adding).resolves.toMatchObject({ status: 'failed' })
    expect(useToastStore.getState().toast?.type).toBe('error')
  },
)

test.each([true, false])(
  'adds what a page that is opened anew has chosen (own cart: %s)',
  async on => {
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: on }] })
    const page = renderScreens({ Shop })
    // Slows one request, so that the first press is still open when its page goes away.
    await sandbox.control('faults', { path: '/cloud/cart', delay: 300, times: 1 })
    const first = add()
    page.unmount()
    renderScreens({ Shop })
    // This press comes from the new page and has to wait its turn without being dropped. The first
    // brings 1 and this one 2, which makes 3.
    const second = add(2)
    await expect(add(2)).resolves.toEqual({ status: 'ignored' })
    await expect(first).resolves.toEqual({ status: 'added', itemCount: 1 })
    await expect(second).resolves.toEqual({ status: 'added', itemCount: 3 })
  },
)

test('tells why the cart does not take a product, and not in the cart again', async () => {
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: true }] })
  renderScreens({ Shop })
  const message = 'Not today'
  const body = { messages: [{ type: 'ERROR', code: 'Any', message }] }
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 409, body })
  await expect(add()).resolves.toEqual({ status: 'failed', message })
  expect(useToastStore.getState().toast?.text1).toBe(message)
  // An empty message store is what keeps the cart from showing the same refusal a second time.
  expect(useMessageStore.getState().messages).toEqual([])
})

test.each([true, false])(
  'says that nobody knows yet, and then that it has come (own cart: %s)',
  async on => {
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: on }] })
    renderScreens({ Shop })
    await expect(add()).resolves.toMatchObject({ status: 'added' })
    // The flag decides which version of the cart is called, so the faults have to be set on the
    // matching path.
    const path = `/cloud/cart/${on ? 'v3' : 'v2'}`
    // The cart takes the product but the answer is lost, so the press alone cannot tell whether it
    // worked.
    await sandbox.control('faults', { path, method: 'PUT', drop: true, after: true, times: 1 })
    // Looking the cart up fails once as well, which leaves the outcome open.
    await sandbox.control('faults', { path, method: 'GET', status: 503, times: 1 })
    const message = expect.stringContaining('We do not know yet')
    await expect(add()).resolves.toEqual({ status: 'failed', message })
    // This press only settles the open question: the cart can be read again, the toast says the
    // earlier product had come, and the 2 asked for here are not added.
    await expect(add(2)).resolves.toEqual({ status: 'ignored' })
    const { type, text1 } = useToastStore.getState().toast ?? {}
    expect([type, text1]).toEqual(['success', expect.stringContaining('had already come')])
    // 1 from the first press, 1 from the one whose answer was lost and 1 from this make 3. Had the
    // ignored press counted, it would be 5.
    await expect(add()).resolves.toEqual({ status: 'added', itemCount: 3 })
  },
)
