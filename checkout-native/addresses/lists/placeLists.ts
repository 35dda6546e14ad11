import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import type { AddressValues } from '../AddressForm'

export type ListedField = 'region' | 'district' | 'city'

/** What each field is chosen from, by what has been chosen above it */
export type PlaceLists = (chosen: AddressValues) => { [Field in ListedField]?: Choice[] }

/** Places that an address names as they are listed */
export const named = (places: string[] = []): Choice[] =>
  places.map(name => ({ value: name, label: name }))
