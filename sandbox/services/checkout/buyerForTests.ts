/*
 * Lets tests talk to a running sandbox as the app would. Signing in trades a username for identity
 * tokens and those for an eid, and gives back a function that sends each later request with that
 * eid and the app's own client id and secret. Apart from that, partsOfOrder builds the pieces of
 * an order request for one account and one country, which a test can change and put together
 * before sending them. Nothing here checks an answer; the status and body go back to the test.
 */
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
  // Read as text first, because an answer such as a 204 has no body and would make answer.json()
  // throw. Only text that starts with [ or { is parsed; a bare number or quoted word stays a
  // string.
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
  // The eid is fetched once, at sign-in, and all requests of the returned function share it.
  const own = {
    client_id: settings.customerClientId,
    client_secret: settings.customerClientSecret,
    authorization: `JWT ${await getEid(origin, username)}`,
  }
  // What a test passes is spread last and so wins, for example over the locale or the
  // authorization.
  return (path: string, { headers, query, ...rest }: Request = {}) =>
    send(origin + path, {
      ...rest,
      headers: { ...own, ...headers },
      query: { locale: 'en_US', ...query },
    })
}

export const accounts = {
  customer: 'US01004711',
  distributor: 'US01008800',
  preferred: 'CA02003300',
  newcomer: 'US01008900',
}
const home = {
  US: { Street1: '418 Juniper Lane', City: 'Provo', Region: 'UT', PostalCode: '84601' },
  CA: { Street1: '2150 rue Sherbrooke Est', City: 'Montréal', Region: 'QC', PostalCode: 'H2K 1C5' },
  DE: { Street1: 'Lindenweg 4', City: 'Berlin', PostalCode: '10115' },
  MX: { Street1: 'Calle Roble 9', City: 'Mérida', Region: 'YUC', PostalCode: '97000' },
}
export type Country = keyof typeof home
export const currencies = { US: 'USD', CA: 'CAD', DE: 'EUR', MX: 'MXN' }

/** What came as JSON, or goes out as such */
export type Wire = ReturnType<typeof JSON.parse>
export type AccountName = keyof typeof accounts

/** What an order of somebody is put together from, as the app sends it */
export function partsOfOrder(username: AccountName, country: Country) {
  /** Of lines such as "01110601*2" or "01110801 monthly" */
  const order = (lines: string[], changes: Wire = {}): Wire => ({
    OrderAction: 'SIMULATE',
    Reason: 'STANDARD',
    Category: 'WEB',
    CountryCode: country,
    SoldToMemberID: accounts[username],
    Item: lines.map(text => {
      // "01110801 monthly" splits into the SKU and an empty string, so isMonthly must be compared
      // with undefined: its mere truth would take a monthly line for a one-time one.
      const [product = '', isMonthly] = text.split(' monthly')
      // "01110601*2" gives the SKU 01110601 and a quantity of 2; without a star the quantity is 1.
      const [SKU, quantity = '1'] = product.split('*')
      const RequestedQuantity = Number(quantity)
      const OneTime = isMonthly === undefined
      return { SKU, RequestedQuantity, OneTime, Action: 'ADD', Custom: [] }
    }),
    Shipping: {
      ShippingParty: [shipTo({})],
      ShippingMethod: {},
    },
    Payment: [],
    Custom: [],
    ...changes,
  })
  const shipTo = (change: Wire) => ({
    Type: 'SHIP_TO',
    ShippingAddress: {
      Name: 'Maya',
      Address: { ...home[country], CountryCode: country, ...change },
    },
    Custom: [],
  })
  // The card runs to December of the current year, so it does not expire as the years pass: in
  // 2031 the year is "31". A change can overwrite any field, the code included.
  const card = (code: string, change: Wire = {}) => ({
    type: 'CCARD',
    Currency: currencies[country],
    action: 'ADD',
    CreditCard: {
      Type: 'VISA',
      CardNumber: '4242424242424242',
      ExpirationMonth: '12',
      ExpirationYear: String(new Date().getFullYear()).slice(2),
      VerificationCode: code,
      ...change,
    },
    Custom: [{ Key: 'PAYMENT_TYPE', Value: '0' }],
  })
  const payPal = {
    type: 'PPAL',
    Currency: currencies[country],
    action: 'ADD',
    Custom: [{ Key: 'PAYMENT_TYPE', Value: '119' }],
  }
  return { order, shipTo, card, payPal }
}
