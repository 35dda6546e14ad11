/*
 * Narrows districts by region and wards by district; a name above that is not listed leaves the
 * list below empty.
 */
import { named, type PlaceLists } from './placeLists'
import regions from './vn.json'

export const vietnamesePlaces: PlaceLists = ({ region, district }) => {
  const districts = regions.find(it => it.value === region)?.districts
  return {
    region: regions,
    district: named(districts?.map(it => it.label)),
    city: named(districts?.find(it => it.label === district)?.cities),
  }
}
