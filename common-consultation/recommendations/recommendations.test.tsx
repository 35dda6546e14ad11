/** @jest-environment ./testing/testEnvironment.cjs */

import type { Product } from '@qv/dralm-api/products/Product'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { RecommendedFocusProducts } from './RecommendedFocusProducts'
import { RecommendedSkinRoutineProducts } from './RecommendedSkinRoutineProducts'
import {
  type RecommendationSettings,
  RecommendationSettingsContext,
} from './recommendationSettings'
import { SkinRecommendationLanding } from './SkinRecommendationLanding'

/**
 * Stands both in the routine and among the other recommendations, so the landing, routine and
 * focus tests can all press it.
 */
const serum = '01110601'

/**
 * The title equals the SKU, so the tests can recognise a card by its text. A quantity of 0 gives a
 * product that cannot be added.
 */
const aProduct = (sku: string, availableQuantity = 5): Product => ({
  id: `product ${sku}`,
  isSelected: false,
  variants: [
    {
      PId: `product ${sku}`,
      ID: sku,
      key: sku,
      sku,
      Title: sku,
      Brand: 'Radiance',
      Image: '',
      type: 'variants',
      status: { status: 'sellable' },
      availableQuantity,
      bundleProducts: [],
    },
  ],
})

/**
 * "unknown" from the answer is missing in `productContent`, and "what" is missing in
 * `focusAreaData`, which covers SKUs and concerns that cannot be resolved. `onPressCard` is one
 * mock for all tests here.
 */
const shared = {
  productContent: { [serum]: aProduct(serum), mask: aProduct('mask', 0), mist: aProduct('mist') },
  focusAreaData: [
    { key: 'acne', name: 'Blemishes' },
    { key: 'eyes', name: 'Eye area' },
  ],
  onPressCard: jest.fn(),
}
/**
 * The second ranking label is empty, so the second card has to fall back to its number.
 */
const texts = {
  routine_steps: { cleanse: 'Cleanse', treat: 'Treat' },
  ranking_labels: ['Best', ''],
  more_recommendation_title: 'More',
}
/**
 * The three steps differ on purpose: "tone" has no products, "cleanse" starts with a SKU without
 * content, and "treat" has nothing but such a SKU.
 */
const answer = {
  result: {
    recommendations: {
      mySkinRoutine: {
        results: [
          { step: 'tone', products: [] },
          {
            step: 'cleanse',
            products: [
              { sku: 'unknown' },
              { sku: serum, concerns: ['eyes', 'what', 'acne'] },
              { sku: 'mask', concerns: [] },
            ],
          },
          { step: 'treat', products: [{ sku: 'unknown' }] },
        ],
      },
      byFocus: { results: [{ focus: 'acne', products: ['mist', 'mask'] }] },
      otherRecommendations: { results: [{ sku: serum, concerns: ['acne'] }] },
    },
  },
}

let sandbox: TestSandbox
// The sandbox has to run first, because `shopIn` needs its origin. Each test gets a new one.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'US')
})
afterEach(() => sandbox.close())

/** The texts of a card in a row, and whether it can be added */
function card(index: string) {
  // The index joins the step or focus key and the place in the answer. The SKU without content
  // keeps its place 0, so the serum is "cleanse-1".
  const item = within(screen.getByTestId(`product-card-list-item-${index}`))
  const button = item.getByRole('button', { name: 'Add to cart' })
  return {
    text: item.getByTestId('card').textContent,
    canBeAdded: button.getAttribute('aria-disabled') !== 'true',
    item,
    button,
  }
}

/** What monitoring was told of presses: event, action, and what else tells them apart */
const presses = () =>
  bench.calls('rum').flatMap(({ args: [name, attributes] }) => {
    // Other calls to monitoring are left out, so the exact comparisons below see recommendation
    // events alone.
    if (!String(name).startsWith('skinV')) return []
    // `date` and two more attributes are taken out, and the rest is reduced to its values. The
    // expected rows therefore depend on the order in which the attributes were set.
    const { eventType, event, date, ...rest } = attributes as Record<string, unknown>
    return [[name, ...Object.values(rest)]]
  })

