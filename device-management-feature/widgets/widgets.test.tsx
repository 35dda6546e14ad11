/*
 * Checks two indicators: how many bars a battery level gives for a maker, and how long the visible
 * arc of a progress ring is.
 */
import { OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { render } from '@testing-library/react'
import { batteryBars } from './BatteryIndicator'
import { CircularProgress } from './CircularProgress'

// One digit of the string belongs to each level, on both sides of every step: for Flex, 9 gives 0
// bars and 10 gives 1.
test.each([
  [OdmCode.Flex, [0, 9, 10, 29, 30, 59, 60, 100], '00112233'],
  [OdmCode.Unknown, [9, 10], '01'],
  [OdmCode.Rosti, [0, 20, 21, 40, 41, 60, 61, 100], '00112233'],
])('the bars of maker %s at %j percent', (odmCode, levels, bars) => {
  expect(levels.map(level => batteryBars(level, odmCode)).join('')).toBe(bars)
})

test.each([
  [0, 1],
  [50, 0.5],
  [100, 0],
  // Three times a day's goal, and less than nothing
  [-200, 1],
  [101, 0],
])('a ring that is %d percent empty', (progressPercent, share) => {
  const { container } = render(
    <CircularProgress
      size={150}
      strokeWidth={10}
      blockingSize={60}
      rotation={90}
      backgroundColor="white"
      progressColor="black"
      progressPercent={progressPercent}
    />,
  )
  const arc = container.querySelectorAll('circle')[1]
  const dash = Number.parseFloat(arc?.getAttribute('stroke-dasharray') ?? '')
  const length = dash - Number(arc?.getAttribute('stroke-dashoffset'))
  // The radius is (150 - 10) / 2 = 70. Less the blocked 60, a full arc is about 379.8 long, and
  // half of it 189.9.
  expect(length).toBeCloseTo((2 * Math.PI * 70 - 60) * share)
})
