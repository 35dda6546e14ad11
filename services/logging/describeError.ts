type ErrorDescription = {
  name?: string
  message: string
  code?: string | number
  status?: number
  path?: string
  stack?: string
  /** What the error says that led to this one */
  cause?: string
}

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null

const isPlain = (value: Fields) => {
  const prototype = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}

const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

/**
 * An address without its origin and query, which carry tokens, and without numbers such as people's own.
 */
export const pathOf = (address: string) =>
  address
    .replace(/^[a-z]+:\/\/[^/?#]*/i, '')
    .replace(/[?#].*$/, '')
    .replace(/\/[a-z]{0,2}\d{4,}(?=\/|$)/gi, '/*')

/**
 * What may be logged of an error. An HTTP error carries its whole request, and with it the bearer
 * token, client secret and body, so errors never go to a log as they are.
 */
export function describeError(error: unknown): ErrorDescription {
  if (!isRecord(error)) return { message: error === undefined ? '' : String(error) }
  const response = isRecord(error.response) ? error.response : {}
  const request = isRecord(error.config) ? error.config : {}
  const address = text(request.url) ?? text(response.url)
  const description = {
    name: text(error.name),
    message: text(error.message) ?? '',
    code: typeof error.code === 'number' ? error.code : text(error.code),
    status: [response.status, error.status, error.statusCode].find(it => typeof it === 'number'),
    path: address && (pathOf(address) || '/'),
    stack: text(error.stack),
    cause: isRecord(error.cause) ? text(error.cause.message) : undefined,
  }
  return Object.fromEntries(
    Object.entries(description).filter(([, value]) => value !== undefined),
  ) as ErrorDescription
}

const isError = (value: Fields) =>
  value instanceof Error ||
  value.isAxiosError === true ||
  (typeof value.stack === 'string' && typeof value.message === 'string')

/** The answer to an HTTP request refers to the request. */
const isHttpAnswer = (value: Fields) => 'status' in value && 'headers' in value && 'config' in value

/**
 * A copy in which every error and HTTP answer, however deep, is reduced to what may be logged. Fields
 * of the names in `without` are left out.
 */
export function describeErrorsIn<T>(
  value: T,
  without: readonly string[] = [],
  copies = new Map<unknown, unknown>(),
): T {
  if (!isRecord(value)) return value
  if (copies.has(value)) return copies.get(value) as T
  if (isError(value)) return describeError(value) as T
  if (isHttpAnswer(value)) return { status: value.status } as T
  if (Array.isArray(value)) {
    const list: unknown[] = []
    copies.set(value, list)
    for (const item of value) list.push(describeErrorsIn(item, without, copies))
    return list as T
  }
  if (!isPlain(value)) return value
  const record: Fields = {}
  copies.set(value, record)
  for (const [key, item] of Object.entries(value))
    if (!without.includes(key)) record[key] = describeErrorsIn(item, without, copies)
  return record as T
}
