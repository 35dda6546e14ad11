/*
 * Checks three-way merges of area lists against a table. A row holds its name, the list that both
 * sides started from, the list here, the list there and the expected outcome; the call below
 * passes them in another order, with the one from there first. Lists are short strings: a30
 * becomes areaType 97, the character code of a, with duration 30.
 */
import { layParts } from './layParts'

/** Such as "a30 b20": an area, and its seconds */
const parts = (text: string) =>
  text.split(' ').map(it => ({ areaType: it.charCodeAt(0), duration: Number(it.slice(1)) }))

/**
 * Five areas fail this. In the last row a, b, c, d and e would come together, so the list from
 * here is kept whole.
 */
const atMostFour = (list: unknown[]) => list.length <= 4

test.each([
  ['a name alone was changed here', 'a30 b30', 'a30 b30', 'a40 c20', 'a40 c20'],
  ['nothing was changed there', 'a30 b30', 'b30', 'a30 b30', 'b30'],
  ['each has other minutes', 'a30 b30', 'a40 b30', 'a30 b20', 'a40 b20'],
  ['both have changed the same minutes', 'a30 b30', 'a40 b30', 'a50 b30', 'a40 b30'],
  ['each has added an area', 'a30', 'a30 b30', 'a30 c30', 'a30 b30 c30'],
  ['both have added the same area', 'a30', 'a30 b30', 'a30 b40 c30', 'a30 b30 c30'],
  ['one has added the same area twice', 'a30', 'a30 b30 b30', 'a30 b30', 'a30 b30 b30'],
  ['an area has gone there', 'a30 b30', 'a30 b40', 'b30', 'b40'],
  ['what has gone there was changed here', 'a30 b30', 'a40 b30', 'b30', 'a40 b30'],
  ['an area has gone here and another come there', 'a30 b30', 'b30', 'a30 b30 c30', 'b30 c30'],
  ['each has taken the other area away', 'a30 b30', 'a30', 'b30', 'a30'],
  ['the order has changed here', 'a30 b30', 'b30 a30', 'a30 b40', 'b40 a30'],
  ['the order has changed there', 'a30 b30', 'a30 b40', 'b30 a30', 'b40 a30'],
  ['both together would be too much', 'a1 b1', 'a1 b1 c1 d1', 'a1 b1 e1', 'a1 b1 c1 d1'],
])('where %s', (_, before, here, there, outcome) => {
  expect(layParts(parts(there), parts(before), parts(here), atMostFour)).toEqual(parts(outcome))
})
