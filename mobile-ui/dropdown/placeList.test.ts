/*
 * Checks on which side of its box a list opens and how tall it may grow.
 */
import { placeList } from './placeList'

const room = { top: 59, bottom: 810 }
const box = (y: number) => ({ x: 0, y, width: 300, height: 40 })

// A box at 600 ends at 640: 810 - 640 = 170 is too little for 200, so the list starts at 600 - 200
// = 400.
test.each([
  ['below its box', 100, 200, { top: 140, maxHeight: 670 }],
  ['at the top edge of the page', 0, 200, { top: 40, maxHeight: 770 }],
  ['above, where there is no room below', 600, 200, { top: 400, maxHeight: 541 }],
  ['on the side with more room, where neither is enough', 300, 900, { top: 340, maxHeight: 470 }],
  ['as far up as the notch', 600, 900, { top: 59, maxHeight: 541 }],
])('a list opens %s', (_, y, listHeight, place) => {
  expect(placeList(box(y), listHeight, room)).toEqual({ left: 0, width: 300, ...place })
})
