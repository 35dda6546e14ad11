/** @jest-environment ./testing/testEnvironment.cjs */

import { updateProductApiUrl } from '@qv/dralm-api'
import { settings } from '@qv/services/settings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen } from '@testing-library/react'
import { Products } from './Products'

let sandbox: TestSandbox

/** The test's browser lays nothing out, and a list draws only what is in view. */
beforeAll(() => {
  // Set on the prototype, so that each element reports 390 by 300 and the list has room to draw
  // cards.
  for (const [name, value] of Object.entries({ clientWidth: 390, clientHeight: 300 }))
    Object.defineProperty(HTMLElement.prototype, name, { configurable: true, value })
})

beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // The sandbox's address is known only once it has started, so the gateway and the product
  // service are pointed at it here, before a test draws the shop.
  settings.gateways.prod = `${sandbox.origin}/cloud`
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
})
afterEach(() => sandbox.close())

const openShop = () => renderScreens({ Products, 'Product Detail': null })
const firstCard = () => screen.findByTestId('productPressed-0')

// The member price 319.20 is 80% of 399.00. The patterns end with `$`, so points after the price
// would fail each row but the distributor's.
test.each([
  ['a visitor', undefined, /399\.00$/],
  ['a customer', { beType: 'CUST' }, /399\.00$/],
  ['somebody whose type is not known yet', {}, /399\.00$/],
  ['a preferred customer', { beType: 'PREF' }, /319\.20$/],
  ['a distributor', { beType: 'DIST' }, /319\.20PV: 191\.52$/],
] as const)('%s sees the prices that count for them', async (_, user_profile, price) => {
  // An empty profile still counts as signed in; only the visitor's `undefined` leaves the store
  // alone.
  if (user_profile) useAuthStore.setState({ isAuthenticated: true, user: { user_profile } })
  openShop()
  expect((await firstCard()).textContent).toMatch(price)
})

test('a product opens on its own page', async () => {
  const { container } = openShop()
  fireEvent.click(await firstCard())
  // The feed hands over a SKU, which travels as `productId`.
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'Product Detail',
    params: { productId: '01908001' },
  })
})

// One answer has a list with no items, the other lacks the list itself; both must end in the error
// screen.
test.each([
  ['without an entry for the page', { result: { items: [] } }],
  ['after an empty answer', {}],
])('%s there is a way to ask again', async (_, data) => {
  const body = { data }
  await sandbox.control('faults', { path: '/cms', contains: 'FetchAllProductsPage', body })
  openShop()
  const again = await screen.findByTestId('error-screen-button')
  // The title stands outside the page body, so it is there even though no entry supplied one.
  screen.getByRole('heading', { name: 'Products', level: 1 })
  // Lifted before the press, or the second request would get the same empty answer.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(again)
  await firstCard()
})

test.each([
  [404, 'Something went wrong', '/QV/US/images/pelto2/error/404.png'],
  [401, 'You’re signed out', '/pictures/error-signed-out.svg'],
  [503, 'Back in a moment', '/pictures/error-maintenance.svg'],
])(
  'what the editors say about a failure %i stands in the shop’s place',
  async (status, title, file) => {
    // The editors' entry brings no picture of its own, yet exactly one that fits the status must
    // be shown.
    const entry = { error_types: [{ error_imageConnection: null }] }
    await sandbox.control('content', { type: 'all_pelto_error_page', entry })
    // Only the product service fails. The page's own content arrives, so the error appears inside
    // the feed.
    await sandbox.control('faults', { path: '/products', status })
    openShop()
    await screen.findByRole('heading', { name: title })
    // Compares paths alone, whatever host the pictures come from.
    const pictures = [...document.querySelectorAll('img')].map(({ src }) => new URL(src).pathname)
    expect(pictures).toEqual([file])
  },
)
