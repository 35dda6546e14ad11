import { isRecord } from '@qv/services/isRecord'
import { fromContacts } from '../order/salesOrder'
import { fromWire, readList, toWire, type Wire } from '../order/wireForm'
import type { ShippingAddress } from './ShippingProfileClient'

const fields = [
  'buyerId',
  'beShippingAddressId',
  'shippingAddressName',
  'shippingAddress1',
  'shippingAddress2',
  'shippingAddress3',
  'shippingCity',
  'shippingCounty',
  'shippingState',
  'shippingPostalCode',
  'shippingCountry',
  'shippingPhone',
  'shippingPhoneCountry',
  'shippingMobilePhone',
  'shippingMobilePhoneCountry',
  'shippingInstructions',
  'shippingAlias',
  'addressType',
  'pickupCenter',
  'shippingEmail',
  'shippingPassword',
  'defaultShipping',
  'saveShipping',
] as const satisfies (keyof ShippingAddress)[]
type Field = (typeof fields)[number]

/** What an address says of itself in one line */
const summary: [label: string, field: Field][] = [
  ['id:', 'buyerId'],
  ['name:', 'shippingAddressName'],
  ['homePhone:', 'shippingPhone'],
  ['homePhoneCntry:', 'shippingPhoneCountry'],
  ['mobilePhone:', 'shippingMobilePhone'],
  ['mobilePhoneCntry:', 'shippingMobilePhoneCountry'],
  ['address1:', 'shippingAddress1'],
  ['address2:', 'shippingAddress2'],
  ['country:', 'shippingCountry'],
  ['city:', 'shippingCity'],
  ['district:', 'shippingCounty'],
  ['region:', 'shippingState'],
  ['postalCode:', 'shippingPostalCode'],
  ['instructions:', 'shippingInstructions'],
  ['email:', 'shippingEmail'],
]

type LegacyAddress = ShippingAddress & {
  [F in Field as `get${Capitalize<F>}`]: () => ShippingAddress[F]
} & {
  [F in Field as `set${Capitalize<F>}`]: (value: ShippingAddress[F]) => void
} & { toJSON: () => ShippingAddress }

class LegacyShippingAddress {
  constructor(record: ShippingAddress = {}) {
    for (const field of fields)
      if (record[field] !== undefined) Object.assign(this, { [field]: record[field] })
  }

  toJSON(): ShippingAddress {
    return { ...this }
  }

  toString(): string {
    const values = this.toJSON()
    return summary
      .filter(([, field]) => values[field])
      .map(([label, field]) => `${label}${values[field]}`)
      .join(',')
  }
}
for (const field of fields) {
  const name = `${field[0]?.toUpperCase()}${field.slice(1)}`
  Object.assign(LegacyShippingAddress.prototype, {
    [`get${name}`](this: ShippingAddress) {
      return this[field]
    },
    [`set${name}`](this: ShippingAddress, value: unknown) {
      Object.assign(this, { [field]: value })
    },
  })
}

/** Records as the maker's web site has them */
export const LegacyWeb = {
  ShippingAddress: LegacyShippingAddress as unknown as new (
    record?: ShippingAddress,
  ) => LegacyAddress,
}

const postalForm = {
  Street1: 'shippingAddress1',
  Street2: 'shippingAddress2',
  City: 'shippingCity',
  District: 'shippingCounty',
  Region: 'shippingState',
  PostalCode: 'shippingPostalCode',
  CountryCode: 'shippingCountry',
}
const partyForm = { ShippingMemberID: 'buyerId', Type: 'addressType' }

function toContacts(address: ShippingAddress): Wire[] {
  const contacts = [
    ['HOMEPHONE', address.shippingCountry, address.shippingPhone],
    ['MOBILEPHONE', address.shippingMobilePhoneCountry, address.shippingMobilePhone],
    ['EMAIL', '', address.shippingEmail],
  ]
  return contacts
    .filter(([, , value]) => value)
    .map(([Type, Country, value]) => ({ Country, Value: { value, Type } }))
}

function sapToDrovik({ ShippingAddress: address }: Wire): ShippingAddress {
  const { Address, Contact, Name } = isRecord(address) ? address : {}
  const { email, homePhone, mobilePhone, mobilePhoneCountry } = fromContacts(Contact)
  return {
    shippingAddressName: Name as ShippingAddress['shippingAddressName'],
    ...fromWire(postalForm, Address),
    shippingEmail: email,
    shippingPhone: homePhone,
    shippingMobilePhone: mobilePhone,
    shippingMobilePhoneCountry: mobilePhoneCountry,
  }
}

/** Between a saved address and the party of a sales order that gets the products */
export const Converters = {
  legacyWebToSap: (address: ShippingAddress): Wire => ({
    ...toWire(partyForm, address),
    ShippingAddress: {
      ...toWire({ Name: 'shippingAddressName', CareOfName: 'shippingAlias' }, address),
      Address: toWire(postalForm, address),
      Contact: toContacts(address),
      ...toWire({ Instructions: 'shippingInstructions' }, address),
    },
    Custom: address.pickupCenter
      ? [{ Key: 'TYPE', Value: address.pickupCenter, Type: 'PICKUPID' }]
      : [],
  }),

  sapToLegacyWeb(party: Wire): LegacyAddress {
    const { Contact, Instructions } = isRecord(party.ShippingAddress) ? party.ShippingAddress : {}
    const entries = readList(party.Custom, entry => entry)
    return new LegacyWeb.ShippingAddress({
      ...sapToDrovik(party),
      ...fromWire(partyForm, party),
      shippingPhoneCountry: fromContacts(Contact).phoneCountry,
      ...fromWire({ Instructions: 'shippingInstructions' }, { Instructions }),
      ...fromWire(
        { Value: 'pickupCenter' },
        entries?.find(({ Type }) => Type === 'PICKUPID'),
      ),
    })
  },

  sapToDrovik,
}
