import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { settings } from '@qv/services/settings'
import { endSession } from '@qv/services/signIn/session'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { act, renderHook } from '@testing-library/react'
import { getClientMarket } from '../client/clientMarket'
import { PaymentProfileClient } from './PaymentProfileClient'
import { useDrovikPaymentProfileClient, useDrovikShippingProfileClient } from './profileClients'
import { ShippingProfileClient } from './ShippingProfileClient'

function need<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('It is missing')
  return value
}
const shipping = () => new ShippingProfileClient(need(getClientMarket()))
const payments = (merchant?: string) => new PaymentProfileClient(need(getClientMarket()), merchant)

beforeEach(() => buyAs('1001'))

test("asks for a person's addresses and payments with their own token, whoever comes next", async () => {
  const sent = playServer(({ url }) => ({
    data: url.includes('shipping')
      ? { ShippingAddressList: [{ beShippingAddressId: 5 }] }
      : { PaymentList: [{ bePaymentTypeId: 7 }] },
  }))
  const client = { shipping: shipping(), payments: payments() }
  expect(await client.shipping.getShippingAddresses()).toEqual([{ beShippingAddressId: 5 }])
  await buyAs('1002', 'CA', 'fr')
  expect(await client.payments.getSavedPayments({ includeAll: true })).toHaveLength(1)
  await client.shipping.getShippingAddresses('MX')
  expect(sent).toMatchObject([
    {
      url: 'https://cloud/shippingprofile/v1/1001',
      params: { locale: 'en_US', countryCode: 'US' },
      headers: { client_id: 'app', client_secret: 'secret', Authorization: 'JWT eid-1001' },
    },
    {
      url: 'https://cloud/paymentprofile/v2/1002',
      params: { locale: 'en_US' },
      headers: { Authorization: 'JWT eid-1002' },
    },
    { params: { locale: 'en_US', countryCode: 'MX' } },
  ])
})

test('an answer for somebody who has left is nobody’s', async () => {
  playServer(async () => {
    await endSession()
    return { data: { PaymentList: [{ bePaymentTypeId: 7 }] } }
  })
  await expect(payments().getSavedPayments()).rejects.toThrow('no longer signed in')
})

test('who has no payments gets an answer without a list, and an empty answer is none', async () => {
  const answers = [{}, { PaymentList: null }, null, '', [], { PaymentList: {} }]
  playServer(() => ({ data: answers.shift() }))
  expect(await payments().getSavedPayments()).toEqual([])
  expect(await payments().getSavedPayments()).toEqual([])
  while (answers.length)
    await expect(payments().getSavedPayments()).rejects.toMatchObject({ kind: 'broken' })
})

test('leaves out of the saved addresses what is none, and texts that are none out of those', async () => {
  const odd = { beShippingAddressId: 5, shippingAddress1: {}, shippingPostalCode: 84601 }
  const answers = [{ ShippingAddressList: [null, 'x', {}, [], odd] }, { ShippingAddressList: {} }]
  playServer(() => ({ data: answers.shift() }))
  expect(await shipping().getShippingAddresses()).toEqual([
    { beShippingAddressId: 5, shippingAddress1: null, shippingPostalCode: '84601' },
  ])
  expect(await shipping().getShippingAddresses()).toBeUndefined()
})

test('saves and deletes, and what comes back is what the service has', async () => {
  const saved = { bePaymentTypeId: 7, ccToken: 'token' }
  const sent = playServer(({ method }) => ({ data: method === 'post' ? { Payment: saved } : '' }))
  expect(await payments().createPayment({ paymentName: 'Ana' })).toEqual(saved)
  expect(await shipping().updateShippingAddress({ beShippingAddressId: 5 })).toBeUndefined()
  await payments().deletePayment(7)
  await shipping().deleteShippingAddress(5)
  expect(sent.map(({ method, url, body }) => [method, url, body])).toEqual([
    ['post', 'https://cloud/paymentprofile/v1/1001', { paymentName: 'Ana' }],
    ['put', 'https://cloud/shippingprofile/v1/1001', { beShippingAddressId: 5 }],
    ['delete', 'https://cloud/paymentprofile/v1/7', undefined],
    ['delete', 'https://cloud/shippingprofile/v1/5', undefined],
  ])
})

