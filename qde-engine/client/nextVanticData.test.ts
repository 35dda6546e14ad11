/*
 * Pins down the numbers that nextVanticData works out: the voltage course, the curves and
 * counters, and the serum meter. The helpers build runs of equal samples and feed them in as one
 * event, and a test passes each record on to the next call, since ramp, counters and baseline
 * carry over from event to event.
 */
import type { LiveSample } from '../protocol/events'
import { createVanticData, SerumMeterState, type VanticData } from '../stores/vanticStore'
import { nextVanticData } from './nextVanticData'

const aSample = (part: Partial<LiveSample> = {}): LiveSample => ({
  microampere: 400,
  RSET: 20,
  mgX: 0,
  mgY: 0,
  mgZ: 0,
  ...part,
})
const samples = (count: number, part?: Partial<LiveSample>) =>
  Array.from({ length: count }, () => aSample(part))

const feed = (data: VanticData, count: number, part: Partial<LiveSample>, sessionTime = 0) =>
  nextVanticData(data, samples(count, part), sessionTime)

/** A session whose voltage has long reached its steady course. */
const longRunning = () => feed(createVanticData(), 60, {})

// Each case adds one sample to a record that is past its ramp. For 100 the line gives 29.162 -
// 4.72 = 24.442, which is cut to 23; for 700 it falls below zero, to -3.878. One microampere
// counts as negative, and an RSET of 126 starts the ramp anew at 2.2.
test.each([
  ['the cap', { microampere: 100 }, 23],
  ['the steady course', { microampere: 200 }, 19.722],
  ['a strong current', { microampere: 700 }, 29.162 - 33.04],
  ['a negative current', { microampere: -300 }, -15.002],
  ['no current', { microampere: 0 }, 0],
  ['exactly one microampere', { microampere: 1 }, -23],
  ['a new contact', { RSET: 126 }, 2.2],
])('the voltage at %s', (_, part, expected) => {
  const volt = feed(longRunning(), 1, part).voltageData.at(-1)
  expect(volt).toBeCloseTo(expected, 6)
})

// One sample after the contact the voltage is 2.2 + 7.8 / 52 = 2.35, and after 51 it is 9.85. The
// 52nd is already on the steady course, where 400 microampere give 10.282.
test('the voltage rises over the 52 samples after a new contact, across events', () => {
  let data = feed(longRunning(), 1, { RSET: 126 })
  data = feed(data, 1, {})
  expect(data.voltageData.at(-1)).toBeCloseTo(2.35, 6)
  data = feed(data, 50, {})
  expect(data.voltageData.at(-1)).toBeCloseTo(9.85, 6)
  data = feed(data, 1, {})
  expect(data.voltageData.at(-1)).toBeCloseTo(29.162 - 18.88, 6)
})

test('curves and counters follow the samples and keep their size', () => {
  const empty = createVanticData()
  const first = feed(empty, 1, { mgX: 625 })
  expect(first).toMatchObject({ uAAdjustmentCount: 3, polarityChangeCount: 1, liveDataCount: 1 })
  expect(first.xData).toHaveLength(94)
  // 625 << 4 is 10000, which makes 10 g.
  expect(first.xData.slice(-2)).toEqual([0, 10])
  // With 26 samples in all, one second is full and the count is 83. The average is 5 and not -5,
  // as the sign is dropped.
  expect(feed(first, 25, { microampere: -5 })).toMatchObject({
    uAAdjustmentCount: 83,
    polarityChangeCount: 2,
    averageMicroCurrent: 5,
  })
  const long = feed(first, 500, {})
  expect([long.liveData, long.uAData, long.zData].map(it => it.length)).toEqual([94, 94, 94])
  expect(empty).toEqual(createVanticData())
})

// Every step feeds 52 samples, so the measured window holds that step's values alone. With a
// baseline of 400, low serum begins below 300 and ends above 360; 295 and 330 therefore add no
// warning, while 299 after the recovery adds the second.
test('the serum meter learns its baseline and warns each time the serum runs low', () => {
  const { Calculating, BaselineFailed, Active } = SerumMeterState
  // [session time, current, RSET] to [meter, baseline, low serum, warnings]
  const course = [
    [21, 400, 20, Calculating, undefined, false, 0],
    [22, 300, 20, BaselineFailed, -1, false, 0],
    [24, 400, 60, BaselineFailed, -1, false, 0],
    [26, 400, 20, Active, 400, false, 0],
    [28, 290, 20, Active, 400, true, 1],
    [30, 295, 20, Active, 400, true, 1],
    [32, 330, 20, Active, 400, true, 1],
    [34, 361, 20, Active, 400, false, 1],
    [36, 200, 60, Calculating, 400, false, 1],
    [38, 299, 20, Active, 400, true, 2],
  ] as const
  let data = createVanticData()
  const seen = course.map(([time, microampere, RSET]) => {
    data = feed(data, 52, { microampere, RSET }, time)
    const { serumMeterState, baselineSerumCurrent, lowSerumDetected, serumWarningCount } = data
    return [serumMeterState, baselineSerumCurrent, lowSerumDetected, serumWarningCount]
  })
  expect(seen).toEqual(course.map(([, , , ...expected]) => expected))
})
