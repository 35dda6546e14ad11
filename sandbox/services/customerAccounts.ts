/*
 * Answers with a person's alias, address, gender and birth date, and changes alias, address,
 * gender and password. Each handler keeps the same order: check the client's headers, find the
 * person by token, compare them with the id in the path or body, and only then read or write. The
 * routes differ in where the token arrives, which the small eid functions at the end take care of.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { changeHomeAddress, homeAddress } from '../world/homeAddress.ts'
import { changePassword, passwordOf } from '../world/passwords.ts'
import type { Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectFields, expectHeaders } from './expect.ts'

const greeting = '/site/qjservice/rest/dist-greeting/:id'
const account = '/site/customer/api/v1/account/:id'
/**
 * Headers for the account, person and login routes; the greeting routes expect another `client`
 * and no secret.
 */
const client = {
  client_id: settings.customerClientId,
  client_secret: settings.customerClientSecret,
  client: 'aem',
}

/** The maker's own services for the person behind an account. */
export const customerAccountService: Service = ({ world }) => ({
  // A person without a preferred name gets an empty alias, so the field is there in each answer.
  [`GET ${greeting}`](call) {
    expectHeaders(call, { client: 'staticAuth' })
    const person = expectOwner(call, 'accountNumber', expectEidTwice(world, call))
    return { json: { alias: person.preferredName ?? '' } }
  },

  [`POST ${greeting}`](call) {
    expectHeaders(call, { client: 'staticAuth' })
    const person = expectOwner(call, 'accountNumber', expectEidTwice(world, call))
    const alias = call.query.get('alias')
    // Only a missing parameter is null. An empty `alias=` passes and is stored as an empty name.
    if (alias === null) throw new Refusal(400, { error: 'The alias is missing' })
    person.preferredName = alias
    return { json: { saved: true } }
  },

  [`GET ${account}`](call) {
    expectHeaders(call, client)
    const person = expectOwner(call, 'accountNumber', expectEidTwice(world, call))
    const home = homeAddress(person)
    // Without a home address the country falls back to the person's own, and the other fields are
    // sent as null rather than left out.
    const local = {
      line1: home?.line1 ?? null,
      line2: home?.line2 ?? null,
      city: home?.city ?? null,
      region: home?.region ?? null,
      postalCode: home?.postalCode ?? null,
      country: home?.country ?? person.country,
    }
    const persons = [{ gender: person.gender, birthDate: person.birthDate }]
    return { json: { account: { addresses: { local }, persons } } }
  },

  async [`PUT ${account}`](call) {
    expectHeaders(call, client)
    // The token is taken from the query alone, unlike in the GET of the same path, which wants it
    // in a header too.
    const person = expectOwner(call, 'accountNumber', expectEid(world, eidOfQuery(call)))
    const { addresses } = expectFields(await call.json(), { addresses: 'record' })
    // All six fields must be text, so the nulls that the GET may answer with cannot be sent back
    // as they are.
    const { line1, line2, city, region, postalCode, country } = expectFields(addresses.local, {
      line1: 'text',
      line2: 'text',
      city: 'text',
      region: 'text',
      postalCode: 'text',
      country: 'text',
    })
    changeHomeAddress(person, { line1, line2, city, region, postalCode, country })
    return { json: { saved: true } }
  },

  async 'PUT /site/customer/api/v1/person/:id'(call) {
    expectHeaders(call, client)
    // The id in this path is held against personId, where the account routes use accountNumber.
    const person = expectOwner(call, 'personId', expectEid(world, eidOfHeaders(call)))
    person.gender = expectFields(await call.json(), { gender: 'text' }).gender
    return { json: { saved: true } }
  },

  async 'PUT /api/account-util-proxy/v1/login-account'(call) {
    expectHeaders(call, client)
    const person = expectEid(world, eidOfHeader(call))
    const change = expectFields(await call.json(), {
      eventType: 'text',
      eventSource: 'text',
      sapID: 'text',
      saveLoginIDasContactEmail: 'flag',
      password: 'text',
      newPassword: 'text',
    })
    // Checked ahead of account and passwords, so any other event is refused without a word on
    // those.
    if (change.eventType !== 'PASSWORD_CHANGE')
      throw new Refusal(400, { error: `"${change.eventType}" is not an event of this service` })
    // This path has no id, so the account number comes from sapID in the body.
    expectOwn(person.accountNumber, change.sapID)
    if (change.password !== passwordOf(world, person))
      throw new Refusal(400, { error: 'The current password is wrong' })
    // Comes after the check of the current password, so if both are wrong, the current one is what
    // the caller hears about. Nothing is changed until all checks have passed.
    if (!change.newPassword) throw new Refusal(400, { error: 'The new password is empty' })
    changePassword(world, person, change.newPassword)
    return { json: { saved: true } }
  },
})

/** Callers write the name of the token in two ways. */
const eidOfQuery = ({ query }: Call) => query.get('eid') ?? query.get('eId')
/**
 * Reads the header `eid` itself, whereas the login route finds its token through eidOfHeader.
 */
const eidOfHeaders = ({ headers }: Call) => headers.eid

/** These requests carry the token in their address and in a header. */
function expectEidTwice(world: World, call: Call) {
  const person = expectEid(world, eidOfQuery(call))
  expectEid(world, eidOfHeaders(call))
  return person
}

/**
 * `key` says which of the person's two numbers the id in the path has to match. The person is
 * handed back so that a handler can find and check them in one expression.
 */
function expectOwner({ params }: Call, key: 'accountNumber' | 'personId', person: Person) {
  expectOwn(person[key], params.id)
  return person
}
