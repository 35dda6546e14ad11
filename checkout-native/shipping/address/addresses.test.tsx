/** @jest-environment ./testing/testEnvironment.cjs */

import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { loadAddressForm } from '../../addresses'
import { getClientMarket } from '../../services/client/clientMarket'
import type { Market } from '../../services/configuration/market'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import {
  type ShippingAddress,
  ShippingProfileClient,
  TEMP_ADDRESS_ID,
} from '../../services/profiles/ShippingProfileClient'
import { initStrings } from '../../services/strings/stringsStore'
import { ConfirmShippingAddressScreen } from './ConfirmShippingAddressScreen'
import { EditShippingAddressScreen } from './EditShippingAddressScreen'
import { SelectShippingAddressScreen } from './SelectShippingAddressScreen'

/**
 * Serves both to set faults for the profile service and to pick out its requests.
 */
const profiles = '/cloud/shippingprofile/v1'

let sandbox: TestSandbox
let logged: unknown[]

/**
 * Reads the state anew on each call, since the store replaces its state object with every change.
 */
const store = () => useCheckoutStore.getState()
/** Until no screen waits for a service any more */
async function settled() {
  // Answers come first, then the busy layers: a screen may still have to render after the last
  // answer is in.
  await act(() => allAnswered())
  await waitFor(() => expect(screen.queryAllByTestId(/-busy$/)).toEqual([]))
}

/**
 * Market, texts and sign-in have to stand before the screens are rendered. The cart lies below the
 * tested screen, so routes() can show where leaving it leads.
 */
async function open(country = 'US', route = 'Select Shipping Address') {
  await shopIn(sandbox.origin, country)
  await initStrings(country, 'en', 'prod')
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await useAuthStore.getState().getUser()
  await loadAddressForm()
  const screens = {
    Cart: null,
    'Order Summary': null,
    'Select Shipping Address': SelectShippingAddressScreen,
    'Edit Shipping Address': EditShippingAddressScreen,
    'Confirm Shipping Address': ConfirmShippingAddressScreen,
  }
  const app = renderScreens(screens, {
    initialState: { routes: [{ name: 'Cart' }, { name: route }] },
  })
  await settled()
  return app
}

const press = async (id: string) => {
  // This waits until everything has settled. Tests that look at a save still under way click with
  // fireEvent instead.
  await act(async () => fireEvent.click(screen.getByTestId(id)))
  await settled()
}
const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } })
const typed = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name }).value
/**
 * Gives one string for each card, such as "true" followed by its text. The pattern lets
 * shipping-address-0 through, but not shipping-address-edit-0 or shipping-address-save.
 */
const cards = () =>
  screen
    .queryAllByTestId(/^shipping-address-\d+$/)
    .map(card => `${card.getAttribute('aria-checked')} ${card.textContent}`)
const messages = () => screen.queryAllByTestId('checkout-message-text').map(it => it.textContent)
/**
 * Counts attempts to save, also failed ones. Reading and deleting are left out, so a DELETE from
 * another phone doesn't disturb the numbers.
 */
const saves = async () =>
  (await sandbox.requests(profiles)).filter(({ method }) => ['POST', 'PUT'].includes(method))

/** The list comes once more, before a change, and not after it. */
async function endLists() {
  const body = { ShippingAddressList: store().shippingAddressList }
  // The answer with times 1 is used up by the next GET, and the 503 set after it meets the ones
  // that follow.
  await sandbox.control('faults', { path: profiles, method: 'GET', body, times: 1 })
  await sandbox.control('faults', { path: profiles, method: 'GET', status: 503 })
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  logged = []
  // Output is collected instead of printed, so that the check after each test can search it.
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const)
    jest.spyOn(console, level).mockImplementation((...parts) => void logged.push(parts))
})
afterEach(async () => {
  // Late answers may still log something, so they are awaited before the log is searched. The
  // sandbox is closed before that check, which may throw.
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
  // Where somebody lives is nothing for a log.
  expect(JSON.stringify(logged)).not.toMatch(/Juniper|Center Street|Elm/)
})

