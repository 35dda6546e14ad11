/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { storage } from '@qv/platform/storage'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ownerOf, useAuthStore } from '@qv/services/signIn/authStore'
import { breakSession } from '@qv/services/signIn/brokenSession'
import { endSession } from '@qv/services/signIn/session'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import { ActiveChallengeNavigator } from '../navigation/ActiveChallengeNavigator'
import { useActiveChallengeRouteStore } from '../navigation/routeStores'
import type { Award, AwardCategory } from '../records/Award'

const { Glisane, Corvessa } = DeviceType
const store = () => useAchievementsStore.getState()

/**
 * The id doubles as the title, so tests find a card by its id. The cast leaves out the other
 * fields of an award.
 */
const group = (name: string, ...ids: string[]) => ({
  name,
  order: 1,
  awards: ids.map(id => ({ id, title: id, awardedCount: 0, progressCount: 0 }) as Award),
})
/**
 * Three groups over two categories, to show that the groups of all categories form one list.
 */
const categories: AwardCategory[] = [
  { name: 'Use', order: 1, groups: [group('Days', 'One', 'Two'), group('Weeks', 'Three')] },
  { name: 'Score', order: 2, groups: [group('Scores', 'Four')] },
]

let sandbox: TestSandbox
// The stores outlive a test, so each one starts by filling them again. Corvessa gets an id without
// an award, Gone, in the middle of its list. Glisane gets an id but no awards, which shows whether
// a save touches the wrong kind.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useOverlayStore.getState().clearOverlays()
  for (const type of [Glisane, Corvessa]) {
    store().setAwardCategories(type, type === Corvessa ? categories : [])
    store().setActiveChallengeIds(type, type === Corvessa ? ['Three', 'Gone', 'One'] : ['Other'])
  }
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The route to start on and the title that shows when it is there.
 */
const first = {
  choosing: ['ACTIVE_CHALLENGE_MANAGEMENT', 'Choose challenges'],
  ordering: ['ACTIVE_CHALLENGE_EDIT', 'My challenges'],
} as const

/** A screen of a body device, over a page that it leads back to */
async function open(task: keyof typeof first, deviceType: DeviceType = Corvessa) {
  const { container, routes } = renderScreens(
    { Overview: null, CHALLENGES: ActiveChallengeNavigator },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  // Kept apart from the rendering, so that a test can come in a second time after it was sent
  // back.
  async function enter() {
    const [route, title] = first[task]
    const { setInitialRoute, setInitialParams } = useActiveChallengeRouteStore.getState()
    setInitialRoute(route)
    setInitialParams({ deviceType, deviceSubType: DeviceSubType.Undefined })
    act(() => container.navigate('CHALLENGES'))
    await screen.findByText(title)
  }
  await enter()
  return { enter, routes }
}

const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name })
const press = (name: string) => fireEvent.click(button(name))
const toggle = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }))
const moveUp = (name: RegExp) =>
  fireEvent.keyDown(screen.getByRole('button', { name }), { key: 'ArrowUp' })
/**
 * In the order of the cards, not of the stored ids: Three, Gone, One reads as One, Three.
 */
const chosen = () => screen.getAllByRole('checkbox', { checked: true }).map(it => it.ariaLabel)
/**
 * Cuts off the six characters of "Move: ", which leaves the name and the place, such as "Three, 1
 * / 2".
 */
const inOrder = () =>
  screen.getAllByRole('button', { name: /^Move: / }).map(it => it.ariaLabel?.slice(6))
const saved = () => store().corvessaActiveChallengeIds

test('people choose among the awards of their kind of device', async () => {
  const { routes } = await open('choosing')
  const texts = screen.getByTestId('challenge-management').textContent
  expect(texts).toMatch(/Days.*One.*Two.*Weeks.*Three.*Scores.*Four/)
  expect(chosen()).toEqual(['One', 'Three'])

  expect(button('Save').disabled).toBe(true)
  // Ticked and unticked, Four leaves the list as it was stored, so there is nothing to save.
  toggle('Four')
  expect(button('Save').disabled).toBe(false)
  toggle('Four')
  expect(button('Save').disabled).toBe(true)
  // It is the last one now.
  toggle('Three')
  // The same awards are ticked as before, but Three has moved to the end, and a new order alone
  // counts as a change.
  toggle('Three')
  press('Save')
  expect(screen.getByText('Saving your challenges')).toBeTruthy()
  await waitFor(() => expect(routes()).toEqual(['Overview']))
  expect(saved()).toEqual(['Gone', 'One', 'Three'])
  // The list of the other kind is as it was.
  expect(store().activeChallengeIds).toEqual(['Other'])
})

test('without awards there is nothing to choose or to save', async () => {
  await open('choosing', Glisane)
  expect(screen.queryAllByRole('checkbox')).toEqual([])
  expect(button('Save').disabled).toBe(true)
})

