/*
 * Checks what a press on an option does to the stored answers and which callbacks it sets off, in
 * which order. The helper press sends a series of presses through pressOption on one shared
 * sectionData, notes each callback as a word, and then moves the fake clock on to the moment when
 * a single choice leads to the next question. The tables below give the presses and what must be
 * left at the end.
 */
import type { AnswerType } from '../answers/ConsultationSectionData'
import { pressOption, timeToSee } from './pressOption'

// pressOption waits with setTimeout before it calls onNext. The fake clock lets press stop just
// before that moment and then reach it, without real waiting.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * Two questions that belong to the answer "help". pressOption saves once for each of them, even if
 * it has no answer yet, which is why the skin type cases below expect three updates: one for the
 * answer and two for these.
 */
const help = ['byLunch', 'isFlaky'].map(key => ({ key, parent: 'help' }))

/** Presses options of one question after another, and tells what came of it. */
function press(
  { type = 'multipleChoice', key = 'asked', select_limit = '' },
  options: string[],
  questions: AnswerType[] = [],
) {
  // An option written as "a extend" is split into the value "a" and a true extend; "a" alone
  // leaves extend false.
  const told: string[] = []
  const sectionData = { questions }
  for (const option of options) {
    const [value, extend] = option.split(' ')
    pressOption(
      { type, key, select_limit },
      { value, extend: Boolean(extend) },
      {
        question: help,
        sectionData,
        // pressOption puts a new list into the object it was given and hands back that same
        // object, so identity is checked here and not just equal content.
        updateSelectedData: record => {
          expect(record).toBe(sectionData)
          told.push('update')
        },
        updateContinueVisible: () => told.push('continue'),
        onNext: () => told.push('next'),
        onHelp: (showMore, answered) => told.push(`help ${showMore} ${answered}`),
      },
    )
  }
  // The presses all happen at the same fake moment. At 499 ms nothing may have led on yet; one
  // more millisecond reaches timeToSee.
  jest.advanceTimersByTime(timeToSee - 1)
  expect(told).not.toContain('next')
  jest.advanceTimersByTime(1)
  return { questions: sectionData.questions, told }
}

// Each row holds a title, the presses, the limit and the answers left. With a limit of 2, the
// presses a, b, a, c give [a], [a, b], [b] and [b, c]. An empty limit means no limit.
test.each([
  ['several are kept as they were chosen', ['b', 'a'], '', ['b', 'a']],
  ['a second press takes one back', ['a', 'b', 'a'], '', ['b']],
  ['"none" takes the place of all others', ['a', 'b', 'none'], '', ['none']],
  ['"none" is not taken back by itself', ['none', 'none'], '', ['none']],
  ['another one takes the place of "none"', ['none', 'a'], '1', ['a']],
  ['no more than the limit', ['a', 'b', 'c', 'd'], '3', ['a', 'b', 'c']],
  ['one within the limit can be exchanged', ['a', 'b', 'a', 'c'], '2', ['b', 'c']],
  ['"none" is taken whatever the limit', ['a', 'none'], '1', ['none']],
])('of several options, %s', (_, options, select_limit, answers) => {
  const { questions, told } = press({ select_limit }, options)
  expect(questions).toEqual([{ id: 'asked', answers }])
  expect(told.filter(call => call === 'continue')).toHaveLength(options.length)
  expect(told).not.toContain('next')
})

const single = { type: 'singleChoice', key: 'asked' }
const skinType = { type: 'singleChoice', key: 'skinType' }

// The last column is the whole list of calls in order. For a pressed twice, the first press starts
// the timer and the second empties the answer without stopping it, so "next" still comes at the
// end.
test.each([
  ['the only choice leads on', single, ['a'], ['a'], ['update', 'next']],
  ['"none" is a choice as any other', single, ['none'], ['none'], ['update', 'next']],
  [
    'a choice taken back has led on already',
    single,
    ['a', 'a'],
    [],
    ['update', 'update', 'continue', 'next'],
  ],
  ['an option can ask for more', single, ['a extend'], ['a'], ['update', 'help true false']],
  [
    'who does not know their skin type is asked more',
    skinType,
    ['help'],
    ['help'],
    ['update', 'update', 'update', 'help true false'],
  ],
  [
    'who knows it is not',
    skinType,
    ['dry'],
    ['dry'],
    ['update', 'update', 'update', 'help false true'],
  ],
])('%s', (_, question, options, answers, calls) => {
  const { questions, told } = press(question, options)
  expect(questions).toEqual([{ id: question.key, answers }])
  expect(told).toEqual(calls)
})

// Changing the answer to "dry" empties isFlaky but keeps its entry and its place; byLunch was not
// answered and gets no entry.
test('what was asked to find out the skin type goes with another answer to that', () => {
  const before = () => [
    { id: 'sensitivity', answers: ['high'] },
    { id: 'skinType', answers: ['help'] },
    { id: 'isFlaky', answers: ['yes'] },
    { id: 'tone', answers: ['even'] },
  ]
  expect(press(skinType, ['dry'], before()).questions).toEqual([
    { id: 'sensitivity', answers: ['high'] },
    { id: 'skinType', answers: ['dry'] },
    { id: 'isFlaky', answers: [] },
    { id: 'tone', answers: ['even'] },
  ])
  // "Help" was chosen already, so this press takes it back. Then just the skin type and
  // sensitivity stay, and even tone, which has no parent here, is dropped.
  const { questions, told } = press(skinType, ['help'], before())
  expect(questions).toEqual([
    { id: 'sensitivity', answers: ['high'] },
    { id: 'skinType', answers: [] },
  ])
  expect(told.slice(-2)).toEqual(['help false false', 'continue'])
})
