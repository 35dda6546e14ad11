import {
  countryOfEntry,
  drovikAddressToFormData,
  formDataToDrovikAddress,
  formDataToDrovikAddressDraft,
} from './addressForm'
import { Converters, LegacyWeb } from './legacyAddress'
import {
  drovikPaymentToFormData,
  formDataToDrovikPayment,
  formDataToDrovikPaymentDraft,
} from './paymentForm'
import { mapCustomFieldsToPickupPoints } from './pickupPoints'

test('an address goes into its form and back, and an emptied field empties it', () => {
  const saved = {
    beShippingAddressId: 5,
    buyerId: '1001',
    shippingAddress1: 'Main Street 1',
    shippingAddress2: 'Floor 2',
    shippingCounty: 'Utah',
    shippingState: 'UT',
    shippingCity: null,
    defaultShipping: true,
  }
  const form = drovikAddressToFormData(saved)
  expect(form).toEqual({
    id: 5,
    address1: 'Main Street 1',
    address2: 'Floor 2',
    district: 'Utah',
    region: 'UT',
    default: true,
  })
  const changed = formDataToDrovikAddress({ ...form, address2: undefined, city: 'Provo' }, saved)
  expect(changed).toEqual({
    ...saved,
    shippingAddress2: undefined,
    shippingCity: 'Provo',
  })
  expect(JSON.parse(JSON.stringify(formDataToDrovikAddressDraft(form)))).toEqual({
    shippingAddress1: 'Main Street 1',
    shippingAddress2: 'Floor 2',
    shippingCounty: 'Utah',
    shippingState: 'UT',
    defaultShipping: true,
  })
})

test.each([
  ['US', undefined, 'Seattle', 'US'],
  ['US', { city: 'Toronto' }, 'Toronto', 'US'],
  ['US', { country: 'CA', city: 'Toronto', region: null }, 'Toronto', 'CA'],
  ['US', { country: 'CA', city: 'Toronto' }, 'Seattle', 'US'],
  ['DE', { country: 'NL', city: 'Utrecht' }, 'Leiden', 'NL'],
  ['DE', { country: null, city: 'Ulm' }, 'Ulm', 'DE'],
])('in the form of %s, %j with the city %s lies in %s', (market, opened, city, country) => {
  expect(countryOfEntry({ ...opened, region: '', city }, opened, market)).toBe(country)
})

test('an address becomes the party of a sales order and comes back', () => {
  const address = new LegacyWeb.ShippingAddress({
    buyerId: '1001',
    shippingAddressName: 'Ana',
    shippingAddress1: 'Main Street 1',
    shippingCountry: 'US',
    shippingPhone: '111',
    shippingEmail: 'ana@example.com',
    shippingPassword: 'secret',
  })
  address.setPickupCenter('P')
  expect(`${address}`).toBe(
    'id:1001,name:Ana,homePhone:111,address1:Main Street 1,country:US,email:ana@example.com',
  )
  const party = Converters.legacyWebToSap(address)
  expect(party).toMatchObject({
    ShippingMemberID: '1001',
    ShippingAddress: {
      Name: 'Ana',
      Address: { Street1: 'Main Street 1', CountryCode: 'US' },
      Contact: [
        { Country: 'US', Value: { value: '111', Type: 'HOMEPHONE' } },
        { Country: '', Value: { value: 'ana@example.com', Type: 'EMAIL' } },
      ],
    },
    Custom: [{ Key: 'TYPE', Value: 'P', Type: 'PICKUPID' }],
  })
  const { shippingPassword: _, ...rest } = address.toJSON()
  expect(Converters.sapToLegacyWeb(party).toJSON()).toEqual({ ...rest, shippingPhoneCountry: 'US' })
  const { buyerId: __, pickupCenter: ___, ...own } = rest
  expect(Converters.sapToDrovik(party)).toEqual(own)
  expect(Converters.sapToLegacyWeb({ ShippingAddress: { Address: {} } }).getShippingEmail()).toBe(
    undefined,
  )
})

test('a payment goes into its form and back, and needs a name and a type', () => {
  const saved = {
    bePaymentTypeId: 7,
    paymentTypeId: 0,
    paymentName: 'Ana',
    paymentTypeDescription: 'Visa',
    ccToken: 'token',
    paymentPostalCode: '84601',
    city: null,
  }
  const form = drovikPaymentToFormData(saved)
  expect(form).toEqual({
    id: 7,
    paymentTypeId: 0,
    paymentName: 'Ana',
    paymentToken: 'token',
    postalCode: '84601',
    default: false,
  })
  expect(formDataToDrovikPayment({ ...form, postalCode: undefined }, saved)).toEqual({
    bePaymentTypeId: 7,
    paymentTypeId: 0,
    paymentName: 'Ana',
    paymentTypeDescription: 'Visa',
    ccToken: 'token',
    defaultPayment: false,
  })
  expect(() => formDataToDrovikPaymentDraft({ paymentTypeId: -1 })).toThrow('name field is missing')
  expect(() => formDataToDrovikPaymentDraft({ ...form, paymentTypeId: -1 })).toThrow('type ID')
})

test.each(['point by point', 'key by key'])('reads pick-up points that come %s', order => {
  const far = { PICKUPID: 'far', DISTANCE: '10', OPENHRS: 'Mo-Fr 9-18 ; Sa 9-12', LATITUDE: '' }
  const near = { PICKUPID: 'near', DISTANCE: '2.5 km', OPENHRS: 'Mo 9-12', LATITUDE: '40.2' }
  const entries = [far, near].flatMap((point, index) =>
    Object.entries(point).map(([Key, Value]) => ({ Type: 'PICKUP', Key, Value, index })),
  )
  if (order === 'key by key') entries.sort((one, other) => one.Key.localeCompare(other.Key))
  const points = mapCustomFieldsToPickupPoints([
    { Type: 'EVENT', Key: 'PICKUPID', Value: 'none' },
    ...entries,
  ])
  expect(points).toEqual([
    {
      id: 'near',
      distance: 2.5,
      openingHours: ['Mo 9-12'],
      latitude: 40.2,
      icon: expect.stringContaining('chld=1|008AB0|FFFFFF'),
    },
    {
      id: 'far',
      distance: 10,
      openingHours: ['Mo-Fr 9-18', 'Sa 9-12'],
      icon: expect.stringContaining('chld=2|'),
    },
  ])
})
