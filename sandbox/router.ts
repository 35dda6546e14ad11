import type { IncomingMessage, ServerResponse } from 'node:http'
import type { World } from './world/world.ts'

/** One running sandbox, as a service sees it. */
export type Sandbox = {
  /** Such as "http://localhost:4100". For addresses in an answer take the call's own `origin`. */
  origin: string
  world: World
}

export type Call = {
  method: string
  /** The whole path, still encoded. */
  path: string
  /** The pattern's named pieces, decoded; what a closing "*" stands for is `params['*']`. */
  params: Record<string, string>
  query: URLSearchParams
  /** By their names in lower case. */
  headers: Record<string, string | undefined>
  /** The sandbox's address as this caller knows it: a phone uses another name than the browser. */
  origin: string
  text(): Promise<string>
  /** The body as JSON; anything but an object or list is refused with 400. */
  json(): Promise<Record<string, unknown>>
  /** For a service that reads and answers by itself; its handler returns 'sent'. */
  request: IncomingMessage
  response: ServerResponse
}

export type Answer = {
  status?: number
  headers?: Record<string, string | string[]>
  json?: unknown
  html?: string
  body?: string | Buffer
}

type Handler = (call: Call) => Answer | 'sent' | Promise<Answer | 'sent'>

/** 'GET /commerce/customers', 'PUT /cloud/things/:id', 'GET /pictures/*' or '* /identity/*'. */
type Routes = Record<string, Handler>

/**
 * A service is a function from its sandbox to its routes. It is called once for each server, when
 * the address is known; records live in `sandbox.world`, so that a reset reaches them.
 *
 *     export const greetingService: Service = ({ world }) => ({
 *       'GET /greeting/:name': ({ params }) => ({ json: { hello: params.name } }),
 *     })
 */
export type Service = (sandbox: Sandbox) => Routes | Promise<Routes>

/**
 * Thrown by a handler to refuse a call: `throw new Refusal(401, { error: 'Token missing' })`. A text
 * is sent as a page.
 */
export class Refusal extends Error {
  readonly status: number
  readonly body: unknown

  constructor(status: number, body: unknown) {
    super(`Refused with ${status}`)
    this.status = status
    this.body = body
  }
}

type Route = { method: string; segments: string[]; open: boolean; handler: Handler }

export class Router {
  #routes: Route[] = []

  add(routes: Routes) {
    for (const [key, handler] of Object.entries(routes)) {
      const [method = '', pattern = ''] = key.split(' ')
      const segments = pattern.split('/').slice(1)
      const open = segments.at(-1) === '*'
      if (open) segments.pop()
      this.#routes.push({ method, segments, open, handler })
    }
  }

  /** The handler and named pieces, the methods that the path would take, or nothing. */
  find(
    method: string,
    path: string,
  ): { handler: Handler; params: Record<string, string> } | { allowed: string[] } | undefined {
    const segments = path.split('/').slice(1)
    const allowed: string[] = []
    for (const route of this.#routes) {
      const params = match(route, segments)
      if (!params) continue
      if (route.method === method || route.method === '*') return { handler: route.handler, params }
      allowed.push(route.method)
    }
    return allowed.length > 0 ? { allowed } : undefined
  }
}

function match(route: Route, segments: string[]): Record<string, string> | undefined {
  const length = route.segments.length
  if (route.open ? segments.length < length : segments.length !== length) return undefined
  const params: Record<string, string> = {}
  for (const [index, expected] of route.segments.entries()) {
    const found = segments[index] ?? ''
    if (expected.startsWith(':')) params[expected.slice(1)] = decode(found)
    else if (expected !== found) return undefined
  }
  if (route.open) params['*'] = segments.slice(length).map(decode).join('/')
  return params
}

export function decode(segment: string): string {
  try {
    return decodeURIComponent(segment)
  } catch {
    throw new Refusal(400, { error: 'The address is not well formed' })
  }
}
