/** @jest-environment ./testing/testEnvironment.cjs */

import { toExitTexts } from '@qv/common-consultation/sections/toExitTexts'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { whenNothingInHand } from '@qv/services/inHand'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ActionKind, type SkinSectionData } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { LifeStyle } from './LifeStyle'
import { You } from './You'
import { YourGoals } from './YourGoals'
import { YourSkinConsultation } from './YourSkinConsultation'

const path = '/cloud/zephlinme/v1'
let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

/** Opens a section from the page on which the consultation begins. */
async function open(route: string) {
  // Routes given as null are places to arrive at, and `routes` tells where the person is.
  // `OverlayStack` stands beside them so that the dialogs can be found and pressed.
  const { container, routes } = renderScreens(
    {
      SkinConsultation: null,
      SkinMainList: null,
      MyProfileYou: You,
      SkinLifeStyle: LifeStyle,
      SkinYourSkin: YourSkinConsultation,
      SkinGoals: YourGoals,
      SkinFocusAreas: null,
    },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  // Pushes a new screen, so earlier answers that show up in it have outlived the one before.
  const openAgain = (params?: object) =>
    act(() => container.dispatch(StackActions.push(route, params)))
  openAgain()
  await screen.findByTestId('common-sub-header-container')
  // Goes to the first route without the back key, and so without the question about leaving.
  const leadAway = () => act(() => container.dispatch(StackActions.popToTop()))
  return { routes, openAgain, leadAway }
}

const press = (element: HTMLElement) => fireEvent.click(element)
/**
 * The same bar id serves continue and skip, so this skips an unanswered question in a section that
 * allows it.
 */
const goOn = () => press(screen.getByTestId('skin-footer-right-btn'))
const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
const choose = (name: string | RegExp) => press(screen.getByRole('radio', { name }))
const tick = (name: string) => press(screen.getByRole('checkbox', { name }))
/**
 * Undefined on the welcome of a section, which has no count.
 */
const count = () => screen.queryByTestId('common-sub-header-question-count')?.textContent
/**
 * Keeps the POSTs alone, so each entry is one attempt to save, failed ones included.
 */
const sent = async () =>
  (await sandbox.requests(path))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => body as SkinSectionData)

/**
 * A function, so that the store and the expectations do not share one object.
 */
const earlier = () => ({ questions: [{ id: 'timeInTheSun', answers: ['4'] }] })
const haveSaved = () =>
  skinDispatch({ type: ActionKind.skinProfileData, payload: { lifestyle: earlier() } })
const held = () => useSkinStore.getState().skinLifeStyleData.questions

test('the back key leads back through a section, and asks before answers are lost', async () => {
  haveSaved()
  skinDispatch({ type: ActionKind.updateSkinFeatureData, payload: toExitTexts({}) })
  const { routes } = await open('SkinLifeStyle')
  // The first press leaves the welcome and the second skips question 1. Question 2 then shows the
  // saved answer 4 as 1 to 3 hours.
  goOn()
  goOn()
  expect(screen.getByRole('radio', { checked: true }).textContent).toContain('1 to 3 hours')
  choose('More than 3 hours')
  // Two steps back lead from question 2 over question 1 to the welcome. A third would leave the
  // section, and that is where the dialog comes in.
  pressBackKey()
  pressBackKey()
  expect(count()).toBeUndefined()

  pressBackKey()
  press(screen.getByRole('button', { name: 'Stay' }))
  expect(held()).toEqual([{ id: 'timeInTheSun', answers: ['5'] }])
  pressBackKey()
  press(screen.getByRole('button', { name: 'Leave' }))
  expect(routes()).toEqual(['SkinConsultation', 'SkinMainList'])
  // Leaving puts the saved 4 back in place of the 5, and the profile below still holds the 4 as
  // well.
  expect(held()).toEqual(earlier().questions)
  expect(useSkinStore.getState().skinProfileData.lifestyle).toEqual(earlier())
})

