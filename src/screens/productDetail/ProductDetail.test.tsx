/** @jest-environment ./testing/testEnvironment.cjs */

import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ProductDetail, type ProductDetailRouteParams } from './ProductDetail'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // Germany is the market of these tests, unless one calls `shopIn` again.
  await shopIn(sandbox.origin, 'DE')
})
afterEach(() => sandbox.close())

/**
 * `Products` lies beneath the page, so that going back has somewhere to lead.
 */
const open = (params: ProductDetailRouteParams) =>
  renderScreens(
    { Products: null, 'Product Detail': ProductDetail },
    {
      initialState: {
        index: 1,
        routes: [{ name: 'Products' }, { name: 'Product Detail', params }],
      },
    },
  )

/**
 * Waits for the button, since the page draws it only when its content has come.
 */
const add = async () => fireEvent.click(await screen.findByTestId('add-to-offer'))
/**
 * Lifts the faults that a test has set, so that a second try can succeed.
 */
const mend = () => fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })

test.each([
  [true, '/cloud/cart/v3'],
  [false, '/cloud/cart/v2'],
])('with the own checkout switched to %s, products go to %s', async (enabled, service) => {
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })
  // `productId` goes before `initialSku`, so the SKU `another` is not looked up.
  open({ productId: '01110601', initialSku: 'another' })
  await add()
  await screen.findByText('Added to your cart (1)')
  fireEvent.click(screen.getByRole('button', { name: 'Quantity: 2' }))
  await add()
  // The first press adds 1 and the second adds the chosen 2, which makes 3.
  await screen.findByText('Added to your cart (3)')
  const changes = (await sandbox.requests(service)).filter(({ method }) => method === 'PUT')
  // One PUT for each press, both at the service that the flag selects.
  expect(changes).toHaveLength(2)
})

test('what did not get into the cart is told, also where the page says nothing of the rest', async () => {
  await sandbox.control('faults', { path: '/cloud/cart', status: 500 })
  // `preventToast` silences the news of success, but a failure must still be shown.
  open({ initialSku: '01110601', preventToast: true })
  await add()
  await screen.findByText(/Error adding product to cart/)
})

test('has a way back, and another try, when its texts do not come', async () => {
  await sandbox.control('faults', { path: '/cms', status: 503 })
  const { routes } = open({ productId: '01110601' })
  const again = await screen.findByTestId('error-screen-button')
  // The fault has to go before the press, or the new try would fail like the first.
  await mend()
  fireEvent.click(again)
  fireEvent.click(await screen.findByTestId('product-back-btn'))
  await waitFor(() => expect(routes()).toEqual(['Products']))
})

test('a set offers a choice, and costs what was chosen, only while the cart takes it', async () => {
  // Replaces the German market from `beforeEach`, as the prices below are in dollars.
  await shopIn(sandbox.origin, 'US')
  // With this price the shades no longer cost the same: Coral comes to $60.80 and Berry to $34.40.
  await fetch(`${sandbox.origin}/control/products/01411102`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ retail: 60 }),
  })
  // The flag is also switched while the page is open, so `act` lets the page draw again before the
  // next check. The second toggle stays on throughout.
  const switchOwnCart = (enabled: boolean) => {
    const platform = { name: 'cx114-176', enabled: true }
    const featureToggles = [{ name: 'cx16_8118', enabled }, platform]
    act(() => void useFeatureFlagStore.setState({ featureToggles }))
  }
  switchOwnCart(false)
  open({ productId: 'set-tintessa-lips' })
  // Several radios can bear the same shade name; the first of them is pressed.
  const choose = async (shade: string) =>
    fireEvent.click((await screen.findAllByRole('radio', { name: shade }))[0] as HTMLElement)
  await choose('Coral')
  await screen.findByRole('button', { name: /\$60\.80/ })
  // Without an answer, only a choice that costs what the set comes with has a price.
  await sandbox.control('faults', { path: '/commerce/orchestrationservices', status: 503 })
  await choose('Berry')
  await screen.findByRole('button', { name: /\$34\.40/ })
  await choose('Coral')
  // A plain string must match the whole name, so this button shows no price at all.
  await screen.findByRole('button', { name: 'Add to cart' })
  switchOwnCart(true)
  // With the flag on, the choice goes away at once and the set is back at the price it comes with,
  // although Coral was chosen last.
  expect(screen.queryAllByRole('radio')).toEqual([])
  expect(screen.getAllByText('Rosewood')).toHaveLength(2)
  await screen.findByRole('button', { name: /\$34\.40/ })
})

test('a shade that is not sold here is told, and no other is bought before a choice', async () => {
  open({ initialSku: '01411106' })
  // The first round expects the message on opening, the second after a press on the button with
  // nothing chosen.
  for (const press of [() => {}, add]) {
    await press()
    await screen.findByText(/The option you were looking for is not sold/)
    fireEvent.click(screen.getByTestId('alert-ok'))
  }
  expect(screen.queryByRole('radio', { checked: true })).toBeNull()
  fireEvent.click(screen.getByRole('radio', { name: 'Berry' }))
  await add()
  // A count of 1 shows that the press before the choice put nothing into the cart.
  await screen.findByText('Added to your cart (1)')
})

test('a link to the size of an open page shows that size again, whatever was chosen there', async () => {
  const { container } = open({ initialSku: '01110602' })
  fireEvent.click(await screen.findByRole('radio', { name: '30 ml' }))
  expect(screen.queryByRole('radio', { name: '30 ml', checked: true })).toBeTruthy()
  // The SKU is the same, but the parameters are a new object. `ProductDetail` therefore raises
  // `timesAsked`, which is how the open page learns that it was asked again.
  act(() => container.navigate('Product Detail', { initialSku: '01110602' }))
  await screen.findByRole('radio', { name: '50 ml', checked: true })
})
