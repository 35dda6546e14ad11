/*
 * Shows a question whose options are either pressed or typed into, and keeps the answers in
 * `youData`. Presses and typing both work out a new list of answers by the shared rules, and a
 * list that differs is stored, drawn and reported in one place. The rules signal "no change" by
 * handing back the same array, so the comparisons by identity must stay.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useReducer } from 'react'
import type { ConsultationQuestion } from '../answers/ConsultationQuestion'
import type {
  Anwsers,
  ConsultationSectionData,
  InnerAnswer,
} from '../answers/ConsultationSectionData'
import {
  answersTo,
  isFull,
  isSingleChoice,
  opened,
  pressValue,
  typedInto,
  typeText,
  withAnswer,
} from './answerRules'
import { FreeLine } from './FreeLine'
import { NumberFields } from './NumberFields'
import { chosenColor, OptionRow } from './OptionRow'
import { timeToSee } from './pressOption'
import { QuestionPage } from './QuestionPage'

type YouData = ConsultationSectionData<Anwsers>

type Props = {
  question?: readonly ConsultationQuestion[] | null
  /** From 1 */
  pageCount: number
  /** Changed in place, with each letter that somebody types, and handed back */
  youData: YouData
  updateSelectedData: (youData: YouData) => void
  /**
   * Told after each change, also one that is not handed back. A line that is opened but still
   * empty counts as answered.
   */
  setContinueVisible: (isAnswered: boolean) => void
  /** Half a second after the only choice */
  onNext: () => void
}

/** A question whose options can also ask for something typed. */
export function CommonYouSelectionSection({
  question: questions,
  pageCount,
  youData,
  updateSelectedData,
  setContinueVisible,
  onNext,
}: Props) {
  // The answers change in place, which nobody sees.
  const [, draw] = useReducer((count: number) => count + 1, 0)
  const question = questions?.[pageCount - 1] ?? {}
  const id = question.key ?? ''
  const answers = answersTo(youData.questions, id)
  const chosen = answers.map(answer => answer.id)

  // The list is stored before anything is told, so that `updateSelectedData` gets an object that
  // already holds it.
  const keep = (next: InnerAnswer[], isHandedBack = true) => {
    youData.questions = withAnswer(youData.questions, { id, answers: next, subquestions: [] })
    draw()
    if (isHandedBack) updateSelectedData(youData)
    setContinueVisible(next.length > 0)
  }
  const press = (value: string) => {
    const next = pressValue(question, chosen, value)
    if (next === chosen) return
    // Ids that stay keep their answer with what was typed; a new one starts without values. With
    // "Chess" typed, a press on `films` must not lose the "Chess".
    keep(next.map(it => answers.find(answer => answer.id === it) ?? { id: it, values: [] }))
    // A press that leaves no answer does not lead on.
    if (isSingleChoice(question) && next.length > 0) setTimeout(onNext, timeToSee)
  }
  const type = (option: string, field: number, text: string, isHandedBack: boolean) => {
    // Read from `youData` and not from `answers`: a second event can come before the next drawing
    // and would otherwise undo the first.
    const before = answersTo(youData.questions, id)
    const next = typeText(question, before, option, field, text)
    if (next !== before) keep(next, isHandedBack)
  }
  const endTyping = (option: string, field: number) => {
    // A field left with nothing but the marker is emptied, which removes the answer unless another
    // of its fields holds something.
    const text = typedInto(answersTo(youData.questions, id), option)[field]
    type(option, field, text && text !== opened ? text : '', true)
  }

  return (
    <QuestionPage
      key={pageCount}
      question={question}
      chosen={chosen}
      listName="consultation-you-selection-section-list"
    >
      {question.q_options?.map((option, index) => {
        const value = option.value ?? ''
        const key = `${value}-${index}`
        if (option.type === 'input') {
          // An input with a value, such as `us`, is a group of number fields that share this id;
          // one without is a free line.
          const Typed = value ? NumberFields : FreeLine
          // `isRefused` needs these to be empty: what was typed before can still be changed when
          // the question is full.
          const values = typedInto(answers, value)
          return (
            <Typed
              key={key}
              text={option.text ?? ''}
              title={question.title ?? ''}
              index={index}
              values={values}
              isAlone={answers.length === 0}
              isRefused={values.length === 0 && isFull(question, answers)}
              onType={(...typed) => type(value, ...typed)}
              onEnd={field => endTyping(value, field)}
            />
          )
        }
        // `isRefused` is the same test that `press` makes, so a row is shut exactly when a press
        // would do nothing.
        return (
          <OptionRow
            key={key}
            option={option}
            isSingle={isSingleChoice(question)}
            isChosen={chosen.includes(value)}
            isRefused={pressValue(question, chosen, value) === chosen}
            onPress={() => press(value)}
            color={chosenColor}
            markColor={colors.secondaryBlue}
            nameOf={part => `${names[part]}-${index}`}
          />
        )
      })}
    </QuestionPage>
  )
}

/**
 * Keyed by the parts that `OptionRow` names: `check` of the second option becomes
 * "you-section-option-checkbox-1".
 */
const names = {
  option: 'you-section-option',
  text: 'you-section-option-text',
  subtext: 'you-section-option-subtext',
  check: 'you-section-option-checkbox',
}
