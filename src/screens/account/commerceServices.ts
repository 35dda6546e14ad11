import { needConfig } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { serviceHeaders } from '@qv/services/http/serviceHeaders'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { type Address, readText } from './accountServices'

/** What every request to the commerce platform says; the country goes first here, as in US_en. */
function request(path: string, authorization: string) {
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
  return {
    address: `${needConfig('MARALT_API_BASE_URL')}${path}`,
    headers: { ...serviceHeaders.json(), Authorization: authorization },
    params: { locale: `${country}_${language}`, storeId: needConfig('MARALT_STORE_ID') },
  }
}

const accountRequest = (accountId: string, accessToken: string, path = '') => ({
  ...request(`/accounts/${encodeURIComponent(accountId)}${path}`, `bearer ${accessToken}`),
  nameInLog: path ? "address of the platform's account" : "platform's account",
})

type AccountAnswer = {
  customer?: { email?: unknown }
  addresses?: {
    addressId: unknown
    addressLine1?: unknown
    addressLine2?: unknown
    city?: unknown
    state?: unknown
    zip?: unknown
    country?: unknown
  }[]
}

type CommerceAccount = { email?: string; addressId?: string; address?: Address }

function readAccount({ customer, addresses }: AccountAnswer = {}): CommerceAccount {
  // Read as an account without an address, such an answer would lead to a second address.
  if (!customer && !addresses) throw new Error('there is no account in it')
  const text = (value: unknown) => readText(value) ?? ''
  const email = readText(customer?.email) ?? undefined
  const found = addresses?.[0]
  if (!found) return { email }
  const address = {
    line1: text(found.addressLine1),
    line2: text(found.addressLine2),
    city: text(found.city),
    region: text(found.state),
    postalCode: text(found.zip),
    country: text(found.country),
  }
  return { email, addressId: text(found.addressId), address }
}

/** The first of the account's addresses is the one that the app shows. */
export async function getCommerceAccount(accountId: string, accessToken: string) {
  return callService({ ...accountRequest(accountId, accessToken), read: readAccount })
}

/** Changes the address of that id; without one the account gets a further address. */
export async function saveCommerceAddress(
  accountId: string,
  accessToken: string,
  id: string | undefined,
  to: Address,
) {
  const path = id ? `/addresses/${encodeURIComponent(id)}` : '/addresses'
  await callService({
    ...accountRequest(accountId, accessToken, path),
    method: id ? 'patch' : 'post',
    body: {
      street1: to.line1,
      street2: to.line2,
      country: to.country,
      city: to.city,
      state: to.region,
      zipCode: to.postalCode,
    },
  })
}

type CustomerChange =
  | { gender: string }
  | {
      email?: string
      customProperties: { preferredName: string }
      address: Record<string, never>
    }

/** Unlike its neighbours, this request takes the token without a scheme. */
export async function saveCommerceCustomer(accessToken: string, change: CustomerChange) {
  await callService({ ...request('/customers', accessToken), method: 'patch', body: change })
}