test('they put them in order, and what they choose meanwhile counts', async () => {
  const { routes } = await open('ordering')
  // Gone is stored but has no card, and the places count just the cards.
  expect(inOrder()).toEqual(['Three, 1 / 2', 'One, 2 / 2'])
  expect(button('Save').disabled).toBe(true)
  moveUp(/One/)
  expect(inOrder()).toEqual(['One, 1 / 2', 'Three, 2 / 2'])

  press('Choose challenges')
  fireEvent.click(await screen.findByRole('checkbox', { name: 'Two' }))
  // The edit screen stays mounted beneath with a Save button too, so the test id tells which is
  // meant.
  fireEvent.click(screen.getByTestId('challenge-management-save-btn'))
  // The choosing screen starts from the stored ids, not from the unsaved order, so Two comes after
  // Three, Gone, One.
  await waitFor(() => expect(saved()).toEqual(['Three', 'Gone', 'One', 'Two']))
  // The stored list has changed, so the order One, Three that was never saved is dropped.
  await waitFor(() => expect(inOrder()).toEqual(['Three, 1 / 3', 'One, 2 / 3', 'Two, 3 / 3']))

  moveUp(/Two/)
  press('Save')
  await waitFor(() => expect(routes()).toEqual(['Overview']))
  // Moving Two up turns Three, One, Two into Three, Two, One, and Gone is lost with the move.
  expect(saved()).toEqual(['Three', 'Two', 'One'])
})

const changes = { choosing: () => toggle('Two'), ordering: () => moveUp(/One/) }
/**
 * Choosing keeps Gone and appends Two, while ordering stores only what has a card.
 */
const results = { choosing: ['Three', 'Gone', 'One', 'Two'], ordering: ['One', 'Three'] }

test.each(['choosing', 'ordering'] as const)(
  'what the phone has no room for is not lost while %s',
  async task => {
    const { routes } = await open(task)
    changes[task]()
    // The ids are set in the store before the write fails, so this also covers putting the former
    // ones back.
    const write = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
    press('Save')
    await screen.findByText('Your challenges were not saved')
    expect(saved()).toEqual(['Three', 'Gone', 'One'])
    write.mockRestore()
    press('Ok')
    // Nothing is changed again before this second save, so the draft must have outlived the
    // failure.
    press('Save')
    await waitFor(() => expect(routes()).toEqual(['Overview']))
    expect(saved()).toEqual(results[task])
  },
)

// Cancel keeps both routes, and Leave goes back with the stored ids untouched.
test.each(['choosing', 'ordering'] as const)('nobody leaves %s by mistake', async task => {
  const { routes } = await open(task)
  changes[task]()
  press('Go back')
  press('Cancel')
  expect(routes()).toEqual(['Overview', 'CHALLENGES'])
  press('Go back')
  press('Leave')
  expect(routes()).toEqual(['Overview'])
  expect(saved()).toEqual(['Three', 'Gone', 'One'])
})

test('they can leave while it is being saved', async () => {
  const { routes } = await open('ordering')
  moveUp(/One/)
  press('Save')
  // Pressed during the second that a save waits before it writes. The change no longer counts as
  // unsaved, so no question comes up.
  press('Go back')
  expect(routes()).toEqual(['Overview'])
  await waitFor(() => expect(saved()).toEqual(['One', 'Three']))
  // The finished save must not go back once more, since the screen has lost its focus.
  expect(routes()).toEqual(['Overview'])
})

test('whoever signs in meanwhile does not get them', async () => {
  const { routes } = await open('choosing')
  toggle('Two')
  press('Save')
  // The session ends within the wait, so saveChallenges returns before it writes, and the emptied
  // list stays empty.
  await endSession()
  store().setActiveChallengeIds(Corvessa, [])
  await waitFor(() => expect(routes()).toEqual(['Overview']))
  expect(saved()).toEqual([])
})

test.each(['choosing', 'ordering'] as const)(
  'whom the provider has signed out while %s finds their changes when they are back',
  async task => {
    // The same person both times, as the draft is to be found again by its owner.
    const signIn = () =>
      useAuthStore.setState({
        isAuthenticated: true,
        user: { person_id: 'person', user_profile: { sapId: '1001' } },
      })
    signIn()
    const { enter, routes } = await open(task)
    changes[task]()
    await act(() => breakSession(ownerOf(useAuthStore.getState().user)))
    await act(() => store().setActiveChallengeIds(Corvessa, []))
    expect(routes()).toEqual(['Overview'])

    act(signIn)
    // A new array with the same ids in the same order. The held draft is taken up because the
    // contents are compared, and another order would discard it.
    await act(() => store().setActiveChallengeIds(Corvessa, ['Three', 'Gone', 'One']))
    await enter()
    // Saved without a new change, so the result can only come from the held draft.
    press('Save')
    await waitFor(() => expect(saved()).toEqual(results[task]))
  },
)
