/** @jest-environment ./testing/testEnvironment.cjs */
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen } from '@testing-library/react'
import { ActionKind } from '../state/skinState'
import { skinDispatch } from '../state/skinStore'
import { FocusAreaDetail } from './FocusAreaDetail'
import { SkinFocusList } from './SkinFocusList'

let sandbox: TestSandbox
// Each test starts a sandbox of its own, so content and faults that one test sets do not reach the
// next.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  // It reads from the sandbox and needs its address, so it has to wait for the start.
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

/**
 * The goals are a route without a screen here, as the tests ask only whether it was opened and
 * with which parameters.
 */
const open = () =>
  renderScreens({
    SkinFocusAreas: SkinFocusList,
    SkinFocusAreaDetail: FocusAreaDetail,
    SkinGoals: null,
  })
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))

test('the chosen areas lead to what there is to say about them, and to the goals', async () => {
  const record = { percentageProgress: 50, questions: [] }
  skinDispatch({
    type: ActionKind.skinProfileData,
    payload: { you: record, lifestyle: record, photoAssessment: record, myGoals: record },
  })
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload: { wrinkle: 60 } })
  // The person names the eye area first, but the analysis above speaks for the wrinkles. The order
  // of the rows below depends on that difference.
  const questions = [{ id: 'skinConcern', answers: ['eyeArea', 'linesWrinkles'] }]
  skinDispatch({ type: ActionKind.skinFocusAreas, payload: { questions } })
  // The title is in capitals and the content is a list, so that the detail page has to convert
  // both.
  const info_list = [{ title: 'WHAT HELPS', content: ['A serum', 'A cream'] }]
  const entry = { focus_area_list: [{ info_list }] }
  // Set before the screens open and read their content. The entry names just the blocks of the
  // first area; the other texts still appear, as the count and the thirteen rows show.
  await sandbox.control('content', { type: 'all_focus_area', entry })

  const { container, routes } = open()
  await screen.findByText('Your focus areas: 2')
  expect(screen.getByText('75% complete')).toBeTruthy()
  const rows = () => screen.getAllByTestId(/^focus-area-list-item/).map(row => row.ariaLabel)
  // The suggested area comes first, although it was the second answer, and its spoken name says
  // that it is suggested.
  expect(rows()).toEqual(['Lines and wrinkles, Suggested', 'Eye area'])
  press('All other areas')
  // The two chosen rows stay and the unfolded list adds eleven.
  expect(rows()).toHaveLength(13)

  press(/^Lines and wrinkles/)
  expect(screen.getByTestId('focusAreas-detail-badge-text').textContent).toMatch(/suggest/)
  expect(screen.getByRole('heading', { name: 'What helps:' })).toBeTruthy()
  expect(screen.getByTestId('focusAreas-detail-info-sub-description-0-1').textContent).toBe(
    'A cream',
  )
  const edit = screen.getByTestId('focusAreas-detail-edit-btn')
  // Two presses in a row: after the first one the detail page is no longer in front, so the second
  // must not add another `SkinGoals`.
  fireEvent.click(edit)
  fireEvent.click(edit)
  expect(routes()).toEqual(['SkinFocusAreas', 'SkinFocusAreaDetail', 'SkinGoals'])
  expect(container.getCurrentRoute()?.params).toEqual({ onGoBack: true })
})

// Nothing is dispatched here, neither answers nor an analysis, so neither a row nor the legend may
// speak of a suggestion.
test('nothing is marked as suggested by answers that nobody has given', async () => {
  open()
  await screen.findByText('Your focus areas: 3')
  expect(screen.queryByText(/Suggested/)).toBeNull()
  expect(screen.queryByRole('button', { name: /Suggested/ })).toBeNull()
})

test('what the marks mean may be written as a list', async () => {
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload: { wrinkle: 60 } })
  // A list with one record, where the other tests rely on the usual shape. `concernOf` must take
  // its first member.
  const entry = { concern_data: [{ text: 'What your photo says' }] }
  await sandbox.control('content', { type: 'all_focus_area', entry })
  open()
  await screen.findByText('What your photo says')
})

test('without any areas the list still leads to the goals', async () => {
  // An entry of null leaves the page without texts or areas. The query allows for that with
  // `missing: 'is empty'`, and the button must still be there.
  await sandbox.control('content', { type: 'all_focus_area', entry: null })
  const { routes } = open()
  fireEvent.click(await screen.findByTestId('focus-area-edit-btn'))
  expect(routes()).toEqual(['SkinFocusAreas', 'SkinGoals'])
})

test('without its texts the list waits for another try', async () => {
  // Requests for this content are answered with an error until the fault is lifted below.
  await sandbox.control('faults', { path: '/cms', contains: 'all_focus_area', status: 500 })
  open()
  const refresh = await screen.findByTestId('error-screen-button')
  // The fault has to go before the press, or the second try would fail like the first.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(refresh)
  await screen.findByText('Your focus areas: 3')
})
