/*
 * Draws whole product cards into a test DOM and checks what is shown and what the callbacks
 * receive. `variant` and `product` build the records, `card` draws them with shared mock
 * callbacks, and `press`, `pressNamed` and `choose` act on the result. Several tests redraw the
 * same card to see when its choice survives.
 */
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { type CardMemory, rememberCard } from './cardMemory'
import { ProductCard, type ProductCardProps } from './ProductCard'

/**
 * Prices equal their originals here, so a variant is in a sale only if a test lowers `retailPrice`
 * or `wholeSalePrice`.
 */
const variant = (sku: string, changes: Partial<ProductVariant> = {}): ProductVariant => ({
  PId: 'serum',
  ID: sku,
  key: sku,
  sku,
  Title: `Serum ${sku}`,
  Image: '',
  type: 'variants',
  status: 'sellable',
  variantLabel: sku,
  availableQuantity: 3,
  retailPrice: 50,
  retailPriceOriginal: 50,
  wholeSalePrice: 40,
  wholeSalePriceOriginal: 40,
  bundleProducts: [],
  ...changes,
})

const product = (id: string, ...variants: ProductVariant[]): Product => ({
  id,
  variants,
  isSelected: false,
})
const serum = product(
  'serum',
  variant('30 ml'),
  variant('50 ml'),
  variant('old', { status: 'stopped' }),
)

const opened = jest.fn()
const added = jest.fn()
const changed = jest.fn()
// The mocks are shared by the tests, so calls left over from one would spoil the counts and the
// `not.toHaveBeenCalled` checks of the next.
beforeEach(() => jest.clearAllMocks())

/**
 * The given props come last and so can replace the product and the callbacks.
 */
const card = (props: Partial<ProductCardProps> = {}) => (
  <ProductCard product={serum} cardOnPress={opened} onChangeVariant={changed} {...props} />
)

/**
 * The asynchronous `act` also lets promises settle, which matters because the cart button becomes
 * free only after an `await`.
 */
const press = (id: string) => act(async () => void fireEvent.click(screen.getByTestId(id)))
const pressNamed = (name: string, role = 'button') =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })))

/**
 * Opens the chooser by its built-in text, which is there only until a variant is chosen. It marks
 * an option but does not confirm it; tests press OK themselves.
 */
async function choose(name: string) {
  await pressNamed('Select option')
  await pressNamed(name, 'radio')
}

test('A variant that was chosen is shown, opened and put into the cart', async () => {
  render(card({ handleProductAddToCart: added }))
  await choose('50 ml')
  await pressNamed('OK')
  expect(screen.getByText('Serum 50 ml')).toBeTruthy()
  expect(changed).toHaveBeenCalledWith(serum.variants[1], serum.variants[0])
  await press('card')
  expect(opened).toHaveBeenCalledWith('50 ml')
  await press('product-add-to-cart-button')
  expect(added).toHaveBeenCalledWith(serum.variants[1])
})

test('The cart button is busy until the product has arrived, and adds it once', async () => {
  let arrive = () => {}
  // Only the first call gets this pending promise. The later one returns undefined, so the button
  // does not stay busy after it.
  added.mockReturnValueOnce(new Promise<void>(resolve => (arrive = resolve)))
  render(card({ handleProductAddToCart: added }))
  await press('product-add-to-cart-button')
  await press('product-add-to-cart-button')
  expect(added).toHaveBeenCalledTimes(1)
  const button = screen.getByRole('button', { name: 'Add to cart' })
  expect(button.getAttribute('aria-busy')).toBe('true')
  await act(async () => arrive())
  await press('product-add-to-cart-button')
  expect(added).toHaveBeenCalledTimes(2)
})

test('A variant that is not sold here says so, and cannot be chosen', async () => {
  render(card())
  await choose('old')
  expect(screen.getByRole('alert').textContent).toMatch(/currently unavailable/)
  await pressNamed('OK')
  expect(changed).not.toHaveBeenCalled()
  await pressNamed('Close')
  expect(screen.getByText('Serum 30 ml')).toBeTruthy()
})

test('What has to be put together first is opened instead of added', async () => {
  const kit = product('kit', variant('kit', { forcePDPOnQuickAddCart: true }))
  render(card({ product: kit, handleProductAddToCart: added }))
  await press('product-add-to-cart-button')
  expect(opened).toHaveBeenCalledWith('kit')
  expect(added).not.toHaveBeenCalled()
})

