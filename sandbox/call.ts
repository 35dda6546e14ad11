/*
 * Turns a Node request and its response into the one object that services work with. Method,
 * address and headers are there at once, while `text` and `json` share one promise for the body.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { type Call, Refusal } from './router.ts'

/** What a service sees of a request; its body is read when it is first asked for. */
export function makeCall(request: IncomingMessage, response: ServerResponse, url: URL): Call {
  let body: Promise<string> | undefined
  const text = () => {
    // The stream can be read only once, so the promise is kept: later and overlapping calls get
    // the same text.
    body ??= readBody(request)
    return body
  }
  const json = async () => {
    const type = request.headers['content-type'] ?? 'none'
    // Only the beginning counts, so "application/json; charset=utf-8" passes.
    if (!type.startsWith('application/json'))
      throw new Refusal(415, { error: `The content type must be application/json, not ${type}` })
    let value: unknown
    try {
      value = JSON.parse(await text())
    } catch {
      throw new Refusal(400, { error: 'The body is not JSON' })
    }
    if (typeof value !== 'object' || value === null)
      throw new Refusal(400, { error: 'The body is not a record or list' })
    return value as Record<string, unknown>
  }
  return {
    method: request.method ?? 'GET',
    path: url.pathname,
    params: {},
    query: url.searchParams,
    // Only an answer's set-cookie header comes as a list.
    headers: request.headers as Call['headers'],
    origin: url.origin,
    text,
    json,
    request,
    response,
  }
}

async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  // Joined before decoding, since a chunk may end in the middle of a character.
  return Buffer.concat(chunks).toString('utf8')
}
