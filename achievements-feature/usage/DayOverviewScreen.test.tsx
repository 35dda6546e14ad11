/** @jest-environment ./testing/testEnvironment.cjs */

import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { Logger } from '@qv/services/logging/Logger'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import { DayOverviewScreen } from './DayOverviewScreen'
import { OfflineSessionSummaryScreen } from './OfflineSessionSummaryScreen'
import { RoutineSummaryScreen } from './RoutineSummaryScreen'

const day = '2026-03-01'
const deviceSubType = DeviceSubType.Corvessa

/**
 * Area and planned length are the same for every session, so the figures in the tests differ just
 * by duration and alerts.
 */
const session = (duration: number, movementAlertCount: number): SessionLog => ({
  area: CorvessaAreaType.restoreLeftArm,
  programmedDuration: 60,
  duration,
  movementAlertCount,
  idleTimeoutEnd: false,
})
const routineOf = (sessions: SessionLog[]): RoutineLog => ({
  id: '1',
  type: CorvessaRoutineType.restore,
  name: 'Evening',
  date: 0,
  programmedDuration: 180,
  sessions,
})
/**
 * The durations add up to 120 seconds, shown as "2 minutes" or "2:00", and the alerts to 3. All
 * three sessions are of the same arm and still count as 3 areas.
 */
const routineLog = routineOf([session(60, 0), session(45, 2), session(15, 1)])
const sessionLogs = [session(90, 1)]
const treatmentLog: TreatmentLog = {
  id: '2',
  name: 'Bright Eyes',
  date: 0,
  isAccent: true,
  programmedDuration: 60,
  zones: [{ areaBitField: 0, duration: 60, movementAlertCount: 1, pressureAlertCount: 0 }],
  hasKexiScore: false,
}

let sandbox: TestSandbox
// The account comes first, since the content is read from the sandbox's origin. The store is then
// given one day with a routine and an offline session, found by its `formattedDate`.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  const store = useAchievementsStore.getState()
  store.setCorvessaUsageSummary({
    activeDays: 1,
    change: 0,
    dailyUsageSummaries: [
      {
        date: '',
        formattedDate: day,
        routineLogs: [routineLog],
        offlineSessionLogs: sessionLogs,
      },
    ],
  })
  // The store outlives a test, so a facial summary set by an earlier one is taken out again.
  store.setUsageSummary(undefined)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Starts on the named screen with `day` as its date, unless `params` brings another, as they are
 * spread last. TREATMENT_SUMMARY has no screen here, as the test checks just its name and params.
 */
const open = (name: string, params: object) =>
  renderScreens(
    {
      DAY_OVERVIEW: DayOverviewScreen,
      TREATMENT_SUMMARY: null,
      ROUTINE_SUMMARY: RoutineSummaryScreen,
      OFFLINE_SESSIONS_SUMMARY: OfflineSessionSummaryScreen,
    },
    { initialState: { routes: [{ name, params: { deviceSubType, date: day, ...params } }] } },
  ).container
const textOf = (id: string) => screen.getByTestId(id).textContent

test('a person goes from day to day, and to what they did with a body device', async () => {
  const event = jest.spyOn(Logger, 'event')
  const { Corvessa: deviceType } = DeviceType
  // Starts one day before the stored one, over the end of a month. Each end of the range is one of
  // these two days, so each day has an arrow to one side.
  const [date, minDate, maxDate] = ['2026-02-28', '2026-02-28', day]
  const container = open('DAY_OVERVIEW', { deviceType, date, minDate, maxDate })
  expect(screen.getByText('No activity on this day')).toBeTruthy()
  // The day before would be 2026-02-27, which lies before `minDate`.
  expect(screen.queryByTestId('day-overview-previous-btn')).toBeNull()

  fireEvent.click(screen.getByTestId('day-overview-next-btn'))
  expect(textOf('day-overview-date')).toBe('Mar 01, 2026')
  expect(screen.queryByTestId('day-overview-next-btn')).toBeNull()
  // Name, kind and summary run together in the card's text. The summary needs the texts of the
  // CMS, hence the wait.
  await waitFor(() => expect(textOf('routine-log-card')).toBe('EveningRestore3 areas | 2 minutes'))

  // Each row holds the card to press, the screen it should open and the log that screen should be
  // given.
  for (const [card, name, log] of [
    ['routine-log-card', 'ROUTINE_SUMMARY', { routineLog }],
    ['offline-sessions-card', 'OFFLINE_SESSIONS_SUMMARY', { sessionLogs }],
  ] as const) {
    fireEvent.click(await screen.findByTestId(card))
    const params = { deviceSubType, date: day, ...log }
    expect(container.getCurrentRoute()).toMatchObject({ name, params })
    // The overview stays mounted beneath the opened screen and keeps its chosen day, so the next
    // card is there again.
    container.goBack()
  }
  // The first event comes from the arrow to the next day, the other two from the cards, in the
  // order they were pressed.
  await waitFor(() =>
    expect(event.mock.calls.map(([name]) => name)).toEqual([
      'Achievements_Day_Selected',
      'Achievements_Routine_Log_Selected',
      'Achievements_Offline_Session_Logs_Selected',
    ]),
  )
})

