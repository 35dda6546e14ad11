import { settings } from '../../settings.ts'

type Request = {
  method?: string
  body?: unknown
  headers?: Record<string, string>
  query?: Record<string, string>
}

/** Asks a sandbox as the app does for somebody who has signed in; the locale is "en_US" unless given. */
export async function signInBuyer(origin: string, username: string) {
  const send = async (path: string, { method, body, headers, query }: Request = {}) => {
    const answer = await fetch(`${origin}${path}?${new URLSearchParams(query)}`, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { 'content-type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const text = await answer.text()
    return { status: answer.status, json: text.startsWith('{') ? JSON.parse(text) : text }
  }
  const form = { client_id: settings.oidcClientId, grant_type: 'password', username }
  const tokens = await fetch(`${origin}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({ ...form, password: settings.password }),
  })
  const { access_token, id_token } = (await tokens.json()) as Record<string, string>
  const { json } = await send('/cloud/authorize/v2', {
    headers: { client_id: settings.eidClientId, client_secret: settings.eidClientSecret },
    body: { access_token, id_token },
  })
  const own = {
    client_id: settings.customerClientId,
    client_secret: settings.customerClientSecret,
    authorization: `JWT ${json.eid}`,
  }
  return (path: string, { headers, query, ...rest }: Request = {}) =>
    send(path, { ...rest, headers: { ...own, ...headers }, query: { locale: 'en_US', ...query } })
}
