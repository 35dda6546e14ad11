import { needConfig } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { isRecord } from '@qv/services/isRecord'
import { settings } from '@qv/services/settings'
import { callForPerson, gatewayOf, headersOf } from '../client/callForPerson'
import { localeOf } from '../client/clientMarket'
import { pathSegment } from '../client/pathSegment'
import type { Market } from '../configuration/market'
import { addressTexts } from './addressForm'

type Texts<Field extends string> = { [Name in Field]?: string | null }

/** One of a person's saved addresses */
export type ShippingAddress = Texts<
  | 'buyerId'
  | 'shippingAddressName'
  | 'shippingAddress1'
  | 'shippingAddress2'
  | 'shippingAddress3'
  | 'shippingCity'
  | 'shippingCounty'
  | 'shippingState'
  | 'shippingPostalCode'
  | 'shippingCountry'
  | 'shippingPhone'
  | 'shippingPhoneCountry'
  | 'shippingMobilePhone'
  | 'shippingMobilePhoneCountry'
  | 'shippingInstructions'
  | 'shippingAlias'
  | 'addressType'
  | 'pickupCenter'
  | 'shippingEmail'
  | 'shippingPassword'
> & {
  /** `TEMP_ADDRESS_ID` for an address that serves one order and is not saved */
  beShippingAddressId?: number
  defaultShipping?: boolean | null
  saveShipping?: boolean | null
}

export const TEMP_ADDRESS_ID = Number.MIN_SAFE_INTEGER

/** What is known of a postal code */
export type PostalRecord = Texts<'city' | 'district' | 'region'>

/** An address as the address check takes and gives it */
export type CheckedAddress = Texts<
  'street' | 'street2' | 'city' | 'district' | 'region' | 'postalCode'
>

export type AddressCheck = {
  /** "Verified", or something is doubtful. */
  analysis?: { verificationStatus?: string }
  input?: CheckedAddress
  /** What may have been meant, the likeliest first */
  candidates?: CheckedAddress[]
}

type Saved = { ShippingAddress?: unknown }

/** Texts that are none would break each screen that shows them. A number can be a postal code. */
function readAddress(record: Record<string, unknown>): ShippingAddress {
  const wrong = addressTexts.filter(
    field => typeof record[field] !== 'string' && record[field] !== undefined,
  )
  const texts = wrong.map(field => {
    const value = record[field]
    return [field, typeof value === 'number' ? String(value) : null]
  })
  return { ...record, ...Object.fromEntries(texts) }
}

/** Undefined where there is no list. What is no address in one, or says nothing, is left out. */
const readAddresses = (list: unknown): ShippingAddress[] | undefined =>
  Array.isArray(list)
    ? list
        .filter(isRecord)
        .map(readAddress)
        .filter(address => Object.values(address).some(Boolean))
    : undefined

/** Where people have their orders sent. What is personal is that of whoever is signed in. */
export class ShippingProfileClient {
  readonly #market: Market
  #shipDays: unknown
  #regions: unknown[] = []

  constructor(market: Market) {
    this.#market = market
  }

  /** Undefined where the service has no list. */
  getShippingAddresses(countryCode = this.#market.country): Promise<ShippingAddress[] | undefined> {
    return callForPerson(this.#market, accountNumber => ({
      address: this.#profile(accountNumber),
      params: { locale: localeOf(this.#market), countryCode },
      read: (answer?: { ShippingAddressList?: unknown }) =>
        readAddresses(answer?.ShippingAddressList),
    }))
  }

  createShippingAddress(address: ShippingAddress) {
    return this.#save('post', address)
  }

  updateShippingAddress(address: ShippingAddress) {
    return this.#save('put', address)
  }

  /** The id stands where the account number is otherwise. */
  deleteShippingAddress(id: number): Promise<void> {
    return callForPerson(this.#market, () => ({
      method: 'delete',
      address: this.#profile(id),
      params: { locale: localeOf(this.#market) },
    }))
  }

  async getMarketShipDays(): Promise<unknown> {
    const { country } = this.#market
    this.#shipDays ??= await callService({
      address: `${needConfig('ORVANTA_URL')}/shop-service/api/v2/ship-days/${pathSegment(country)}`,
      headers: headersOf(this.#market),
      params: { locale: localeOf(this.#market) },
      read: (answer?: { ShipDaysResponse?: unknown }) => answer?.ShipDaysResponse,
    })
    return this.#shipDays
  }

  async getVNRegions(): Promise<unknown[]> {
    if (this.#regions.length === 0)
      this.#regions = await callService({
        address: `${needConfig('ORVANTA_URL')}/static/address-form-assets/vn-regions.json`,
        headers: { Accept: 'application/json' },
        read: (answer: unknown[] = []) => answer,
      })
    return this.#regions
  }

  async getCitiesByPostalCode(country: string, postalCode: string): Promise<PostalRecord[]> {
    const code = pathSegment(postalCode)
    const request = { headers: headersOf(this.#market), nameInLog: `postal code of ${country}` }
    if (country === 'MX')
      return callService({
        ...request,
        address: `${settings.mexicanPostalCodes}/v1/${code}`,
        read: (answer?: { zzipRecords?: PostalRecord[] }) => answer?.zzipRecords ?? [],
      })
    return callService({
      ...request,
      address: `${gatewayOf(this.#market)}/postal-code/v1/${pathSegment(country)}/${code}`,
      read: (answer: PostalRecord[] = []) => answer,
    })
  }

  async validateAddress({ market, address }: { market: string; address: CheckedAddress }) {
    if (typeof market !== 'string') throw new TypeError('invalid market')
    if (!address) throw new TypeError('address is required')
    return callForPerson(this.#market, () => ({
      method: 'post',
      address: `${gatewayOf(this.#market)}/street-address-validator/v1/${pathSegment(market)}`,
      body: address,
      read: (answer: AddressCheck = {}) => answer,
    }))
  }

  #profile(id: string | number): string {
    return `${gatewayOf(this.#market)}/shippingprofile/v1/${pathSegment(id)}`
  }

  /** The saved record with its id. Without one in the answer, it is saved all the same. */
  #save(method: 'post' | 'put', address: ShippingAddress): Promise<ShippingAddress | undefined> {
    return callForPerson(this.#market, accountNumber => ({
      method,
      address: this.#profile(accountNumber),
      params: { locale: localeOf(this.#market) },
      body: address,
      read: (answer?: Saved) => readAddresses([answer?.ShippingAddress])?.[0],
    }))
  }
}
