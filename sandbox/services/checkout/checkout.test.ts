/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../../server.ts'
import { getEid, signInBuyer } from './buyerForTests.ts'

/**
 * Both are replaced before each test, so changes to the world, such as saved cards or faults, do
 * not leak from one test into the next.
 */
let sandbox: RunningSandbox
let ask: Awaited<ReturnType<typeof signInBuyer>>
beforeEach(async () => {
  // Port 0 lets the system pick a free port, which is why addresses are built from sandbox.origin.
  // Signing in needs that origin and has to come second.
  sandbox = await startSandbox({ port: 0 })
  ask = await signInBuyer(sandbox.origin, 'customer')
})
afterEach(() => sandbox.close())

/**
 * The city of home is in small letters on purpose: it must still count as verified, and the answer
 * must repeat the input as typed.
 */
const streets = {
  home: { street: '418 Juniper Lane', city: 'provo', region: 'UT', postalCode: '84601' },
  wrongCity: { street: '418 Juniper Lane', city: 'Orem', region: 'NV', postalCode: '84601' },
  withoutNumber: { street: 'Juniper Lane', city: 'Provo', region: 'UT', postalCode: '84601' },
  nowhere: { street: '1 Main Street', city: 'Provo', region: 'UT', postalCode: '00000' },
}
test.each<[keyof typeof streets, string, number]>([
  ['home', 'Verified', 1],
  ['wrongCity', 'Ambiguous', 1],
  ['withoutNumber', 'Ambiguous', 3],
  ['nowhere', 'None', 0],
])('checks an address: %s', async (name, verificationStatus, count) => {
  const input = streets[name]
  const { json } = await ask('/cloud/street-address-validator/v1/US', { body: input })
  expect(json).toMatchObject({ analysis: { verificationStatus }, input })
  expect(json.candidates).toHaveLength(count)
  // The postal code and street decide here: Orem, NV is corrected to Provo, UT.
  if (name === 'wrongCity') expect(json.candidates).toEqual([{ ...streets.home, city: 'Provo' }])
})

test.each([
  ['/cloud/postal-code/v1/JP/150-0001', 200, { city: '渋谷区', district: '神宮前', region: '13' }],
  ['/cloud/postal-code/v1/JP/904-2171', 200, { city: '', district: '', region: '47' }],
  ['/cloud/postal-code/v1/MY/50450', 200, { city: 'Kuala Lumpur', region: 'KL' }],
  ['/cloud/postal-code/v1/BN/bs8811', 200, { region: 'BM' }],
  ['/cloud/postal-code/v1/JP/150', 404, undefined],
  ['/mexican-postal-codes/v1/03100', 200, { district: 'Del Valle Centro', region: 'CDMX' }],
])('knows the places of a postal code at %s', async (path, status, first) => {
  const answer = await ask(path)
  expect(answer.status).toBe(status)
  // Some of these services wrap their list in zzipRecords, others answer with the bare list.
  const places = answer.json.zzipRecords ?? answer.json
  if (first) expect(places[0]).toMatchObject(first)
})

test('lets people wait until somebody before them is done', async () => {
  const path = '/cloud/waiting-room/v1/ticket'
  const steer = (body: object) => ask('/control/waiting-room', { method: 'PATCH', body })
  // With a single place the first ticket is served and the second has to wait.
  await steer({ status: 'waitList', places: 1 })
  const take = async () => (await ask(path, { query: { queue: 'checkout' } })).json
  // The elements of the list are awaited in turn, so the first ticket is certain to be taken
  // before the second.
  const [first, second] = [await take(), await take()]
  expect([first, second]).toMatchObject([
    { ticketStatus: 'served', queueStatus: 'waitList' },
    { ticketStatus: 'waiting', waitTime: 2 },
  ])
  expect((await ask(`${path}/${first.id}`, { method: 'DELETE' })).status).toBe(204)
  expect((await ask(`${path}/${second.id}`)).json).toMatchObject({ ticketStatus: 'served' })
  // Even an empty list counts as a wish to forget the tickets, so the second one is unknown
  // afterwards.
  await steer({ tickets: [] })
  expect((await ask(`${path}/${second.id}`)).status).toBe(404)
})

test('turns a card number into a token with which it can be saved', async () => {
  const { accessToken } = (await ask('/cloud/tokenize/v1/access-token')).json
  // Sent with plain fetch, because ask would turn the body into JSON. Given URLSearchParams, fetch
  // sets the form content type that the vendor insists on.
  const vendor = async (number: string) => {
    const field = { Name: 'PaymentNumber', Value: number, IsToTokenize: 'true' }
    const fields = Object.entries(field).map(([name, value]) => [`FormFields[0][${name}]`, value])
    const form = { MerchantGuid: 'pelto', AccessToken: accessToken, ...Object.fromEntries(fields) }
    const body = new URLSearchParams(form)
    const answer = await fetch(`${sandbox.origin}/card-vendor/DIeComm/Ajax`, {
      method: 'POST',
      body,
    })
    return answer.json()
  }
  // The refused number comes first to show that the access token survives it and works for the
  // next try.
  expect(await vendor('4242')).toMatchObject({ HasPassed: false })
  expect(await vendor('4242424242424242')).toMatchObject({ HasPassed: true })
  const { tokens } = (await ask(`/cloud/tokenize/v1/token/${accessToken}`)).json
  const card = { paymentTypeId: 0, paymentName: 'Maya', expMonth: '12', expYear: '99' }
  const body = { ...card, ccToken: tokens.PaymentNumber }
  const saved = await ask('/cloud/paymentprofile/v1/US01004711', { body })
  expect(saved.json.Payment).toMatchObject({ ...body, paymentNumber: '************4242' })

  // The record of requests can be read from outside, so neither the card number nor the two tokens
  // that stand for it may show up there.
  const requests = await (await fetch(`${sandbox.origin}/control/requests`)).text()
  for (const secret of [accessToken, tokens.PaymentNumber, '4242424242424242'])
    expect(requests).not.toContain(secret)
})

test('shows a new member their account, and nobody else’s', async () => {
  // This service reads the eid from the query, so the one in the authorization header is not
  // enough.
  const query = { eid: await getEid(sandbox.origin, 'customer') }
  const path = '/cloud/account/v1/extended'
  // The empty object matches any first contact, here the phone, but the list must still have
  // exactly two entries.
  expect((await ask(`${path}/US01004711`, { query })).json.BeReadResponse).toMatchObject({
    ID: 'US01004711',
    Name: [{ Given: 'Maya', Family: 'Lindqvist' }],
    Contact: [{}, { Value: { Type: 'EMAIL', value: 'maya.lindqvist@example.com' } }],
    Address: { Street1: '418 Juniper Lane', City: 'Provo' },
  })
  expect((await ask(`${path}/US01008800`, { query })).status).toBe(403)
})

test('can do what it is asked and lose only the answer', async () => {
  const path = '/cloud/paymentprofile/v1/US01004711'
  // Applies to one POST only, after the work is done. The GET that follows is therefore answered,
  // and shows that the payment was saved although fetch failed.
  const fault = { path, method: 'POST', drop: true, after: true, times: 1 }
  await ask('/control/faults', { body: fault })
  const body = { paymentTypeId: 119, paymentName: 'PayPal' }
  await expect(ask(path, { body })).rejects.toThrow('fetch failed')
  const { PaymentList } = (await ask(path)).json
  expect(PaymentList.at(-1)).toMatchObject(body)
})
