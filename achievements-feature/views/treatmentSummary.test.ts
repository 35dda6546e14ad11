/*
 * Checks how the zones of a log become states, layers of the face and sums, on small logs made by
 * hand.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { faceMaps, summaryFigures, zoneStates } from './treatmentSummary'

/**
 * Defaults to a zone without parts or alerts, so each case names just what it is about.
 */
const zone = (
  duration: number,
  {
    areaBitField = 0,
    pressureAlertCount = 0,
    movementAlertCount = 0,
    programmedDuration = 30,
  } = {},
) => ({ areaBitField, duration, pressureAlertCount, movementAlertCount, programmedDuration })

// In the first row 20 of 30 seconds are complete because the next zone ran, 10 are partial because
// the third did not, and the total of 30 is short of 90. In the fourth, 50 + 50 + 20 reaches 120,
// which completes the last zone despite its 20 of 30.
test.each([
  ['who went on is done with a zone', [20, 10, 0], 30, 90, 'complete partial missed'],
  ['a zone that had its time is complete', [30, 0, 0], 30, 90, 'complete missed missed'],
  ['without a time of its own it is not', [30, 0, 0], 0, 90, 'partial missed missed'],
  [
    'the last one is, once the whole treatment had its time',
    [50, 50, 20],
    30,
    120,
    'complete complete complete',
  ],
  ['one zone alone', [60], 0, 60, 'complete'],
  ['no zone', [], 30, 0, ''],
])('%s', (_, durations, programmedDuration, whole, states) => {
  const zones = durations.map(duration => zone(duration, { programmedDuration }))
  expect(zoneStates({ zones, programmedDuration: whole }).join(' ')).toBe(states)
})

const part = (type: number) => ({
  type,
  statePicture: `state-${type}`,
  alertPicture: `alert-${type}`,
})

test('the face shows each part once: its last state, and every alert', () => {
  const log = {
    programmedDuration: 90,
    zones: [
      zone(30, { areaBitField: 0b0110, pressureAlertCount: 2 }),
      zone(10, { areaBitField: 0b0101 }),
      // The highest bit makes the number negative, and no picture shows bit 3.
      zone(0, { areaBitField: (1 << 31) | 0b1000 }),
    ],
  }
  // Out of order on purpose: the layers come out by ascending number.
  const maps = faceMaps(log, [part(31), part(2), part(0), part(1)])
  const { neutral40: complete, glisanePrimaryA: partial, secondaryA80: missed } = colors
  // Part 2 is in the first two zones, complete and then partial, and the later one counts.
  expect(maps.states.map(it => [it.imageUrl, it.imageTint])).toEqual([
    ['state-0', partial],
    ['state-1', complete],
    ['state-2', partial],
    ['state-31', missed],
  ])
  // The second zone covers part 2 again without an alert, and the alert of the first remains.
  expect(maps.pressure.map(it => it.imageUrl)).toEqual(['alert-1', 'alert-2'])
  expect(maps.movement).toEqual([])
  expect(summaryFigures(log)).toEqual({
    duration: 40,
    zones: 3,
    pressureAlerts: 2,
    movementAlerts: 0,
  })
})
