/*
 * Asks a played server for the prices of three variants, merges the answers into them, and checks
 * both the prices and the number of requests sent.
 */
import { buildProductDetails } from '@qv/dralm-api/products/productDetails'
import { playServer } from '@qv/testing/playServer'
import { askVariantPrices } from './askPrices'
import { withAskedPrices } from './variantPrices'

const skus = ['01000001', '01000002', '01000003']
const { variants } = buildProductDetails({
  id: 'P',
  variants: skus.map(sku => ({ sku, variantLabel: sku, price: { retail: 50, wholesale: 40 } })),
})

/** Prices everything for whoever asks; one variant has no answer of its own. */
function playShop(unanswered?: string) {
  type Body = { variables: { id: string; okta: string | null } }
  return playServer(({ body }) => {
    const { id, okta } = (body as Body).variables
    // The product is loaded as "P", so a SKU matches only the later request for that variant
    // alone.
    if (id === unanswered) return { status: 404 }
    // None of these is the listed wholesale price of 40, so a 40 in a result means that the
    // variant was left as it was.
    const price = okta ? { retail: 45, wholesale: 30 } : { retail: 48, wholesale: 38 }
    const points = { wholesale: { pv: 20 } }
    const productDataSource = { source: 'maralt' }
    const priced = skus.map(sku => ({ sku, price, points }))
    return { data: { data: { productById: { id: 'P', variants: priced, productDataSource } } } }
  })
}

const ask = (token: string) =>
  askVariantPrices('P', variants, { market: 'US', language: 'en', configEnv: 'prod' }, token)

// A visitor needs one request, the product itself; a person needs that and one for each variant,
// so 4. With no answer for the second, the third keeps 40 too, though it was answered.
test.each([
  ['a visitor', '', undefined, 1, [38, 38, 38]],
  ['a person', 'token', undefined, 4, [30, 30, 30]],
  ['a person, up to a missing answer', 'token', skus[1], 4, [30, 40, 40]],
])('a page asks no more than it needs for %s', async (_, token, unanswered, count, wholesale) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const sent = playShop(unanswered)
  const priced = withAskedPrices(variants, await ask(token))
  expect(priced.map(({ wholeSalePrice }) => wholeSalePrice)).toEqual(wholesale)
  expect(sent).toHaveLength(count)
})
