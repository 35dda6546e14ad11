/*
 * Lists, saves and deletes the shipping addresses of a buyer. The list is handled here and
 * narrowed to one country, while changes run through profileRoutes, which calls read to check a
 * body before storing it and toWire to shape the answer.
 */
import { Refusal, type Service } from '../../router.ts'
import {
  addressFields,
  type SavedAddress,
  savedAddresses,
} from '../../world/checkout/savedAddresses.ts'
import { expectOwn } from '../access.ts'
import { expectCountry } from '../expect.ts'
import { expectBuyer } from './buyer.ts'
import { profileRoutes, readTexts } from './profileRoutes.ts'

const path = '/cloud/shippingprofile/v1'
/**
 * readTexts passes over these names, as they are an id and flags. Of the two flags, only
 * defaultShipping is taken from the body.
 */
const others = ['beShippingAddressId', 'defaultShipping', 'saveShipping'] as const

/** Where people have their orders sent */
export const shippingProfileService: Service = ({ world }) => ({
  [`GET ${path}/:id`](call) {
    const { person } = expectBuyer(world, call)
    expectOwn(person.accountNumber, call.params.id)
    const country = expectCountry(call.query.get('countryCode') ?? '')
    const addresses = savedAddresses(world).of(person)
    return {
      json: {
        ShippingAddressList: addresses.filter(({ shippingCountry }) => shippingCountry === country),
      },
    }
  },

  ...profileRoutes<SavedAddress>({
    world,
    path,
    name: 'ShippingAddress',
    records: () => savedAddresses(world),
    read(body, { person }) {
      const address = readTexts(body, addressFields, others)
      for (const name of ['shippingAddressName', 'shippingAddress1'] as const)
        if (!address[name]?.trim()) throw new Refusal(400, { error: `${name} is missing` })
      // Called only for its check; a missing country is passed on as an empty text.
      expectCountry(address.shippingCountry ?? '')
      // The fixed fields follow the spread, so the owner is the signed-in buyer whatever the body
      // says.
      return {
        ...address,
        buyerId: person.accountNumber,
        defaultShipping: body.defaultShipping === true,
        saveShipping: true,
      }
    },
    toWire: address => ({ ...address, shippingPassword: null }),
  }),
})
