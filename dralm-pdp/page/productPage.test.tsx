/*
 * Tests the product page as a whole, from the answers it receives to the offer it hands over. Two
 * sources are played: an Apollo link gives the product the page opens with, and the play server
 * answers the other requests, such as those for current prices. Each test opens the page with its
 * own answers, presses controls by their accessible names and reads texts by test id. Offers
 * handed over are collected in `added`, and adding stays unfinished until the test ends it.
 */
import { ApolloLink } from '@apollo/client'
import { ServerError } from '@apollo/client/errors'
import type { ServiceProductDetails } from '@qv/dralm-api/products/productDetails'
import { useSalesEventStore } from '@qv/dralm-api/salesEvents/salesEvents'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { playServer } from '@qv/testing/playServer'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { of, throwError } from 'rxjs'
import { Index, type Offer } from '../index'

const sellable = { status: 'sellable' }
/**
 * The given fields are spread last and replace whole values, so `price: {}` removes both prices.
 * Tests that want prices from the server pass a `pricingJson` with an empty `prices` instead.
 */
const aVariant = (sku: string, fields: object = {}) => ({
  sku,
  title: `Lipstick ${sku}`,
  variantLabel: sku,
  price: { retail: 20, wholesale: 15 },
  availableQuantity: 5,
  status: sellable,
  pricingJson: '{"retail":{},"wholesale":{}}',
  ...fields,
})

/** Answers the page's question for its product; the last one stays. */
let answers: (ServiceProductDetails | null | Error)[] = []
const client = createProductClient('https://products')
// Replaces the link that would use the network, so this client never calls its address.
client.setLink(
  new ApolloLink(() => {
    const answer = answers.length > 1 ? answers.shift() : answers[0]
    // An Error makes the request fail, whereas null is a successful reply without a product.
    return answer instanceof Error
      ? throwError(() => answer)
      : of({ data: { productById: answer } } as ApolloLink.Result)
  }),
)

const added: Offer[] = []
/**
 * Replaced at each adding by the function that ends that adding.
 */
let endAdding: () => void = () => {}
const goBack = jest.fn()

/**
 * Member pricing is off, so a variant from `aVariant` costs its retail price of 20.
 */
async function open(sku: string, ...given: typeof answers) {
  answers = given
  const page = (
    <Index
      sku={sku}
      market="US"
      language="en"
      client={client}
      locationURL="https://site"
      isMemberPricing={false}
      showquicksharebutton={false}
      onBackButtonPress={goBack}
      onAddToOfferPress={offer => {
        added.push(offer)
        return new Promise<void>(resolve => {
          endAdding = resolve
        })
      }}
    />
  )
  renderScreens({ 'Product Detail': page })
  // Lets the first answer and the updates it causes settle before the test looks at the page.
  await act(async () => {})
}

/**
 * The query throws when nothing matches, and a string has to match the full name, so pressing "Add
 * To Cart $40.00" also checks the total on the button.
 */
const press = (name: string | RegExp, role = 'button') =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })))
/**
 * Undefined means that the element is not on the page.
 */
const text = (id: string) => screen.queryByTestId(id)?.textContent

