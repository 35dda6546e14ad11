/*
 * Checks how the creator programme writes amounts and picks a campaign's next target.
 */
import { getClosestTargetForSalesCampaign } from './getClosestTargetForSalesCampaign'
import { formatMoney, thousandsSeparators } from './money'

// Cents are rounded, and the rounding can carry: 999.999 becomes $1,000.00.
test.each([
  [0, '$0.00'],
  [1_200_000, '$1,200,000.00'],
  [999.999, '$1,000.00'],
  [1.005, '$1.01'],
  [-5, '-$5.00'],
])('%d is %s', (amount, text) => {
  expect(formatMoney(amount)).toBe(text)
})

test.each([
  [100, '100'],
  [-1000, '-1,000'],
  [1_200_000, '1,200,000'],
  [1999.12345, '1,999.12345'],
])('%d is parted as %s', (value, text) => {
  expect(thousandsSeparators(value)).toBe(text)
})

// A target that is exactly met counts as reached, so 200 leads on to 300. Beyond the last target,
// the last one stays.
test.each([
  [150, 200],
  [200, 300],
  [500, 300],
])('after %d, a campaign goes on to %d', (progress, target) => {
  const assignedGoals = [100, 200, 300].map(it => ({ goal: { target: it } }))
  expect(getClosestTargetForSalesCampaign({ progress, assignedGoals })).toBe(target)
})