test('A list that uses a card for another product, or draws it anew, finds its variant again', async () => {
  let memories: CardMemory[] = []
  const draw = (shown: Product) =>
    card({
      product: shown,
      tempArray: memories,
      // `draw` reads `memories` anew at each call, so the next drawing gets the list with the
      // choice in it.
      setTempData: memory => {
        memories = rememberCard(memories, memory)
      },
    })
  const { rerender, unmount } = render(draw(serum))
  await choose('50 ml')
  await pressNamed('OK')
  rerender(draw(product('mask', variant('mask'))))
  expect(screen.getByText('Serum mask')).toBeTruthy()
  // The same card goes from serum to mask and back, so the choice must come from the list and not
  // from the card's state.
  rerender(draw(serum))
  expect(screen.getByText('Serum 50 ml')).toBeTruthy()
  unmount()
  // This card is mounted afresh and takes the other way to the list, through its initial state.
  render(draw(serum))
  expect(screen.getByText('Serum 50 ml')).toBeTruthy()
})

test('New prices show at once, and leave the choice as it is while the variants are the same', async () => {
  const { rerender } = render(card({ showDiscountedPrices: true }))
  await choose('50 ml')
  await pressNamed('OK')
  // The SKUs and their order stay the same while the retail price falls from 50 to 35, so the
  // second place still means 50 ml.
  const [small, large] = ['30 ml', '50 ml'].map(sku => variant(sku, { retailPrice: 35 }))
  const priced = product('serum', small as ProductVariant, large as ProductVariant, variant('old'))
  rerender(card({ product: priced, showDiscountedPrices: true }))
  screen.getByText('Serum 50 ml')
  screen.getByText('$35.00')
  // Now the second place would be 30 ml, which nobody chose. The card has to fall back to the
  // first variant and ask again.
  rerender(card({ product: product('serum', variant('10 ml'), variant('30 ml')) }))
  screen.getByText('Serum 10 ml')
  screen.getByText('Select option')
})

test('A text or switch that comes late shows at once, and leaves the choice as it is', async () => {
  const { rerender } = render(card())
  await choose('50 ml')
  await pressNamed('OK')
  rerender(card({ showWholeSalePrice: true }))
  screen.getByText('$40.00')
  // Each redrawing passes only its own props, so the wholesale switch is off again here.
  rerender(card({ showTopBanner: true, topBannerContent: '1', handleProductAddToCart: added }))
  screen.getByText('1')
  screen.getByText('Add to cart')
  rerender(card({ addToCartButtonText: 'In den Korb', handleProductAddToCart: added }))
  screen.getByText('In den Korb')
  screen.getByText('Serum 50 ml')
})

test('New functions, styles and lists alone do not draw a card again', () => {
  let drawings = 0
  const counted = product('counted', {
    ...variant('counted'),
    // Each time the card reads the brand, the count goes up, which shows whether it was drawn. The
    // getter must stay on this very object: spreading it would turn it into a plain value.
    get Brand() {
      drawings++
      return 'Glisane'
    },
  })
  // Each call makes a new function, style and list, while the product stays the same record.
  const draw = (props: Partial<ProductCardProps> = {}) =>
    card({ product: counted, cardOnPress: () => {}, cardStyle: {}, tempArray: [], ...props })
  const { rerender } = render(draw())
  const atFirst = drawings
  rerender(draw())
  expect(drawings).toBe(atFirst)
  rerender(draw({ isSelected: true }))
  expect(drawings).toBeGreaterThan(atFirst)
})

test.each<[string, Partial<ProductCardProps>, string[]]>([
  ['retail', {}, ['$50.00']],
  ['retail in a sale', { showDiscountedPrices: true }, ['$50.00', '$45.00']],
  ['wholesale', { showWholeSalePrice: true }, ['$40.00']],
  [
    'wholesale in a sale',
    { showWholeSalePrice: true, showDiscountedPrices: true },
    ['$40.00', '$36.00'],
  ],
])('Prices: %s', (_, props, prices) => {
  // The originals stay 50 and 40, so both kinds of price are in a sale in each case. Without the
  // switch for discounts only the original is expected.
  const onSale = product('sale', variant('sale', { retailPrice: 45, wholeSalePrice: 36 }))
  render(card({ product: onSale, ...props }))
  expect(screen.getAllByText(/^\$/).map(({ textContent }) => textContent)).toEqual(prices)
})
