/*
 * Reads and saves an account's preferred name, address, gender, birth date and password over HTTP.
 * The request functions spread an address and a log name from `greeting` or `customer` into
 * `callService`; `savePassword` builds its own. The untyped answers pass through `readText`, so
 * that an unexpected shape fails instead of looking like an empty field. The saves return nothing,
 * so whoever needs the stored state afterwards has to read it again.
 */
import { needConfig } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { serviceHeaders } from '@qv/services/http/serviceHeaders'

/** Where an account lives. */
export type Address = {
  line1: string
  line2: string
  city: string
  region: string
  postalCode: string
  country: string
}
/** What the service does not know is null. */
export type AccountDetails = {
  address: Record<keyof Address, string | null>
  gender: string | null
  birthDate: string | null
}

/** The EID token, under the name by which a request sends it. */
type EidToken = { eId: string } | { eid: string }

/**
 * The token goes into the headers here, and both callers also add it to `params`. Encoding the
 * number keeps a slash or question mark in it from changing the path.
 */
const greeting = (accountNumber: string, token: EidToken) => ({
  address: `${needConfig('ORVANTA_URL')}/qjservice/rest/dist-greeting/${encodeURIComponent(accountNumber)}`,
  nameInLog: 'preferred name',
  headers: { ...serviceHeaders.webSite('staticAuth'), ...token },
})

const customer = (kind: 'account' | 'person', id: string) => ({
  address: `${needConfig('ORVANTA_URL')}/customer/api/v1/${kind}/${encodeURIComponent(id)}`,
  nameInLog: `customer's ${kind}`,
})

/** A text, if there is one. It fails for anything else: read as empty, that would be saved as empty. */
export function readText(value: unknown): string | null {
  // Only a missing value becomes null: 0 gives '0' and an empty text stays ''.
  if (value === null || value === undefined) return null
  // A postal code that arrives as the number 84601 becomes '84601'; true, an object or a list goes
  // on to the error.
  if (typeof value === 'string' || typeof value === 'number') return String(value)
  throw new Error(`a text was expected, not ${typeof value}`)
}

export async function getPreferredName(accountNumber: string, token: EidToken): Promise<string> {
  return callService({
    ...greeting(accountNumber, token),
    params: token,
    read: (answer?: { alias?: unknown }) => readText(answer?.alias) ?? '',
  })
}

export async function savePreferredName(accountNumber: string, token: EidToken, name: string) {
  await callService({
    ...greeting(accountNumber, token),
    method: 'post',
    params: { ...token, alias: name },
  })
}

type CustomerAnswer = {
  account?: {
    addresses?: { local?: Partial<Record<keyof Address, unknown>> }
    persons?: { gender?: unknown; birthDate?: unknown }[]
  }
}

/**
 * Keeps three cases apart: no account gives undefined, an account without `addresses` fails, and
 * `addresses` without `local` gives an address of six nulls.
 */
function readAccount(answer?: CustomerAnswer): AccountDetails | undefined {
  if (!answer?.account) return undefined
  const { addresses, persons } = answer.account
  if (!addresses) throw new Error('the account has no addresses')
  const { line1, line2, city, region, postalCode, country } = addresses.local ?? {}
  return {
    address: {
      line1: readText(line1),
      line2: readText(line2),
      city: readText(city),
      region: readText(region),
      postalCode: readText(postalCode),
      country: readText(country),
    },
    gender: readText(persons?.[0]?.gender),
    birthDate: readText(persons?.[0]?.birthDate),
  }
}

/** Nothing where the service knows no such account. */
export async function getAccountDetails(accountNumber: string, token: EidToken) {
  return callService({
    ...customer('account', accountNumber),
    headers: { ...serviceHeaders.customers(), ...token },
    params: { ...token, includeInviter: 'true' },
    read: readAccount,
  })
}

export async function saveAccountAddress(accountNumber: string, eid: string, address: Address) {
  const { line1, line2, city, region, postalCode, country } = address
  // Picked field by field, because an object passed as an Address may carry more properties at run
  // time, and these would go out in the body.
  const local = { line1, line2, city, region, postalCode, country }
  await callService({
    method: 'put',
    ...customer('account', accountNumber),
    headers: serviceHeaders.customers(),
    params: { eid },
    body: { addresses: { local } },
  })
}

/**
 * Takes the id of a person, not the account number, and sends the token as a header where
 * `saveAccountAddress` sends it in `params`.
 */
export async function savePersonGender(personId: string, eid: string, gender: string) {
  await callService({
    method: 'put',
    ...customer('person', personId),
    headers: { ...serviceHeaders.customers(), eid },
    body: { gender },
  })
}

export type Passwords = { current: string; next: string }

export async function savePassword(accountNumber: string, eid: string, passwords: Passwords) {
  await callService({
    method: 'put',
    address: `${needConfig('ORVANTA_API_URL')}/account-util-proxy/v1/login-account`,
    headers: { ...serviceHeaders.customers(), Authorization: `JWT ${eid}` },
    body: {
      eventType: 'PASSWORD_CHANGE',
      eventSource: 'PROFILE_VUE_COMPONENT',
      sapID: accountNumber,
      saveLoginIDasContactEmail: false,
      password: passwords.current,
      newPassword: passwords.next,
    },
  })
}
