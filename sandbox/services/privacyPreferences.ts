/*
 * Reads and changes two settings of a person: whether they want no contact, and which readers do
 * not see their orders. The flag routes take their credentials from the query and the profile
 * routes from the headers, but both ways end in expectEid, which yields the person. The handlers
 * then read or change the record from privacyPreferencesOf in place.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { orderReaders, orderReadersOf, privacyPreferencesOf } from '../world/privacyPreferences.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { expectEid } from './eid.ts'
import { expectHeaders } from './expect.ts'

const base = '/site/qjservice/rest'
const bits = ['0', '1']

/** Who may write to a person, and with whom their orders are shared. */
export const privacyPreferenceService: Service = ({ world }) => ({
  [`GET ${base}/privacy-flag/:id`](call) {
    const person = expectAccount(world, call, call.params.id)
    return { json: { status: privacyPreferencesOf(world, person).noContact ? '1' : '0' } }
  },

  [`POST ${base}/privacy-flag/`](call) {
    const person = expectAccount(world, call, call.query.get('id'))
    const value = call.query.get('value') ?? ''
    // A missing value has become an empty text by now, so it is refused here and not stored as
    // false.
    if (!bits.includes(value)) throw new Refusal(400, { error: `"${value}" is neither 0 nor 1` })
    privacyPreferencesOf(world, person).noContact = value === '1'
    return { json: { saved: true } }
  },

  [`GET ${base}/qj-preferences/profile`](call) {
    const person = expectCaller(world, call)
    const { notShared } = privacyPreferencesOf(world, person)
    // A reader without an entry in notShared counts as "0", so nothing has to be filled in
    // beforehand.
    const orderSubscription = orderReadersOf(world, person).map(({ key, note }) => ({
      key,
      value: notShared[key] ? '1' : '0',
      note,
    }))
    return { json: { privacy: { orderSubscription } } }
  },

  async [`POST ${base}/qj-preferences/profile`](call) {
    const person = expectCaller(world, call)
    const members = Object.entries(await call.json())
    // The fallback to an empty list lets a body without members reach the check below, where it
    // gets a 400.
    const [name, value] = members[0] ?? []
    const key = orderReaders.find(reader => reader === name)
    // The value must be the number 0 or 1: {"D-2": 1} sets notShared["D-2"] to true, while "1" or
    // true is refused. A second member is refused as well, since just the first would be stored.
    if (members.length !== 1 || !key || (value !== 0 && value !== 1))
      throw new Refusal(400, { error: 'One member is expected: D-1, D-2 or D-3 with 0 or 1' })
    privacyPreferencesOf(world, person).notShared[key] = value === 1
    return { json: { saved: true } }
  },
})

function expectCaller(world: World, call: Call) {
  expectHeaders(call, { client: 'staticAuth' })
  return expectEid(world, call.headers.eid)
}

/**
 * The eid decides who the person is; the account number of the call is then held against that
 * person's own, so it cannot select somebody else.
 */
function expectAccount(world: World, { query }: Call, accountNumber: string | null | undefined) {
  if (query.get('client') !== 'staticAuth')
    throw new Refusal(401, { error: 'The client is missing or not accepted' })
  const person = expectEid(world, query.get('eid'))
  expectOwn(person.accountNumber, accountNumber)
  return person
}
