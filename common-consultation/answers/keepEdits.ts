type Question = { id: string; answers?: readonly unknown[] }

const answerIn = (questions: readonly Question[], id: string) =>
  JSON.stringify(questions.find(question => question.id === id)?.answers ?? [])

/**
 * What is stored now takes the place of `before`, but for what was answered or taken back here since
 * then. A section that is open also keeps its answers where the service has none at all any more. Where each
 * question follows from the answers before it, all are one answer: an edit keeps those that it goes with.
 */
export function keepEdits<Answer extends Question>(
  stored: readonly Answer[],
  before: readonly Answer[],
  now: readonly Answer[],
  isOpen: boolean,
  isOneAnswer = false,
): Answer[] {
  const isEdited = ({ id }: Answer) => answerIn(now, id) !== answerIn(before, id)
  const isStored = ({ id }: Answer) => stored.some(question => question.id === id)
  const keepsAll = isOpen && stored.length === 0
  if (isOneAnswer) return [...(keepsAll || [...before, ...now].some(isEdited) ? now : stored)]
  return [
    ...stored.flatMap(question =>
      isEdited(question) ? now.filter(({ id }) => id === question.id) : [question],
    ),
    ...now.filter(question => !isStored(question) && (keepsAll || isEdited(question))),
  ]
}