test('a changed answer is still there when something has led away from it, until it is given up', async () => {
  haveSaved()
  skinDispatch({ type: ActionKind.updateSkinFeatureData, payload: toExitTexts({}) })
  const { routes, openAgain, leadAway } = await open('SkinLifeStyle')
  goOn()
  goOn()
  choose('More than 3 hours')
  const isFree = jest.fn()
  whenNothingInHand(isFree)
  // Gives the callback 20 ms to run, so that the next line shows it is held back by the changed
  // answer and not just late.
  await act(() => new Promise(resolve => setTimeout(resolve, 20)))
  expect(isFree).not.toHaveBeenCalled()
  leadAway()
  expect(routes()).toEqual(['SkinConsultation'])
  await waitFor(() => expect(isFree).toHaveBeenCalled())

  openAgain()
  goOn()
  goOn()
  // The new screen shows the changed answer, so being led away did not give it up, as `Leave` does
  // further down.
  expect(screen.getByRole('radio', { checked: true }).textContent).toContain('More than 3 hours')
  pressBackKey()
  pressBackKey()
  pressBackKey()
  press(screen.getByRole('button', { name: 'Leave' }))
  expect(held()).toEqual(earlier().questions)

  openAgain()
  // One press is enough now: with nothing changed, no dialog comes up.
  pressBackKey()
  expect(routes()).toEqual(['SkinConsultation', 'SkinMainList'])
})

test('answers that could not be saved are sent when the section is opened again', async () => {
  haveSaved()
  const { routes, openAgain } = await open('SkinLifeStyle')
  goOn()
  tick('Cleanser')
  while (count() !== '7/7') goOn()
  await sandbox.control('faults', { path, method: 'POST', status: 500, times: 1 })
  choose('Less than 6 hours')
  goOn()
  await screen.findByTestId('sc-lifeStyle-error')
  // The choice alone would have saved it by now.
  await act(() => new Promise(resolve => setTimeout(resolve, 600)))
  // A choice also leads on by itself after a moment. Together with the press on the bar that must
  // not make two saves.
  expect(await sent()).toHaveLength(1)

  // After the failed save the section can be left without the dialog. Its error page is there
  // again on opening, and the button sends the same answers.
  pressBackKey()
  expect(routes()).toEqual(['SkinConsultation', 'SkinMainList'])
  openAgain()
  press(await screen.findByTestId('error-screen-button'))
  await screen.findByText('25% of all sections done')
  const bodies = await sent()
  expect(bodies).toHaveLength(2)
  expect(bodies[1]).toEqual(bodies[0])
  expect(bodies[0]?.questions?.map(({ id }) => id)).toContain('weeklySkinCareSteps')

  press(screen.getByTestId('consultation-completed-section-btn-continue'))
  expect(routes()).toEqual(['SkinConsultation', 'SkinYourSkin'])
})

test('who does not know their skin type finds it out, and who does is done', async () => {
  await open('SkinYourSkin')
  goOn()
  goOn()
  expect(count()).toBe('2/2')
  choose(/^Help me/)
  // Asking for help goes on at once and adds three questions, so the count grows from 2 to 5.
  expect(count()).toBe('3/5')
  choose('Shiny all over')
  // This choice leads on after a moment, hence the wait. The press below skips question 4, so two
  // of the three added questions get an answer.
  await waitFor(() => expect(count()).toBe('4/5'))
  goOn()
  choose('Never')
  expect((await screen.findByTestId('skin-type-result-container')).textContent).toBe(
    'Theo Barros, your skin type isOily',
  )
  pressBackKey()
  while (count() !== '2/5') pressBackKey()
  choose(/^Dry/)
  await screen.findByText('25% of all sections done')
  // The second save sends the two answered help questions empty, so that their old answers do not
  // stand beside the type chosen now.
  expect((await sent())[1]?.questions).toEqual([
    { id: 'skinType', answers: ['dry'] },
    { id: 'byLunch', answers: [] },
    { id: 'isFlaky', answers: [] },
  ])
})

test('a question after the skin type is the last one, unless that needs help', async () => {
  const option = { text: 'Now and then', value: 'sometimes', subtext: null, extend: null }
  const last = { title: 'Does it itch?', subtitle: null, subheading: null, parent: null }
  const question = { ...last, key: 'itch', type: 'singleChoice', q_options: [option] }
  // Six places: two questions, three that come with help, and the added one. Without help three
  // count, which is the 3/3 below.
  const entry = { questions: [{}, {}, {}, {}, {}, question] }
  await sandbox.control('content', { type: 'all_skin_consultation_your_skin', entry })
  await open('SkinYourSkin')
  while (count() !== '3/3') goOn()
  choose('Now and then')
  await screen.findByText('25% of all sections done')
  expect((await sent())[0]?.questions).toEqual([{ id: 'itch', answers: ['sometimes'] }])
})

