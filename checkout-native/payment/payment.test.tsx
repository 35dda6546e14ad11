/** @jest-environment ./testing/testEnvironment.cjs */

import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { loadAddressForm } from '../addresses'
import { getClientMarket } from '../services/client/clientMarket'
import type { Market } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { initStrings, useStringsStore } from '../services/strings/stringsStore'
import { AddPaymentScreen } from './form/AddPaymentScreen'
import { EditPaymentScreen } from './form/EditPaymentScreen'
import { SelectPaymentScreen } from './SelectPaymentScreen'

/**
 * Both numbers are searched for in the collected console output after each test, so a test that
 * types one of them also shows that it is not logged.
 */
const visa = '4012888888881881'
const iban = 'DE89370400440532013000'

let sandbox: TestSandbox
let logged: unknown[]

/**
 * Reads the state anew with each call. A state object kept in a variable would not show what
 * changed after it was read.
 */
const store = () => useCheckoutStore.getState()

/**
 * Brings a signed-in person to the list of saved payments. The market, the texts and the session
 * are there before any screen is rendered, because the client is made from the market. It returns
 * once the payments are loaded and no answer is awaited, so a test can press something at once.
 */
async function open(country = 'US', person = 'customer') {
  await shopIn(sandbox.origin, country)
  await initStrings(country, 'en', 'prod')
  await useAuthStore.getState().customSignIn(person, 'pelto')
  await useAuthStore.getState().getUser()
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  const client = new PaymentProfileClient(market)
  // The store gets the offered types directly, since the order's summary is an empty screen here
  // and asks for no price.
  store().setAvailablePaymentTypes(await client.getPaymentTypesByContext())
  await loadAddressForm()
  const screens = {
    'Order Summary': null,
    'Select Payment': SelectPaymentScreen,
    'Add Payment': AddPaymentScreen,
    'Edit Payment': EditPaymentScreen,
  }
  // The order's summary lies under the list, so that leaving the list has somewhere to lead: the
  // routes are then just "Order Summary".
  const initialState = { routes: [{ name: 'Order Summary' }, { name: 'Select Payment' }] }
  const app = renderScreens(screens, { initialState })
  await waitFor(() => expect(store().paymentsLoad).toBe('loaded'))
  await settled()
  return app
}
/** Until every answer has come and been shown */
const settled = () => act(() => allAnswered())

const press = (id: string) => fireEvent.click(screen.getByTestId(id))
const type = (id: string, value: string) =>
  fireEvent.change(screen.getByTestId(id), { target: { value } })
/**
 * Opens one of the two expiry lists and picks from it. The list appears only after the press, so
 * it is awaited by its name, which begins alike for month and year.
 */
async function choose(id: string, choice: string | undefined) {
  press(id)
  const list = await screen.findByRole('radiogroup', { name: /^Expiry date/ })
  await act(async () => fireEvent.click(within(list).getByRole('radio', { name: choice })))
}
const messages = () => screen.queryAllByTestId('checkout-message-text').map(it => it.textContent)
/**
 * Takes the requests that reached the sandbox, whichever client sent them. Counting them shows
 * what really went out, which the screen cannot.
 */
const sent = async (method: string) =>
  (await sandbox.requests('/cloud/paymentprofile')).filter(it => it.method === method)

/**
 * January of next year is later than today on whichever day the test runs: in December 2030 it
 * gives 01/2031.
 */
async function fillInCard(number: string) {
  type('payment-card-name', 'Ana Lopez')
  type('payment-card-number', number)
  await choose('payment-expiry-month', '01')
  await choose('payment-expiry-year', String(new Date().getFullYear() + 1))
}

async function fillInAddress() {
  const fields = { 'Address Line One': '12 Main Street', City: 'Provo', 'Postal Code': '84601' }
  for (const [name, value] of Object.entries(fields))
    fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } })
  // The state is picked from a list that opens, unlike the three fields above, which take text.
  fireEvent.click(screen.getByRole('combobox', { name: 'State' }))
  const states = await screen.findByRole('radiogroup', { name: 'State' })
  await act(async () => fireEvent.click(within(states).getByRole('radio', { name: 'AK' })))
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  logged = []
  // Every level is silenced and its arguments are kept, so that afterEach can look through them.
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const)
    jest.spyOn(console, level).mockImplementation((...parts) => void logged.push(parts))
})
afterEach(async () => {
  // Late answers may still log something, so they are awaited while the console is watched and the
  // sandbox runs.
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
  // As one string, the record also gives away a number that lies deep inside a logged object.
  const log = JSON.stringify(logged)
  for (const secret of [visa, iban]) expect(log).not.toContain(secret)
})

