/** @jest-environment ./sandbox/testEnvironment.cjs */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import type { RunningSandbox } from './server.ts'
import { settings } from './settings.ts'

/**
 * What `ask` may be told besides the address. Within this file it hides the global `Request` of
 * fetch.
 */
type Request = { method?: string; headers?: Record<string, string>; body?: unknown }

/**
 * Set anew before each test, so the helpers below work only inside tests and hooks. The table of
 * refusals is built while the file loads, which is why it holds paths without an origin.
 */
let sandbox: RunningSandbox
/**
 * Made once while the file loads and shared by all tests; it stays empty until the last test
 * writes into it.
 */
const app = mkdtempSync(path.join(tmpdir(), 'sandbox-app-'))

beforeEach(async () => {
  // Port 0 lets the system pick a free port, so addresses must be built from `sandbox.origin`.
  // `startSandbox` is not imported: it has to be a global of the test environment named at the
  // top.
  sandbox = await startSandbox({ port: 0, app })
})
afterEach(() => sandbox.close())
// Runs after the last `afterEach`, so no sandbox is still serving the folder when it goes.
afterAll(() => rmSync(app, { recursive: true }))

/**
 * Without a method, the body decides: `ask('/toggles')` is a GET, and a call with a body is a POST
 * sent as JSON. Given headers are spread last and so win over the content type. A refusal does not
 * reject, since fetch resolves for any status.
 */
function ask(address: string, { method, headers, body }: Request = {}) {
  return fetch(sandbox.origin + address, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: { ...(body !== undefined && { 'content-type': 'application/json' }), ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  })
}
/**
 * Does not look at the status, so a refusal shows up as an unexpected body.
 */
const read = async (address: string, request?: Request) => (await ask(address, request)).json()

/**
 * Does not go through `ask`, which would send JSON: with URLSearchParams as the body, fetch sends
 * a form. Fields in `form` replace the default `client_id` if they repeat it.
 */
