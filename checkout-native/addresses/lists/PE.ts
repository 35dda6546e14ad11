/*
 * Narrows the Peruvian districts to the chosen region; without one, none.
 */
import regions from './pe.json'
import { named, type PlaceLists } from './placeLists'

export const peruvianPlaces: PlaceLists = ({ region }) => ({
  region: regions,
  district: named(regions.find(it => it.value === region)?.districts),
})
