/*
 * Narrows the Colombian cities to the chosen region; without one, none.
 */
import regions from './co.json'
import { named, type PlaceLists } from './placeLists'

export const colombianPlaces: PlaceLists = ({ region }) => ({
  region: regions,
  city: named(regions.find(it => it.value === region)?.cities),
})
