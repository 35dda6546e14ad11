import { useEffect, useEffectEvent, useMemo, useRef } from 'react'
import { useWatch } from 'react-hook-form'
import type { AddressForm } from '../AddressForm'
import { loadOnce, useLoaded } from '../loadOnce'
import type { ListedField, PlaceLists } from './placeLists'

type Market = {
  load: () => Promise<PlaceLists>
  /** Each decides what the next one is chosen from. */
  levels: ListedField[]
  /** A choice that its list does not have empties the fields below it, too. */
  isStrict?: boolean
}

const markets = {
  CL: { load: async () => (await import('./CL')).chileanPlaces, levels: [] },
  CO: { load: async () => (await import('./CO')).colombianPlaces, levels: ['region', 'city'] },
  PE: { load: async () => (await import('./PE')).peruvianPlaces, levels: ['region', 'district'] },
  VN: {
    load: async () => (await import('./VN')).vietnamesePlaces,
    levels: ['region', 'district', 'city'],
    isStrict: true,
  },
} satisfies Record<string, Market>

export type MarketWithLists = keyof typeof markets

const marketOf = (country: string): Market | undefined =>
  country in markets ? markets[country as MarketWithLists] : undefined

/** What loads the long lists of a country, if it has any */
export const placeListsOf = (country: string) => marketOf(country)?.load

export async function loadPlaceLists(country: string) {
  const load = placeListsOf(country)
  if (load) await loadOnce(load)
}

/**
 * What the fields of a form are chosen from. A field below one that was changed is emptied: places
 * of one name lie in many regions.
 */
export function usePlaceLists(form: AddressForm, country: MarketWithLists) {
  const { control, setValue, clearErrors } = form
  const { load, levels, isStrict }: Market = markets[country]
  const [region, district, city] = useWatch({ control, name: ['region', 'district', 'city'] })
  const placesFor = useLoaded(load)
  const lists = useMemo(() => placesFor?.({ region, district }), [placesFor, region, district])

  const chosen = { region, district, city }
  const last = useRef(chosen)
  const emptyBelow = useEffectEvent(() => {
    const before = last.current
    last.current = chosen
    const changed = levels.findIndex(field => chosen[field] !== before[field])
    levels.forEach((field, level) => {
      // A field that changed together with the one above it was set on purpose, as by a saved
      // address.
      const isStale = changed >= 0 && level > changed && chosen[field] === before[field]
      const hasNoList = isStrict && lists?.[field]?.length === 0
      if (!isStale && !hasNoList) return
      if (chosen[field]) setValue(field, '')
      clearErrors(field)
    })
  })
  // Without its list, nobody could choose anew what would be emptied here.
  useEffect(() => {
    if (lists) emptyBelow()
  }, [lists])

  return lists ?? {}
}
