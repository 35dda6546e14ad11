/** @jest-environment ./testing/testEnvironment.cjs */

import { openTestConsultation, openTestSection } from '@qv/testing/openTestSection'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen } from '@testing-library/react'
import { consultationActions } from '../store/consultationActions'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestConsultation()
})
afterEach(() => sandbox.close())

/**
 * Waits for the element to appear, so callers need not wait for a page to open first; it rejects
 * if the element never comes.
 */
const press = async (label: string) => fireEvent.click(await screen.findByTestId(label))
const answer = (key: string, place: number) => press(`question-${key}-option-${place}`)
const begin = () => press('question-landing-footer-btn')
/**
 * The skip button has the same test identifier whatever the question, so the title is awaited
 * first to be sure the right page is there. Of several such buttons the last is pressed, since
 * pages further down may still be rendered.
 */
const skip = async (key: string) => {
  await screen.findByTestId(`question-${key}-title`)
  const [skip] = screen.getAllByTestId('question-screen-btn-skip').slice(-1)
  if (skip) fireEvent.click(skip)
}
const rows = () => screen.getAllByRole('listitem').map(row => row.textContent)
const marks = () =>
  screen.getAllByTestId(/^summary-list-item-status-mark/).map(mark => mark.ariaLabel)
/**
 * The pattern allows letters alone after the prefix, so identifiers with a further hyphen are left
 * out; the i flag lets in keys with capitals such as linesWrinkles.
 */
const areas = () => screen.getAllByTestId(/^focus-area-item-[a-z]+$/i).map(row => row.ariaLabel)

// The planted fault answers one request with 500, so the save on arrival fails and the error
// page's button starts the second. The busy mark is expected at once, without waiting, because
// save() sets isSaving before its request. Two clicks on the same button must change the routes
// once, which rests on the focus check in useLeadOn.
test('a section is saved at its end, also at a second try, and leads on once', async () => {
  await sandbox.control('faults', { path: '/cloud/zephlinme/v1/you', status: 500, times: 1 })
  const { routes } = await openTestSection('youSection')
  await begin()
  await answer('ageRange', 1)
  await answer('gender', 1)
  await press('error-screen-button')
  expect(screen.getByTestId('section-summary-busy')).toBeTruthy()
  await screen.findByRole('heading', { name: 'Well done!' })
  expect(screen.getByTestId('summary-header-progress-text').textContent).toBe('25% complete')
  expect(rows()).toEqual(['You', 'Photo Assessment', 'Lifestyle', 'Your Skin'])
  // One of four sections is answered, which fits the 25% above.
  expect(marks()).toEqual(['Answered', ...Array(3).fill('Not answered yet')])
  const next = screen.getByTestId('summary-footer-secondary-button')
  fireEvent.click(next)
  fireEvent.click(next)
  expect(routes()).toEqual(['List', 'skin_consultationYour Recommendations'])
})

// With both questions skipped the incomplete title shows. On the second round one answer and one
// skip are enough for the complete title.
test('who has answered nothing can go back into the section', async () => {
  await openTestSection('youSection')
  await begin()
  await skip('ageRange')
  await skip('gender')
  await screen.findByRole('heading', { name: 'Not answered yet' })
  await press('summary-footer-main-button')
  await begin()
  await answer('ageRange', 1)
  await skip('gender')
  await screen.findByRole('heading', { name: 'Well done!' })
})

test('who does not know their skin type is told, before the section is saved', async () => {
  await openTestSection('yourSkinSection')
  await begin()
  await answer('sensitivity', 1)
  await answer('skinType', 5)
  // These answers settle the skin type in place of the option chosen above: 1 for byLunch, 2 for
  // tZone and 1 for isFlaky give Oily.
  for (const key of ['byLunch', 'tZone', 'isFlaky']) await answer(key, key === 'tZone' ? 2 : 1)
  expect((await screen.findByTestId('extended-option-result-text')).textContent).toBe('Oily')
  expect(screen.getByTestId('extended-option-result-title').textContent).toMatch(/ Ana\n/)
  await press('extended-option-result-footer-btn')
  await screen.findByRole('heading', { name: 'Well done!' })
})

test('the chosen focus areas come first, lead to their details, and can be changed', async () => {
  const { setQuestionAnswer } = consultationActions('skin_consultation')
  const chosen = ['acne', 'linesWrinkles']
  // The answers go into the store before the section opens, so it starts at its summary and not at
  // the first question.
  setQuestionAnswer('focusAreasSection', { key: 'skinConcern' }, chosen)
  const { routes } = await openTestSection('focusAreasSection')
  expect(screen.getByTestId('focus-area-legend-text').textContent).toBe('Your focus areas: 2')
  expect(areas()).toEqual(['Lines and wrinkles', 'Blemishes'])
  // This changes the store outside any event, so act is needed to let the page render again before
  // areas() reads it.
  act(() => setQuestionAnswer('yourSkinSection', { key: 'skinType' }, ['dry']))
  expect(areas()).toEqual(['Lines and wrinkles, Suggested', 'Blemishes'])
  await press('focus-area-expandable-view-btn')
  expect(areas()).toHaveLength(13)

  await press('focus-area-item-acne')
  expect(await screen.findByRole('heading', { name: 'Blemishes' })).toBeTruthy()
  fireEvent.keyUp(window, { key: 'Escape' })

  await press('focus-area-edit-areas-btn')
  await answer('skinConcern', 4)
  await press('question-screen-btn-continue')
  await answer('topSkinConcern', 1)
  await screen.findByText('Your focus areas: 1')
  await press('summary-footer-main-button')
  expect(routes()).toEqual(['List', 'skin_consultationYour Recommendations'])
})
