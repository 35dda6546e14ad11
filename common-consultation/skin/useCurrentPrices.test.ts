/** @jest-environment ./testing/testEnvironment.cjs */
import { updateProductApiUrl } from '@qv/dralm-api'
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, renderHook, waitFor } from '@testing-library/react'
import { loadProductContent } from './loadProductContent'
import { useCurrentPrices } from './useCurrentPrices'

const sku = '01108901'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'GB')
  // Pointed at the sandbox before anything is loaded, so the first prices and the later ones are
  // asked of the same place.
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
})
afterEach(() => {
  // The active events belong to a shared object and would outlast the test. Emptying them can make
  // a hook that is still mounted render again, hence `act`.
  act(() => salesEvents.setActiveEvents([]))
  return sandbox.close()
})

test('recommended products get the prices of a sale that has begun since, and others in their place theirs', async () => {
  const otherRecommendations = { results: [{ sku }] }
  // Loaded while no sale is set, so these products carry the prices from before it.
  const products = await loadProductContent({
    result: { recommendations: { otherRecommendations } },
  })
  salesEvents.setActiveEvents([
    { eventName: 'EVENING_HOUR', startTime: 0, endTime: 1, markets: ['GB'] },
  ])
  const { result, rerender } = renderHook(useCurrentPrices, { initialProps: products })
  const prices = () => result.current[sku]?.variants[0]
  // Right after the first render the hook still hands back what it was given; the new prices
  // arrive later.
  expect(prices()?.retailPrice).toBe(prices()?.retailPriceOriginal)
  await waitFor(() =>
    expect(prices()?.retailPrice).toBeLessThan(prices()?.retailPriceOriginal ?? 0),
  )
  expect(prices()?.PId).toBe(products[sku]?.id)

  // Other products make the stored prices void at once: they were fetched for the earlier object,
  // so the empty one comes back as it is.
  rerender({})
  expect(result.current).toEqual({})
})