test('a saved payment is for the order once the person goes on', async () => {
  const { routes } = await open()
  const [first, second] = store().filteredPayments
  expect(store().selectedPayment).toBe(first)
  press(`saved-payment-${second?.bePaymentTypeId}`)
  // The press only marks the row on the screen. The order's own choice moves with Continue.
  expect(store().selectedPayment).toBe(first)
  press('select-payment-continue')
  expect(store().selectedPayment).toBe(second)
  expect(routes()).toEqual(['Order Summary'])
})

test('a price without ways of paying is called an error, which leads back to the order', async () => {
  const { routes } = await open()
  // An empty list means that the price has come and offers nothing. Null would mean that it is not
  // known yet.
  act(() => store().setAvailablePaymentTypes([]))
  const error = within(screen.getByTestId('select-payment-error'))
  await act(async () => fireEvent.click(error.getByRole('button')))
  expect(routes()).toEqual(['Order Summary'])
})

test('a marked payment stays marked when another is deleted, and nothing is marked once it is gone', async () => {
  const { routes } = await open()
  // The ids are noted before anything is deleted, as the places in the list shift afterwards. Of
  // three payments the first is never touched.
  const [, second, third] = store().filteredPayments.map(it => it.bePaymentTypeId)
  press(`saved-payment-${second}`)
  press(`saved-payment-delete-${third}`)
  await waitFor(() => expect(store().filteredPayments).toHaveLength(2))
  await settled()
  expect(screen.getByTestId(`saved-payment-${second}`).ariaChecked).toBe('true')
  press(`saved-payment-delete-${second}`)
  await screen.findByTestId('payment-missing')
  await settled()
  expect(screen.queryByRole('radio', { checked: true })).toBeNull()
  // The first payment is still saved here, yet Continue gives the order none rather than falling
  // back to one that nobody marked.
  press('select-payment-continue')
  expect(store().selectedPayment).toBeNull()
  expect(routes()).toEqual(['Order Summary'])
})

test('of two payments with one id each can be chosen, and neither is changed in place of the other', async () => {
  await open()
  const [first, second] = store().filteredPayments
  // The twin is the second payment under the first one's id, so the two differ in everything but
  // that.
  const twin = { ...second, bePaymentTypeId: first?.bePaymentTypeId }
  act(() => {
    useCheckoutStore.setState({ allPayments: [first ?? {}, twin] })
    store().setFilteredPayments(store().allPayments)
  })
  const id = `saved-payment-${first?.bePaymentTypeId}`
  // Both rows have the same test id, so the twin is reached by its place in the list.
  fireEvent.click(screen.getAllByTestId(id)[1] as HTMLElement)
  expect(screen.getAllByTestId(id).map(it => it.ariaChecked)).toEqual(['false', 'true'])
  // An id that fits two payments cannot say which of them to change, so neither row offers to
  // edit.
  expect(screen.queryByRole('link', { name: /^Edit/ })).toBeNull()
  press('select-payment-continue')
  // Compares the object itself, since a comparison of ids would accept the first payment too.
  expect(store().selectedPayment).toBe(twin)
})

test('a new card is saved once, and chosen, also when the list cannot be loaded after it', async () => {
  const { routes } = await open()
  press('add-payment-0')
  press('payment-continue')
  await waitFor(() => expect(screen.getAllByText('This is needed.')).not.toHaveLength(0))
  // Differs from the good number in its last digit only. The form turns it down without sending
  // it, as the single POST counted below confirms.
  await fillInCard('4012888888881882')
  press('payment-continue')
  await screen.findByText('We cannot take a card with this number.')
  type('payment-card-number', visa)
  await settled()
  await fillInAddress()
  // The list is loaded from v2 while a card is saved through v1, so the card is saved and only the
  // loading after it fails.
  await sandbox.control('faults', { path: '/cloud/paymentprofile/v2', status: 503 })
  press('payment-continue')
  // A second press before the first is answered must not save the card twice.
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
  expect(await sent('POST')).toHaveLength(1)
  // The list could not be loaded, so the chosen payment has to come from the saving itself. Only
  // the end of its number is compared.
  expect(store().selectedPayment).toMatchObject({
    paymentTypeId: 0,
    paymentNumber: expect.stringMatching(/1881$/),
  })
  expect(messages()).toEqual([])
})