test('the treatments of a day show once the service has told of them', async () => {
  const { Glisane: deviceType } = DeviceType
  const container = open('DAY_OVERVIEW', { deviceType, minDate: day, maxDate: day })
  // Two dashes mean that no summary is there yet, unlike "No activity on this day", which the
  // first test gets from a summary without that day.
  expect(screen.getByText('--')).toBeTruthy()
  const logs = { regularTreatmentLogs: [], accentTreatmentLogs: [treatmentLog] }
  // The store changes outside of a React event, so `act` is needed for the screen to be redrawn
  // before the checks.
  act(() => {
    useAchievementsStore.getState().setUsageSummary({
      totalTreatmentCount: 1,
      regularTreatmentCount: 0,
      accentTreatmentCount: 1,
      change: 0,
      weekStreak: 0,
      dailyTreatmentSummaries: [{ date: '', formattedDate: day, ...logs }],
    })
  })
  // One zone of 60 seconds gives "1 area | 1 minute", and one movement alert plus no pressure
  // alerts gives "1 alert".
  const card = 'Bright EyesEye treatment1 area | 1 minute | 1 alert'
  await waitFor(() => expect(textOf('treatment-log-card')).toBe(card))
  fireEvent.click(screen.getByTestId('treatment-log-card'))
  const params = { treatmentLog }
  expect(container.getCurrentRoute()).toMatchObject({ name: 'TREATMENT_SUMMARY', params })
})

test.each([
  [routineLog.sessions, '2:00Total time3Areas3Movement alerts'],
  [[], '0:00Total time0Areas0Movement alerts'],
])('a routine of %j comes to %s', async (sessions, figures) => {
  open('ROUTINE_SUMMARY', { routineLog: routineOf(sessions) })
  // The figures show before the texts do, so the test waits for this line before it compares the
  // labels.
  await screen.findByText('Completed on March 01, 2026')
  expect(textOf('routine-summary')).toContain(figures)
  // One card for each session. The query that allows for none is needed for the empty routine.
  expect(screen.queryAllByTestId('routine-area-card')).toHaveLength(sessions.length)
})

test.each([
  [sessionLogs, '1 session', ['1 minute 30 seconds | 1 movement alert']],
  [
    [session(60, 0), session(0, 2)],
    '2 sessions',
    ['1 minute | 0 movement alerts', '0 seconds | 2 movement alerts'],
  ],
])('sessions without a routine: %j', async (sessionLogs, headline, lines) => {
  // 90 seconds read "1 minute 30 seconds", 60 leave the seconds out, and 0 still read "0 seconds".
  // The headline counts sessions, and the words follow the number: "1 movement alert", but "0
  // movement alerts".
  open('OFFLINE_SESSIONS_SUMMARY', { sessionLogs })
  await screen.findByText(headline)
  const texts = screen.getAllByTestId('offline-session').map(it => it.textContent)
  // The text holds a no-break space, which is exchanged to match the plain ones in the expected
  // lines. With a string as its pattern, `replace` changes the first one in each text.
  expect(texts.map(it => it?.replace('\u00a0', ' '))).toEqual(
    lines.map(it => `Session with the device${it}`),
  )
})

test('what was done shows before the texts have come, and comes back after a failure', async () => {
  const asked = { path: '/cms', contains: 'all_corvessa_routine_summary' }
  // One request for this page's texts fails and the next succeeds, so the refresh below can bring
  // them.
  await sandbox.control('faults', { ...asked, status: 500, times: 1 })
  open('ROUTINE_SUMMARY', { routineLog })
  // Date, total time and number of areas follow each other without labels, as those are still to
  // come.
  expect(textOf('routine-summary')).toContain('March 01, 20262:003')

  await screen.findByTestId('routine-summary-error')
  fireEvent.click(screen.getByRole('button', { name: /refresh/i }))
  await screen.findByText('Completed on March 01, 2026')
})
