/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestConsultation, openTestSection } from '@qv/testing/openTestSection'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import type { QuestionSectionId } from '../store/constants'
import { useSkinConsultationStore } from '../store/skinConsultationStore'

/**
 * Reassigned before every test, so one test's server data and recorded requests do not reach the
 * next.
 */
let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await openTestConsultation()
})
afterEach(() => sandbox.close())

/** Opens a section, and its first question. */
async function open(id: QuestionSectionId) {
  // Waits for the landing page first, as its footer button has to be there before it can be
  // clicked.
  await openTestSection(id)
  fireEvent.click(screen.getByTestId('question-landing-footer-btn'))
}

const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
const isAsked = (key: string) => screen.findByTestId(`question-${key}-title`)
const option = (key: string, place: number) => screen.getByTestId(`question-${key}-option-${place}`)
const choose = (key: string, place: number) => fireEvent.click(option(key, place))
/**
 * Reads the store rather than the screen. A row is the question's id followed by its answers; the
 * inner `id` shadows the section's.
 */
const held = (id: QuestionSectionId) =>
  useSkinConsultationStore.getState()[id].questions.map(({ id, answers }) => [id, ...answers])
/**
 * The question ids in each POST, one list for a save. Requests with other methods to the same path
 * are left out.
 */
const saved = async () =>
  (await sandbox.requests('/cloud/zephlinme/v1/skin-profile/'))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => (body as { questions: { id: string }[] }).questions.map(({ id }) => id))

test('what somebody changes after the summary is saved with the section, too', async () => {
  await open('yourSkinSection')
  choose('sensitivity', 2)
  await isAsked('skinType')
  choose('skinType', 1)
  await screen.findByTestId('summary-footer')
  // Two presses lead from the summary over `skinType` to `sensitivity`.
  pressBackKey()
  pressBackKey()
  await isAsked('sensitivity')
  // Choosing the same option again takes it back, so the second save below holds `skinType` alone.
  choose('sensitivity', 2)
  pressBackKey()
  pressBackKey()
  pressBackKey()
  // The saves arrive some time after the presses, so the list is read again until it matches.
  await waitFor(async () =>
    expect(await saved()).toEqual([['sensitivity', 'skinType'], ['skinType']]),
  )
})

test('three concerns can be chosen, and one that is taken back cannot matter most', async () => {
  await open('focusAreasSection')
  // Places 1, 3 and 4 use up the limit of three. The click on 5 adds nothing, which the three
  // radios further down confirm.
  for (const place of [1, 3, 4, 5]) choose('skinConcern', place)
  expect(option('skinConcern', 5).getAttribute('aria-disabled')).toBe('true')
  fireEvent.click(screen.getByTestId('question-screen-btn-continue'))
  await isAsked('topSkinConcern')
  expect(screen.getAllByRole('radio')).toHaveLength(3)
  fireEvent.click(screen.getByRole('radio', { name: 'Eye area' }))
  await isAsked('eyeAreaConcern')
  choose('eyeAreaConcern', 1)
  await screen.findByTestId('focus-area-legend')
  // One press for each page gone back through, ending at `skinConcern`.
  for (const _ of ['eyeAreaConcern', 'topSkinConcern', 'skinConcern']) pressBackKey()
  choose('skinConcern', 3)
  // With place 3, the eye area, taken back, its rank and the answer to `eyeAreaConcern` are gone
  // from the store as well.
  expect(held('focusAreasSection')).toEqual([['skinConcern', 'dullness', 'linesWrinkles']])
})

test('"nothing at the moment" takes the place of other answers, and can be taken back', async () => {
  await open('lifestyleSection')
  for (const key of ['weeklySkinCareSteps', 'timeInTheSun']) {
    await isAsked(key)
    fireEvent.click(screen.getByRole('button', { name: 'Skip' }))
  }
  await isAsked('sourceOfSpf')
  choose('sourceOfSpf', 1)
  const nothing = screen.getByRole('checkbox', { name: 'Nothing at the moment' })
  fireEvent.click(nothing)
  // The two skipped questions leave no row, and "none" has replaced the option chosen before it.
  expect(held('lifestyleSection')).toEqual([['sourceOfSpf', 'none']])
  fireEvent.click(nothing)
  // Taking it back does not restore the earlier option: nothing is checked.
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull()
})
