/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import type { ProfileNavigation } from '../entry/profileRoutes'
import { SectionPage } from '../entry/SectionPage'
import { buildSections } from '../entry/sectionTable'
import type { QuestionSectionId } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { useSkinConsultationStore } from '../store/skinConsultationStore'

const questionnaireId = 'skin_consultation'
const sapId = 'US01004712'
const sections = buildSections({})
let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
  await consultationActions(questionnaireId).syncStore(sapId)
})
afterEach(() => sandbox.close())

/** Opens a section over the list of all, and its first question. */
async function open(id: QuestionSectionId) {
  const section = sections.find(it => it.id === id)
  if (!section) throw new Error(`There is no section "${id}"`)
  const navigation = {} as ProfileNavigation
  const props = { questionnaireId, section, sections, sapId, navigation } as const
  const { container } = renderScreens({
    List: null,
    Section: <SectionPage title="" profileName="" nextSection="" {...props} />,
  })
  act(() => container.navigate('Section'))
  fireEvent.click(await screen.findByTestId('question-landing-footer-btn'))
}

const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
const isAsked = (key: string) => screen.findByTestId(`question-${key}-title`)
const option = (key: string, place: number) => screen.getByTestId(`question-${key}-option-${place}`)
const choose = (key: string, place: number) => fireEvent.click(option(key, place))
const held = (id: QuestionSectionId) =>
  useSkinConsultationStore.getState()[id].questions.map(({ id, answers }) => [id, ...answers])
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
  pressBackKey()
  pressBackKey()
  await isAsked('sensitivity')
  choose('sensitivity', 2)
  pressBackKey()
  pressBackKey()
  pressBackKey()
  await waitFor(async () =>
    expect(await saved()).toEqual([['sensitivity', 'skinType'], ['skinType']]),
  )
})

test('three concerns can be chosen, and one that is taken back cannot matter most', async () => {
  await open('focusAreasSection')
  for (const place of [1, 3, 4, 5]) choose('skinConcern', place)
  expect(option('skinConcern', 5).getAttribute('aria-disabled')).toBe('true')
  fireEvent.click(screen.getByTestId('question-screen-btn-continue'))
  await isAsked('topSkinConcern')
  expect(screen.getAllByRole('radio')).toHaveLength(3)
  fireEvent.click(screen.getByRole('radio', { name: 'Eye area' }))
  await isAsked('eyeAreaConcern')
  choose('eyeAreaConcern', 1)
  await screen.findByTestId('focus-area-legend')
  for (const _ of ['eyeAreaConcern', 'topSkinConcern', 'skinConcern']) pressBackKey()
  choose('skinConcern', 3)
  expect(held('focusAreasSection')).toEqual([['skinConcern', 'dullness', 'linesWrinkles']])
})
