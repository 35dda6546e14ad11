/*
 * Logs what becomes of a question in a section: that it was answered, with the texts of the chosen
 * options, or that it was skipped. Both paths find their event by the question's place on the page
 * and log nothing where there is none.
 */
import type { ConsultationQuestion } from '@qv/common-consultation/answers/ConsultationQuestion'
import type { ConsultationSectionData } from '@qv/common-consultation/answers/ConsultationSectionData'
import { answersTo } from '@qv/common-consultation/questions/answerRules'
import { Logger } from '@qv/services/logging/Logger'
import { type SectionPage, type SkinSection, skinSections } from './skinSections'

/**
 * The events must stand in the same order as the page's questions. A question that is not on the
 * page gives the index -1, where the list holds nothing, so no event is found.
 */
const eventOf = (
  name: SkinSection,
  { questions = [] }: SectionPage,
  { key }: ConsultationQuestion,
) => skinSections[name].events.answered?.[questions.findIndex(question => question.key === key)]

/** Puts what was answered to a question into the log, by the options' texts. */
export function tellAnswer(
  name: SkinSection,
  content: SectionPage,
  question: ConsultationQuestion,
  given: ConsultationSectionData,
) {
  const { source, events } = skinSections[name]
  const event = eventOf(name, content, question)
  const chosen = [answersTo(given.questions, question.key ?? '')]
    .flat()
    .map(answer => (typeof answer === 'object' ? answer.id : answer))
  // Where a skipped question is told, one whose answer was taken back will be.
  if (!event || (events.tellsSkipped && chosen.length === 0)) return
  // An option without a value is compared as an empty string.
  const answers = question.q_options
    ?.filter(({ value }) => chosen.includes(value ?? ''))
    .map(({ text }) => text)
  Logger.event(event, source, { answers })
}

export function tellSkipped(
  name: SkinSection,
  content: SectionPage,
  question: ConsultationQuestion,
) {
  const { source, events } = skinSections[name]
  const event = eventOf(name, content, question)
  if (event && events.tellsSkipped) Logger.event(`${event}Skip`, source)
}
