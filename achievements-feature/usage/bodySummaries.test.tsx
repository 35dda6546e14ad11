/** @jest-environment ./src/testing/testEnvironment.cjs */
import { readTestContent } from '@pelto/testing/readTestContent'
import { renderScreens } from '@pelto/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@pelto/testing/startTestSandbox'
import { CorvessaRoutineType } from '@qv/device-management-feature/routines/CorvessaRoutineType'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { screen } from '@testing-library/react'
import { CorvessaAreaType } from '../records/CorvessaAreaType'
import { OfflineSessionSummaryScreen } from './OfflineSessionSummaryScreen'
import { RoutineSummaryScreen } from './RoutineSummaryScreen'

let sandbox: TestSandbox
beforeEach(async () => {
  // The sandbox has to be up first, because the content is read with its origin.
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The programmed time stays at 60 while the real duration varies, so a page that added up the
 * wrong one would show.
 */
const session = (duration: number, movementAlertCount: number) => ({
  area: CorvessaAreaType.restoreAbdomen,
  programmedDuration: 60,
  duration,
  movementAlertCount,
  idleTimeoutEnd: false,
})
const day = { deviceSubType: DeviceSubType.Corvessa, date: '2026-12-05' }

const routineWith = (sessions: ReturnType<typeof session>[]) => ({
  ...day,
  routineLog: {
    id: 'a',
    type: CorvessaRoutineType.restore,
    name: 'Light Legs',
    date: 0,
    programmedDuration: 180,
    sessions,
  },
})
/**
 * The text of the label's parent, in which figure and label run together, as in "2:00Total time".
 */
const figures = (label: string) => screen.getByText(label).parentElement?.textContent

// The first routine lasts 60 + 45 + 15 = 120 seconds, shown as 2:00, where the programmed times
// would give 3:00. Its alerts are 0 + 2 + 1 = 3. The second has no sessions and must still show
// zeros.
test.each([
  [[session(60, 0), session(45, 2), session(15, 1)], '2:00', '3', '3'],
  [[], '0:00', '0', '0'],
])('a routine of %j took %s', async (sessions, time, areas, alerts) => {
  renderScreens({ Summary: <RoutineSummaryScreen route={routeOf(routineWith(sessions))} /> })
  // Waits until the page stands; the reads after it do not wait.
  await screen.findByText('Completed on December 05, 2026')
  expect(figures('Total time')).toBe(`${time}Total time`)
  expect(figures('Areas')).toBe(`${areas}Areas`)
  expect(figures('Movement alerts')).toBe(`${alerts}Movement alerts`)
  expect(screen.queryAllByTestId('routine-area-card')).toHaveLength(sessions.length)
})

// Covers the singular and plural of sessions, minutes and alerts. 90 seconds split into a minute
// and 30 seconds, and a session of no length still reads "0 seconds".
test.each([
  [[session(90, 1)], '1 session', ['1 minute 30 seconds | 1 movement alert']],
  [
    [session(60, 0), session(0, 2)],
    '2 sessions',
    ['1 minute | 0 movement alerts', '0 seconds | 2 movement alerts'],
  ],
])('without the app: %j', async (sessionLogs, headline, lines) => {
  renderScreens({
    Summary: <OfflineSessionSummaryScreen route={routeOf({ ...day, sessionLogs })} />,
  })
  await screen.findByText(headline)
  const texts = screen.getAllByTestId('offline-session').map(it => it.textContent)
  // A no-break space would not equal the plain one expected here. With a string as its pattern,
  // replace() changes only the first in each card.
  expect(texts.map(it => it?.replace('\u00a0', ' '))).toEqual(
    lines.map(it => `Session on the device${it}`),
  )
})

/**
 * The comma after Params keeps the TSX parser from reading a tag. The tests above can use this
 * constant because their bodies run after the whole module has loaded.
 */
const routeOf = <Params,>(params: Params) => ({ key: 'summary', name: 'SUMMARY' as never, params })
