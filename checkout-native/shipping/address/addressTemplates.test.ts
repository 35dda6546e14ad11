/*
 * Checks how the town line is put together for each market when parts of it are empty.
 */
import { fillLines, shippingLines } from './addressTemplates'

/**
 * As a replacement string, "$&" would insert the matched text. It has to come out literally.
 */
const address = {
  shippingAddressName: 'Ana $& Lopez',
  shippingAddress1: '1 High Street',
  shippingCity: 'Wellington',
  shippingCounty: 'Te Aro',
  shippingState: 'WGN',
  shippingPostalCode: '6011',
}

// A separator belongs to the field behind it, so ", WGN" keeps its comma without a city.
test.each<[string | undefined, object, string]>([
  ['NZ', {}, 'Te Aro, Wellington 6011'],
  ['NZ', { shippingCounty: '' }, 'Wellington 6011'],
  ['US', { shippingCounty: null }, 'Wellington, WGN 6011'],
  ['US', { shippingCounty: null, shippingCity: undefined }, ', WGN 6011'],
  [undefined, {}, 'Wellington, Te Aro, WGN 6011'],
])('in %s with %j the town is "%s"', (market, change, town) => {
  const lines = fillLines(shippingLines(market), { ...address, ...change })
  expect(lines).toEqual(['Ana $& Lopez', '1 High Street', town])
})
