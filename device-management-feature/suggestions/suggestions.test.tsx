/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { updateProductApiUrl } from '@qv/dralm-api'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { TreatmentSuggestions } from '../results/TreatmentSuggestions'
import { CorvessaRoutineProductsWidget, ProductUpsellWidget } from './suggestions'

/**
 * Has a serial number and nothing else. The cast quiets the type check, so any other field reads
 * as undefined.
 */
const device = { serialNumber: 'GL1' } as Device

let sandbox: TestSandbox
// The sandbox has to start first, since content, shop and product API are all read from its
// origin. The flags live in stores that outlast a test, so they are set each time: the first test
// turns the market flag off.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  await shopIn(sandbox.origin, 'US')
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: true }] })
  useMarketFlagsStore.setState({ flags: { enableProductUpsellWidgetMarkets: true } })
})
afterEach(() => sandbox.close())

/**
 * Draws the suggestions as one screen, with the toast and the overlay stack on which messages and
 * alerts appear. The two empty screens are there to be navigated to.
 */
const open = (suggestions: React.ReactElement) =>
  renderScreens(
    {
      Done: (
        <>
          {suggestions}
          <QVToast />
        </>
      ),
      'Product Detail': null,
      'Native Checkout': null,
    },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )

/**
 * Gives an empty list when there is no card, where `getAllByTestId` would throw, so it can also
 * check that nothing is suggested.
 */
const titles = () => screen.queryAllByTestId('product-card-title').map(it => it.textContent)
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
/**
 * Changes one variant in the sandbox. Await it before drawing, or the product query may be
 * answered with the former values.
 */
const change = (sku: string, values: object) =>
  fetch(`${sandbox.origin}/control/products/${sku}`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(values),
  })

test('after a treatment, suggests what can be had to people whose prices are known', async () => {
  await change('01120801', { inStock: 0 })
  await change('01110801', { inStock: -1 })
  await change('01110601', { wholesale: 0 })
  // Untidy on purpose of the check: spaces around commas, one SKU twice and a comma at the end.
  // Four different SKUs are named, and two cards are expected.
  const skus = '01908201, 01110601,01120801 , 01908201,01110801,'
  open(<TreatmentSuggestions device={device} skus={skus} />)
  expect(titles()).toEqual([])
  const signIn = (beType?: 'CUST' | 'DIST') =>
    act(() => useAuthStore.setState({ user: { user_profile: { beType } } }))
  // Signed in, but without a `beType`, so it is not known which prices apply and nothing may be
  // suggested yet.
  signIn()
  expect(titles()).toEqual([])
  signIn('CUST')
  await waitFor(() => expect(titles()).toEqual(['Glisane treatment gel', 'Radiance serum']))
  expect(screen.getAllByTestId('product-RetailPrice')).toHaveLength(2)
  signIn('DIST')
  // Read without waiting: the products are there already, and another kind of user only changes
  // the price on their cards.
  const prices = screen.getAllByTestId('product-card-price').map(it => it.textContent)
  expect(prices).toEqual(['$28.80', '$62.00'])

  act(() => useMarketFlagsStore.setState({ flags: { enableProductUpsellWidgetMarkets: false } }))
  expect(titles()).toEqual([])
})

test('puts the variant that a card shows into the cart, and leads there', async () => {
  const { container } = open(
    <ProductUpsellWidget
      device={device}
      screen="RoutineCompleteScreen"
      skus={['01110601']}
      title=""
    />,
  )
  // The card starts with 30 ml, which is 01110601. After 50 ml is chosen, the cart request has to
  // carry 01110602, although only the first SKU was handed in.
  await press('30 ml')
  fireEvent.click(await screen.findByRole('radio', { name: '50 ml' }))
  await press('OK')
  // Good for one request: the first press fails with a message and no alert, the second gets
  // through.
  await sandbox.control('faults', { path: '/cloud/cart', status: 500, times: 1 })
  await press('Add to cart')
  await screen.findByText('Unable to add product to cart')
  expect(screen.queryByRole('dialog')).toBeNull()

  await press('Add to cart')
  await screen.findByText('You have 1 item in your cart.')
  // Only the last request is looked at, since the failed try comes before it.
  const [change] = (await sandbox.requests('/cloud/cart/v3')).slice(-1)
  expect(change?.body).toMatchObject({ actions: [{ product: { sku: '01110602' } }] })
  await press('View cart')
  expect(container.getCurrentRoute()?.name).toBe('Native Checkout')
})

test('suggests the variant that was named, whether or not the product’s first one is there', async () => {
  // The first product lacks its first variant but has the named one, 01110602. The second lacks
  // the very variant that was named, 01120602.
  await change('01110601', { inStock: 0 })
  await change('01120602', { inStock: 0 })
  const host = { device, screen: 'CorvessaRoutineDetailsScreen' as const }
  const skus = ['01110602', '01120602']
  open(
    <>
      <ProductUpsellWidget {...host} skus={skus} title="" />
      <CorvessaRoutineProductsWidget
        {...host}
        products={skus.map(sku => ({ sku, showCart: true }))}
      />
    </>,
  )
  await waitFor(() => expect(screen.getAllByTestId('routine-product')).toHaveLength(2))
  // The upsell widget drops the second product, which leaves one card. The routine widget keeps
  // both but gives a cart button to the first only. That makes 1 + 1 cart buttons and 1 + 2 cards
  // set to 50 ml.
  expect(await screen.findAllByTestId('suggested-product')).toHaveLength(1)
  expect(screen.getAllByText('Add to cart')).toHaveLength(2)
  expect(screen.getAllByRole('button', { name: '50 ml' })).toHaveLength(3)
})

test('shows two products of a routine, with a cart button where they are sold at once', async () => {
  const products = ['01108601', '01108701', '01108801'].map(sku => ({
    sku,
    showCart: sku === '01108701',
  }))
  open(
    <CorvessaRoutineProductsWidget
      device={device}
      screen="CorvessaRoutineDetailsScreen"
      products={products}
      title="Use it with"
    />,
  )
  await waitFor(() =>
    expect(titles()).toEqual(['Corvessa sculpting gel', 'Corvessa smoothing gel']),
  )
  // Two of the three products are drawn, and of these only 01108701 has `showCart`.
  expect(screen.getAllByText('Add to cart')).toHaveLength(1)
})

test('leaves nothing behind when the products do not come', async () => {
  await sandbox.control('faults', { path: '/products', status: 503 })
  open(
    <ProductUpsellWidget
      device={device}
      screen="RoutineCompleteScreen"
      skus={['01110601']}
      title="Ideas"
    />,
  )
  // The title stands there while the products load. Without waiting for it, the check below could
  // pass before anything had been drawn.
  await screen.findByText('Ideas')
  await waitFor(() => expect(screen.queryByText('Ideas')).toBeNull())
})
