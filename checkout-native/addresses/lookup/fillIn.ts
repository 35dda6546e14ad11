import type { PostalCodeLookup } from './usePostalCodeLookup'

type PlaceField = 'city' | 'region' | 'district'
export type Place = { [Field in PlaceField]?: string }

/** The postal code to which the place in a form belongs, and what the look-up found for it */
export type Filled = { code: string; found: Place }

export type FillRule = {
  /** What the look-up fills */
  fields: readonly PlaceField[]
  /** The district has to be one of those that it found. */
  listsDistricts?: boolean
}

/**
 * What an answer about a postal code changes in a form. As long as the code stays, so does what was
 * saved or typed, and only empty fields are filled.
 */
export function fillIn(place: Place, last: Filled, lookup: PostalCodeLookup, rule: FillRule) {
  const { postalCode: code, districtOptions } = lookup
  const isSame = code === last.code
  const changes: Place = {}
  for (const field of rule.fields) {
    const found = lookup[field] ?? ''
    if (isSame ? found && !place[field] : found || last.found[field]) changes[field] = found
  }
  const isUnlisted =
    districtOptions.length > 0 && place.district && !districtOptions.includes(place.district)
  if (rule.listsDistricts && !isSame && isUnlisted) changes.district = ''
  const found = isSame && lookup.status !== 'SUCCESS' ? last.found : lookup
  return { changes, filled: { code, found } satisfies Filled }
}
