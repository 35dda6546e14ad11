/*
 * Checks how typed answers and choices affect each other, by using the section as somebody in a
 * browser would. Each test opens one of the shared questions with earlier answers, types, presses
 * or moves the focus, and then reads the answers from the object that the section changes in
 * place. The calls that show the button to go on and that lead to the next page are watched by
 * mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { Anwsers, InnerAnswer } from '../answers/ConsultationSectionData'
import { CommonYouSelectionSection } from './CommonYouSelectionSection'

/**
 * One question for each kind of page: numbers in two fields, a single choice, a multiple choice
 * limited to one, and one without a limit. The two spaces in "ft  in" still have to give two
 * fields.
 */
const questions = [
  {
    key: 'height',
    title: 'How tall?',
    q_options: [{ type: 'input', text: 'ft  in', value: 'us' }],
  },
  {
    key: 'gender',
    type: 'singleChoice',
    title: 'Who are you?',
    q_options: [
      { text: 'A woman', value: 'female' },
      { type: 'input', text: 'In your own words', value: '' },
    ],
  },
  {
    key: 'sports',
    type: 'multipleChoice',
    title: 'What do you do most?',
    select_limit: 1,
    q_options: [
      { text: 'Walk', value: 'walk' },
      { text: 'Swim', value: 'swim' },
      { type: 'input', text: 'Something else', value: '' },
    ],
  },
  {
    key: 'hobbies',
    type: 'multipleChoice',
    title: 'What else do you like?',
    q_options: [
      { text: 'Books', value: 'books' },
      { text: 'Films', value: 'films' },
      { type: 'input', text: 'Something else', value: '' },
    ],
  },
]

// Stands here rather than in the one test that swaps the timers, so that they are put back even
// when that test fails.
afterEach(() => jest.useRealTimers())

/** Opens a question with what was answered to it before. */
function open(pageCount: number, answers: Anwsers['answers'] = []) {
  // The page counts from 1: `open(3)` finds the question `sports` at index 2.
  const id = questions[pageCount - 1]?.key ?? ''
  const youData = { questions: [{ id, answers, subquestions: [] }] }
  const onNext = jest.fn()
  const setContinueVisible = jest.fn()
  render(
    <CommonYouSelectionSection
      question={questions}
      pageCount={pageCount}
      youData={youData}
      updateSelectedData={record => expect(record).toBe(youData)}
      setContinueVisible={setContinueVisible}
      onNext={onNext}
    />,
  )
  // `answers` is a function because the section assigns a new `questions` to `youData`; a value
  // taken here could be the one from before the typing.
  return { onNext, setContinueVisible, answers: () => youData.questions[0]?.answers }
}

/**
 * Sets the whole text of the field at once, it does not add to what is there.
 */
const type = (field: HTMLElement, text: string) =>
  fireEvent.change(field, { target: { value: text } })

test('what is being typed can be saved before the keyboard has gone', () => {
  const { answers, setContinueVisible } = open(1)
  const [feet, inches] = screen.getAllByRole('textbox') as [HTMLElement, HTMLElement]
  // The second field comes first on purpose: the place before it has to be filled with an empty
  // text, or the 1 would count as feet.
  type(inches, '1')
  expect(answers()).toEqual([{ id: 'us', values: ['', '1'] }])
  expect(setContinueVisible).toHaveBeenLastCalledWith(true)
  type(inches, '11')
  type(feet, '5')
  expect(answers()).toEqual([{ id: 'us', values: ['5', '11'] }])
  type(feet, '')
  type(inches, '')
  // Once both fields are empty the answer goes altogether; two empty texts left behind would still
  // count as answered.
  expect(answers()).toEqual([])
  expect(setContinueVisible).toHaveBeenLastCalledWith(false)
})

test('a number whose first field was left out comes back without it', () => {
  open(1, [{ id: 'us', values: [null, '11'] }])
  expect(screen.getAllByRole('textbox')).toMatchObject([{ value: '' }, { value: '11' }])
})

test('a line that is opened counts as an answer until it is left empty', () => {
  const { answers } = open(2)
  fireEvent.click(screen.getByText('In your own words'))
  // The marker holds the place of the answer while nothing is typed, and must not appear in the
  // field itself.
  expect(answers()).toEqual([{ id: '', values: ['emptyInput'] }])
  const line = screen.getByRole('textbox')
  expect(line).toMatchObject({ value: '' })
  expect(document.activeElement).toBe(line)
  act(() => line.blur())
  expect(answers()).toEqual([])
})

test('a choice takes the place of what was typed, and stays when somebody passes the line', () => {
  // Has to come before the press, whose call to `onNext` waits on a timer.
  jest.useFakeTimers()
  const { answers, onNext } = open(2, [{ id: '', values: ['me'] }])
  fireEvent.click(screen.getByRole('radio'))
  const line = screen.getByRole('textbox')
  expect(line).toMatchObject({ value: '' })
  // There is an answer already, so the focus does not open the line, and leaving it finds nothing
  // to remove.
  act(() => line.focus())
  act(() => line.blur())
  expect(answers()).toEqual([{ id: 'female', values: [] }])
  act(() => jest.runAllTimers())
  expect(onNext).toHaveBeenCalledTimes(1)
})

test('who has chosen as much as possible is told that there is no more', () => {
  open(3, [{ id: 'walk', values: [] }])
  const isShut = (name: string) =>
    screen.getByRole('checkbox', { name }).getAttribute('aria-disabled') === 'true'
  // The chosen option stays open at the limit, since a press on it still changes something.
  expect([isShut('Walk'), isShut('Swim')]).toEqual([false, true])
  expect(screen.getByRole('textbox')).toMatchObject({ readOnly: true })
})

test('what is typed stands before the other choices, and they stay when it goes', () => {
  const [books, films] = ['books', 'films'].map(id => ({ id, values: [] }))
  const { answers } = open(4, [books, films] as InnerAnswer[])
  const line = screen.getByRole('textbox')
  type(line, 'Chess')
  expect(answers()).toEqual([{ id: '', values: ['Chess'] }, books, films])
  type(line, '')
  expect(answers()).toEqual([books, films])
})

test('"none" goes when something is typed', () => {
  const { answers } = open(4, [{ id: 'none', values: [] }])
  type(screen.getByRole('textbox'), 'Chess')
  // This does not depend on an option of that name: `hobbies` has none with the value `none`.
  expect(answers()).toEqual([{ id: '', values: ['Chess'] }])
})