test('an order goes to the address that is chosen, as soon as the person goes on', async () => {
  const { routes } = await open()
  expect(cards()).toEqual([
    expect.stringMatching(/^true .*418 Juniper Lane.*Provo, UT 84601.*Default Address$/),
    expect.stringMatching(/^false .*260 Center Street/),
  ])
  // A tap only marks the card. The store keeps the first address until the person goes on.
  await press('shipping-address-1')
  expect(store().selectedShippingAddress?.shippingAddress1).toBe('418 Juniper Lane')
  await press('select-shipping-address-continue')
  expect(store().selectedShippingAddress?.shippingAddress1).toBe('260 Center Street')
  expect(routes()).toEqual(['Cart'])
})

test('a doubtful address is saved once, as the person decides, also if the list does not come', async () => {
  const { routes } = await open()
  await press('shipping-address-edit-1')
  // Without a house number the address is not verified, which leads to the confirm screen.
  type('Address Line One', 'Elm Street')
  await press('shipping-address-continue')
  expect(screen.getByTestId<HTMLButtonElement>('confirm-shipping-address-continue').disabled).toBe(
    true,
  )
  await press('address-suggested')

  // One failed PUT has to leave the person on the confirm screen, with the button ready for
  // another try.
  await sandbox.control('faults', { path: profiles, method: 'PUT', status: 503, times: 1 })
  await press('confirm-shipping-address-continue')
  expect(messages()).toEqual(['That did not work. Please try again in a moment.'])

  await endLists()
  // Counted after the failed attempt, so the difference below covers the two clicks alone.
  const before = (await saves()).length
  const button = screen.getByTestId('confirm-shipping-address-continue')
  // Two clicks without waiting in between must lead to a single save.
  fireEvent.click(button)
  fireEvent.click(button)
  await waitFor(() => expect(routes()).toEqual(['Cart', 'Select Shipping Address']))
  await settled()
  expect((await saves()).length - before).toBe(1)
  // The digit before "Elm Street" was never typed, so it shows that the suggestion was saved. The
  // list fails after the save, and the card must still have the new street.
  expect(cards()).toEqual([
    expect.stringMatching(/^false .*Juniper/),
    expect.stringMatching(/^true .*\d Elm Street/),
  ])
})

// The last column says how many attempts end with a message, and the object before it is the fault
// for reading the list.
test.each<[string, object, number]>([
  ['the list has it', {}, 0],
  ['the list has it later', { body: { ShippingAddressList: [] }, times: 1 }, 1],
  ['no list comes at first', { status: 503, times: 1 }, 1],
])('a new address whose saving has no answer is saved once: %s', async (_, list, failures) => {
  await open()
  await press('shipping-address-edit-1')
  // The form keeps its texts, and serves a new address.
  act(() => useCheckoutStore.setState({ shippingAddressToEdit: undefined }))
  type('Address Line One', '12 Elm Street')
  // The address is stored although the answer is a 504, so sending it again would create a second
  // one.
  const lost = { path: profiles, method: 'POST', status: 504, after: true, times: 1 }
  await sandbox.control('faults', lost)
  if (failures) await sandbox.control('faults', { path: profiles, method: 'GET', ...list })
  // If the list already has the address, one press is enough. In the other two rows the first
  // press ends with a message, and the second must find the address in the list rather than post
  // it again.
  await press('shipping-address-continue')
  expect(messages()).toHaveLength(failures)
  if (failures) await press('shipping-address-continue')
  expect((await saves()).map(({ method }) => method)).toEqual(['POST'])
  expect(cards()).toEqual([
    expect.stringMatching(/^false .*Juniper/),
    expect.stringMatching(/^false .*Center/),
    expect.stringMatching(/^true .*12 Elm Street/),
  ])
})

// The entry is parked in the store while the suggestions are open, and returning from them must
// neither empty the form nor bring back the saved street.
test('what was typed is still there after a look at the suggestions', async () => {
  const { container, routes } = await open()
  await press('shipping-address-edit-0')
  type('Address Line One', 'Elm Street')
  await press('shipping-address-continue')
  await press('confirm-shipping-address-edit')
  expect(routes()?.at(-1)).toBe('Edit Shipping Address')
  expect(typed('Address Line One')).toBe('Elm Street')
  // Who goes back is asked first, and who cancels is not.
  act(() => container.goBack())
  expect(routes()?.at(-1)).toBe('Edit Shipping Address')
  await press('shipping-address-cancel')
  expect(routes()?.at(-1)).toBe('Select Shipping Address')
})

