/*
 * Checks which fields `changesOf` picks when a saved address is edited.
 */
import { changesOf } from './savedRecord'

const opened = {
  shippingAddressName: 'Ana',
  shippingAddress1: '1 Elm Street',
  shippingAddress2: null,
  shippingCity: 'SINGAPORE',
  shippingState: null,
  shippingPostalCode: '018956',
}
/**
 * The name is no part of the place, so it is written without the street and town, and they without
 * it.
 */
const { shippingAddressName: _, ...place } = opened

// In the last row the city differs only in its case and the region was empty before. Neither
// counts as typed, so the street and postal code stay out.
test.each<[string, object, object]>([
  ['a name', { shippingAddressName: 'Bo' }, { shippingAddressName: 'Bo' }],
  ['nothing but blanks', { shippingAddressName: 'Ana ', shippingAddress2: '' }, {}],
  ['a part of a place', { shippingAddress2: '#07' }, { ...place, shippingAddress2: '#07' }],
  [
    'what the form fills in by itself',
    { shippingCity: 'Singapore', shippingState: 'SG' },
    { shippingCity: 'Singapore', shippingState: 'SG' },
  ],
])('of a saved address, %s is written alone, or with its place', (_, typed, written) => {
  expect(changesOf<object>(opened, { ...opened, ...typed })).toEqual(written)
})
