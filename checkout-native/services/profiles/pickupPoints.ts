import { settings } from '@qv/services/settings'
import type { CustomEntry } from '../order/customEntries'

/** A way in which an order can be sent; two with the same `code` are the same. */
export type ShipMethod = {
  code?: string | null
  cost?: number | null
  currency?: string | null
  default?: boolean | null
  description?: string | null
  pickUpLocation?: unknown
}

/** Where the keys of a sales order's "PICKUP" entries go */
export const PICKUP_FIELD_KEYS = {
  id: 'PICKUPID',
  serviceGroup: 'SERVICE_GROUP',
  carrier: 'CARR_SRV_NAME',
  name: 'NAME1',
  street: 'STREET',
  postalCode: 'PSTLZ',
  city: 'ORT01',
  openingHours: 'OPENHRS',
  latitude: 'LATITUDE',
  longitude: 'LONGITUDE',
  distance: 'DISTANCE',
  locker: 'SRCODE',
  unit: 'UNIT',
  carrierCode: 'CARRIER_CODE',
} as const
type PickupField = keyof typeof PICKUP_FIELD_KEYS

/** Where somebody can fetch their order */
export type PickupPoint = {
  [Field in Exclude<PickupField, 'openingHours' | 'latitude' | 'longitude' | 'distance'>]?: string
} & {
  openingHours?: string[]
  latitude?: number
  longitude?: number
  distance?: number
  /** The address of a numbered pin for a map */
  icon: string
}

const iconOf = (position: number) =>
  `${settings.mapPins}/chart?chst=d_map_pin_letter&chld=${position}|008AB0|FFFFFF`

/** "12.5 km" is 12.5, and what begins with no number is none. */
function toNumber(text: string | undefined): number | undefined {
  const number = Number.parseFloat(text ?? '')
  return Number.isNaN(number) ? undefined : number
}

/**
 * The points that a sales order names, nearest first. The entries may come point by point or key by
 * key: the third of each key belongs to the third point.
 */
export function mapCustomFieldsToPickupPoints(entries: CustomEntry[]): PickupPoint[] {
  const valuesOf = (key: string) =>
    entries
      .filter(({ Type, Key }) => Type === 'PICKUP' && Key === key)
      .map(({ Value }) => (Value === undefined || Value === null ? undefined : String(Value)))
  const fields = Object.entries(PICKUP_FIELD_KEYS).map(
    ([field, key]) => [field, valuesOf(key)] as const,
  )
  return valuesOf(PICKUP_FIELD_KEYS.id)
    .map((_, index) => {
      const texts: { [Field in PickupField]?: string } = Object.fromEntries(
        fields.map(([field, values]) => [field, values[index]]),
      )
      return {
        ...texts,
        openingHours: texts.openingHours?.split(/\s*;\s*/),
        latitude: toNumber(texts.latitude),
        longitude: toNumber(texts.longitude),
        distance: toNumber(texts.distance),
      }
    })
    .sort((one, other) => (one.distance ?? Infinity) - (other.distance ?? Infinity) || 0)
    .map((point, index) => ({ ...point, icon: iconOf(index + 1) }))
}

/** The methods with which an order is fetched at a carrier's point */
const PickupPointShippingMethods = { UPS: 'K1', BRING: 'K2' }

export const PickupPoints = {
  PickupPointShippingMethods,
  isPickupPointShippingMethod: (code: string): boolean =>
    Object.values(PickupPointShippingMethods).includes(code),
  parseSapPickupPointFields: mapCustomFieldsToPickupPoints,
}