beforeEach(() => {
  added.length = 0
  goBack.mockReset()
  for (const level of ['log', 'info', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // Unless a test plays its own server, these requests get a 404 and the page has to manage with
  // the product it was given.
  playServer(() => ({ status: 404 }))
})
// True replaces the whole state instead of merging, so one test's sign-in does not reach the next.
afterEach(() => useAuthStore.setState(useAuthStore.getInitialState(), true))

test('opens on the variant that was asked for, and adds it once for two quick presses', async () => {
  await open('B', { id: 'P', variants: [aVariant('A'), aVariant('B'), aVariant('C')] })
  expect(text('product-name')).toBe('Lipstick B')
  await press('Quantity: 2')
  await press('Add To Cart $40.00')
  // The first adding has not ended yet, so this press must not add again. The expectation below
  // checks the length of the list too.
  await press('Add To Cart $40.00')
  expect(added).toMatchObject([{ item: { sku: 'B', type: 'variants' }, quantity: 2 }])
  await act(async () => endAdding())
  await press('Add To Cart $40.00')
  expect(added).toHaveLength(2)
})

test('what is sold out or not sold here can be looked at, but not bought', async () => {
  const gone = aVariant('gone', { availableQuantity: 0 })
  const oversold = aVariant('oversold', { availableQuantity: -2 })
  const uncounted = aVariant('uncounted', { availableQuantity: null })
  const abroad = aVariant('abroad', { status: { status: 'inactive' } })
  await open('A', { id: 'P', variants: [aVariant('A'), gone, oversold, uncounted, abroad] })
  // Zero, a negative number and an unknown quantity all count as out of stock.
  for (const name of ['gone', 'oversold', 'uncounted']) {
    await press(name, 'radio')
    expect(text('out-of-stock')).toBe('Out Of Stock')
    await press('Add To Cart $20.00')
  }

  // This one has stock but is not sold here. Choosing it shows its details and an alert to
  // dismiss; trying to add it brings the alert back.
  await press('abroad', 'radio')
  expect(text('product-name')).toBe('Lipstick abroad')
  await press('Ok')
  await press('Add To Cart $20.00')
  screen.getByRole('heading', { name: 'Product Unavailable' })
  expect(added).toEqual([])
  cleanup()

  // With another variant for sale, asking for the unsold one gives a message on opening. When it
  // is the only variant, the page opens without the alert.
  await open('abroad', { id: 'P', variants: [aVariant('A'), abroad] })
  screen.getByText(/^The option you were looking for is not sold/)
  cleanup()
  await open('abroad', { id: 'P', variants: [abroad] })
  expect(screen.queryByRole('heading', { name: 'Product Unavailable' })).toBeNull()
})

test('what is free says so, alone and in a set, and what has no price says nothing', async () => {
  const free = { price: { retail: 0, wholesale: 0 } }
  await open('free', {
    id: 'P',
    variants: [aVariant('free', free), aVariant('none', { price: {} })],
  })
  expect(text('retail-price')).toBe('$0.00')
  screen.getByRole('button', { name: 'Add To Cart $0.00' })
  await press('none', 'radio')
  // A missing price must not turn into $0.00 anywhere on the page.
  expect(screen.queryByText(/\$/)).toBeNull()
  screen.getByRole('button', { name: 'Add To Cart' })
  cleanup()

  const part = {
    isMandatory: true,
    quantity: 1,
    product: { id: 'gift', variants: [aVariant('gift', free)] },
  }
  const bundle = { type: 'kit', price: { retail: 30, wholesale: 20 }, kitProducts: [part] }
  // The set itself costs 30, so the one "$0.00" found has to belong to the free part.
  await open('set', { id: 'set', title: 'Care set', bundle })
  screen.getByText('$0.00')
})

test('a bundle has the price of the latest choice, also when an older answer comes later', async () => {
  const part = (title: string, ...variants: { sku: string }[]) => ({
    isMandatory: true,
    quantity: 1,
    product: { id: title, title, variants },
  })
  const bundle = {
    type: 'bundle',
    status: sellable,
    availableQuantity: 5,
    price: { retail: 30, wholesale: 20 },
    kitProducts: [
      part('Gel', aVariant('G1'), aVariant('G2', { availableQuantity: 0 })),
      part('Soap', aVariant('S')),
    ],
  }
  const productDataSource = { source: 'maralt', apiBaseUrl: 'https://commerce' }
  const priced = (retail: number) => ({
    data: { totalValue: { priceFacets: { 'Regular Price': { 'Regular Price': retail } } } },
  })
  /** The questions for the bundle's price, with the SKUs in it */
  const questions: { skus: string[]; answer: (retail: number) => void }[] = []
  playServer(({ url, body }) => {
    if (!url.includes('/promotions'))
      return { data: { data: { productById: { id: 'set', bundle, productDataSource } } } }
    const { productId, skus } = body as { productId: string; skus: { skuId: string }[] }
    // Only the questions for the set are held back; others get a price at once.
    if (productId !== 'set') return priced(1)
    // Stays pending until the test answers it, which lets the test choose the order of the
    // answers.
    return new Promise(resolve => {
      const answer = (retail: number) => resolve(priced(retail))
      questions.push({ skus: skus.map(({ skuId }) => skuId), answer })
    })
  })
  const answer = async (index: number, retail: number) => {
    // The question may not have been asked yet, so this waits for it before answering.
    await waitFor(() => expect(questions.length).toBeGreaterThan(index))
    await act(async () => questions[index]?.answer(retail))
  }
  const expectPrice = (price: string) => waitFor(() => expect(text('retail-price')).toBe(price))

  await open('set', { id: 'set', title: 'Care set', bundle })
  await answer(0, 28)
  await expectPrice('$28.00')
  await press('Quantity: 2')
  await press('Quantity: 3')
  // Question 1, for a quantity of 2, stays unanswered. The answer is a total for three, and the
  // page shows the price of one: 75 / 3 = 25.
  await answer(2, 75)
  await expectPrice('$25.00')

  await press('G2', 'radio')
  expect(text('out-of-stock')).toBe('Out Of Stock')
  await press('G1', 'radio')
  expect(text('out-of-stock')).toBeUndefined()
  // The latest question is answered first: 78 / 3 = 26. The older answer of 99, for the set with
  // G2, would show $33.00 if it were taken.
  await answer(4, 78)
  await answer(3, 99)
  await expectPrice('$26.00')
  expect(questions.map(({ skus }) => skus)).toEqual([
    ['G1', 'S'],
    ['G1', 'S'],
    ['G1', 'S'],
    ['G2', 'S'],
    ['G1', 'S'],
  ])

  // The button and the item in the cart carry the total for all three, not the price of one.
  await press('Add To Cart $78.00')
  expect(added).toMatchObject([
    { item: { sku: 'set', retailPrice: 78, type: 'bundle' }, quantity: 3 },
  ])
})

test('who signs in while prices are on their way gets their own', async () => {
  const endFirst: (() => void)[] = []
  playServer(({ url, body }) => {
    if (!url.includes('/product/')) return { status: 404 }
    const { okta } = (body as { variables: { okta?: string } }).variables
    const answer = (retail: number) => {
      const price = { retail, wholesale: 1 }
      const variants = [{ sku: 'A', price, points: { wholesale: { pv: 1 } } }]
      const productDataSource = { source: 'maralt' }
      return { data: { data: { productById: { id: 'P', variants, productDataSource } } } }
    }
    // A question with a token gets 17 and a later one without gets 18. The very first is held back
    // and ends with 19, so the price shown tells which answer was used.
    if (okta || endFirst.length > 0) return answer(okta ? 17 : 18)
    return new Promise(resolve => endFirst.push(() => resolve(answer(19))))
  })
  await open('A', { id: 'P', variants: [aVariant('A', { pricingJson: '{"prices":{}}' })] })
  // The price is still being asked for, so this press must add nothing; the list at the end holds
  // only the offer at 17.
  await press('Add To Cart $20.00')
  await act(async () =>
    useAuthStore.setState({
      isAuthenticated: true,
      getAccessToken: async () => ({ token: 'own' }),
    }),
  )
  await waitFor(() => expect(text('retail-price')).toBe('$17.00'))
  // The answer from before the sign-in arrives last and must not replace the member's own price.
  await act(async () => endFirst.forEach(end => void end()))
  await press('Add To Cart $17.00')
  expect(added).toMatchObject([{ item: { retailPrice: 17 } }])
})

test('a sale of one variant leaves the others the price that is asked for', async () => {
  const points = { wholesale: { pv: 1 } }
  const variants = ['A', 'B'].map(sku => ({ sku, price: { retail: 20, retailSales: 17 }, points }))
  const productDataSource = { source: 'maralt' }
  playServer(() => ({ data: { data: { productById: { id: 'P', variants, productDataSource } } } }))
  // The event's name matches the key "Glow" in the pricing of A, which gives A its price of 12. B
  // has no such entry and takes the 17 from the server.
  act(() =>
    useSalesEventStore.setState({
      activeEvents: [{ eventName: 'Glow', startTime: 0, endTime: 1, markets: ['US'] }],
    }),
  )
  const pricingJson = '{"retail":{"Glow":{"price":12}},"wholesale":{}}'
  const asked = aVariant('B', { pricingJson: '{"prices":{}}' })
  await open('A', { id: 'P', variants: [aVariant('A', { pricingJson }), asked] })
  await press('B', 'radio')
  await waitFor(() => expect(text('wholeSale-price')).toBe('$17.00'))
  // The server's answer lists A at 17 too, so this checks that it has not replaced the sale price.
  await press('A', 'radio')
  expect(text('wholeSale-price')).toBe('$12.00')
})

test('a refusal is reported once with its reason, and can be left, and tried again', async () => {
  const refusal = new ServerError('Status 400', {
    response: { status: 400 } as Response,
    bodyText: '{"errors":[{"message":"Cannot query field"}]}',
  })
  // Spying again on a method that is already spied on returns the same mock, so calls from earlier
  // tests could still be counted.
  jest.mocked(console.error).mockClear()
  // One answer for each attempt: a refusal, then no product, then the product.
  await open('A', refusal, null, { id: 'P', variants: [aVariant('A')] })
  await press('Go back')
  expect(goBack).toHaveBeenCalledTimes(1)
  await press('REFRESH')
  expect(text('dralm-error-description')).toMatch('no products are available')
  await press('REFRESH')
  expect(text('product-name')).toBe('Lipstick A')
  const place = { id: 'A', market: 'US', language: 'en' }
  const reports = jest.mocked(console.error).mock.calls.map(([, context]) => context)
  // A single entry shows that the empty second answer was not reported as an error. The reason in
  // brackets comes from the body of the refusal.
  expect(reports).toEqual([{ ...place, error: 'Status 400 (Cannot query field)' }])
})
