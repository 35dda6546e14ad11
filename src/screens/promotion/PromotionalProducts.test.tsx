/** @jest-environment ./testing/testEnvironment.cjs */

import { salesEvents, updateProductApiUrl } from '@qv/dralm-api'
import { useToastStore } from '@qv/mobile-ui/toast/toastStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ProductDetail } from '../productDetail/ProductDetail'
import { PromotionalProducts } from './PromotionalProducts'

/**
 * Set anew before each test; the helpers below read its origin when called, so they reach the
 * sandbox of the running test.
 */
let sandbox: TestSandbox
// The sandbox has to run first, as both the test content and the product API address depend on its
// origin.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
})
// Takes back the mocked clock even when a test has failed halfway, and returns the promise so that
// Jest waits for the sandbox to close.
afterEach(() => {
  jest.restoreAllMocks()
  return sandbox.close()
})

/**
 * The promotion is the stack's only route, as after a link, so nothing lies below it.
 * ProductsProducts needs no content here, only a name to navigate to. Without an identifier it
 * opens like a link that carries no key.
 */
const openPromotion = (identifier?: string) =>
  renderScreens(
    { PromotionalProducts, ProductsProducts: null, 'Product Detail': ProductDetail },
    { initialState: { routes: [{ name: 'PromotionalProducts', params: { identifier } }] } },
  )

/**
 * Sends changes to the sandbox's control address, so a screen sees them only with its next
 * request.
 */
const patch = (what: string, changes: object) =>
  fetch(`${sandbox.origin}/control/${what}`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(changes),
  })

/**
 * Gives an empty array instead of throwing when there are no cards, which lets a test expect none.
 */
const cards = () => screen.queryAllByTestId('product-card')

test('shows what a promotion offers, then that another one has nothing', async () => {
  const { container } = openPromotion('radiance-week')
  await screen.findByText('3 products')
  expect(cards()).toHaveLength(3)
  // New params reach the route that is already open, so this goes through the change of key in
  // PromotionalProducts and not through a second screen.
  act(() => container.setParams({ identifier: 'nobody' }))
  await screen.findByText('There is nothing here at the moment.')
  expect(cards()).toEqual([])
})

// Goes through three states: a sale that runs, one that ended while another promotion was open,
// and one that begins while the page stays open.
test('whoever comes back after a sale, or stays until it begins or ends, sees what products cost now', async () => {
  const changeSale = (changes: object) => patch('sales/TODAY', changes)
  // Cards without a sale price add nothing to the list, so three products can give two prices.
  const salePrices = () =>
    screen.queryAllByTestId('product-Card-WholeSalePrice').map(it => it.textContent)
  await changeSale({ retail: 50, products: ['Radiance'], startsIn: -60 })
  const { container } = openPromotion('radiance-week')
  await screen.findByText('3 products')
  expect(salePrices()).toEqual(['$31.00', '$27.00'])

  act(() => container.setParams({ identifier: 'nobody' }))
  await screen.findByText('There is nothing here at the moment.')
  await changeSale({ endsIn: -1 })
  // Read before the spy is set, because a mock that called Date.now itself would never return.
  // From here on the clock stands still, 60,000 milliseconds ahead.
  const now = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => now + 60_000)
  act(() => container.setParams({ identifier: 'radiance-week' }))
  // An offer that the sale had replaced
  await waitFor(() => expect(salePrices()).toEqual(['$45.90']))

  await changeSale({ startsIn: -60, endsIn: 600 })
  // The prices come from the sandbox, whose sale has just been changed; this event only tells the
  // open page that something is different. The mocked clock has not moved since the last step, so
  // it cannot be passing time that brings the new prices.
  const sale = { eventName: 'TODAY', startTime: 0, endTime: 1, markets: ['US'] }
  act(() => salesEvents.setActiveEvents([sale]))
  await waitFor(() => expect(salePrices()).toEqual(['$31.00', '$27.00']))
  // The active events live outside the screen, so they are emptied for whatever runs next.
  act(() => salesEvents.setActiveEvents([]))
})

// Opens without an identifier and with a null label, so the text must be the fallback built into
// the page.
test('never stays blank, also where the editors have written nothing', async () => {
  const entry = { no_products_label: null }
  await sandbox.control('content', { type: 'all_promo_landing_page', entry })
  openPromotion()
  await screen.findByText('No Products Available')
})

test('leads to a product, and back to the shop’s first page', async () => {
  const { container, routes } = openPromotion('radiance-week')
  await screen.findByText('3 products')
  // Counted from 0, so this is the second card, whose variant is 01110601.
  fireEvent.click(cards()[1] as HTMLElement)
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'Product Detail',
    params: { initialSku: '01110601', preventToast: true },
  })
  act(() => container.goBack())
  // The way back has no shop page to return to, as the promotion was the first route. The list
  // must then hold ProductsProducts alone, with the promotion gone.
  fireEvent.click(screen.getByTestId('pelto-header-back-btn'))
  expect(routes()).toEqual(['ProductsProducts'])
})

