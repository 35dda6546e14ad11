/*
 * Answers the questions of address forms: which places belong to a postal code, whether a street
 * address is right, on which days parcels go out and which regions Vietnam has. Lookups go through
 * placesOf, which refuses codes without a region. The validator passes the address to
 * suggestionsFor and derives its status from the kind of result: undefined, an empty list or a
 * filled one.
 */
import { type Call, Refusal, type Service } from '../../router.ts'
import { findPlace } from '../../world/checkout/places.ts'
import { regionOf } from '../../world/checkout/postalCodes.ts'
import { eidOfHeader, expectEid } from '../eid.ts'
import { expectCountry, expectHeaders, expectLocale } from '../expect.ts'
import { client } from './buyer.ts'
import { readTexts } from './profileRoutes.ts'

/** The countries whose forms ask for the places of a postal code; Mexico has a service of its own. */
const lookedUp = ['BN', 'ID', 'JP', 'MY']
/**
 * The validator answers 404 for other countries.
 */
const checked = ['US', 'CA', 'NZ', 'AU']

/**
 * One list serves twice: readTexts takes it as the names allowed in a body, and the Address type
 * is derived from it.
 */
const addressParts = ['street', 'street2', 'city', 'district', 'region', 'postalCode'] as const
type Address = Partial<Record<(typeof addressParts)[number], string>>

/** What is known of a postal code: of many only the region */
function placesOf(country: string, code: string) {
  // The region decides whether a code exists; a missing place is no error.
  const region = regionOf(country, code)
  if (region === undefined)
    throw new Refusal(404, { error: `"${code}" is no postal code of ${country}` })
  const place = findPlace(country, code)
  // A code without known districts still yields one entry, with an empty district, so that a form
  // gets the region.
  const districts = place?.districts.length ? place.districts : ['']
  return districts.map(district => ({ city: place?.city ?? '', district, region }))
}

/**
 * Case, accents and outer spaces do not count: " montreal" is the same as "Montréal".
 */
const isSame = (one = '', other = '') =>
  one.trim().localeCompare(other.trim(), 'en', { sensitivity: 'base' }) === 0

/** What may have been meant by an address, the likeliest first; nothing when it is right */
function suggestionsFor(country: string, address: Address): Address[] | undefined {
  const { street = '', city, region, postalCode = '' } = address
  const rightRegion = regionOf(country, postalCode)
  // Without a valid code or a street there is nothing to build on. The empty list means no
  // suggestion, unlike undefined, which means the address is right.
  if (rightRegion === undefined || !street.trim()) return []
  // Where no place is known for the code, the typed city is kept, so the comparison below cannot
  // fail because of it.
  const right = {
    ...address,
    region: rightRegion,
    city: findPlace(country, postalCode)?.city ?? city,
  }
  // A street without any digit lacks its house number, so three are proposed: "Main Street"
  // becomes "1 Main Street", "10 Main Street" and "21 Main Street", even if city and region are
  // right.
  if (!/\d/.test(street))
    return ['1', '10', '21'].map(it => ({ ...right, street: `${it} ${street}` }))
  return isSame(right.region, region) && isSame(right.city, city) ? undefined : [right]
}

/** What helps people to write their addresses */
export const postalAddressService: Service = ({ world }) => ({
  'GET /cloud/postal-code/v1/:country/:code'(call) {
    expectHeaders(call, client)
    const { country = '', code = '' } = call.params
    if (!lookedUp.includes(country)) throw new Refusal(404, { error: `No codes of "${country}"` })
    return { json: placesOf(country, code) }
  },
  'GET /mexican-postal-codes/v1/:code'(call) {
    expectHeaders(call, client)
    return { json: { zzipRecords: placesOf('MX', call.params.code ?? '') } }
  },

  async 'POST /cloud/street-address-validator/v1/:country'(call) {
    expectHeaders(call, client)
    expectEid(world, eidOfHeader(call))
    const { country = '' } = call.params
    if (!checked.includes(country))
      throw new Refusal(404, { error: `Addresses of "${country}" are not checked` })
    const input = readTexts(await call.json(), addressParts, [])
    const candidates = suggestionsFor(country, input)
    // Undefined becomes Verified, an empty list None and a filled one Ambiguous. A verified
    // address comes back as its own single candidate.
    const verificationStatus = candidates ? (candidates[0] ? 'Ambiguous' : 'None') : 'Verified'
    return { json: { analysis: { verificationStatus }, input, candidates: candidates ?? [input] } }
  },

  'GET /site/shop-service/api/v2/ship-days/:country'(call: Call) {
    expectHeaders(call, client)
    expectLocale(call.query.get('locale'))
    const country = expectCountry(call.params.country ?? '')
    return {
      json: { ShipDaysResponse: { country, shipDays: ['MON', 'TUE', 'WED', 'THU', 'FRI'] } },
    }
  },
  'GET /site/static/address-form-assets/vn-regions.json': () => ({
    json: [
      { name: 'Hà Nội', districts: ['Ba Đình', 'Hoàn Kiếm', 'Tây Hồ'] },
      { name: 'Đà Nẵng', districts: ['Hải Châu', 'Sơn Trà'] },
      { name: 'Hồ Chí Minh', districts: ['Quận 1', 'Quận 3', 'Thủ Đức'] },
    ],
  }),
})
