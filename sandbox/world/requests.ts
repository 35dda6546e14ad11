import type { World } from './world.ts'

export type LoggedRequest = {
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, unknown>
  body?: unknown
  /** 0 until it is answered, and for one that was hung up on. */
  status: number
  /** Of a GraphQL answer: what was wrong with the query, such as a misspelt field. */
  errors?: unknown
  at: string
}

const limit = 5000
const none = (): LoggedRequest[] => []

/** What came in, oldest first. */
export const requests = (world: World) => world.get(none)

export function logRequest(world: World, request: LoggedRequest) {
  const log = requests(world)
  log.push(request)
  if (log.length > limit) log.splice(0, log.length - limit)
}

const secret =
  /^(cookie|token|client_secret|eid|x-sk-session-id|(new|shipping)?password|code_verifier|(access_?|id_|refresh_|subject_|session_?)token(_hint)?)$/i
/** Of cards and bank accounts, as the services for payments and orders name them */
const paymentSecret =
  /^((encrypted)?cardnumber|paymentnumber|cctoken|iban|bankaccount|verificationcode|trackone|formfields\[\d+\]\[value\])$/i
/** A ship method has a "Code" too, which is none. */
const isSecret = (key: string) => key === 'code' || secret.test(key) || paymentSecret.test(key)

/** A copy with every secret replaced by "***"; of an Authorization header the scheme stays. */
export function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => {
      if (key === 'authorization') return [key, String(item).replace(/^(\w+ )?.*/, '$1***')]
      return [key, isSecret(key) && item ? '***' : withoutSecrets(item)]
    }),
  )
}

/** The tokens of cards are fetched under an access token that stands in the path. */
export const pathWithoutSecrets = (path: string) =>
  path.replace(/(\/tokenize\/v1\/token\/).+/, '$1***')
