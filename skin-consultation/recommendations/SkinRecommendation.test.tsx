/** @jest-environment ./testing/testEnvironment.cjs */
import { updateProductApiUrl } from '@qv/dralm-api'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ActionKind, type SkinProfile } from '../state/skinState'
import { skinDispatch } from '../state/skinStore'
import { SkinRecommendation } from './SkinRecommendation'

const service = '/cloud/recommendations'
let sandbox: TestSandbox
// Runs before each test, so that faults and request counts do not carry over from one to the next.
beforeEach(async () => {
  sandbox = await openTestAccount('customer2')
  await shopIn(sandbox.origin, 'US')
  await readTestContent(sandbox.origin)
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
})
afterEach(() => sandbox.close())

/**
 * Spoils one request to the service and leaves the next one alone, which is what lets a retry
 * succeed.
 */
const failure = { path: service, status: 500, times: 1 }
/**
 * Takes path and times from `failure` and replaces the rest. Called without an argument it leaves
 * `recommendations` undefined, so the result has nothing in it.
 */
const answer = (recommendations?: object) => ({
  ...failure,
  status: 200,
  body: { result: { recommendations } },
})

/** Who asks again has nothing to read meanwhile, so the products are there at once. */
async function openAfter(fault: object) {
  // Set before anything is rendered, because the page asks as soon as it opens. By the press on
  // the error button a fault with `times: 1` is used up.
  await sandbox.control('faults', fault)
  const app = renderScreens({ SkinRecommendation, Checkout: null, 'Native Checkout': null })
  fireEvent.click(await screen.findByTestId('error-screen-button'))
  await screen.findByTestId('recommendation-tab-nav')
  return app
}
const card = () => screen.findByTestId('product-card-list-item-cleanse-0')

// An answer with status 200 can still count as failed: the second and third cases have one without
// results.
test.each<[string, object]>([
  ['fails', failure],
  ['recommends nothing', answer()],
  ['leaves out the results', answer({ mySkinRoutine: {} })],
  ['cannot say what the products are', { ...failure, path: '/products', contains: 'productsById' }],
])('a service that %s is asked again', async (_, fault) => {
  await openAfter(fault)
  await card()
})

test('where nothing is sold for the answers, it says so', async () => {
  // `times` comes after the spread and replaces the 1, so the empty list outlasts one request. The
  // content fault below is what brings up the error page that `openAfter` waits for.
  await sandbox.control('faults', { ...answer({ mySkinRoutine: { results: [] } }), times: 2 })
  await openAfter({ ...failure, path: '/cms', contains: 'all_recommendation' })
  await screen.findByText(/no products for your answers/)
})

test('only other answers bring other products, and none while some are in view', async () => {
  const { container } = await openAfter(failure)
  const save = (payload: SkinProfile) =>
    act(() => skinDispatch({ type: ActionKind.skinProfileData, payload }))
  const asked = async () => (await sandbox.requests(service)).length
  save({})
  await card()
  const yourSkin = { questions: [{ id: 'skinType', answers: ['dry'] }] }
  save({ yourSkin })
  await card()
  // The failed request and its retry make two. The new answers have not added a third, because the
  // products are in view.
  expect(await asked()).toBe(2)
  act(() => container.navigate('Checkout'))
  // The copy has the same JSON as before, so it is leaving the page that brings the third request.
  save({ yourSkin: { ...yourSkin } })
  await waitFor(async () => expect(await asked()).toBe(3))
})

test('a product goes into the cart, and the way there opens', async () => {
  const { routes } = await openAfter(failure)
  const goToCart = screen.getByRole('button', { name: /go to cart/i })
  // With nothing in the cart this press leads nowhere; the same press after the product is in
  // leads to the checkout.
  fireEvent.click(goToCart)
  fireEvent.click(
    (await card()).querySelector('[data-testid=product-add-to-cart-button]') as Element,
  )
  await screen.findByText(/\(1\)/)
  expect(routes()).toEqual(['SkinRecommendation'])
  fireEvent.click(goToCart)
  expect(routes()).toEqual(['SkinRecommendation', 'Checkout'])
})
