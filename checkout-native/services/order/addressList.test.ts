/*
 * Checks how an address is found again in a list that came anew, and how addresses saved here are
 * merged with the service's list. Both tables use short street names, and the second compares the
 * merged list as one string.
 */
import type { ShippingAddress } from '../profiles/ShippingProfileClient'
import { TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'
import { addSaved, findAddress, mergeSaved } from './addressList'

const at = (
  shippingAddress1: string,
  beShippingAddressId?: number,
  more: ShippingAddress = {},
): ShippingAddress => ({ beShippingAddressId, shippingAddress1, ...more })

/**
 * A star marks the default, as in `Oak 1*,Ash 3`.
 */
const streets = (list: ShippingAddress[]) =>
  list.map(it => `${it.shippingAddress1}${it.defaultShipping ? '*' : ''}`).join()

// Id 2 occurs once, so it finds Elm 9 although the text differs. Id 5 occurs twice, so there the
// texts decide.
test.each<[string, ShippingAddress[], ShippingAddress, string | undefined]>([
  ['its id', [at('Oak 1', 1), at('Elm 9', 2)], at('Elm 2', 2), 'Elm 9'],
  ['its texts without ids', [at('Oak 1'), at('Elm 2')], at('Elm 2'), 'Elm 2'],
  ['its texts where ids are equal', [at('Oak 1', 5), at('Elm 2', 5)], at('Elm 2', 5), 'Elm 2'],
  ['nothing, if it is not there', [at('Oak 1', 1)], at('Elm 2', 2), undefined],
  ['nothing, if it was not saved', [at('Elm 2', 1)], at('Elm 2', TEMP_ADDRESS_ID), undefined],
])('an address is found again by %s', (_, list, wanted, found) => {
  expect(findAddress(list, wanted)?.shippingAddress1).toBe(found)
})

const oak = at('Oak 1', 1, { defaultShipping: true })
const elm = at('Elm 2', 2)
const corrected = addSaved([], at('Elm 3', 2, { defaultShipping: true }), elm)
/**
 * The second correction finds the first by id 2 and takes over its `former`, which becomes Elm 2
 * and Elm 3. Either of them in a list is therefore replaced by Elm 4.
 */
const twice = addSaved(corrected, at('Elm 4', 2), at('Elm 3', 2))

// The last number tells how many saved addresses still wait for the service's list. It is 0 once
// the list has the address, or has something newer in its place.
test.each<[string, ReturnType<typeof addSaved>, ShippingAddress[], string, number]>([
  ['a new one that is not listed yet', addSaved([], at('Ash 3', 3)), [oak], 'Oak 1*,Ash 3', 1],
  [
    'a new one that is listed',
    addSaved([], at('Ash 3', 3)),
    [oak, at('Ash 3', 3)],
    'Oak 1*,Ash 3',
    0,
  ],
  [
    'a new one without an id that is listed',
    addSaved([], at('Ash 3', TEMP_ADDRESS_ID)),
    [oak, at('ASH 3', 3)],
    'Oak 1*,ASH 3',
    0,
  ],
  ['a correction in a list of before', corrected, [oak, elm], 'Oak 1,Elm 3*', 1],
  ['a correction that was changed elsewhere', corrected, [oak, at('Elm 8', 2)], 'Oak 1*,Elm 8', 0],
  ['a correction of what was deleted', corrected, [oak], 'Oak 1*', 0],
  ['two corrections, in the first list', twice, [oak, elm], 'Oak 1*,Elm 4', 1],
  ['two corrections, after the first', twice, [oak, at('Elm 3', 2)], 'Oak 1*,Elm 4', 1],
  [
    'a correction among equal ids',
    addSaved([], at('Elm 3', 5), at('Elm 2', 5)),
    [at('Oak 1', 5), at('Elm 2', 5)],
    'Oak 1,Elm 3',
    1,
  ],
])('%s', (_, saved, answered, expected, waiting) => {
  const { list, savedAddresses } = mergeSaved(answered, saved)
  expect([streets(list), savedAddresses.length]).toEqual([expected, waiting])
})