// Each row holds the answer of the address check and the fields it may change. The email "none" in
// the first row must not replace the saved one, and the blank street in the last must not wipe out
// the entered one.
test.each<[string, object, object]>([
  [
    'a suggestion',
    { candidates: [{ street: '7 Oak Street', city: 'Orem', country: 'USA', email: 'none' }] },
    { shippingAddress1: '7 Oak Street', shippingCity: 'Orem' },
  ],
  ['an address that comes back empty', { candidates: [null] }, {}],
  [
    'a suggestion without a street, or a word on the rest',
    { candidates: [{ street: ' ', street2: '', region: null, city: 'Orem' }] },
    { shippingCity: 'Orem' },
  ],
])('%s changes nothing that it does not name', async (_, answer, changed) => {
  await open()
  const body = { analysis: { verificationStatus: 'Unverified' }, ...answer }
  await sandbox.control('faults', { path: '/cloud/street-address-validator/v1', body })
  // What was saved comes back with its number alone.
  const saved = { ShippingAddress: { beShippingAddressId: 7, shippingAddress1: null } }
  // The answer to the save lacks the street, so the selected address has to keep what was entered
  // and take over just the number 7.
  await sandbox.control('faults', { path: profiles, method: 'PUT', body: saved })
  await endLists()
  await press('shipping-address-edit-1')
  type('Address Line Two', 'Apt 4')
  await press('shipping-address-continue')
  // A candidate without content yields no suggestion, and then the entered address is the one to
  // pick. In both cases "Apt 4" has to stay, though no candidate names it.
  const shown = screen.queryByTestId('address-suggested') ?? screen.getByTestId('address-entered')
  expect(shown.textContent).toMatch(/(Center|Oak) StreetApt 4/)
  fireEvent.click(shown)
  await press('confirm-shipping-address-continue')
  const address = {
    shippingAddress1: '260 Center Street',
    shippingAddress2: 'Apt 4',
    shippingState: 'UT',
    shippingCountry: 'US',
    shippingEmail: expect.stringContaining('@'),
    ...changed,
  }
  expect((await saves()).at(-1)).toMatchObject({ body: address })
  expect(store().selectedShippingAddress).toMatchObject({ ...address, beShippingAddressId: 7 })
})

test('who comes to a question that is not theirs finds the form', async () => {
  await open()
  await press('shipping-address-edit-0')
  type('Address Line One', 'Elm Street')
  await press('shipping-address-continue')
  // Another person signs in while the question is open. The screens must start afresh, with the
  // question gone and the street field empty.
  await act(() => useAuthStore.getState().customSignIn('distributor', 'pelto'))
  await settled()
  expect(screen.queryByTestId('confirm-shipping-address')).toBeNull()
  expect(typed('Address Line One')).toBe('')
})

test('an address that is not saved serves this order alone', async () => {
  await open()
  await press('shipping-address-edit-0')
  type('Address Line One', '12 Elm Street')
  // The box of a saved address starts ticked, so this press takes the tick off.
  await press('shipping-address-save')
  await press('shipping-address-continue')
  expect(await saves()).toEqual([])
  expect(store().selectedShippingAddress).toMatchObject({
    beShippingAddressId: TEMP_ADDRESS_ID,
    defaultShipping: false,
  })
  // The address for this order alone stands in front, and the saved one it was made from is still
  // there unchanged.
  expect(cards()).toEqual([
    expect.stringMatching(/^true .*12 Elm Street/),
    expect.stringMatching(/^false .*Juniper/),
    expect.stringMatching(/^false .*Center/),
  ])
})

test('what was meant for one order is still that when it is corrected', async () => {
  await open()
  await press('shipping-address-edit-0')
  await press('shipping-address-save')
  await press('shipping-address-continue')
  // Card 0 is now the address for this order alone, not the saved one edited before.
  await press('shipping-address-edit-0')
  expect(screen.getByTestId('shipping-address-save').getAttribute('aria-checked')).toBe('false')
})