test.each([
  ['US', '84601', 'https://cloud/postal-code/v1/US/84601'],
  ['GB', 'SW1A 1AA', 'https://cloud/postal-code/v1/GB/SW1A%201AA'],
  ['US', '../../order/v1?a=#', 'https://cloud/postal-code/v1/US/..%2F..%2Forder%2Fv1%3Fa%3D%23'],
  ['MX', '64/000', `${settings.mexicanPostalCodes}/v1/64%2F000`],
])('looks up the postal code of %s that was typed as "%s"', async (country, code, url) => {
  const records = [{ city: 'Provo', district: '', region: 'UT' }]
  const sent = playServer(() => ({ data: country === 'MX' ? { zzipRecords: records } : records }))
  expect(await shipping().getCitiesByPostalCode(country, code)).toEqual(records)
  expect(sent.map(request => request.url)).toEqual([url])
})

test('sends no postal code that would lead elsewhere, and tells no log where somebody lives', async () => {
  const sent = playServer(() => ({ status: 500 }))
  for (const code of ['', '.', '..'])
    await expect(shipping().getCitiesByPostalCode('US', code)).rejects.toThrow(TypeError)
  expect(sent).toEqual([])
  await expect(shipping().getCitiesByPostalCode('US', '84601')).rejects.toThrow(
    'GET postal code of US answered 500',
  )
})

test('asks which payments fit an order, and keeps those of a person that do', async () => {
  const sent = playServer(({ url }) => ({
    data: url.includes('Options')
      ? { PmtTypeCntxtList: [{ id: 0 }, { id: 119 }] }
      : { PaymentList: [{ paymentTypeId: 54 }, { paymentTypeId: 119 }] },
  }))
  const context = { shopContext: 'ZRM MANAGE', isSignup: true }
  expect(await payments().getSavedPaymentsByContext(context)).toEqual([{ paymentTypeId: 119 }])
  const { params, headers } = need(sent.find(({ url }) => url.endsWith('/paymentOptions/v1')))
  expect(params).toEqual({
    locale: 'en_US',
    cntryCode: 'US',
    shopCntxt: 'ZRM MANAGE',
    isSignup: 'true',
  })
  expect(headers).not.toHaveProperty('Authorization')
})

test('has the card vendor turn a number into a token, which no log sees', async () => {
  const answers = [{ accessToken: 'a/b' }, { HasPassed: true }, { tokens: { PaymentNumber: 't1' } }]
  const sent = playServer(() => ({ data: answers.shift() }))
  expect(await payments('guid').tokenizePaymentNumber("4111 '")).toBe('t1')
  expect(sent.map(({ method, url }) => `${method} ${url}`)).toEqual([
    'get https://cloud/tokenize/v1/access-token',
    `post ${settings.cardVendor}/DIeComm/Ajax`,
    'get https://cloud/tokenize/v1/token/a%2Fb',
  ])
  expect(sent[1]?.body).toBe(
    "MerchantGuid=guid&AccessToken=a%2Fb&FormFields[0][Name]=PaymentNumber&FormFields[0][Value]=4111%20'&FormFields[0][IsToTokenize]=true",
  )
  answers.push({ accessToken: 'a' }, { HasPassed: false, Message: 'Not today' } as never)
  await expect(payments('guid').tokenizePaymentNumber('1')).rejects.toThrow('Not today')
  expect(sent).toHaveLength(5)
  answers.push({ accessToken: 'secret' }, { HasPassed: true })
  playServer(({ url }) => (url.endsWith('secret') ? { status: 500 } : { data: answers.shift() }))
  const error = await payments('guid').tokenizePaymentNumber('1').catch(String)
  expect(error).toContain('500')
  expect(error).not.toContain('secret')
  await expect(payments().tokenizePaymentNumber('1')).rejects.toThrow('merchant GUID')
})

test('a screen has a client for whoever buys, where they buy, and a visitor has none', async () => {
  const { result, rerender } = renderHook(() => [
    useDrovikShippingProfileClient(),
    useDrovikPaymentProfileClient(),
  ])
  const first = result.current[0]
  expect(first).toBeInstanceOf(ShippingProfileClient)
  expect(result.current[1]).toBeInstanceOf(PaymentProfileClient)
  rerender()
  expect(result.current[0]).toBe(first)
  act(() => setConfigurations({ ...getConfigurations(), ORVANTA_URL: 'https://test.maker' }))
  expect(result.current[0]).not.toBe(first)
  const sent = playServer(() => ({ data: {} }))
  await need(result.current[0] as ShippingProfileClient).getShippingAddresses()
  expect(sent[0]?.url).toBe('https://test-cloud/shippingprofile/v1/1001')
  await act(() => endSession())
  expect(result.current).toEqual([undefined, undefined])
})
