/*
 * Lets a signed-in customer read and change their own profile and postal addresses, writing
 * straight to the person record held in the shared world. A handler first settles who is asking:
 * the profile change does so itself, while the account routes go through expectAccount, which also
 * ties the id in the path to that person. Address bodies enter through readAddress and leave
 * through toWire, so the stored form keeps names of its own and neither wire form reaches the
 * record.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { newAddressId } from '../world/homeAddress.ts'
import type { Address, Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { bearer, expectAccess, expectOwn } from './access.ts'
import { expectStore } from './customers.ts'
import { expectFields } from './expect.ts'

const account = '/commerce/accounts/:id'

/** What customers change on the commerce platform, and their accounts there. */
export const commerceAccountService: Service = ({ world }) => ({
  async 'PATCH /commerce/customers'(call) {
    expectStore(call)
    // This one request takes the token without a scheme.
    const person = expectAccess(world, call.headers.authorization)
    const change = await call.json()
    // A key that is absent leaves the stored value as it was, so a request may carry either change
    // or both.
    if ('gender' in change) person.gender = expectFields(change, { gender: 'text' }).gender
    if ('customProperties' in change) {
      const { preferredName } = expectFields(change.customProperties, { preferredName: 'text' })
      if (!preferredName) throw new Refusal(400, { error: 'The preferred name is empty' })
      person.preferredName = preferredName
    }
    return { json: { saved: true } }
  },

  [`GET ${account}`](call) {
    const person = expectAccount(world, call)
    return { json: { customer: { email: person.email }, addresses: person.addresses.map(toWire) } }
  },

  async [`POST ${account}/addresses`](call) {
    const person = expectAccount(world, call)
    const address = { id: newAddressId(), ...(await readAddress(call)) }
    person.addresses = [...person.addresses, address]
    return { status: 201, json: toWire(address) }
  },

  async [`PATCH ${account}/addresses/:address`](call) {
    const person = expectAccount(world, call)
    const id = call.params.address
    const known = person.addresses.find(address => address.id === id)
    if (!known) throw new Refusal(404, { error: `No address "${id}"` })
    // The body brings no id, so the known one survives the spread; the other fields are all
    // replaced, not just those that differ.
    const address = { ...known, ...(await readAddress(call)) }
    // The list is read anew after the body has arrived, so an address added meanwhile is kept.
    person.addresses = person.addresses.map(each => (each === known ? address : each))
    return { json: toWire(address) }
  },
})

function expectAccount(world: World, call: Call): Person {
  expectStore(call)
  const person = expectAccess(world, bearer(call.headers.authorization))
  expectOwn(person.accountId, call.params.id)
  return person
}

const toWire = ({ id, line1, line2, city, region, postalCode, country }: Address) => ({
  addressId: id,
  addressLine1: line1,
  addressLine2: line2 ?? '',
  city,
  state: region,
  zip: postalCode,
  country,
})

/** The platform reads other names than it writes. */
async function readAddress(call: Call): Promise<Omit<Address, 'id'>> {
  const { street1, street2, city, state, zipCode, country } = expectFields(await call.json(), {
    street1: 'text',
    street2: 'text',
    country: 'text',
    city: 'text',
    state: 'text',
    zipCode: 'text',
  })
  // Country is the one field that may not be empty here.
  if (!country) throw new Refusal(400, { error: 'An address needs its country' })
  return { line1: street1, line2: street2, city, region: state, postalCode: zipCode, country }
}
