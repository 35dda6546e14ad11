/*
 * Tells which points can go on a map and works out the middle and extent of a region that holds
 * them.
 */
import type { MapRegion } from '@qv/platform/map'
import type { PickupPoint } from '../../services/profiles/pickupPoints'

export type Located = PickupPoint & { latitude: number; longitude: number }

/**
 * Checks the type and not the truth of the value, so that a coordinate of 0 counts. As a type
 * guard it lets filter return Located[].
 */
export const isLocated = (point: PickupPoint): point is Located =>
  typeof point.latitude === 'number' && typeof point.longitude === 'number'

/** Some room is left around the outermost points. */
const room = 1.25

/**
 * Needs at least one value, since Math.min and Math.max of none are infinite.
 */
function span(values: number[]) {
  const [least, most] = [Math.min(...values), Math.max(...values)]
  return { middle: (least + most) / 2, extent: (most - least) * room }
}

/** Of a map that shows all points */
export function regionOf(points: Located[]): MapRegion {
  const latitude = span(points.map(point => point.latitude))
  const longitude = span(points.map(point => point.longitude))
  return {
    latitude: latitude.middle,
    longitude: longitude.middle,
    latitudeDelta: latitude.extent,
    longitudeDelta: longitude.extent,
  }
}
