/*
 * Drives the choice of how an order travels, from the summary to the edit screen and back, through
 * rendered screens and the shared checkout store. The open function fills the store, renders both
 * screens and presses the section on the summary, so a test that calls it goes on from the edit
 * screen. Presses go by test id, and results are read from the shown text, the routes or the
 * store. The last test needs no screen and checks only the arithmetic of regionOf.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { Order } from '../../services/order/Order'
import type { PickupPoint } from '../../services/profiles/pickupPoints'
import { useStringsStore } from '../../services/strings/stringsStore'
import { isLocated, regionOf } from '../pickup/mapRegion'
import { EditShipMethodScreen } from './EditShipMethodScreen'
import { ShipMethodSection } from './ShipMethodSection'

/**
 * The codes come back in the test ids that are pressed below, such as ship-method-K1, so both have
 * to change together.
 */
const [home, pickup] = [
  { code: 'G1', description: 'Sent home' },
  { code: 'K1', description: 'Fetched' },
]
const point = (id: string, place: Partial<PickupPoint> = {}): PickupPoint => ({
  id,
  name: `Shop ${id}`,
  street: '1 High Street',
  city: 'Leeds',
  postalCode: 'LS1',
  icon: '',
  ...place,
})
/**
 * Without coordinates it fails isLocated: it can stand in the list but gets no pin.
 */
const nowhere = point('a')
const east = point('b', { latitude: 10, longitude: 4 })
const west = point('c', { latitude: 12, longitude: 2 })

const store = () => useCheckoutStore.getState()
/**
 * The async act lets the updates that follow a press settle before a test reads the screen.
 */
const press = (id: string) => act(async () => fireEvent.click(screen.getByTestId(id)))
const isDisabled = () => screen.getByTestId<HTMLButtonElement>('edit-ship-method-continue').disabled
const order = () => screen.getByTestId('order-ship-method').textContent

/**
 * The given choices are spread last, so they win over the defaults. The store outlives a single
 * test, which is why these fields are set anew each time.
 */
async function open(choices: Partial<ReturnType<typeof store>> = {}) {
  useCheckoutStore.setState({
    shipMethodList: [home, pickup],
    selectedShipMethod: home,
    availablePickupLocations: [nowhere, east, west],
    selectedPickupLocation: null,
    order: new Order(),
    ...choices,
  })
  // Reads app only when it is pressed, by which time renderScreens has returned and the constant
  // below is set.
  const navigation = { navigate: () => app.container.navigate('Edit Ship Method') }
  const app = renderScreens({
    'Order Summary': <ShipMethodSection navigation={navigation} />,
    'Edit Ship Method': EditShipMethodScreen,
  })
  await press('order-ship-method')
  return app
}

// Both tab labels are needed: without them PickupLocations draws no tabs, and pickup-tab-list
// could not be pressed.
beforeEach(() =>
  useStringsStore.setState({
    shipMethod: { pickupPointsError: 'None near you', listLabel: 'List', mapLabel: 'Map' },
  }),
)

test('an order that is to be fetched needs a point', async () => {
  const { routes } = await open()
  await press('ship-method-K1')
  expect(isDisabled()).toBe(true)
  await press('pickup-tab-list')
  // The entries are numbered in the order of the store, and the point without coordinates is among
  // them.
  expect(screen.getByTestId('pickup-list').textContent).toMatch(/^1.*Shop a.*2.*Shop b.*3.*Shop c/)
  await press('pickup-point-2')
  expect(screen.getByTestId('pickup-summary').textContent).toMatch(/^Shop b/)
  await press('edit-ship-method-continue')
  expect(routes()).toEqual(['Order Summary'])
  expect(order()).toBe('FetchedShop b, 1 High Street, Leeds, LS1')
})

test('an order that is sent home after all names no point any more', async () => {
  // The point is held in two places, the order's shipping parties and the store's selection, and
  // both have to be emptied.
  const placed = new Order().setPickUpShippingParty(east)
  await open({ order: placed, selectedShipMethod: pickup, selectedPickupLocation: east })
  await press('ship-method-G1')
  await press('edit-ship-method-continue')
  expect(store().selectedPickupLocation).toBeNull()
  expect(store().order.shipping?.shippingParties).toEqual([])
  expect(order()).toBe('Sent home')
})

test('who only looks at other ways and points leaves their order as it is', async () => {
  const { container } = await open({ selectedShipMethod: pickup, selectedPickupLocation: east })
  await press('ship-method-G1')
  await press('ship-method-K1')
  expect(screen.getByTestId('pickup-summary').textContent).toMatch(/^Shop b/)
  await press('pickup-summary')
  await press('pickup-tab-list')
  await press('pickup-point-3')
  await press('ship-method-G1')
  // Leaves without the continue button, so neither point c nor the way home may reach the order.
  await act(async () => container.goBack())
  expect(order()).toBe('FetchedShop b, 1 High Street, Leeds, LS1')
})

test('a point that is no longer offered is not taken', async () => {
  await open({ selectedShipMethod: pickup, selectedPickupLocation: east })
  expect(isDisabled()).toBe(false)
  // Point b is chosen but only c is offered from here on, while the screen stays open.
  act(() => store().setAvailablePickupLocations([west]))
  expect(isDisabled()).toBe(true)
})

// Each row holds the chosen point, the offered ones and the test id to expect. In the fourth the
// view is the map, but no point has coordinates, so the list takes its place.
test.each<[string, PickupPoint | null, PickupPoint[], string]>([
  ['the chosen point', east, [east], 'pickup-summary'],
  ['a chosen point of which nothing is known any more', east, [], 'pickup-summary'],
  ['the others in place of one that is gone', nowhere, [east, west], 'pickup-tab-map'],
  ['a list where no map could show any', null, [nowhere], 'pickup-list'],
  ['that there is none', null, [], 'pickup-none'],
])('shows %s', async (_, selectedPickupLocation, availablePickupLocations, shown) => {
  await open({ selectedShipMethod: pickup, selectedPickupLocation, availablePickupLocations })
  await waitFor(() => expect(screen.getByTestId(shown)).toBeTruthy())
})

test('a map shows all points that have a place, with some room around them', () => {
  // Latitudes 10 and 12 give the middle 11 and the extent 2 * 1.25 = 2.5. Longitudes 4 and 2 give
  // 3 and again 2.5.
  expect(regionOf([nowhere, east, west].filter(isLocated))).toEqual({
    latitude: 11,
    longitude: 3,
    latitudeDelta: 2.5,
    longitudeDelta: 2.5,
  })
})
