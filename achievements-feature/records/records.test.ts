/*
 * Checks the mappings between the service's records and the app's: treatment logs, usage
 * summaries, routine logs and awards. Most treatment tests build a log with aLog and look it up in
 * `tables`, which are made once from `predefined` and `mine`. One test also compares the default
 * treatments of the app, the services and the devices, since the area numbers in
 * treatmentLogData.ts must agree with all three.
 */
import {
  DEFAULT_ACCENT_TREATMENT_ID,
  DEFAULT_TREATMENT_ID,
} from '@qv/device-records/treatments/defaultTreatmentIds'
import {
  defaultAccentTreatment,
  defaultTreatment,
} from '@qv/device-records/treatments/defaultTreatments'
import { builtInTreatments } from '@qv/platform/deviceEngine/builtInTreatments'
import { factoryTreatments } from '@qv/sandbox/world/treatments'
import { mapAwardCategoriesDataToAwardCategories, mapAwardDataToAward } from './awardData'
import { getRoutineLogSummary } from './logSummaries'
import { mapRoutineLogDataToRoutineLog, mapRoutineLogToRoutineLogData } from './routineLogData'
import { mapTreatmentLogDataToTreatmentLog, type TreatmentLogData } from './treatmentLogData'
import {
  getAllTreatmentNameMapFromTreatmentData,
  getAllTreatmentZoneDurationsMapFromTreatmentData,
  getDefaultTreatmentNameMapFromTreatmentData,
  mapUsageSummaryDataToUsageSummary,
} from './usageData'

/**
 * Its letters make upper and lower case differ, which the lookups by id must ignore.
 */
const own = 'c0a80101-0000-4000-8000-00000000000a'

/**
 * The fields are spread last, so they replace the defaults, and an explicit `undefined` removes
 * one. The zones are all alike, with area 1, so another area in a result must come from the table
 * of the default treatments.
 */
const aLog = (fields: Partial<TreatmentLogData> = {}, zoneCount = 1): TreatmentLogData => ({
  treatment_uuid: own,
  date: '2024-05-01T10:00:00+02:00',
  head_id: '2101',
  programmed_treatment_duration_seconds: 120,
  zones: Array.from({ length: zoneCount }, () => ({
    area_bit_field: 1,
    duration: 25,
    movement_alert_count: 2,
    pressure_alert_count: 3,
  })),
  ...fields,
})

/**
 * The same id has another name in `mine`, so a test can tell which of the two wins.
 */
const predefined = {
  default_treatments: [{ default_treatment_id: DEFAULT_TREATMENT_ID, name: 'Standard' }],
  treatments: [{ treatment_id: own, name: 'The maker’s' }],
}
/**
 * The id is in upper case here and in lower case in the log, and still the log gets the name
 * "Mine" and 45 seconds for its zone.
 */
const mine = [
  { treatment_id: own.toUpperCase(), name: 'Mine', zones: [{ treatment_zone: { duration: 45 } }] },
]
/**
 * In the order of the mapper's parameters after the log: default names, all names, zone durations.
 * The first two have the same type there, so the compiler would not notice a swap. `as const`
 * makes a tuple, which can be spread into these parameters.
 */
const tables = [
  getDefaultTreatmentNameMapFromTreatmentData(predefined),
  getAllTreatmentNameMapFromTreatmentData(predefined, mine),
  getAllTreatmentZoneDurationsMapFromTreatmentData(predefined, mine),
] as const

test('a treatment’s log becomes the app’s own', () => {
  // Ten o'clock at +02:00 is eight in UTC, and month 4 is May because Date.UTC counts from zero. A
  // score of 80 alone does not set `hasKexiScore`, which follows its own field and is false
  // without it.
  expect(mapTreatmentLogDataToTreatmentLog(aLog({ kexi_score: 80 }), ...tables)).toEqual({
    id: own,
    name: 'Mine',
    date: Date.UTC(2024, 4, 1, 8),
    isAccent: false,
    programmedDuration: 120,
    zones: [
      {
        areaBitField: 1,
        duration: 25,
        movementAlertCount: 2,
        pressureAlertCount: 3,
        programmedDuration: 45,
      },
    ],
    hasKexiScore: false,
    kexiScore: 80,
  })
})

// The default treatment has four known areas, so its fifth zone keeps the logged area 1 and has no
// programmed duration. The accent treatment has a known area but no duration in these tables.
// Without an id the lookup key is empty and finds nothing, so the logged area stays.
test.each([
  [DEFAULT_TREATMENT_ID, 5, [15, 86032, 66846720, 172064, 1], [30, 30, 30, 30, undefined]],
  [DEFAULT_TREATMENT_ID.toUpperCase(), 1, [15], [30]],
  [DEFAULT_ACCENT_TREATMENT_ID, 1, [1344], [undefined]],
  [undefined, 1, [1], [undefined]],
])('of %s with %i zones it is known what they treat', (treatment_uuid, count, areas, seconds) => {
  const log = mapTreatmentLogDataToTreatmentLog(aLog({ treatment_uuid }, count), ...tables)
  expect(log?.zones.map(it => it.areaBitField)).toEqual(areas)
  expect(log?.zones.map(it => it.programmedDuration)).toEqual(seconds)
})