test('a card that was typed first does not go out with an account', async () => {
  const { routes } = await open('DE')
  press('add-payment-0')
  await screen.findByTestId('payment-card-number')
  type('payment-card-name', 'Ana Lopez')
  type('payment-card-number', visa)
  press('payment-type-54')
  const field = await screen.findByTestId<HTMLInputElement>('payment-iban')
  // The card's number must not turn up in the field for the account.
  await waitFor(() => expect(field.value).toBe(''))
  // Whoever only had a look finds the card again.
  press('payment-type-0')
  const card = await screen.findByTestId<HTMLInputElement>('payment-card-number')
  await waitFor(() => expect(card.value).toBe(visa))
  press('payment-type-54')
  // The first number is turned down for its country. The second begins with DE but differs from
  // the good one in its last digit, so its check digits do not fit.
  for (const [number, message] of [
    ['FR1420041010050500013M02606', 'The IBAN has to begin with DE.'],
    ['DE89370400440532013001', 'Please check this IBAN.'],
  ] as const) {
    type('payment-iban', number)
    press('payment-continue')
    await screen.findByText(message)
  }
  type('payment-iban', iban)
  await settled()
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
  const [saved] = await sent('POST')
  // The name was typed once, with the card, and goes along with the account. The card's number and
  // expiry date stay behind.
  expect(saved?.body).toMatchObject({ paymentTypeId: 54, paymentName: 'Ana Lopez' })
  expect(JSON.stringify(saved?.body)).not.toMatch(/4012|expMonth/)
  expect(store().selectedPayment).toMatchObject({ paymentTypeId: 54 })
})

test('a refused card stays in the form, and can be sent again', async () => {
  const { routes } = await open('GB')
  press('add-payment-0')
  await fillInCard(visa)
  // Only the first POST fails, so the same form gets through with the second press.
  await sandbox.control('faults', {
    path: '/cloud/paymentprofile/v1',
    method: 'POST',
    status: 500,
    times: 1,
  })
  press('payment-continue')
  await waitFor(() =>
    expect(messages()).toEqual(['That did not work. Please try again in a moment.']),
  )
  expect(screen.getByTestId<HTMLInputElement>('payment-card-number').value).toBe(visa)
  await settled()
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
})

test('a changed card keeps its address where the market has one, and its number', async () => {
  const { routes } = await open()
  const [before] = store().filteredPayments
  press(`saved-payment-edit-${before?.bePaymentTypeId}`)
  await screen.findByRole('textbox', { name: 'City' })
  type('payment-card-name', 'Ana B. Lopez')
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
  // Compares the whole payment: address, number and expiry date are as before, and only the name
  // is new.
  expect(store().selectedPayment).toEqual({ ...before, paymentName: 'Ana B. Lopez' })
})

test('a form that is open lays only what was typed over what another phone has made of the card', async () => {
  const { routes } = await open()
  const [before] = store().filteredPayments
  // A second client for the same market plays the other phone. What it saves is unknown to this
  // store until the list is loaded again.
  const there = new PaymentProfileClient(getClientMarket() as Market)
  press(`saved-payment-edit-${before?.bePaymentTypeId}`)
  const street = await screen.findByRole<HTMLInputElement>('textbox', { name: 'Address Line One' })
  type('payment-card-name', 'Ana B. Lopez')

  const moved = { ...before, paymentName: 'A. Lopez', address1: '1 Elm Street' }
  await there.updatePayment(moved)
  await act(() => store().loadPaymentList(there))
  // Nobody typed in the street, so it follows the newly loaded list. The name was typed, so it
  // stays, although the other phone changed it too.
  expect(street.value).toBe('1 Elm Street')
  expect(screen.getByTestId<HTMLInputElement>('payment-card-name').value).toBe('Ana B. Lopez')

  // This time the list is not loaded, so the open form knows nothing of the new date and the
  // second address line.
  const renewed = { ...moved, expMonth: '11', expYear: '39', address2: 'Apt 7' }
  await there.updatePayment(renewed)
  // The other phone's changes are PUT requests in the same sandbox, so they are counted first and
  // the form's own stand out.
  const soFar = (await sent('PUT')).length
  const path = '/cloud/paymentprofile/v2'
  // changePayment loads the list before it saves. When that fails once, the person is told and no
  // PUT goes out.
  await sandbox.control('faults', { path, status: 503, times: 1 })
  press('payment-continue')
  await waitFor(() => expect(messages()).toHaveLength(1))
  await settled()
  expect(await sent('PUT')).toHaveLength(soFar)
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
  // Date, street and second line come from the other phone, and the name from the form. Sending
  // the payment as it was opened would have undone the first three.
  expect(store().selectedPayment).toEqual({ ...renewed, paymentName: 'Ana B. Lopez' })
})

