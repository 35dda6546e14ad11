/** @jest-environment ./testing/testEnvironment.cjs */
import { updateProductApiUrl } from '@qv/dralm-api'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { settings } from '@qv/services/settings'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { ProductFeed, type ProductFeedProps } from './ProductFeed'

/**
 * Started anew for each test, so faults set in one do not reach the next.
 */
let sandbox: TestSandbox
const opened = jest.fn()

/** The test's browser lays nothing out, and a list draws only what is in view. */
beforeAll(() => {
  const sizes = { clientWidth: 390, clientHeight: 300 }
  for (const [name, value] of Object.entries(sizes))
    Object.defineProperty(HTMLElement.prototype, name, { configurable: true, value })
})

beforeEach(async () => {
  opened.mockClear()
  // The sandbox has to run first, because both addresses below are built from its origin.
  sandbox = await startTestSandbox()
  settings.gateways.test = `${sandbox.origin}/cloud`
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
})
afterEach(() => sandbox.close())

/**
 * The props of a test come last and win over the defaults. Each call also makes a new search
 * client, so a rerender hands the feed another one.
 */
const feed = (props: ProductFeedProps = {}) => (
  <ProductFeed
    market="US"
    ApolloClientForSearch={createProductClient(`${sandbox.origin}/search/graphql`)}
    onProductCardClick={opened}
    allowMultiselection={false}
    {...props}
  />
)

/**
 * The async act waits for promises that the click sets off. The button has to be there already,
 * since getByRole does not wait; `first` does.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })))
const first = () => screen.findByTestId('productPressed-0')

test('Each market has its own price for a product, there and back', async () => {
  const { rerender } = render(feed({ isMemberPricing: false, currencyVal: '$' }))
  expect(await first()).toHaveProperty('textContent', expect.stringContaining('$399.00'))
  // A rerender keeps the same feed, so the new price shows that a change of market loads the
  // products again.
  rerender(feed({ isMemberPricing: false, currencyVal: '€', market: 'DE', language: 'de' }))
  expect(await first()).toHaveProperty('textContent', expect.stringContaining('€379.00'))
  rerender(feed({ isMemberPricing: false, currencyVal: '$' }))
  expect(await first()).toHaveProperty('textContent', expect.stringContaining('$399.00'))
})

test('The cards that are in view follow a sign-in', async () => {
  const { rerender } = render(feed({ isMemberPricing: false, showPV: false }))
  // The end anchor proves that nothing follows the price, so no points are shown before the
  // sign-in.
  expect((await first()).textContent).toMatch(/\$399\.00$/)
  // Neither prop is among those that restart the feed. The cards have to change from the new props
  // alone.
  rerender(feed({ isMemberPricing: true, showPV: true }))
  expect((await first()).textContent).toMatch(/\$319\.20PV: 191\.52$/)
})

test('When the product service is down, the page says so and loads again', async () => {
  await sandbox.control('faults', { path: '/products', status: 500 })
  render(feed())
  await screen.findByText('Go back to previous page')
  // The fault has to go before the press, or the new try would fail as well.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  await press(/refresh/i)
  await first()
})

test('Without a network, the page says that', async () => {
  // The dropped request gives the feed its error; the state of the network then decides which page
  // stands for it.
  await sandbox.control('faults', { path: '/products', drop: true })
  bench.network(false)
  render(feed())
  await screen.findByText('No Internet Detected')
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  bench.network(true)
  await press('Try Again')
  await first()
})

test('A list whose other products fail says so, and gets them when asked again', async () => {
  // The list's end is in view from the start, so the page after the first one is asked for at once.
  await sandbox.control('faults', { path: '/products', contains: '"skip":2', status: 500 })
  // With two products a page, the second request skips 2, which is what the fault above looks for.
  // The first page therefore loads and only the next one fails.
  render(feed({ setProductsLimit: 2, setLazyLoadProductsLimit: 2 }))
  await screen.findByText('The other products did not load.')
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  await press('Try again')
  // Places count from 0, so this is the first product of the second page.
  await screen.findByTestId('productPressed-2')
  expect(screen.queryByText('The other products did not load.')).toBeNull()
})

test('A search takes the place of the feed until it is cancelled', async () => {
  render(feed())
  // Kept to prove that cancelling brings back the very same first card, not just any list.
  const before = (await first()).textContent
  const field = screen.getByRole('searchbox')
  await act(async () => void fireEvent.input(field, { target: { value: 'shampoo' } }))
  await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }))
  await screen.findByText('"shampoo"')
  expect((await first()).textContent).toMatch(/shampoo/)
  await press(/cancel/i)
  expect((await first()).textContent).toBe(before)
})

test('A size whose number was typed shows and opens, whatever was chosen before', async () => {
  render(feed())
  await first()
  // Waits for the quoted term before the card, since a card of the list before would satisfy
  // `first` by itself.
  const search = async (value: string) => {
    const field = screen.getByRole('searchbox')
    await act(async () => void fireEvent.input(field, { target: { value } }))
    await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }))
    await screen.findByText(`"${value}"`)
    await first()
  }
  // Reads the card anew at each call, because a new search may replace the element.
  const choice = () => screen.getByTestId('selectOption-0').textContent
  const choose = async (size: string) => {
    await act(async () => void fireEvent.click(screen.getByTestId('selectOption-0')))
    await act(async () => void fireEvent.click(screen.getByRole('radio', { name: size })))
    await press('OK')
  }
  await search('radiance serum')
  await choose('30 ml')

  // Typing the number of the 50 ml size outranks the 30 ml chosen before, both in what the card
  // shows and in what it opens.
  await search('01110602')
  expect(choice()).toBe('50 ml')
  await act(async () => void fireEvent.click(await first()))
  expect(opened).toHaveBeenCalledWith('01110602')

  // The typed number did not overwrite the earlier choice: the plain term shows 30 ml again.
  await search('radiance serum')
  expect(choice()).toBe('30 ml')
  await search('serum 01110602')
  // After a search that contains a number the user can still pick another size, and that pick
  // holds until the number is searched again.
  await choose('30 ml')
  expect(choice()).toBe('30 ml')
  await search('01110602')
  expect(choice()).toBe('50 ml')

  // One that has no name cannot be chosen. The page of its product says so.
  await search('radiance sheet mask')
  await choose('5 pc.')
  await search('01111403')
  await act(async () => void fireEvent.click(await first()))
  expect(opened).toHaveBeenLastCalledWith('01111403')
  // Picking 5 pc. anew, after its sibling's number was typed, makes the card open 01111402 instead
  // of 01111403.
  await choose('5 pc.')
  await act(async () => void fireEvent.click(await first()))
  expect(opened).toHaveBeenLastCalledWith('01111402')
})

test('A search that fails says so, and looks again', async () => {
  render(feed())
  await first()
  // Set only after the feed has opened, and for the search path alone, so the products are there
  // and just the search fails.
  await sandbox.control('faults', { path: '/search', status: 500 })
  const field = screen.getByRole('searchbox')
  await act(async () => void fireEvent.input(field, { target: { value: 'serum' } }))
  await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }))
  await screen.findByText('That did not work. Please try again.')
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  await press('Try again')
  expect(await first()).toHaveProperty('textContent', expect.stringContaining('serum'))
})

test('Without categories the products themselves show', async () => {
  // The categories come from the search service, the products from another. The failed categories
  // are given up and the list shows in their place.
  await sandbox.control('faults', { path: '/search', status: 500 })
  render(feed({ showProductCategory: true }))
  await first()
})

const goBack = () => press('Go back')
/**
 * The back key arrives here as a released Escape key on the window.
 */
