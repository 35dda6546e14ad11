/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../../server.ts'
import { signInBuyer } from './buyerForTests.ts'

const addresses = '/cloud/shippingprofile/v1'
const payments = '/cloud/paymentprofile/v1'
/**
 * The account number of the buyer signed in as 'customer'; paths that name another account are
 * refused with 403.
 */
const maya = 'US01004711'

let sandbox: RunningSandbox
let ask: Awaited<ReturnType<typeof signInBuyer>>
beforeEach(async () => {
  // Each test gets a sandbox of its own, so records saved in one do not show up in the next. Port
  // 0 lets the system pick a free port.
  sandbox = await startSandbox({ port: 0 })
  ask = await signInBuyer(sandbox.origin, 'customer')
})
afterEach(() => sandbox.close())

/**
 * December of the running year, in two digits (2031 gives '31'), keeps the card valid whenever the
 * tests run.
 */
const expMonth = '12'
const expYear = String(new Date().getFullYear()).slice(2)
const card = { paymentTypeId: 0, paymentName: 'Maya Lindqvist', expMonth, expYear }

test('saves addresses with one default among them, and replaces a record as a whole', async () => {
  const list = async () =>
    (await ask(`${addresses}/${maya}`, { query: { countryCode: 'US' } })).json.ShippingAddressList
  const [work, home] = await list()
  expect([work, home]).toMatchObject([
    { defaultShipping: false, shippingInstructions: expect.any(String) },
    { defaultShipping: true, shippingAddress2: 'Apt 5' },
  ])

  const { beShippingAddressId, shippingAddressName } = work
  // Leaves out shippingInstructions, which the stored record has, to show that a change empties
  // what it does not name.
  const body = {
    beShippingAddressId,
    shippingAddressName,
    shippingAddress1: '1 Main Street',
    shippingCountry: 'US',
    defaultShipping: true,
  }
  await ask(`${addresses}/${maya}`, { method: 'PUT', body })
  // Making the first address the default must take that mark from the other, although only one
  // record was sent.
  expect(await list()).toMatchObject([
    { ...body, shippingInstructions: null },
    { ...home, defaultShipping: false },
  ])

  // DELETE takes the id of the record in the path, not the account number.
  expect((await ask(`${addresses}/${home.beShippingAddressId}`, { method: 'DELETE' })).status).toBe(
    204,
  )
  expect(await list()).toHaveLength(1)
  const other = await signInBuyer(sandbox.origin, 'distributor')
  // Saving for another's account fails on the account number with 403. Deleting another's record
  // gives 404, since records are looked up among the buyer's own.
  expect((await other(`${addresses}/${maya}`, { body })).status).toBe(403)
  expect((await other(`${addresses}/${beShippingAddressId}`, { method: 'DELETE' })).status).toBe(
    404,
  )
})

test('gives the number of a card back as a token, and keeps it when the card is changed', async () => {
  const { json } = await ask(`${payments}/${maya}`, {
    body: { ...card, paymentNumber: '4242424242424242' },
  })
  expect(json.Payment).toMatchObject({
    bePaymentTypeId: expect.any(Number),
    paymentTypeDescription: 'Visa',
    paymentNumber: '************4242',
    ccToken: expect.stringMatching(/^tok_/),
  })
  // The record goes back as it was received, with its masked number. That number equals the stored
  // one, so it is not checked as a card number and the token stays the same.
  const changed = { ...json.Payment, paymentName: 'M. Lindqvist' }
  const answer = await ask(`${payments}/${maya}`, { method: 'PUT', body: changed })
  expect(answer.json.Payment).toEqual(changed)
})

// Each row breaks one rule. The card number and the IBAN differ from valid ones in a single digit,
// 1 for 2 at the end and DE88 for DE89, so they fail by their check digits and not by their
// length.
test.each([
  ['a mistyped card', { ...card, paymentNumber: '4242424242424241' }],
  ['an expired card', { ...card, paymentNumber: '4242424242424242', expYear: '20' }],
  ['a mistyped IBAN', { ...card, paymentTypeId: 54, paymentNumber: 'DE88370400440532013000' }],
  ['a type that does not exist', { ...card, paymentTypeId: 6 }],
  ['a payment without a name', { paymentTypeId: 119 }],
  ['a number for PayPal', { paymentTypeId: 119, paymentName: 'PayPal', paymentNumber: '1' }],
])('does not save %s', async (_, body) => {
  expect((await ask(`${payments}/${maya}`, { body })).status).toBe(400)
})

test('lists the payments of one market or all, and what a market offers', async () => {
  // Saved payments carry paymentTypeId and offered types carry id. The ?? matters because 0 is a
  // real id, which || would skip.
  const idsIn = (list: { paymentTypeId?: number; id?: number }[]) =>
    list.map(({ paymentTypeId, id }) => paymentTypeId ?? id)
  const query = { locale: 'de_DE', cntryCode: 'DE', shopCntxt: 'ZRM MANAGE' }
  const own = await ask(`${payments}/${maya}`, { query })
  expect(idsIn(own.json.PaymentList)).toEqual([1, 0])
  const all = await ask(`/cloud/paymentprofile/v2/${maya}`, { query })
  // Type 2 is saved but not among the types offered in Germany, so only v2 lists it.
  expect(idsIn(all.json.PaymentList)).toEqual([1, 0, 2])
  const offered = await ask('/cloud/paymentOptions/v1', { query })
  expect(idsIn(offered.json.PmtTypeCntxtList)).toEqual([0, 1, 54, 119])
  expect(offered.json.PmtTypeCntxtList[2]).toMatchObject({ localizedName: 'SEPA-Lastschrift' })
})

test('keeps the numbers, codes and tokens of cards and accounts out of the list of requests', async () => {
  // Three figures alone could stand in the time of a request.
  const secrets = ['4242424242424242', 'DE89370400440532013000', 'code 737', 'tok_1']
  // The names follow the order of the list above, so both must change together.
  const [CardNumber, IBAN, VerificationCode, ccToken] = secrets
  const Payment = [{ CreditCard: { CardNumber, VerificationCode, Type: 'VISA' }, Bank: { IBAN } }]
  await ask(`${payments}/${maya}`, { body: { ...card, paymentNumber: CardNumber, ccToken } })
  const Shipping = { ShippingMethod: { Code: 'G1' } }
  await ask('/cloud/order/v1', { method: 'PUT', body: { Payment, Shipping } })

  const requests = await (await fetch(`${sandbox.origin}/control/requests?path=/cloud`)).text()
  // These harmless values show that both the fields and the request were recorded; without them,
  // an empty list would pass the checks below.
  expect(requests).toContain('"Code":"G1"')
  expect(requests).toContain('"Type":"VISA"')
  for (const secret of secrets) expect(requests).not.toContain(secret)
})