test('shows and opens the variant that the promotion names, and adds no other unasked', async () => {
  // Coral; Berry, which is sold out; and one that this market does not have
  const products = ['01411102', '01411403', '01421106']
  // Makes the promotion name three variants itself; the cards further down are expected in this
  // same order.
  await sandbox.control('content', {
    type: 'all_pelto_promotion',
    entry: { key: 'radiance-week', products },
  })
  // With nothing in stock and nothing on order, Berry must say so at the very start of its card
  // and have its button disabled.
  await patch('products/01411403', { inStock: 0, onOrder: 0 })
  const { container } = openPromotion('radiance-week')
  await screen.findByText('3 products')
  const [coral, berry, lipstick] = screen.getAllByTestId('product-card-wrapper')
  expect(coral?.textContent).toContain('Coral')
  expect(berry?.textContent).toMatch(/^Out of stock.*Berry/)
  const buttons = screen.getAllByTestId('product-add-to-cart-button')
  // getAttribute gives null where the attribute is missing, so null stands for a button that can
  // be pressed.
  expect(buttons.map(it => it.getAttribute('aria-disabled'))).toEqual([null, 'true', null])
  expect(lipstick?.textContent).not.toContain('Rosewood')
  // The third SKU is not available in this market, so the card names no shade and its button opens
  // a choice, with Rosewood in it, instead of adding one.
  fireEvent.click(buttons[2] as HTMLElement)
  await screen.findByRole('radio', { name: 'Rosewood' })
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  fireEvent.click(cards()[0] as HTMLElement)
  expect(container.getCurrentRoute()?.params).toMatchObject({ initialSku: '01411102' })
})

test('tells what has gone into the cart, from here or from a product’s page, and what has not', async () => {
  await shopIn(sandbox.origin, 'DE')
  const { container } = openPromotion('radiance-week')
  // Looks the buttons up again at each call, since the page may have rendered anew after coming
  // back, and takes the second one.
  const addSerum = async () =>
    fireEvent.click((await screen.findAllByTestId('product-add-to-cart-button'))[1] as HTMLElement)
  const told = () => screen.findByText('It’s in your cart.')
  // Hides the toast through its store; otherwise the next check could find the old toast and pass
  // without a new one.
  const forget = () => act(() => useToastStore.getState().hide())
  await addSerum()
  await told()
  forget()

  // Adds from the product's own page. The promotion stays mounted below it and shows the toast,
  // which the page was asked to leave out.
  fireEvent.click(cards()[1] as HTMLElement)
  fireEvent.click(await screen.findByTestId('add-to-offer'))
  await told()
  forget()
  act(() => container.goBack())

  // From here the cart answers with 500. The promotion's own hook merely logs a failure, so the
  // message expected below comes from elsewhere.
  await sandbox.control('faults', { path: '/cloud/cart', status: 500 })
  await addSerum()
  await screen.findByText('Error adding product to cart')
})

// One row for each of the two requests that the page makes in turn, as both must offer the same
// way to try again.
test.each([
  ['the texts', '/cms'],
  ['the products', '/products'],
])('asks for %s again when they have not come', async (_, path) => {
  // The fault stays until the DELETE below, which has to come before the button is pressed, or the
  // second attempt would fail as well.
  await sandbox.control('faults', { path, status: 503 })
  openPromotion('radiance-week')
  const again = await screen.findByTestId('error-screen-button')
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(again)
  await screen.findByText('3 products')
})

test('shows wholesale prices, where there are any, as soon as a distributor has signed in', async () => {
  // This is the second product. With a wholesale price of 0 it still shows a price, the $62.00 in
  // the middle of the list below.
  await patch('products/01110601', { wholesale: 0 })
  openPromotion('radiance-week')
  await screen.findByText('3 products')
  const signIn = (user: object) => act(() => useAuthStore.setState({ isAuthenticated: true, user }))
  expect(screen.queryAllByTestId('product-card-price')).toEqual([])
  // Nobody knows yet what they are.
  signIn({ name: 'Renée' })
  expect(screen.queryAllByTestId('product-card-price')).toEqual([])
  // The profile arrives after the name, while the page stays open. The prices are then read
  // without waiting, so they must appear with this very update.
  signIn({ name: 'Renée', user_profile: { beType: 'DIST' } })
  const prices = screen.getAllByTestId('product-card-price').map(it => it.textContent)
  expect(prices).toEqual(['$36.72', '$62.00', '$43.20'])
})