test('The routine numbers its steps, ranks what there is to see, and fills the cart', async () => {
  renderScreens({
    Page: (
      <RecommendedSkinRoutineProducts data={answer} recommendationProductData={texts} {...shared} />
    ),
  })
  const page = screen.getByTestId('recommended-skin-routine-products-container')
  // "tone" gets no number. "Treat" is counted as 2 although no card follows it, which the "$"
  // right after it checks.
  expect(page.textContent).toMatch(/^1Cleanse.*2Treat$/)
  const first = card('cleanse-1')
  first.item.getByText('Eye area, Blemishes')
  expect(first).toMatchObject({ text: expect.stringMatching(/^Best/), canBeAdded: true })
  // The mask shows "2" in place of its empty label, and its quantity of 0 disables the button.
  expect(card('cleanse-2')).toMatchObject({ text: expect.stringMatching(/^2/), canBeAdded: false })

  // The order of these two presses is the order of the rows expected below.
  fireEvent.click(first.button)
  fireEvent.click(first.item.getByTestId('card'))
  expect(shared.onPressCard).toHaveBeenCalledWith(serum)
  const list = 'RecommendedSkinRoutineProducts'
  expect(presses()).toEqual([
    ['skinV2RecommendationAddToCart', 'custom', list, serum, 'My Skin Routine'],
    ['skinV2ProductCardClick', 'custom', list, serum, 'My Skin Routine'],
  ])
  // The cart request goes out some time after the press, so the sandbox is asked again until the
  // SKU turns up.
  await waitFor(async () =>
    expect(JSON.stringify(await sandbox.requests('/cloud/cart'))).toContain(serum),
  )
})

test('the landing has one product for each step that there is something to show of', () => {
  const showAll = jest.fn()
  renderScreens({
    Page: (
      <SkinRecommendationLanding
        data={answer}
        skinRecommendationData={texts}
        setIsMore={showAll}
        {...shared}
      />
    ),
  })
  const list = screen.getByTestId('recommended-skin-top-products-container')
  expect(list.textContent).toMatch(/^1Cleanse01110601/)
  // The default settings fold the focus areas up below the card, so they are opened before their
  // names are looked for.
  fireEvent.click(screen.getByTestId('skin-top-recommended-product-focus-addressed-1'))
  within(list).getByText('Eye area, Blemishes')
  fireEvent.click(within(list).getByRole('button', { name: 'Add to cart' }))
  fireEvent.click(screen.getByTestId('skin-recommendation-landing-view-more-btn'))
  expect(showAll).toHaveBeenCalledWith(true)
  // The visit comes first and exactly once. A second render of the landing would add another row
  // and fail this comparison.
  expect(presses()).toEqual([
    ['skinV2TopRecommendedProducts', 'custom', 'SkinRecommendationLanding'],
    ['skinV2RecommendationAddToCart', 'custom', 'TopRecommendedProducts', serum, 'Top Products'],
  ])
})

/**
 * Differs from the default settings in all values that those set, so the same list must look and
 * report differently.
 */
const other: RecommendationSettings = {
  events: 'skinV3',
  // Gives actions such as "RecommendedFocusProducts-AddToCartClicked", where the default settings
  // lead to "custom".
  actionOf: (list, press) => `${list}-${press}`,
  moreButton: 'outlined',
  ranksByFocus: true,
  wideCard: { hasBrand: true, concerns: 'band' },
}

/**
 * Shared by the two tests below, so the context around it is all that differs between them.
 */
const byFocus = (
  <RecommendedFocusProducts data={answer} skinRecommendationData={texts} {...shared} />
)

test('Products by focus have no ranks, and further ones say nothing of what they are good for', () => {
  renderScreens({ Page: byFocus })
  screen.getByRole('heading', { name: 'Blemishes' })
  // The text starts with the product's title, so no "Best" stands before it even though `texts`
  // has ranking labels.
  expect(card('acne-0').text).toMatch(/^mist/)
  const further = screen.getByTestId('skin-more-recommended-product')
  expect(further.textContent).toMatch(/^01110601/)
  fireEvent.click(within(further).getByTestId('card'))
  expect(presses()).toEqual([
    ['skinV2ProductCardClick', 'custom', 'RecommendedFocusProducts', serum, 'By Focus'],
  ])
})

test('Another consultation has ranks, what a product is good for, and events of its own', () => {
  renderScreens({
    Page: <RecommendationSettingsContext value={other}>{byFocus}</RecommendationSettingsContext>,
  })
  // With `ranksByFocus` the first label now precedes the same product.
  expect(card('acne-0').text).toMatch(/^Bestmist/)
  const further = screen.getByTestId('skin-more-recommended-product')
  // The band puts the focus area above the card, and `hasBrand` adds the brand before the title,
  // hence this order.
  expect(further.textContent).toMatch(/^BlemishesRadiance01110601/)
  fireEvent.click(within(further).getByRole('button', { name: 'Add to cart' }))
  const list = 'RecommendedFocusProducts'
  expect(presses()).toEqual([
    ['skinV3RecommendationAddToCart', `${list}-AddToCartClicked`, list, serum, 'By Focus'],
  ])
})
