/*
 * Checks the usage service from its exported functions down to the requests and the store, with a
 * played server in place of the network. A table of good answers by path serves as the ground, and
 * each test replaces just the answers it is about. Results are read back from the achievements
 * store, since the functions that load them return nothing. The session, the token and the store
 * are set anew before each test, as all of them outlive a single test.
 */
import { DEFAULT_TREATMENT_ID } from '@qv/device-records/treatments/defaultTreatmentIds'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { playServer } from '@qv/testing/playServer'
import { ACHAccessTokenError } from './accessToken'
import { useAchievementsStore } from './achievementsStore'
import { AwardInputType } from './records/AwardInputType'
import { getAwardCategories, getUsageTracking, sendAppEvent } from './usageService'

/**
 * An id that is missing from the predefined treatments, so its name can come from the person's own
 * list alone.
 */
const own = 'c0a80101-0000-4000-8000-000000000001'
const aLog = (treatment_uuid: string) => ({
  treatment_uuid,
  date: '2024-05-01T10:00:00Z',
  zones: [{ area_bit_field: 1, duration: 30, movement_alert_count: 0, pressure_alert_count: 0 }],
})
/**
 * One day with both kinds of log, own first: the expected rows below rely on this order.
 */
const day = {
  date: '2024-05-01T00:00:00Z',
  formatted_date: '2024-05-01',
  regular_treatment_logs: [aLog(own), aLog(DEFAULT_TREATMENT_ID)],
  accent_treatment_logs: [],
}
const success = (data: unknown) => ({ code: 'qv001', data })
const answers: Record<string, object> = {
  '/v1/treatments/predefined': success({
    default_treatments: [{ default_treatment_id: DEFAULT_TREATMENT_ID, name: 'Standard' }],
  }),
  '/v1/treatments': success([
    { treatment_id: own, name: 'Evening', zones: [{ treatment_zone: { duration: 45 } }] },
  ]),
  '/v2/usage-tracking': success({ total_treatment_count: 2, daily_treatment_summaries: [day] }),
}
/**
 * Keys are the part of the address after '/api'. Entries in others win over the usual answers, and
 * a path in neither gets no data. The returned list of requests lets a test count them.
 */
const playService = (others: Record<string, object> = {}) =>
  playServer(({ url }) => ({ data: { ...answers, ...others }[url.split('/api')[1] ?? ''] }))

const store = () => useAchievementsStore.getState()
const shownLogs = () =>
  store().usageSummary?.dailyTreatmentSummaries[0]?.regularTreatmentLogs.map(log => [
    log.name,
    log.zones[0]?.programmedDuration,
  ])

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  // The session ends before the token is put in place, so that ending it cannot undo the token.
  await endSession()
  useAuthStore.setState({ getAccessToken: async () => ({ token: 'token-1' }) })
  // The second argument replaces the whole state instead of merging, so fields set by an earlier
  // test do not linger.
  useAchievementsStore.setState(useAchievementsStore.getInitialState(), true)
})
afterEach(() => jest.restoreAllMocks())

test.each([
  [
    'with the treatments’ names and times',
    {},
    [
      ['Evening', 45],
      ['Standard', 30],
    ],
  ],
  [
    'without those of the person’s own treatments, where the service keeps them back',
    { '/v1/treatments': { code: 'qv002' } },
    [
      ['', undefined],
      ['Standard', undefined],
    ],
  ],
])('the use of facial devices is shown %s', async (_, others, logs) => {
  // In the second case the own list is refused by code: the predefined name stays, but both
  // programmed durations are lost, as they are built from the two lists together.
  playService(others)
  await getUsageTracking('US-en')
  expect(shownLogs()).toEqual(logs)
})

test('no use and no awards are empty summaries, not failures', async () => {
  // The answer has a code and no data at all, so the mapping must not be reached.
  const none = { code: 'qv006' }
  const sent = playService({ '/v2/usage-tracking': none, '/v1/badges-awards': none })
  await getUsageTracking('US-en')
  await getAwardCategories(DeviceType.Unknown, 'US-en')
  expect(store()).toMatchObject({ usageSummary: { totalTreatmentCount: 0 }, awardCategories: [] })
  expect(store().usageSummaryCacheExpiry).toBeGreaterThan(Date.now())
  // Two lists of treatments, the usage and the awards make four requests.
  expect(sent).toHaveLength(4)
})

test('without the maker’s treatments the usage is not asked for', async () => {
  const sent = playService({ '/v1/treatments/predefined': { code: 'qv006' } })
  await expect(getUsageTracking('US-en')).rejects.toThrow('No Records Found')
  // The predefined list is asked for first and its refusal is not caught, so neither the own list
  // nor the usage follows.
  expect(sent).toHaveLength(1)
  expect(store().usageSummary).toBeUndefined()
})

test('an event is told of with its number and the time on the phone', async () => {
  const sent = playService({ '/v2/app-events': { code: 'qv001' } })
  await sendAppEvent('US-en', AwardInputType.corvessaPairing, { serialNumber: '1' })
  // The date may end in Z or in an offset, depending on the time zone of the machine, and has no
  // fractions of a second.
  expect(sent[0]?.body).toEqual({
    type: 7,
    date: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(Z|[+-]\d\d:\d\d)$/),
    data: { serialNumber: '1' },
  })
})

test('a visitor is told apart from a service that fails', async () => {
  useAuthStore.setState({ getAccessToken: async () => undefined })
  const sent = playService()
  await expect(getUsageTracking('US-en')).rejects.toBeInstanceOf(ACHAccessTokenError)
  // Without a token the call fails before anything is sent.
  expect(sent).toEqual([])
})

test('what a person has done is not shown to whoever signs in meanwhile', async () => {
  playServer(async ({ url }) => {
    // The session ends while the last request is under way. The answer itself is a good one, so
    // the rejection comes from the change of session, and nothing reaches the store.
    if (url.endsWith('/usage-tracking')) await endSession()
    return { data: answers[url.split('/api')[1] ?? ''] }
  })
  await expect(getUsageTracking('US-en')).rejects.toThrow('no longer signed in')
  expect(store().usageSummary).toBeUndefined()
})
