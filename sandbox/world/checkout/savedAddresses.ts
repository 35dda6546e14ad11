/*
 * Sets up the saved shipping addresses that people have when a world starts. One list of field
 * names shapes both the record type and the fields handed to SavedRecords, which gets its first
 * records for a person from initial. Other code reaches the records through savedAddresses, which
 * asks the world for them.
 */
import { fullName, type Person } from '../people.ts'
import type { World } from '../world.ts'
import { SavedRecords } from './SavedRecords.ts'

/** The texts of a saved address, as the service for shipping profiles names them */
export const addressFields = [
  'buyerId',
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
] as const

/**
 * The text fields follow from addressFields, so a name added there becomes part of the type and of
 * the fields given to SavedRecords. The id and the two flags are not texts and are added by hand.
 */
export type SavedAddress = Record<(typeof addressFields)[number], string | null> & {
  beShippingAddressId: number
  defaultShipping: boolean
  saveShipping: boolean | null
}

/** Where some have orders sent beside their home; it comes first, though home is the default. */
const others: Record<string, Partial<SavedAddress>> = {
  customer: {
    shippingAddress1: '260 Center Street',
    shippingAddress2: 'Lindqvist Ceramics',
    shippingCity: 'Provo',
    shippingState: 'UT',
    shippingPostalCode: '84601',
    shippingCountry: 'US',
    shippingInstructions: 'Please ring at the workshop door.',
  },
}

/**
 * Gives up to two records: the other address, then the home. Somebody with neither gets an empty
 * list. Ids are left out here, as SavedRecords is told which field holds them and where they
 * begin.
 */
function initial(person: Person): Partial<SavedAddress>[] {
  const [home] = person.addresses
  const other = others[person.username]
  // Spread before the address itself, so that an address can replace any of these values.
  const common = {
    buyerId: person.accountNumber,
    shippingAddressName: fullName(person),
    shippingMobilePhone: person.phone,
    shippingMobilePhoneCountry: person.country,
    shippingEmail: person.email,
  }
  // Only the home record sets defaultShipping, so for "customer" the address in Provo comes first
  // and the second record is the default.
  return [
    ...(other ? [{ ...common, ...other }] : []),
    ...(home
      ? [
          {
            ...common,
            shippingAddress1: home.line1,
            shippingAddress2: home.line2 ?? null,
            shippingCity: home.city,
            shippingState: home.region,
            shippingPostalCode: home.postalCode,
            shippingCountry: home.country,
            defaultShipping: true,
          },
        ]
      : []),
  ]
}

const start = () =>
  new SavedRecords<SavedAddress>({
    idField: 'beShippingAddressId',
    firstId: 880_001,
    defaultField: 'defaultShipping',
    fields: [...addressFields, 'saveShipping'],
    initial,
  })
export const savedAddresses = (world: World) => world.get(start)
