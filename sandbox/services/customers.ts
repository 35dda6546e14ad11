/*
 * Gives out commerce sessions and ends them. A map in the world ties each session id to an account
 * number, or to undefined for a visitor, and both routes check locale and store before they touch
 * it. A call with a token and a visitor's session first moves that session and its carts to the
 * account, and only then decides whether the id can stay.
 */
import { randomUUID } from 'node:crypto'
import { type Call, Refusal, type Service } from '../router.ts'
import { carts, mergeCarts, ownCart } from '../world/carts.ts'
import { markets } from '../world/markets.ts'
import { fullName, type Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { bearer, expectAccess, expectOwn } from './access.ts'

/** Account numbers by session id; a visitor's session has none. */
const noSessions = () => new Map<string, string | undefined>()
export const customerSessions = (world: World) => world.get(noSessions)

const accountTypes = {
  CUST: 'Retail Customer',
  PREF: 'Preferred Customer',
  DIST: 'Brand Affiliate',
}

/** The commerce platform's customer, who comes with the session that the cart needs. */
export const customerService: Service = ({ world }) => ({
  'GET /commerce/customers'(call) {
    expectStore(call)
    const sessions = customerSessions(world)
    const token = bearer(call.headers.authorization)
    const person = call.headers.authorization ? expectAccess(world, token) : undefined
    const known = call.headers['x-sk-session-id']
    // Must run before the id is judged below: it sets the owner that the comparison expects, so a
    // visitor who signs in keeps the session id.
    if (person && known) takeOverSession(world, known, person.accountNumber)
    // has() is needed because get() gives undefined for an unknown id too, which would equal a
    // visitor's missing account. A session with an owner, called without a token, is answered with
    // a new id.
    const session =
      known && sessions.has(known) && sessions.get(known) === person?.accountNumber
        ? known
        : randomUUID()
    sessions.set(session, person?.accountNumber)
    return {
      headers: { 'x-sk-session-id': session },
      json: { sessionId: session, ...(person && customer(person)) },
    }
  },

  'DELETE /commerce/customers/logout'(call) {
    expectStore(call)
    const sessions = customerSessions(world)
    const session = call.headers['x-sk-session-id']
    if (!session || !sessions.has(session)) throw new Refusal(404, { error: 'No such session' })
    const owner = sessions.get(session)
    // A visitor's session ends without a token.
    if (owner) {
      const person = expectAccess(world, bearer(call.headers.authorization))
      expectOwn(person.accountNumber, owner)
    }
    sessions.delete(session)
    return { json: { loggedOut: true } }
  },
})

/** Who signs in takes along what they have put into their carts before. */
function takeOverSession(world: World, session: string, owner: string) {
  const sessions = customerSessions(world)
  // A session that already has an owner is left alone, so its carts do not pass to another
  // account.
  if (!sessions.has(session) || sessions.get(session)) return
  // The spread lists the carts before the first merge, so changes to the map cannot disturb the
  // loop.
  for (const cart of [...carts(world).values()].filter(each => each.owner === session)) {
    const { country } = cart
    mergeCarts(world, cart, ownCart(world, { keeper: 'platform', country, owner }))
  }
  sessions.set(session, owner)
}

const customer = (person: Person) => ({
  email: person.email,
  gender: person.gender,
  dateOfBirth: person.birthDate,
  customProperties: { preferredName: person.preferredName ?? '' },
  accounts: {
    id: person.accountId,
    name: fullName(person),
    accountType: accountTypes[person.accountType],
  },
})

/** Language and country in either order ("en_US", "US_en"), and a store of the platform. */
export function expectStore(call: Call) {
  const locale = call.query.get('locale') ?? ''
  // Upper and lower case tell the parts apart: "fr_CA" and "CA_fr" pass, "fr-CA" and "fr_ca" do
  // not.
  if (!/^([a-z]{2}_[A-Z]{2}|[A-Z]{2}_[a-z]{2})$/.test(locale))
    throw new Refusal(400, { error: `"${locale}" is not a locale such as en_US` })
  const store = call.query.get('storeId')
  if (!markets.some(market => market.store === store))
    throw new Refusal(404, { error: `No store "${store}"` })
}
