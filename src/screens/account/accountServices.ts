import { getConfig } from '@pelto/services/configuration/configurationStore'
import { httpClient } from '@pelto/services/http/httpClient'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { useAuthStore } from '@pelto/services/signIn/authStore'

/** Where an account lives. */
export type Address = {
  line1: string
  line2: string
  city: string
  region: string
  postalCode: string
  country: string
}
type AddressField = keyof Address
/** As the customer service answers it: it may not know every line. */
export type AddressAnswer = Record<AddressField, string | null>

const jsonHeaders = { Accept: 'application/json', 'Content-Type': 'application/json' }

// The maker's own services: greeting, customer accounts and sign-in accounts.

/** The EID token, under the name by which a request sends it. */
type EidToken = { eId: string } | { eid: string }

const greetingAddress = (accountNumber: string) =>
  `${getConfig('ORVANTA_URL')}/qjservice/rest/dist-greeting/${encodeURIComponent(accountNumber)}`

const customerAddress = (kind: 'account' | 'person', id: string) =>
  `${getConfig('ORVANTA_URL')}/customer/api/v1/${kind}/${encodeURIComponent(id)}`

const greetingHeaders = (token: EidToken) => ({ ...jsonHeaders, client: 'staticAuth', ...token })

const customerHeaders = () => ({
  ...jsonHeaders,
  client_id: getConfig('CUSTOMER_API_CLIENT_ID'),
  client_secret: getConfig('CUSTOMER_API_CLIENT_SECRET'),
  client: 'aem',
})

export async function getPreferredName(accountNumber: string, token: EidToken): Promise<string> {
  const { data } = await httpClient.get<{ alias?: string | null }>(greetingAddress(accountNumber), {
    params: token,
    headers: greetingHeaders(token),
  })
  return data.alias ?? ''
}

export async function savePreferredName(accountNumber: string, token: EidToken, name: string) {
  await httpClient.post(greetingAddress(accountNumber), undefined, {
    params: { ...token, alias: name },
    headers: greetingHeaders(token),
  })
}

type CustomerAccount = {
  addresses?: { local?: Partial<AddressAnswer> }
  persons?: { gender?: string | null; birthDate?: string | null }[]
}

/** What the service does not know is null. */
export async function getAccountDetails(accountNumber: string, token: EidToken) {
  const { data } = await httpClient.get<{ account?: CustomerAccount }>(
    customerAddress('account', accountNumber),
    {
      params: { ...token, includeInviter: 'true' },
      headers: { ...customerHeaders(), ...token },
    },
  )
  const { account } = data
  if (account && !account.addresses) throw new Error('The customer account came without addresses')
  const { line1, line2, city, region, postalCode, country } = account?.addresses?.local ?? {}
  const address: AddressAnswer = {
    line1: line1 ?? null,
    line2: line2 ?? null,
    city: city ?? null,
    region: region ?? null,
    postalCode: postalCode ?? null,
    country: country ?? null,
  }
  const { gender = null, birthDate = null } = account?.persons?.[0] ?? {}
  return { address, gender, birthDate }
}

export async function saveAccountAddress(accountNumber: string, eid: string, address: Address) {
  const { line1, line2, city, region, postalCode, country } = address
  const local = { line1, line2, city, region, postalCode, country }
  await httpClient.put(
    customerAddress('account', accountNumber),
    { addresses: { local } },
    { params: { eid }, headers: customerHeaders() },
  )
}

export async function savePersonGender(personId: string, eid: string, gender: string) {
  const headers = { ...customerHeaders(), eid }
  await httpClient.put(customerAddress('person', personId), { gender }, { headers })
}

export async function savePassword(
  accountNumber: string,
  eid: string,
  passwords: { current: string; next: string },
) {
  const change = {
    eventType: 'PASSWORD_CHANGE',
    eventSource: 'PROFILE_VUE_COMPONENT',
    sapID: accountNumber,
    saveLoginIDasContactEmail: false,
    password: passwords.current,
    newPassword: passwords.next,
  }
  const address = `${getConfig('ORVANTA_API_URL')}/account-util-proxy/v1/login-account`
  const headers = { ...customerHeaders(), Authorization: `JWT ${eid}` }
  await httpClient.put(address, change, { headers })
}

// The commerce platform.

const commerceAddress = (path: string) => `${getConfig('MARALT_API_BASE_URL')}${path}`

const commerceAccount = (accountId: string) =>
  commerceAddress(`/accounts/${encodeURIComponent(accountId)}`)

/** These requests want the country first, as in US_en. */
function market() {
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
  return { locale: `${country}_${language}`, storeId: getConfig('MARALT_STORE_ID') }
}

async function commerceOptions(scheme: '' | 'bearer ') {
  const access = await useAuthStore.getState().getAccessToken()
  if (!access?.token) throw new Error('The commerce platform needs a signed-in customer')
  const headers = { ...jsonHeaders, Authorization: `${scheme}${access.token}` }
  return { params: market(), headers }
}

type CommerceAccount = {
  customer?: { email?: string }
  addresses?: {
    addressId: string
    addressLine1?: string
    addressLine2?: string
    city?: string
    state?: string
    zip?: string
    country?: string
  }[]
}

/** The first of the account's addresses is the one that the app shows. */
export async function getCommerceAccount(accountId: string) {
  const { data } = await httpClient.get<CommerceAccount>(
    commerceAccount(accountId),
    await commerceOptions('bearer '),
  )
  const found = data.addresses?.[0]
  const address: (Address & { id: string }) | undefined = found && {
    id: found.addressId,
    line1: found.addressLine1 ?? '',
    line2: found.addressLine2 ?? '',
    city: found.city ?? '',
    region: found.state ?? '',
    postalCode: found.zip ?? '',
    country: found.country ?? '',
  }
  return { email: data.customer?.email, address }
}

/** Changes the address of that id; without one the account gets a further address. */
export async function saveCommerceAddress(accountId: string, id: string | undefined, to: Address) {
  const address = {
    street1: to.line1,
    street2: to.line2,
    country: to.country,
    city: to.city,
    state: to.region,
    zipCode: to.postalCode,
  }
  const list = `${commerceAccount(accountId)}/addresses`
  const options = await commerceOptions('bearer ')
  if (id) await httpClient.patch(`${list}/${encodeURIComponent(id)}`, address, options)
  else await httpClient.post(list, address, options)
}

type CustomerChange =
  | { gender: string }
  | {
      email?: string
      customProperties: { preferredName: string }
      address: Record<string, never>
    }

/** Unlike its neighbours, this request takes the token without a scheme. */
export async function saveCommerceCustomer(change: CustomerChange) {
  await httpClient.patch(commerceAddress('/customers'), change, await commerceOptions(''))
}
