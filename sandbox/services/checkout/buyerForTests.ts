import { settings } from '../../settings.ts'

type Request = {
  method?: string
  body?: unknown
  headers?: Record<string, string>
  query?: Record<string, string>
}

async function send(address: string, { method, body, headers, query }: Request) {
  const answer = await fetch(`${address}?${new URLSearchParams(query)}`, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: { 'content-type': 'application/json', ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  })
  const text = await answer.text()
  return { status: answer.status, json: /^[[{]/.test(text) ? JSON.parse(text) : text }
}

/** The token by which the maker's services know somebody */
export async function getEid(origin: string, username: string): Promise<string> {
  const form = { client_id: settings.oidcClientId, grant_type: 'password', username }
  const tokens = await fetch(`${origin}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({ ...form, password: settings.password }),
  })
  const { access_token, id_token } = (await tokens.json()) as Record<string, string>
  const { json } = await send(`${origin}/cloud/authorize/v2`, {
    headers: { client_id: settings.eidClientId, client_secret: settings.eidClientSecret },
    body: { access_token, id_token },
  })
  return json.eid
}

/** Asks a sandbox as the app does for somebody who has signed in; the locale is "en_US" unless given. */
export async function signInBuyer(origin: string, username: string) {
  const own = {
    client_id: settings.customerClientId,
    client_secret: settings.customerClientSecret,
    authorization: `JWT ${await getEid(origin, username)}`,
  }
  return (path: string, { headers, query, ...rest }: Request = {}) =>
    send(origin + path, {
      ...rest,
      headers: { ...own, ...headers },
      query: { locale: 'en_US', ...query },
    })
}
