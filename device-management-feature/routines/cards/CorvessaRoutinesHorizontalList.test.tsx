/** @jest-environment ./testing/testEnvironment.cjs */

import { initContentStackData } from '@qv/device-records/referenceData/initContentStackData'
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { useMyRoutineStore } from '@qv/device-records/routines/routineStores'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, within } from '@testing-library/react'
import { CorvessaRoutinesHorizontalList } from './CorvessaRoutinesHorizontalList'

const { preDefined, custom, kexiScore } = CorvessaRoutineSourceType

/**
 * Gives each area the same number of seconds; without areas the routine has no steps. The name
 * doubles as the id, so names must differ for favorites to be told apart.
 */
const aRoutine = (
  name: string,
  source: Routine['source'],
  seconds: number,
  ...areas: CorvessaAreaType[]
): Routine => ({
  id: name,
  source,
  name,
  description: '',
  isActive: true,
  type: 0,
  createdAt: 0,
  steps: areas.map(areaType => ({ areaType, duration: seconds })),
})

/**
 * The cases: 2 × 45 s gives 1.5 min, 2 × 100 s gives 3.33, and no steps give 0. Area 9999 is
 * unknown: its time counts, yet it lights no region.
 */
const routines = [
  aRoutine('Legs', preDefined, 45, CorvessaAreaType.restoreLeftFullLeg, 9999 as CorvessaAreaType),
  aRoutine('Mine', custom, 100, CorvessaAreaType.restoreAbdomen, CorvessaAreaType.restoreLeftArm),
  aRoutine('Goal', kexiScore, 0),
]

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

test('a card tells of its routine, and offers what can be done with it', async () => {
  await initContentStackData(cmsClient)
  // Stores just "Mine", so the heart on "Legs" starts out unchecked.
  useMyRoutineStore.getState().setMyRoutines(routines.slice(1, 2))
  const calls: unknown[] = []
  // Records which callback ran and with what. The accessory passes no trending flag, hence
  // `undefined` in its entries below.
  const note =
    (call: string) =>
    ({ name }: Routine, isTrending?: boolean) =>
      calls.push([call, name, isTrending])
  renderScreens({
    LIST: (
      <CorvessaRoutinesHorizontalList
        isTrending
        showAccessory
        deviceSubType={DeviceSubType.Tandrel}
        routines={routines}
        onPress={note('open')}
        onRunPress={note('run')}
        onAccessoryPress={note('change')}
      />
    ),
  })
  // Waits, because the cards' content arrives after the first render.
  await screen.findByText('Orvanta | 1.5 min')
  const cards = screen.getAllByTestId('routine-card')
  // Region icons that are not treated have an empty alt text, which takes them out of the `img`
  // role. What remains are the treated regions.
  const told = cards.map(card => [
    card.textContent,
    ...within(card)
      .queryAllByRole('img')
      .map(it => it.getAttribute('alt')),
  ])
  expect(told).toEqual([
    ['LegsOrvanta | 1.5 min', 'Legs'],
    ['MineMy own | 3.33 min', 'Torso', 'Arms'],
    ['GoalOrvanta | 0 min'],
  ])

  // Only "Legs" has a checkbox: "Mine" offers an edit button and "Goal" has no accessory.
  expect(screen.getAllByRole('checkbox')).toHaveLength(1)
  fireEvent.click(screen.getByRole('checkbox', { name: 'Favorite: Legs', checked: false }))
  fireEvent.click(screen.getByRole('button', { name: 'Edit: Mine' }))
  // The query throws on more than one match, so this also proves that nothing but the run button
  // is labelled for "Goal".
  expect(screen.queryByLabelText(/: Goal/)?.getAttribute('aria-label')).toBe('Start: Goal')
  fireEvent.click(screen.getByLabelText('Start: Goal'))
  fireEvent.click(screen.getByText('Goal'))
  // The order is that of the clicks. One entry per click also shows that pressing run or the
  // accessory does not open the card.
  expect(calls).toEqual([
    ['change', 'Legs', undefined],
    ['change', 'Mine', undefined],
    ['run', 'Goal', true],
    ['open', 'Goal', true],
  ])
})