const pressBackKey = () => act(async () => void fireEvent.keyUp(window, { key: 'Escape' }))

test.each([
  ['the arrow', goBack],
  ['the back key', pressBackKey],
])(
  'Without a search field, %s leads from the products of a category back to where it lies',
  async (_, leave) => {
    render(feed({ showProductCategory: true, showSearchField: false }))
    // Waits for the button, because the categories appear only once they are answered.
    const open = async (name: string) => {
      await screen.findByRole('button', { name })
      await press(name)
    }
    await open('Face Products')
    await open('Masks')
    await first()
    // Leads back into Face, not to the main categories, so Masks can be opened again right away
    // below.
    await leave()
    // From here the products of a category fail to load. Leaving has to work from that state too.
    await sandbox.control('faults', { path: '/search', status: 500 })
    await open('Masks')
    await screen.findByText('That did not work. Please try again.')
    await leave()
    screen.getByRole('button', { name: 'Masks' })
    // The first way back ends at the list within Face, the second at the main categories.
    await leave()
    screen.getByRole('button', { name: 'Face Products' })
  },
)

test('With a search field, its own button is the only way out of a category', async () => {
  render(feed({ showProductCategory: true }))
  await screen.findByRole('button', { name: 'Sets Products' })
  await press('Sets Products')
  await first()
  // The cancel button serves as the exit here, so no second one may stand beside it.
  expect(screen.queryByRole('button', { name: 'Go back' })).toBeNull()
  await press(/cancel/i)
  await screen.findByRole('button', { name: 'Sets Products' })
})