test('what is typed last about oneself is saved once, and nobody goes on without an answer', async () => {
  await open('MyProfileYou')
  goOn()
  expect(screen.queryByTestId('skin-footer-right-btn')).toBeNull()
  choose('26 to 35')
  goOn()
  choose('Man')
  goOn()
  const years = screen.getByRole('textbox', { name: 'Years' })
  years.focus()
  fireEvent.change(years, { target: { value: '1' } })
  fireEvent.change(years, { target: { value: '12' } })
  // Going on comes before the blur, so the late blur must neither lose the 12 nor cause a second
  // save. The single entry expected below shows both.
  goOn()
  // A phone's field hears of its end only now.
  fireEvent.blur(years)
  await screen.findByText('25% of all sections done')
  expect((await sent()).map(({ questions }) => questions?.at(-1))).toEqual([
    { id: 'routineSince', answers: [{ id: 'since', values: ['12'] }], subquestions: [] },
  ])
})

test('a question without anything to choose holds nobody up', async () => {
  // With nothing to choose in question 1 the bar is there although the section needs answers, and
  // the second press uses it.
  const entry = { questions: [{ q_options: null }] }
  await sandbox.control('content', { type: 'all_you_section', entry })
  await open('MyProfileYou')
  goOn()
  goOn()
  expect(count()).toBe('2/3')
})

test('the goals ask about what matters most, and lead on to the focus areas', async () => {
  const { routes, openAgain } = await open('SkinGoals')
  goOn()
  expect(count()).toBe('1/1')
  tick('Eye area')
  tick('Visible pores')
  // Two ticked concerns add the question which of them matters most.
  expect(count()).toBe('1/2')
  goOn()
  expect(screen.getAllByRole('radio')).toHaveLength(2)
  choose('Eye area')
  // Eye area brings a question of its own, so the count goes from 2 to 3. Choosing visible pores
  // below takes it away again; that choice is then the last answer and saves by itself.
  expect(count()).toBe('2/3')
  await waitFor(() => expect(count()).toBe('3/3'))
  pressBackKey()
  choose('Visible pores')
  expect(count()).toBe('2/2')
  await waitFor(() => expect(routes()).toEqual(['SkinConsultation', 'SkinFocusAreas']))
  expect((await sent()).map(({ questions }) => questions)).toEqual([
    [
      { id: 'skinConcern', answers: ['eyeArea', 'visiblePores'] },
      { id: 'topSkinConcern', answers: ['visiblePores'] },
    ],
  ])

  // With saved goals the welcome leads straight on to the focus areas, while `onGoBack` opens the
  // questions themselves.
  openAgain()
  goOn()
  expect(routes()).toEqual(['SkinConsultation', 'SkinFocusAreas'])
  openAgain({ onGoBack: true })
  expect(count()).toBe('1/2')
  // This unticks it. The question what matters most stays, with eye area as its one choice, and
  // nothing is chosen because the earlier answer was the concern now gone.
  tick('Visible pores')
  goOn()
  expect(screen.getByRole('radio').getAttribute('aria-checked')).toBe('false')
  goOn()
  await waitFor(() => expect(routes()).toEqual(['SkinConsultation', 'SkinFocusAreas']))
  expect((await sent())[1]?.questions).toEqual([{ id: 'skinConcern', answers: ['eyeArea'] }])
})

test.each<[string, string[], string[]]>([
  ['at once where it is still clear what matters most', ['eyeArea'], ['eyeArea']],
  ['after the question what matters most where that is open', [], ['visiblePores']],
])('who goes on from the welcome has changed focus areas saved %s', async (_, top, topLater) => {
  const questions = [
    { id: 'skinConcern', answers: ['eyeArea', 'dullness'] },
    { id: 'topSkinConcern', answers: top },
  ]
  const payload = { percentageProgress: 100, questions } as SkinSectionData
  skinDispatch({ type: ActionKind.skinFocusAreas, payload })
  // Takes away the extra question that eye area would bring, so the second case counts 2 and not
  // 3.
  await sandbox.control('content', {
    type: 'all_skin_consultation_goal',
    entry: { extended_question: null },
  })
  const { routes, openAgain } = await open('SkinGoals')
  // Nothing has changed yet, so this leaves without a dialog. The back key after the tick leads to
  // the welcome instead.
  pressBackKey()
  openAgain({ onGoBack: true })
  tick('Visible pores')
  pressBackKey()
  // The first save fails, so the answers arrive through the button of the error page.
  await sandbox.control('faults', { path, method: 'POST', status: 500, times: 1 })
  goOn()
  if (top.length === 0) {
    expect(count()).toBe('2/2')
    choose('Visible pores')
    goOn()
  }
  press(await screen.findByTestId('error-screen-button'))
  await waitFor(() => expect(routes()?.at(-1)).toBe('SkinFocusAreas'))
  expect(useSkinStore.getState().skinFocusAreas.questions).toEqual([
    { id: 'skinConcern', answers: ['eyeArea', 'dullness', 'visiblePores'] },
    { id: 'topSkinConcern', answers: topLater },
  ])
})