test.each([
  ['the regular one', defaultTreatment, factoryTreatments.regular],
  ['the accent one', defaultAccentTreatment, factoryTreatments.accent],
])('devices, the app and the services know the same areas of %s', (_, { id, zones }, served) => {
  const areas = zones.map(it => it.areaType)
  expect(served.zones.map(it => it.treatment_zone.area_type)).toEqual(areas)
  // An id that the devices lack gives an empty list, which the check of the length then reports.
  const onDevice = builtInTreatments.find(it => it.treatmentUuid === id)?.zones ?? []
  expect(onDevice).toHaveLength(areas.length)
  // No tables are passed: the areas come from the mapper's own list for the default treatments,
  // which replaces the 1 that aLog writes into each zone.
  const log = mapTreatmentLogDataToTreatmentLog(aLog({ treatment_uuid: id }, areas.length))
  expect(log?.zones.map(it => it.areaBitField)).toEqual(onDevice.map(it => it.areaBitField))
})

// The rows follow the order in which a name is sought: the default treatments' names, the log's
// own, the table of all names, and at last an empty text. So "Old" loses to "Standard" but wins
// over "Mine", and an empty name in the log counts as none.
test.each([
  ['a default treatment', { treatment_uuid: DEFAULT_TREATMENT_ID, name: 'Old' }, 'Standard'],
  ['a treatment that has since been renamed', { name: 'Old' }, 'Old'],
  ['a nameless log', { name: '' }, 'Mine'],
  ['an unknown treatment', { treatment_uuid: 'unknown' }, ''],
])('%s has its name', (_, fields, name) => {
  expect(mapTreatmentLogDataToTreatmentLog(aLog(fields), ...tables)?.name).toBe(name)
})

test('the head tells an accent treatment', () => {
  const isAccent = (head_id?: string) =>
    mapTreatmentLogDataToTreatmentLog(aLog({ head_id }))?.isAccent
  // A head that is empty or absent counts as a regular one.
  expect(['1101', '2101', '2110', '', undefined].map(isAccent)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ])
})

// The mapper returns `undefined` for the first log, which must not reach the day's list as a gap.
test('a log without zones is left out of its day', () => {
  const summary = mapUsageSummaryDataToUsageSummary(
    {
      total_treatment_count: 2,
      regular_treatment_count: 2,
      accent_treatment_count: 0,
      change: -1,
      week_streak: 3,
      daily_treatment_summaries: [
        {
          date: '2024-05-01T00:00:00Z',
          formatted_date: '2024-05-01',
          regular_treatment_logs: [aLog({ zones: undefined }), aLog({ name: 'Kept' })],
          accent_treatment_logs: [],
        },
      ],
    },
    ...tables,
  )
  const [day] = summary.dailyTreatmentSummaries
  expect(day?.regularTreatmentLogs.map(it => it.name)).toEqual(['Kept'])
})

// The service takes the list as `sessions` but gives it back as `steps`, so one type cannot serve
// both ways. The facts and the session are shared between input and expectation, which shows that
// nothing is lost on the way there and back.
test('a routine’s sessions come and go under different names', () => {
  const facts = {
    id: 'r-1',
    type: 0,
    name: 'Legs',
    date: '2024-05-01',
    programmed_duration: 60,
  } as const
  const session = {
    area_type: 4,
    programmed_duration: 60,
    duration: 50,
    scrub_alert_count: 1,
    idle_timeout_end: true,
  } as const
  const log = mapRoutineLogDataToRoutineLog({ ...facts, steps: [session] })
  expect(log.sessions).toEqual([
    { area: 4, programmedDuration: 60, duration: 50, movementAlertCount: 1, idleTimeoutEnd: true },
  ])
  expect(mapRoutineLogToRoutineLogData(log)).toEqual({ ...facts, sessions: [session] })
  // The time is the sum of what was done, 50 seconds, not the 60 that were programmed, and a
  // single session takes the singular word.
  const summary = getRoutineLogSummary(
    log,
    'area',
    'areas',
    'minute',
    'minutes',
    'second',
    'seconds',
  )
  expect(summary).toBe('1 area | 50 seconds')
})

/**
 * The empty `lastAwarded` stands for an award that was never earned.
 */
const anAward = {
  identifier: 'a-1',
  name: 'Seven days',
  secondary_title: '',
  subtitle: '',
  description: '',
  badgeImageUrl: '',
  disabledBadgeImageUrl: '',
  backgroundColor: '#000000',
  order: 1,
  awardedCount: 0,
  multiple: false,
  progressCount: 0,
  targetCount: 7,
  lastAwarded: '',
  disclaimer: '',
}

test('an award keeps what else the service says of it, and was not earned on no day', () => {
  const award = mapAwardDataToAward({ ...anAward, promoted: true })
  expect(award).toMatchObject({ id: 'a-1', title: 'Seven days', promoted: true, targetCount: 7 })
  // An empty text would not do, as the app's type marks an unearned award by the absence of the
  // date.
  expect(award.lastAwarded).toBeUndefined()
})

// The first category lacks `award_group` and the second has a group that lacks `awards`, so each
// level is tried by itself.
test('a category without groups, and a group without awards, are empty', () => {
  const category = { name: 'Use', order: 1 }
  expect(
    mapAwardCategoriesDataToAwardCategories([
      category,
      { ...category, award_group: [{ name: 'Days', order: 1 }] },
    ]),
  ).toEqual([
    { ...category, groups: [] },
    { ...category, groups: [{ name: 'Days', order: 1, awards: [] }] },
  ])
  expect(mapAwardCategoriesDataToAwardCategories(undefined)).toEqual([])
})
