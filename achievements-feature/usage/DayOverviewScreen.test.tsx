/** @jest-environment ./src/testing/testEnvironment.cjs */
import { Logger } from '@pelto/services/logging/Logger'
import { openTestAccount } from '@pelto/testing/openTestAccount'
import { readTestContent } from '@pelto/testing/readTestContent'
import { renderScreens } from '@pelto/testing/renderScreens'
import type { TestSandbox } from '@pelto/testing/startTestSandbox'
import { CorvessaRoutineType } from '@qv/device-management-feature/routines/CorvessaRoutineType'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import { CorvessaAreaType } from '../records/CorvessaAreaType'
import type { SessionLog } from '../records/RoutineLog'
import { DayOverviewScreen } from './DayOverviewScreen'
import { OfflineSessionSummaryScreen } from './OfflineSessionSummaryScreen'
import { RoutineSummaryScreen } from './RoutineSummaryScreen'

const session = (duration: number, movementAlertCount: number): SessionLog => ({
  area: CorvessaAreaType.restoreLeftArm,
  programmedDuration: duration,
  duration,
  movementAlertCount,
  idleTimeoutEnd: false,
})
const routineLog = {
  id: '1',
  type: CorvessaRoutineType.restore,
  name: 'Evening',
  date: 0,
  programmedDuration: 120,
  sessions: [session(60, 0), session(45, 2), session(15, 1)],
}

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  useAchievementsStore.getState().setCorvessaUsageSummary({
    activeDays: 1,
    change: 0,
    dailyUsageSummaries: [
      {
        date: '',
        formattedDate: '2026-03-01',
        routineLogs: [routineLog],
        offlineSessionLogs: [session(0, 1)],
      },
    ],
  })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

function open() {
  const params = {
    deviceType: DeviceType.Corvessa,
    deviceSubType: DeviceSubType.Undefined,
    date: '2026-02-28',
    minDate: '2026-02-28',
    maxDate: '2026-03-01',
  }
  return renderScreens(
    {
      DAY_OVERVIEW: DayOverviewScreen,
      ROUTINE_SUMMARY: RoutineSummaryScreen,
      OFFLINE_SESSIONS_SUMMARY: OfflineSessionSummaryScreen,
    },
    { initialState: { routes: [{ name: 'DAY_OVERVIEW', params }] } },
  ).container
}
const textOf = (id: string) => screen.getByTestId(id).textContent

test('a person goes from day to day, and to what they did', async () => {
  const event = jest.spyOn(Logger, 'event')
  const container = open()
  expect(screen.getByText('No activity on this day')).toBeTruthy()
  expect(screen.queryByTestId('day-overview-previous-btn')).toBeNull()

  fireEvent.click(screen.getByTestId('day-overview-next-btn'))
  expect(textOf('day-overview-date')).toBe('Mar 01, 2026')
  expect(screen.queryByTestId('day-overview-next-btn')).toBeNull()
  await waitFor(() => expect(textOf('routine-log-card')).toBe('EveningRestore3 areas | 2 minutes'))

  fireEvent.click(screen.getByTestId('routine-log-card'))
  await screen.findByText('Completed on March 01, 2026')
  expect(textOf('routine-summary')).toContain('2:00Total time3Areas3Movement alerts')

  container.goBack()
  fireEvent.click(await screen.findByTestId('offline-sessions-card'))
  await screen.findByText('1 session')
  expect(textOf('offline-session')).toBe('Session on the device0 seconds | 1\u00a0movement alert')
  await waitFor(() =>
    expect(event.mock.calls.map(([name]) => name)).toEqual([
      'Achievements_Day_Selected',
      'Achievements_Routine_Log_Selected',
      'Achievements_Offline_Session_Logs_Selected',
    ]),
  )
})

test('what was done shows before the texts have come, and comes back after a failure', async () => {
  const asked = { path: '/cms', contains: 'all_corvessa_routine_summary' }
  await sandbox.control('faults', { ...asked, status: 500, times: 1 })
  const container = open()
  container.navigate('ROUTINE_SUMMARY', {
    deviceSubType: DeviceSubType.Undefined,
    date: '2026-03-01',
    routineLog,
  })
  await screen.findByText('Evening')
  expect(textOf('routine-summary')).toContain('March 01, 20262:003')

  await screen.findByTestId('routine-summary-error')
  fireEvent.click(screen.getByRole('button', { name: /refresh/i }))
  await screen.findByText('Completed on March 01, 2026')
})
