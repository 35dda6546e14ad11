/*
 * Makes up pickup points around a postal code from a small table of shops for each country. The
 * town that `places.ts` finds for the code is the centre, and one number that `scatter` yields for
 * code and shop name settles distance, direction and house number of each point.
 */
import { scatter } from '../catalogue/selection.ts'
import { capitalOf, findPlace } from './places.ts'

/** As the order service names what is known of a point; all of it is text. */
export type PickupPoint = Record<string, string>

type Country = { names: string[]; streets: string[]; hours: string; carrier: string; unit: string }

/**
 * `names` and `streets` are paired by index, so they need the same length. An empty `carrier`
 * leaves `CARRIER_CODE` empty too.
 */
const countries: Record<string, Country> = {
  DE: {
    names: ['Kiosk am Markt', 'Blumen Winkler', 'Späti Sonne', 'Buchladen Lese', 'Café Ahorn'],
    streets: ['Marktstraße', 'Lindenweg', 'Bahnhofstraße', 'Schulgasse', 'Gartenstraße'],
    hours: 'Mo–Fr 8–20 Uhr ; Sa 9–18 Uhr',
    carrier: 'UPS Access Point',
    unit: 'km',
  },
  GB: {
    names: ['Corner News', 'Harper’s Stores', 'The Flower Box', 'Bright Cleaners', 'Page & Co.'],
    streets: ['High Street', 'Station Road', 'Church Lane', 'Mill Road', 'Park View'],
    hours: 'Mon–Fri 7am–9pm ; Sat 8am–8pm ; Sun 10am–4pm',
    carrier: 'UPS Access Point',
    unit: 'mi',
  },
  MX: {
    names: ['Papelería Luz', 'Abarrotes Inés', 'Farmacia Roble', 'Café Jacaranda', 'Librería Sol'],
    streets: ['Av. Juárez', 'Calle Hidalgo', 'Av. Reforma', 'Calle Morelos', 'Calle Allende'],
    hours: 'Lun–Vie 9–19 h ; Sáb 10–14 h',
    carrier: '',
    unit: 'km',
  },
}

/**
 * Where people near a postal code can fetch their orders. One point is on no map, and codes that end
 * in 99 have none at all.
 */
export function pickupPointsNear(country: string, postalCode: string, city: string): PickupPoint[] {
  const known = countries[country]
  // A code of no known town is placed around the first one listed for its country.
  const place = findPlace(country, postalCode) ?? capitalOf(country)
  if (!known || !place || postalCode.endsWith('99')) return []
  return known.names.map((name, index) => {
    const lot = scatter(`${postalCode}${name}`)
    const isOnMap = index !== 2
    // From 0.3 to 6.2 in steps of 0.1: a lot of 125 gives 0.3 + 5 / 10 = 0.8.
    const away = 0.3 + (lot % 60) / 10
    // An angle in radians; 0 to 6 goes nearly once around the circle, as a full turn is about
    // 6.28.
    const turn = lot % 7
    // A degree of latitude is about 111 km, so 0.8 moves a point by at most 0.0072 degrees.
    const at = (from: number, share: number) => (from + (away / 111) * share).toFixed(5)
    return {
      PICKUPID: `${country}${postalCode.replace(/\s/g, '')}-${index + 1}`,
      SERVICE_GROUP: 'PICKUP',
      CARR_SRV_NAME: known.carrier,
      NAME1: name,
      STREET: `${known.streets[index]} ${1 + (lot % 90)}`,
      PSTLZ: postalCode,
      ORT01: city,
      OPENHRS: known.hours,
      LATITUDE: isOnMap ? at(place.latitude, Math.sin(turn)) : '',
      LONGITUDE: isOnMap ? at(place.longitude, Math.cos(turn)) : '',
      DISTANCE: away.toFixed(1),
      SRCODE: index === 1 ? 'L1' : '',
      UNIT: known.unit,
      CARRIER_CODE: known.carrier && 'UPS',
    }
  })
}
