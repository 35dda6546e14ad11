import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { parseArgs } from 'node:util'
import { type Answer, type Call, Refusal, Router, type Sandbox, type Service } from './router.ts'
import { World } from './world/world.ts'

const services: Service[] = []

export type RunningSandbox = { origin: string; close(): Promise<void> }

/** Starts every service on one port (0 picks a free one), with a world of its own. */
export async function startSandbox(options: {
  port: number
  /** Folder of the app's browser build. */
  app?: string
}): Promise<RunningSandbox> {
  const router = new Router()
  const server = createServer((request, response) => {
    void ready.then(() => answer(router, request, response))
  })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(options.port, resolve)
  })
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`
  const sandbox: Sandbox = { origin, world: new World() }
  const ready = Promise.all(services.map(async service => router.add(await service(sandbox))))
  await ready
  return {
    origin,
    close: () =>
      new Promise(resolve => {
        server.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}

async function answer(router: Router, request: IncomingMessage, response: ServerResponse) {
  const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`)
  const method = request.method ?? 'GET'
  try {
    const found = router.find(method, url.pathname)
    if (!found) throw new Refusal(404, { error: `Nothing at ${url.pathname}` })
    if ('allowed' in found) throw new Refusal(405, { error: `${method} is not allowed here` })
    const call = makeCall(request, response, url, found.params)
    const result = await found.handler(call)
    if (result !== 'sent') send(response, result)
  } catch (error) {
    if (error instanceof Refusal) return send(response, { status: error.status, json: error.body })
    console.error(`${method} ${url.pathname} failed`, error)
    if (!response.headersSent) send(response, { status: 500, json: { error: 'Sandbox error' } })
  }
}

function makeCall(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  params: Record<string, string>,
): Call {
  let body: Promise<string> | undefined
  const text = () => {
    body ??= readBody(request)
    return body
  }
  return {
    method: request.method ?? 'GET',
    path: url.pathname,
    params,
    query: url.searchParams,
    headers: request.headers,
    origin: url.origin,
    text,
    async json() {
      let value: unknown
      try {
        value = JSON.parse(await text())
      } catch {
        throw new Refusal(400, { error: 'The body is not JSON' })
      }
      if (typeof value !== 'object' || value === null)
        throw new Refusal(400, { error: 'The body is not an object' })
      return value as Record<string, unknown>
    },
    request,
    response,
  }
}

async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks).toString('utf8')
}

function send(response: ServerResponse, { status = 200, headers = {}, json, html, body }: Answer) {
  const type =
    json !== undefined ? 'application/json' : html !== undefined ? 'text/html' : undefined
  if (type) response.setHeader('content-type', `${type}; charset=utf-8`)
  response.writeHead(status, headers)
  response.end(json !== undefined ? JSON.stringify(json) : (html ?? body))
}

if (import.meta.main) {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4100' },
      app: { type: 'string', default: 'build/web' },
    },
  })
  const sandbox = await startSandbox({ port: Number(values.port), app: values.app })
  console.log(`Sandbox: ${sandbox.origin}`)
  process.once('SIGTERM', () => sandbox.close().then(() => process.exit(0)))
  process.once('SIGINT', () => sandbox.close().then(() => process.exit(0)))
}
