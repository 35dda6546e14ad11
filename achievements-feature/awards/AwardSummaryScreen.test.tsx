/** @jest-environment ./testing/testEnvironment.cjs */

import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import type { Award, AwardCategory } from '../records/Award'
import { AwardDetailsScreen } from './AwardDetailsScreen'
import { AwardGroupScreen } from './AwardGroupScreen'
import { AwardSummaryScreen } from './AwardSummaryScreen'

/**
 * The title equals the id, so texts on the page name the award directly. A day must have one
 * digit, because a 0 is put before it: 4 gives 2026-12-04. Without a day the award has not been
 * earned and its count is 0.
 */
const award = (id: string, order: number, day?: number) =>
  ({
    id,
    order,
    title: id,
    lastAwarded: day && `2026-12-0${day}T10:00:00Z`,
    awardedCount: day ? 1 : 0,
  }) as Award

/**
 * Ten stands first although its order is 3, which shows whether the group's page sorts. The six
 * earned awards are spread over categories with their days mixed, so the latest can't be found by
 * reading in order. Two groups are called Days, but only the first has more than two awards.
 */
const awardCategories: AwardCategory[] = [
  {
    name: 'Use',
    order: 1,
    groups: [
      {
        name: 'Days',
        order: 1,
        awards: [award('Ten', 3), award('One', 1, 4), award('Five', 2, 5)],
      },
      { name: 'Weeks', order: 2, awards: [award('First', 1, 1), award('Second', 2, 2)] },
    ],
  },
  { name: 'Score', order: 2, groups: [{ name: 'Days', order: 1, awards: [award('Top', 1, 3)] }] },
  { name: 'Other', order: 3, groups: [{ name: 'More', order: 1, awards: [award('Late', 1, 9)] }] },
]

let sandbox: TestSandbox
// The sandbox must be running before the content is read, since its origin is what the reading
// needs.
beforeAll(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterAll(() => sandbox.close())

/**
 * The summary is the only route at the start, so later assertions list just what was pushed.
 * Params of a test come last and can add to or replace the device. The challenges page is null
 * because only its name in the routes matters.
 */
const open = (params: object) =>
  renderScreens(
    {
      AWARD_SUMMARY: AwardSummaryScreen,
      AWARD_GROUP: AwardGroupScreen,
      AWARD_DETAILS: AwardDetailsScreen,
      ACTIVE_CHALLENGE_MANAGEMENT: null,
    },
    {
      initialState: {
        routes: [
          {
            name: 'AWARD_SUMMARY',
            params: {
              deviceType: DeviceType.Glisane,
              deviceSubType: DeviceSubType.Undefined,
              ...params,
            },
          },
        ],
      },
    },
  )

test('shows the five latest awards, and leads to all of a group in their order', async () => {
  const { routes } = open({ awardCategories })
  // Read without waiting: the awards come with the route and are there at the first drawing,
  // unlike the texts awaited below.
  const latest = screen.getAllByTestId(/^latest-award-/).map(it => it.textContent)
  // Days 9, 5, 4, 3 and 2. First, earned on day 1, is the sixth and drops out.
  expect(latest).toEqual(['Late', 'Five', 'One', 'Top', 'Second'])

  // Two awards need no page of their own.
  expect(await screen.findAllByText('See all')).toHaveLength(1)
  fireEvent.click(screen.getByRole('button', { name: 'See all: Days' }))
  const group = screen.getByTestId('award-group')
  // The search stays within the group's page, because the summary remains mounted beneath it with
  // cards of its own. Asking for the button role leaves out the page itself, whose label also
  // begins with award-.
  const shown = [...group.querySelectorAll('[role="button"][data-testid^="award-"]')]
  expect(shown.map(it => it.getAttribute('data-testid'))).toEqual([
    'award-One',
    'award-Five',
    'award-Ten',
  ])
  fireEvent.click(shown[2] as Element)
  expect(routes()).toEqual(['AWARD_SUMMARY', 'AWARD_GROUP', 'AWARD_DETAILS'])
  expect(screen.getByRole('heading', { name: 'Ten', level: 1 })).toBeTruthy()
})

test('an award that is earned on another phone shows as soon as this one has heard', async () => {
  open({ awardCategories })
  // The store gets Ten alone, now earned on day 8, while the route still holds it as not earned.
  // The awards that the store lacks must stay as the route gave them.
  const awards = [award('Ten', 3, 8)]
  const newer = [{ name: 'Use', order: 1, groups: [{ name: 'Days', order: 1, awards }] }]
  // The store changes outside any event of the page, so act makes sure that the screen is drawn
  // again before it is read.
  act(() => useAchievementsStore.getState().setAwardCategories(DeviceType.Glisane, newer))
  const latest = screen.getAllByTestId(/^latest-award-/).map(it => it.textContent)
  // Ten enters by its day 8, between 9 and 5, and pushes out Second, which was fifth before.
  expect(latest).toEqual(['Late', 'Ten', 'Five', 'One', 'Top'])
})

test('without any awards there is still the way to the challenges', async () => {
  const { routes } = open({})
  // Awaited, since the button is drawn only when it has a text.
  fireEvent.click(await screen.findByTestId('award-summary-challenges-btn'))
  expect(routes()).toEqual(['AWARD_SUMMARY', 'ACTIVE_CHALLENGE_MANAGEMENT'])
})
