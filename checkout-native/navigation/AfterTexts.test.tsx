/** @jest-environment ./testing/testEnvironment.cjs */

import { allAnswered } from '@qv/testing/allAnswered'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { TextInput } from 'react-native'
import { initStrings, useStringsStore } from '../services/strings/stringsStore'
import { AfterTexts } from './AfterTexts'

/**
 * The tests make this path fail, and count the requests to it.
 */
const review = '/cms/v3/content_types/checkout_review_strings'

/**
 * Without `canLackTexts` the field is held back until the texts are there. It has no value from
 * outside, so what was typed lasts only while it stays mounted.
 */
const Order = () => (
  <AfterTexts>
    <TextInput testID="field" />
  </AfterTexts>
)

const Cart = () => (
  <AfterTexts canLackTexts>
    <TextInput testID="field" />
  </AfterTexts>
)

let sandbox: TestSandbox
// The sandbox comes first, as the shop is pointed at its origin. Warnings are muted because some
// tests make requests fail on purpose.
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'US')
})
// Open requests are awaited before the sandbox closes, so that none of them runs on into the next
// test.
afterEach(async () => {
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Read from the store rather than the screen, as neither of the two screens shows this label.
 */
const total = () => useStringsStore.getState().review.orderTotalLabel
const field = () => screen.queryByTestId<HTMLInputElement>('field')
const isHeld = () => screen.queryByTestId('error-screen-container') !== null
const load = (language: string) => act(() => initStrings('US', language, 'prod'))

// The first failure comes before the order was ever shown, the second while it is open with a
// value typed. Both bring the error screen, but the second must not unmount the field.
test('an order waits for its texts, which can be asked for again, and keeps what was typed', async () => {
  await sandbox.control('faults', { path: review, status: 503 })
  await load('en')
  renderScreens({ Order })
  await waitFor(() => expect(isHeld()).toBe(true))
  expect(field()).toBeNull()

  // Takes the fault away, so that the button's new request can succeed.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(screen.getByTestId('error-screen-button'))
  await waitFor(() => expect(field()).not.toBeNull())
  expect(isHeld()).toBe(false)
  fireEvent.change(field() as HTMLInputElement, { target: { value: '123' } })

  // With `times: 1` only the load of the new language fails; the request from the button gets
  // through without clearing the fault.
  await sandbox.control('faults', { path: review, status: 503, times: 1 })
  await load('es')
  expect(isHeld()).toBe(true)
  fireEvent.click(screen.getByTestId('error-screen-button'))
  await waitFor(() => expect(isHeld()).toBe(false))
  await waitFor(() => expect(total()).toBe('Total'))
  expect(field()?.value).toBe('123')
})

// The label tells where the texts come from: "Total" is built in, "Gesamtsumme" is the answer of
// the service once the fault is gone.
test('a cart is there without texts, and asks for them again when it opens', async () => {
  await sandbox.control('faults', { path: review, status: 503 })
  await load('de')
  const asked = async () => (await sandbox.requests(review)).length
  // Counted after the load, so that any further request comes from the opened cart.
  const before = await asked()
  const { unmount } = renderScreens({ Cart })
  await waitFor(async () => expect(await asked()).toBeGreaterThan(before))
  await act(allAnswered)
  expect([Boolean(field()), isHeld(), total()]).toEqual([true, false, 'Total'])
  unmount()
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  renderScreens({ Cart })
  await waitFor(() => expect(total()).toBe('Gesamtsumme'))
})

// An entry that is missing is an answer, not a failure, so the order opens at once and needs no
// `waitFor`. Gaps are filled field by field, nested ones too: the empty title and the null label
// get built-in English, while `cvvLabel` stays German.
test('an order for which the CMS has no texts is open, with built-in ones', async () => {
  await sandbox.control('content', { type: 'all_checkout_review_strings', entry: null })
  const cardNumber = { payment_section_title: '', credit_card: { field_label: null } }
  await sandbox.control('content', { type: 'all_payment_component', entry: cardNumber })
  await load('de')
  renderScreens({ Order })
  expect(field()).not.toBeNull()
  expect(total()).toBe('Total')
  expect(useStringsStore.getState().paymentComponent).toMatchObject({
    paymentSectionTitle: 'Select payment',
    creditCard: { fieldLabel: 'Card number' },
    cvvLabel: 'Prüfnummer',
  })
})
