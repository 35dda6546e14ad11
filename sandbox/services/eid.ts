import { createHmac, timingSafeEqual } from 'node:crypto'
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { findPerson, type Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { expectAccess } from './access.ts'
import { expectFields, expectHeaders } from './expect.ts'
import { readClaims } from './identityTokens.ts'

/** How long the maker's services take an EID token, and how long it can be exchanged for a new one. */
const lifetime = { use: 60 * 60, remint: 24 * 60 * 60 }
const gateway = { client_id: settings.eidClientId, client_secret: settings.eidClientSecret }

/** Exchanges the tokens of a sign-in for the EID token that the maker's services take. */
export const eidService: Service = ({ world }) => ({
  async 'POST /cloud/authorize/v2'(call) {
    expectHeaders(call, gateway)
    const tokens = expectFields(await call.json(), { id_token: 'text', access_token: 'text' })
    const person = expectAccess(world, tokens.access_token)
    if (readClaims(tokens.id_token)?.sub !== person.subject)
      throw new Refusal(401, { error: 'The two tokens are not of one person' })
    return { json: { eid: createEid(person), account: { country: person.country } } }
  },

  'GET /cloud/remint/v1'(call) {
    expectHeaders(call, gateway)
    const person = readEid(world, call.query.get('eid'), lifetime.remint)
    if (!person) throw new Refusal(401, { error: 'The EID token is not accepted' })
    return { json: { businessEntity: { encryptedId: createEid(person) } } }
  },
})

/** The person of the EID token that a call carries; a service of the maker refuses every other. */
export function expectEid(world: World, token: string | null | undefined): Person {
  const person = readEid(world, token, lifetime.use)
  if (!person) throw new Refusal(401, { error: 'The EID token is missing or not accepted' })
  return person
}

/** Such as "JWT eyJ…" in an Authorization header. */
export const eidOfHeader = (call: Call) => /^JWT (.*)$/.exec(call.headers.authorization ?? '')?.[1]

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url')
const sign = (text: string) =>
  createHmac('sha256', settings.eidClientSecret).update(text).digest('base64url')

function createEid(person: Person): string {
  const now = Math.floor(Date.now() / 1000)
  const claims = { sub: person.accountNumber, iat: now, exp: now + lifetime.use }
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
  return `${text}.${sign(text)}`
}

function readEid(world: World, token: string | null | undefined, age: number): Person | undefined {
  const [head, body, signature = ''] = token?.split('.') ?? []
  const expected = Buffer.from(sign(`${head}.${body}`))
  const found = Buffer.from(signature)
  if (found.length !== expected.length || !timingSafeEqual(found, expected)) return undefined
  const claims = unverifiedClaims(token ?? '')
  if (Number(claims?.iat) + age < Date.now() / 1000) return undefined
  return findPerson(world, { accountNumber: String(claims?.sub) })
}

/** Only for what no right depends on, or once the signature is known to be good. */
export function unverifiedClaims(token: string): Record<string, unknown> | undefined {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString())
  } catch {
    return undefined
  }
}
