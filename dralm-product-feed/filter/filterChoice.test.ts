/*
 * Checks how many values a facet shows as values are chosen, given up or asked for.
 */
import { choiceIn, increaseThreshold, toggleValue } from './filterChoice'

const facet = (count: number, ...chosen: number[]) => ({
  facetId: 'kind',
  facetName: 'Kind',
  filters: Array.from({ length: count }, (_, place) => ({
    Name: `${place}`,
    Count: 1,
    Selected: chosen.includes(place),
  })),
})

// Place 5 is the sixth value and fits one step of 6; place 6 is the seventh and needs 12.
test('a facet shows whole steps of its values, at least to the last chosen one', () => {
  const shown = (...chosen: number[]) => choiceIn([facet(15, ...chosen)], {}).limits.kind
  expect([shown(), shown(5), shown(6), shown(2, 8)]).toEqual([6, 6, 12, 12])
  expect(increaseThreshold(choiceIn([facet(15)], {}), 'kind').limits).toEqual({ kind: 12 })
})

// Without a chosen value 6 would do, but the 12 shown before are kept.
test('a value that is given up stays in view', () => {
  const choice = choiceIn([facet(15, 8)], {})
  const without = toggleValue(choice, 'kind', { Name: '8', Selected: true })
  expect(without.limits).toEqual({ kind: 12 })
  expect(without.chosen.size).toBe(0)
})