async function signIn(form: Record<string, string>) {
  const answer = await fetch(`${sandbox.origin}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({ client_id: settings.oidcClientId, ...form }),
  })
  return (await answer.json()) as { access_token: string; id_token: string }
}
const signInAs = (username: string) =>
  signIn({ grant_type: 'password', username, password: settings.password })

const configuration = '/cloud/contentstack-configuration/v1'
/**
 * These clients are sent as plain headers named `client_id` and `client_secret`, not as an
 * authorization header.
 */
const appClient = { client_id: settings.configurationClientId }
const gateway = { client_id: settings.eidClientId, client_secret: settings.eidClientSecret }
const customerClient = { client_id: settings.customerClientId }
const store = 'locale=en_US&storeId=1001'
const agreements = '/cloud/privacy-center-api/v1/user-agreements'

// Several rows pin down which check comes first. Store 9 is answered with 404 although no token is
// sent either, and a logout without any headers gets 404, while one with only a session gets 401
// in a later test. `toString` must not be found as an inherited property, and `%A.` is a broken
// escape of the kind that `decode` refuses with 400. The fault that says `tmies` instead of
// `times` has to be refused, not accepted.
test.each<[number, string, Request]>([
  [405, '/toggles', { method: 'DELETE' }],
  [404, '/cloud/unknown', {}],
  [404, '/site/documents/toString', {}],
  [400, '/%E0%A4%A.js', {}],
  [401, `${configuration}/Pelto/US`, {}],
  [401, `${configuration}/Pelto/US`, { headers: { client_id: 'another' } }],
  [404, `${configuration}/Nothing/US`, { headers: appClient }],
  [400, `${configuration}/Pelto/us`, { headers: appClient }],
  [400, configuration, { headers: appClient, body: { query: '{ configMaps {', variables: {} } }],
  [415, `${configuration}/maps`, { method: 'PUT', headers: appClient }],
  [
    401,
    '/cloud/authorize/v2',
    { headers: gateway, body: { id_token: 'a.b.c', access_token: 'x' } },
  ],
  [401, '/cloud/remint/v1?eid=a.b.c', { headers: gateway }],
  [401, '/site/qj-gateway/qj-auth/okta', { headers: { client: 'qjm' } }],
  [401, '/site/qj-gateway/sponsor-info', { headers: { client: 'pelto', token: 'x' } }],
  [401, `/commerce/customers?${store}`, { headers: { authorization: 'bearer x' } }],
  [404, '/commerce/customers?locale=en_US&storeId=9', {}],
  [404, `/commerce/customers/logout?${store}`, { method: 'DELETE' }],
  [401, `${agreements}/anonymous/US`, {}],
  [400, `${agreements}/anonymous`, { headers: customerClient, body: [{ consentState: true }] }],
  [404, '/control/people/nobody', { method: 'PATCH', body: {} }],
  [400, '/control/faults', { body: { path: '/toggles', tmies: 1, status: 500 } }],
])('refuses with %d: %s', async (status, address, request) => {
  expect((await ask(address, request)).status).toBe(status)
})

test('tells whoever listens what it refuses, and why', async () => {
  const refusals: string[] = []
  // A second sandbox, because the shared one was started without a listener. `ask` and `afterEach`
  // know only the shared one, so this test needs its own `post` and its own `close`.
  const { origin, close } = await startSandbox({ port: 0, onRefusal: line => refusals.push(line) })
  const post = (address: string, query: string) =>
    fetch(origin + address, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        access_token: settings.cmsDeliveryToken,
      },
      body: JSON.stringify({ query }),
    })
  const cms = `/cms/stacks/${settings.cmsStackKey}`
  await post(`${cms}?environment=public-prod`, '{ all_home_page_v2 { total } }')
  // The content service reports a bad query within an answer of 200, whereas the product service
  // below answers 400; the listener must hear of both.
  await post(`${cms}?environment=public-prod`, '{ all_nonsense { total } }')
  await post('/products/graphql', '{ nonsense }')
  await fetch(`${origin}/cloud/unknown`)
  // Closing before the comparison means that a failed expectation leaves no server running.
  await close()
  // Comparing the whole list also shows that the valid first query left no line. The lines name
  // the path without its query string.
  expect(refusals).toEqual([
    `POST ${cms} 200: Cannot query field "all_nonsense"`,
    'POST /products/graphql 400: Cannot query field "nonsense" on type "Query".',
    'GET /cloud/unknown 404: {"error":"Nothing at /cloud/unknown"}',
  ])
})

test('gives configuration by country, and chosen fields of it', async () => {
  const values = { active: false }
  // Changes one field for one country. The store id expected below shows that the other fields of
  // the map survive, and the later query for US still finds `active` true.
  await ask('/control/configuration', { body: { map: 'Maralt_Markets', country: 'CA', values } })

  const body = { market: 'CA', configMaps: ['Maralt_Markets', 'Cart'] }
  const maps = await read(`${configuration}/maps`, { method: 'PUT', headers: appClient, body })
  expect(maps.Maralt_Markets).toMatchObject({
    active: false,
    store_id: '1002',
    API_Base_URLs: `${sandbox.origin}/commerce`,
  })
  expect(maps.Cart).toBeDefined()

  const query =
    'query getConfigMaps { configMaps {Cart { showPsvForPfc }Maralt_Markets { active }} }'
  const variables = { country: 'US', configMaps: ['Cart', 'Maralt_Markets'] }
  // An exact comparison, so any field beyond the two in the query would fail it.
  expect(await read(configuration, { headers: appClient, body: { query, variables } })).toEqual({
    data: { configMaps: { Cart: { showPsvForPfc: false }, Maralt_Markets: { active: true } } },
  })
})

test('signs in an app on a phone, which knows the services by another address', async () => {
  // Reaches the same server under another name. Every address handed out from here on has to carry
  // the name the caller used, or a phone could not follow it.
  const services = sandbox.origin.replace('localhost', '127.0.0.1')
  // Fetch keeps no cookies between calls, so the test plays the browser and carries them itself.
  const cookies = new Map<string, string>()
  /** Resolves the address to which the answer leads. */
  async function visit(address: string, form?: Record<string, string>) {
    // Redirects are not followed, because the last one leads to the app's own `pelto:` scheme,
    // which fetch cannot open, and because cookies set along the way would be missed.
    const answer = await fetch(address, {
      method: form ? 'POST' : 'GET',
      headers: { cookie: [...cookies.values()].join('; ') },
      body: form && new URLSearchParams(form),
      redirect: 'manual',
    })
    // Keeps only the pair before the first semicolon, under its name: `a=1; Path=/` is stored as
    // `a=1`, and a later `a=2` replaces it.
    for (const cookie of answer.headers.getSetCookie())
      cookies.set(cookie.split('=')[0] ?? '', cookie.split(';')[0] ?? '')
    // A relative location is resolved against the address just visited; without a location the
    // result is that address again.
    return new URL(answer.headers.get('location') ?? '', address).href
  }

  const map = await fetch(`${services}${configuration}/Pelto/US`, { headers: appClient })
  const { Pelto } = await map.json()
  const provider = await (await fetch(Pelto.OIDC_DISCOVERY_URI)).json()
  // The challenge has 43 characters, the length of a SHA-256 hash in base64url. No verifier is
  // needed, since the test ends when the code arrives and never exchanges it.
  const flow = new URLSearchParams({
    client_id: settings.oidcClientId,
    redirect_uri: Pelto.OIDC_REDIRECT_URI,
    response_type: 'code',
    scope: 'openid',
    code_challenge: 'c'.repeat(43),
    code_challenge_method: 'S256',
  })
  const page = await visit(`${provider.authorization_endpoint}?${flow}`)
  expect(page).toContain(`${services}/identity/sign-in/`)
  const next = await visit(page, { person: 'customer' })
  expect(await visit(next)).toMatch(/^pelto:\/\/signed-in\?code=/)
})

test('breaks a service as often as asked, and keeps secrets out of the log', async () => {
  await ask('/control/faults', { body: { path: '/toggles', status: 503, times: 2 } })
  // Faults for one path are used up in the order they were set: two answers of 503, then one
  // dropped connection, then the normal answer.
  await ask('/control/faults', { body: { path: '/toggles', drop: true, times: 1 } })

  expect((await ask('/toggles?eid=secret-1')).status).toBe(503)
  expect((await ask('/toggles', { headers: { authorization: 'Bearer secret-2' } })).status).toBe(
    503,
  )
  // A dropped connection gives no answer at all, so fetch rejects; the log records it with status
  // 0.
  await expect(ask('/toggles', { headers: { token: 'secret-3' } })).rejects.toThrow()
  expect((await ask('/toggles', { headers: gateway })).status).toBe(200)

  const log = await read('/control/requests?path=/toggles')
  expect(log.map((entry: { status: number }) => entry.status)).toEqual([503, 503, 0, 200])
  expect(log[1].headers.authorization).toBe('Bearer ***')
  // The three secrets travelled in the query, the authorization header and the `token` header, so
  // the whole log is searched as text.
  expect(JSON.stringify(log)).not.toMatch(/secret-/)
  expect(log[3].headers.client_secret).toBe('***')
})

test('changes content from outside, and logs what is wrong with a query', async () => {
  const entry = { title: 'Good evening' }
  await ask('/control/content', { body: { type: 'all_pre_sign_in_page', entry } })
  const cms = `/cms/stacks/${settings.cmsStackKey}?environment=public-prod`
  const headers = { access_token: settings.cmsDeliveryToken }
  const load = (field: string) =>
    read(cms, { headers, body: { query: `{ all_pre_sign_in_page { items { ${field} } } }` } })

  expect((await load('title')).data.all_pre_sign_in_page.items).toEqual([entry])
  // Misspelt on purpose, to put an error into the log.
  await load('titel')
  // Relies on the log being in the order of the calls and on the filter leaving out the call to
  // `/control/content`.
  const [right, wrong] = await read('/control/requests?path=/cms')
  expect(right.errors).toBeUndefined()
  expect(JSON.stringify(wrong.errors)).toContain('titel')
})

test('leads a new person from the sign-up page to a customer with a sponsor', async () => {
  const page = await ask('/shop/US/en/static/signup/CUSTOMER/signup-page/?sponsor=reneeglow')
  expect(await page.text()).toContain('Renée invited you')
  const form = {
    firstName: 'Ada',
    lastName: 'Moss',
    email: 'ada@example.com',
    country: 'US',
    language: 'en',
    type: 'CUSTOMER',
    sponsor: 'reneeglow',
  }
  const { sessionToken } = await read('/site/static/signup/accounts', { body: form })
  // The same form a second time has to be refused as a conflict.
  expect((await ask('/site/static/signup/accounts', { body: form })).status).toBe(409)

  // The token exchange grant turns the session token from the sign-up into ordinary tokens, so the
  // new person needs no password here.
  const exchange = {
    grant_type: 'urn:ietf:params:oauth:grant-type:token-exchange',
    subject_token: sessionToken,
    subject_token_type: 'urn:ietf:params:oauth:token-type:access_token',
  }
  const tokens = await signIn(exchange)
  const headers = { authorization: `bearer ${tokens.access_token}` }

  const customer = await ask(`/commerce/customers?${store}`, { headers })
  expect(await customer.json()).toMatchObject({
    email: 'ada@example.com',
    accounts: { name: 'Ada Moss', accountType: 'Retail Customer' },
  })
  // The session id arrives as a header of the customer answer, so that call must come before the
  // logout.
  const session = { 'x-sk-session-id': customer.headers.get('x-sk-session-id') ?? '' }
  const logout = `/commerce/customers/logout?${store}`
  // A session alone is not enough to log out, and the refused attempt must leave it usable for the
  // next call.
  expect((await ask(logout, { method: 'DELETE', headers: session })).status).toBe(401)
  const both = { ...headers, ...session }
  expect((await ask(logout, { method: 'DELETE', headers: both })).status).toBe(200)

  const sponsor = { client: 'pelto', token: tokens.access_token }
  expect(await read('/site/qj-gateway/sponsor-info', { headers: sponsor })).toEqual({
    sapId: 'US01008800',
  })
})

test('exchanges the tokens of a sign-in for an EID token, and that for a younger one', async () => {
  const { access_token, id_token } = await signInAs('preferred')
  const body = { access_token, id_token }
  const { eid, account } = await read('/cloud/authorize/v2', { headers: gateway, body })
  expect(account).toEqual({ country: 'CA' })
  // The middle one of the three parts separated by dots holds the claims as base64url JSON. The
  // signature is not checked here.
  const claims = JSON.parse(Buffer.from(eid.split('.')[1], 'base64url').toString())
  // `iat` counts seconds and `Date.now()` milliseconds, hence the division.
  expect(Math.abs(claims.iat - Date.now() / 1000)).toBeLessThan(60)

  const reminted = await read(`/cloud/remint/v1?eid=${eid}`, { headers: gateway })
  expect(reminted.businessEntity.encryptedId.split('.')).toHaveLength(3)

  const other = await signInAs('customer')
  // Each token is genuine, but they belong to two different people, so the pair must be refused.
  const mixed = { access_token, id_token: other.id_token }
  expect((await ask('/cloud/authorize/v2', { headers: gateway, body: mixed })).status).toBe(401)
})

test('dates a consent, for that person and market only, until the world is reset', async () => {
  const load = async (address: string) =>
    (await read(`${agreements}/${address}`, { headers: customerClient }))[0]
  // The untouched conditions serve as the baseline for every comparison below.
  const { guid, market, conditions } = await load('9001004711/US')
  const consent = { personId: '9001004711', source: 'pelto', guid, market, oktaId: '' }
  const body = [{ ...consent, conditionKey: conditions[0].key, consentState: true }]
  const saved = await ask(`${agreements}/9001004711`, { headers: customerClient, body })
  expect(saved.status).toBe(200)

  const given = { key: conditions[0].key, state: true, updateDate: expect.any(String) }
  // Only the first condition may change and gain a date; the others must stay exactly as they
  // were.
  expect((await load('9001004711/US')).conditions).toEqual([given, ...conditions.slice(1)])
  expect((await load('9001004711/CA')).conditions).toEqual(conditions)
  expect((await load('anonymous/US')).conditions).toEqual(conditions)
  // The method is named because a call without a body would otherwise go out as a GET.
  await ask('/control/reset', { method: 'POST' })
  expect((await load('9001004711/US')).conditions).toEqual(conditions)
})

test("serves the app's files, and its page for every address of its own", async () => {
  // Written while the sandbox is already running, so files that appear after the start must be
  // served too.
  writeFileSync(path.join(app, 'index.html'), '<title>The app</title>')
  writeFileSync(path.join(app, 'index-0123456789abcdef0123456789abcdef.js'), 'start()')
  const html = { accept: 'text/html' }

  const page = await ask('/products/1', { headers: html })
  expect(await page.text()).toBe('<title>The app</title>')
  expect(page.headers.get('cache-control')).toBe('no-cache')
  const etag = page.headers.get('etag') ?? ''
  // The tag came from `/products/1` but is offered for `/`: both give the same page, so it counts
  // as unchanged.
  expect((await ask('/', { headers: { ...html, 'if-none-match': etag } })).status).toBe(304)

  const script = await ask('/index-0123456789abcdef0123456789abcdef.js')
  // Fetch unpacks the body by itself, so the text is plain although the header still says gzip.
  expect(await script.text()).toBe('start()')
  expect(script.headers.get('content-encoding')).toBe('gzip')
  expect(script.headers.get('cache-control')).toContain('immutable')
  expect((await ask('/missing.js')).status).toBe(404)
  // An address under a service's prefix gets 404 even when the caller accepts HTML, and never the
  // app's page.
  expect((await ask('/site/unknown', { headers: html })).status).toBe(404)
  // With `%2f` for the slashes, fetch does not resolve the dots itself, so the climb out of the
  // folder really reaches the server.
  expect((await ask('/..%2f..%2fetc%2fhosts.js', { headers: html })).status).toBe(404)
})
