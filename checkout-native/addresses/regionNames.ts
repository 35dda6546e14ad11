import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import { placeListsOf } from './lists/usePlaceLists'
import { useLoaded } from './loadOnce'
import { fixedValues } from './marketFields'
import { regions } from './regions'

/** People there write the code itself. */
const writtenAsCodes = ['AU', 'CA']

const none: Choice[] = []

/** Where every address has the same region, nobody writes it. */
const unwritten = Object.fromEntries(
  Object.entries(fixedValues).map(([country, { region }]) => [
    country,
    region ? [{ value: region, label: '' }] : none,
  ]),
)

/**
 * What the regions of a country are called, by the codes that its addresses keep. Undefined until a
 * long list has been loaded.
 */
export function useRegionNames(country: string | null | undefined): Choice[] | undefined {
  const code = country?.toUpperCase() ?? ''
  const load = placeListsOf(code)
  const places = useLoaded(load)
  if (load) return places?.({}).region
  return writtenAsCodes.includes(code) ? none : (regions[code] ?? unwritten[code] ?? none)
}

const isSame = (one: string, other: string) =>
  one.trim().toUpperCase() === other.trim().toUpperCase()

/** Some labels name the region's capital, too: "Татарстан|Казань". */
const nameIn = ({ label }: Choice) => label.split('|')[0] ?? ''

/** The region as people write it; what is no code of the country stays as it is. */
export function nameOfRegion(names: Choice[] | undefined, code: string | null | undefined) {
  const region = names?.find(({ value }) => isSame(value, code ?? ''))
  return region ? nameIn(region) : names && (code ?? undefined)
}

/** What an address keeps of a region that somebody has typed, if it has kept a code before */
export function codeOfRegion(names: Choice[] = [], typed: string, before: string): string {
  const hasCode = names.some(({ value }) => isSame(value, before))
  return (hasCode && names.find(region => isSame(nameIn(region), typed))?.value) || typed
}
