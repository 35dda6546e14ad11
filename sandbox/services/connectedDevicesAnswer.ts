import { inLocale, languageOf } from '../cms/content.ts'
import type { Fields } from '../cms/fields.ts'
import { type Answer, type Call, Refusal } from '../router.ts'
import type { Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { bearer } from './access.ts'
import { unverifiedClaims } from './eid.ts'
import { expectFields } from './expect.ts'
import { verifyAccessToken } from './identityTokens.ts'

const messages = {
  qv001: 'Success',
  qv002: 'Forbidden or Unauthorized',
  qv006: 'No Records Found',
  qv008: 'Missing required field on payload',
  qv009: 'Invalid Treatment ID',
  qv010: 'Token Expired',
  qv011: 'Remove from favorites failed / Treatment id not belong to the user',
  qv012: 'Events empty array',
  qv013: 'Missing Body',
  qv014: 'Updating Predefined Treatment not allowed',
  qv016: 'Treatment ID already existing',
  qv017: 'Missing Header',
  qv018: 'Invalid Type',
  qv049: 'User Goal Not Defined',
}
type Code = keyof typeof messages

/** This service says what is wrong by a code, in an answer that is a success to HTTP. */
export const refusal = (code: Code, details: { message?: string; data?: unknown } = {}) =>
  new Refusal(200, { code, message: messages[code], ...details })

export type Request = {
  person: Person
  /** Such as "US-en" */
  language: string
  headers: Call['headers']
  /** Empty for GET */
  body: Fields
  /** The data as this caller gets them: in their language, pictures with their whole address. */
  present(data: unknown): unknown
  response: Call['response']
}

function expectPersonOf(world: World, { headers }: Call): Person {
  const token = bearer(headers.authorization)
  const person = token ? verifyAccessToken(world, token) : undefined
  if (person) return person
  const ended = Number(unverifiedClaims(token ?? '')?.exp) * 1000 < Date.now()
  throw refusal(ended ? 'qv010' : 'qv002')
}

export function expectHeader({ headers }: Pick<Call, 'headers'>, name: string): string {
  const value = headers[name]
  if (!value) throw refusal('qv017', { message: `Missing Header: ${name}` })
  return value
}

/** Refuses a record without these fields, or with another kind of value in one. */
export const needFields: typeof expectFields = (record, fields) => {
  try {
    return expectFields(record, fields)
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    const { error: reason } = error.body as { error: string }
    throw refusal('qv008', { message: `${messages.qv008}: ${reason}` })
  }
}

async function readBody(call: Call): Promise<Fields> {
  if (call.method === 'GET') return {}
  if (!(await call.text())) throw refusal('qv013')
  return call.json()
}

/** A handler for one request of a signed-in person. What it returns is the answer's data. */
export const operation =
  (world: World, handle: (request: Request) => unknown) =>
  async (call: Call): Promise<Answer> => {
    const person = expectPersonOf(world, call)
    const language = expectHeader(call, 'language')
    if (!/^[A-Z]{2}-/.test(language) || !languageOf(language)) throw refusal('qv017')
    // An account speaks the language in which its owner uses the app.
    person.language = languageOf(language)
    const present = (data: unknown) =>
      JSON.parse(
        JSON.stringify(inLocale(data, language) ?? null, (_, value) =>
          typeof value === 'string' && value.startsWith('/pictures/') ? call.origin + value : value,
        ),
      )
    const body = await readBody(call)
    const { headers, response } = call
    const data = await handle({ person, language, headers, body, present, response })
    return {
      json: { code: 'qv001', message: messages.qv001, data: present(data) ?? undefined },
    }
  }