test('an address without a country can be changed, and is one of the market', async () => {
  // Country, city and region are all missing here. The country is not typed below and has to come
  // from the market.
  const address = { beShippingAddressId: 880_001, shippingAddressName: 'Maya' }
  const body = { ShippingAddressList: [{ ...address, shippingAddress1: '1 Elm Street' }] }
  // Set before the screens open, because they read the list as they start.
  await sandbox.control('faults', { path: profiles, method: 'GET', body })
  const check = { analysis: { verificationStatus: 'Verified' } }
  await sandbox.control('faults', { path: '/cloud/street-address-validator/v1', body: check })
  await open('CA')
  await press('shipping-address-edit-0')
  type('City', 'Toronto')
  type('Postal Code', 'M5V 2T6')
  type('Email Address', 'maya@example.com')
  // Takes the last region offered. Which one it is plays no part in the check.
  fireEvent.click(screen.getByRole('combobox', { name: 'Province' }))
  await act(async () => fireEvent.click(screen.getAllByRole('radio').at(-1) as HTMLElement))
  await press('shipping-address-continue')
  expect((await saves()).at(-1)).toMatchObject({ method: 'PUT', body: { shippingCountry: 'CA' } })
})

test('a list that comes again moves no mark, and a late saving gives way to a later choice', async () => {
  await open()
  await press('shipping-address-1')
  const { loadShippingAddressList, shippingAddressList = [] } = store()
  // Copies stand in for a fresh answer: the same addresses, but no object identical to the one
  // that was marked.
  const client = { getShippingAddresses: async () => shippingAddressList.map(it => ({ ...it })) }
  await act(() => loadShippingAddressList(client as never))
  expect(cards()).toEqual([
    expect.stringMatching(/^false .*Juniper/),
    expect.stringMatching(/^true .*Center/),
  ])

  await press('shipping-address-edit-0')
  type('Address Line Two', 'Apt 6')
  // With the answer to the PUT held back, another address can be selected while the save is under
  // way. A press would wait for that answer and never get there.
  const answer = holdAnswer('put', profiles)
  fireEvent.click(screen.getByTestId('shipping-address-continue'))
  await screen.findByTestId('shipping-address-busy')
  act(() => store().setSelectedShippingAddress(shippingAddressList[1] ?? null))
  answer()
  await settled()
  // The later choice stands, yet the finished save still shows in the list.
  expect(store().selectedShippingAddress?.shippingAddress1).toBe('260 Center Street')
  expect(store().shippingAddressList?.[0]?.shippingAddress2).toBe('Apt 6')
})

test('an address that is changed on another phone is so in its form, but for what was typed there', async () => {
  await open()
  await press('shipping-address-edit-0')
  // This client plays the other phone: it writes to the service directly, and the store learns of
  // it when the list is read.
  const there = new ShippingProfileClient(getClientMarket() as Market)
  const moveTo = (street: string) =>
    there.updateShippingAddress({
      ...(store().shippingAddressToEdit as ShippingAddress),
      shippingAddress1: street,
    })
  const readAgain = () => act(() => store().loadShippingAddressList(there))

  await moveTo('1 Elm Street')
  await readAgain()
  expect(typed('Address Line One')).toBe('1 Elm Street')

  // This change is not read before the press. As nothing was typed, going on must show the newer
  // street and send no save. The count is taken after moveTo, since its own PUT is among the
  // saves.
  await moveTo('2 Elm Street')
  const before = (await saves()).length
  await press('shipping-address-continue')
  expect(await saves()).toHaveLength(before)
  expect(cards()[0]).toMatch(/^true .*2 Elm Street/)

  // A flat of one street and the town of another would be no place.
  await press('shipping-address-edit-0')
  // With "Apt 6" typed, the address fields stay together: the form keeps "2 Elm Street" and
  // doesn't mix in the third street. The name changed on the other phone is taken over all the
  // same, as the last line of the test shows.
  type('Address Line Two', 'Apt 6')
  await there.updateShippingAddress({
    ...(store().shippingAddressToEdit as ShippingAddress),
    shippingAddress1: '3 Elm Street',
    shippingAddressName: 'M. Lindqvist',
  })
  await readAgain()
  expect([typed('Address Line One'), typed('Address Line Two')]).toEqual(['2 Elm Street', 'Apt 6'])

  // The list can't be read at the first press, so there is a message and no save. The second press
  // reads it and saves the street and flat from the form.
  await moveTo('4 Elm Street')
  await sandbox.control('faults', { path: profiles, method: 'GET', status: 503, times: 1 })
  const sofar = (await saves()).length
  await press('shipping-address-continue')
  expect([messages().length, (await saves()).length]).toEqual([1, sofar])
  await press('shipping-address-continue')
  expect(cards()[0]).toMatch(/^true M. Lindqvist.*2 Elm StreetApt 6/)
})