test('a card that another phone removes while its form is open is not saved again', async () => {
  const { container, routes } = await open()
  const id = store().filteredPayments[0]?.bePaymentTypeId as number
  press(`saved-payment-edit-${id}`)
  await screen.findByRole('textbox', { name: 'City' })
  type('payment-card-name', 'Ana B. Lopez')
  // Goes past the store, so the form still shows a card that is no longer saved.
  await new PaymentProfileClient(getClientMarket() as Market).deletePayment(id)
  press('payment-continue')
  await waitFor(() => expect(messages()).toEqual([expect.stringMatching(/^This payment was rem/)]))
  await settled()
  // The freshly loaded list lacks the card, so changePayment stops before its PUT.
  expect(await sent('PUT')).toEqual([])
  expect(screen.getByTestId<HTMLInputElement>('payment-card-name').value).toBe('Ana B. Lopez')
  // Who goes back is asked first, and who cancels is not.
  act(() => container.goBack())
  expect(routes()?.at(-1)).toBe('Edit Payment')
  press('payment-cancel')
  expect(routes()).toEqual(['Order Summary', 'Select Payment'])
  expect(messages()).toEqual([])
})

test('a card from abroad that gets an address here is billed here', async () => {
  const { routes } = await open()
  const [before] = store().filteredPayments
  const abroad = { ...before, countryCode: 'CA' }
  // The store takes the Canadian payment in place of the first one before the form opens, so the
  // form starts from a country other than the market's.
  act(() => store().changePayments({ before, after: abroad }))
  press(`saved-payment-edit-${before?.bePaymentTypeId}`)
  fireEvent.change(await screen.findByRole('textbox', { name: 'City' }), {
    target: { value: 'Seattle' },
  })
  press('payment-continue')
  await waitFor(() => expect(routes()).toEqual(['Order Summary', 'Select Payment']))
  expect(store().selectedPayment).toMatchObject({ city: 'Seattle', countryCode: 'US' })
})

test('deletes a payment, and says when it does not', async () => {
  await open()
  const [first, second] = store().filteredPayments
  // After the failed DELETE the list is loaded and still has the payment, so deletePayment passes
  // the error on and a message appears.
  await sandbox.control('faults', {
    path: '/cloud/paymentprofile/v1',
    method: 'DELETE',
    status: 500,
    times: 1,
  })
  press(`saved-payment-delete-${first?.bePaymentTypeId}`)
  await waitFor(() => expect(messages()).toHaveLength(1))
  await settled()
  press(`saved-payment-delete-${first?.bePaymentTypeId}`)
  await waitFor(() => expect(store().filteredPayments).toHaveLength(2))
  // The deleted payment was the order's choice, which passes to the next one.
  expect(store().selectedPayment?.bePaymentTypeId).toBe(second?.bePaymentTypeId)
  expect(messages()).toEqual([])
  await settled()

  const id = second?.bePaymentTypeId as number
  // The payment is already gone when its button is pressed. If the DELETE is refused for that, the
  // loaded list lacks the payment, and this counts as done without a message.
  await new PaymentProfileClient(getClientMarket() as Market).deletePayment(id)
  press(`saved-payment-delete-${id}`)
  await waitFor(() => expect(store().filteredPayments).toHaveLength(1))
  await settled()
  expect(messages()).toEqual([])
})

test('monitoring hears nothing of a card from the names of what can be pressed', async () => {
  await open()
  // This fails by itself when nothing is found: the end of the number belongs to the description,
  // and the name is the kind of card alone.
  screen.getByRole('radio', { name: 'Visa', description: /ending in 1111/ })
  // Four digits in a row, as in "Visa ending in 1111" or in a year.
  const numbered = { name: /\d{4}/ }
  for (const role of ['radio', 'button', 'link'])
    expect(screen.queryByRole(role, numbered)).toBeNull()
})

test('what can be pressed has a name, and a failure is told, also where the editors have written nothing', async () => {
  await open()
  act(() => useStringsStore.setState({ paymentComponent: {} }))
  for (const role of ['button', 'link'])
    expect(screen.queryAllByRole(role, { name: '' })).toEqual([])
  await sandbox.control('faults', {
    path: '/cloud/paymentprofile/v1',
    method: 'DELETE',
    status: 500,
  })
  press(`saved-payment-delete-${store().filteredPayments[0]?.bePaymentTypeId}`)
  // The wording is left open. One letter or digit is enough to show that the message is not blank.
  await waitFor(() => expect(messages()).toEqual([expect.stringMatching(/\w/)]))
})

test('the next person finds no card in the form', async () => {
  await open('GB')
  press('add-payment-0')
  await screen.findByTestId('payment-card-number')
  type('payment-card-number', visa)
  // Somebody else signs in while the form is open, with no step in between that would close it.
  await act(() => useAuthStore.getState().customSignIn('distributor', 'pelto'))
  await settled()
  // Looks through all fields by what they show, so it holds whether the form was emptied or
  // closed.
  expect(screen.queryByDisplayValue(visa)).toBeNull()
})