// The deletion is noticed either by reading the list with the form open or by the attempt to save.
// Both ways must end with the same message, the typed text kept and the save box without a tick.
test.each([
  ['while its form is open', true],
  ['before it is saved', false],
])(
  'an address that another phone deletes %s is saved again only for who wants that',
  async (_, isRead) => {
    await open()
    await press('shipping-address-edit-0')
    type('Address Line Two', 'Apt 6')
    const there = new ShippingProfileClient(getClientMarket() as Market)
    await there.deleteShippingAddress(store().shippingAddressToEdit?.beShippingAddressId as number)
    if (isRead) await act(() => store().loadShippingAddressList(there))
    else await press('shipping-address-continue')
    expect(messages()).toEqual([expect.stringMatching(/^This address was removed/)])
    const box = screen.getByTestId('shipping-address-save')
    expect([typed('Address Line Two'), box.ariaChecked]).toEqual(['Apt 6', 'false'])
    // Ticking the box asks for the address to be saved again. Its old number is gone, so it has to
    // be a POST and not a PUT.
    await press('shipping-address-save')
    await press('shipping-address-continue')
    expect((await saves()).map(({ method }) => method)).toEqual(['POST'])
    expect(cards()).toEqual([
      expect.stringMatching(/^true .*Juniper LaneApt 6/),
      expect.stringMatching(/^false .*Center/),
    ])
  },
)

test('who had to enter an address first goes on to the order', async () => {
  // The form lies directly above the cart here, without the list of addresses between them.
  const { routes } = await open('DE', 'Edit Shipping Address')
  act(() => store().setIsForcedShippingAddressEntry(true))
  const address = { 'Address Line One': 'Elm 4', 'Town/City': 'Berlin', 'Post Code': '10115' }
  const person = { 'Full Name': 'Maya', 'Email Address': 'maya@example.com' }
  for (const [name, value] of Object.entries({ ...address, ...person })) type(name, value)
  await press('shipping-address-continue')
  // The form has made way for the summary instead of staying below it, so going back from there
  // leads to the cart.
  expect(routes()).toEqual(['Cart', 'Order Summary'])
  expect(store().isForcedShippingAddressEntry).toBe(false)
})

test('no order goes to an address without a street, though a market has no field for it', async () => {
  // The form for this market offers no street field, so its own rules can't ask for one. The
  // attempt has to fail afterwards, with a message and nothing selected.
  const { routes } = await open('HK', 'Edit Shipping Address')
  type('Full Name', 'Maya')
  type('Email Address', 'maya@example.com')
  await press('shipping-address-continue')
  expect(messages()).toEqual(['That did not work. Please try again in a moment.'])
  expect(routes()?.at(-1)).toBe('Edit Shipping Address')
  expect(store().selectedShippingAddress).toBeNull()
})

test('nothing that one person has typed is there for the next one', async () => {
  await open('US', 'Edit Shipping Address')
  type('Full Name', 'Maya')
  // The same screen stays open while the person changes, so the field must be emptied without any
  // navigation.
  await act(() => useAuthStore.getState().customSignIn('distributor', 'pelto'))
  await settled()
  expect(typed('Full Name')).toBe('')
})

test('the addresses can be asked for again', async () => {
  // Without a method or a number of times, the fault holds for all requests to this path until the
  // faults are deleted below.
  await sandbox.control('faults', { path: profiles, status: 503 })
  await open()
  expect(cards()).toEqual([])
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  // The retry button must load the list again without the screen being opened anew.
  await press('error-screen-button')
  expect(cards()).toHaveLength(2)
})
