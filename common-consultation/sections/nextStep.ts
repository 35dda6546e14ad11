/** How far somebody has come in a section that they have opened */
type SectionStep = {
  /** 0 is the welcome, and each question has a page of its own. */
  page: number
  status: 'answering' | 'saving' | 'saved'
  /** How many saves this opening has asked for */
  saves: number
  /** An answer has changed since the save that is under way was sent. */
  isOutdated?: boolean
}

export type SectionEvent =
  /**
   * On from a page: a press on its button, or half a second after its only choice, wherever the
   * person is by then
   */
  | { kind: 'next'; page: number }
  | { kind: 'back' }
  /** An answer was given, changed or taken back. */
  | { kind: 'changed' }
  /** At once, whatever is left to answer, or once more after a failure */
  | { kind: 'save' }
  | { kind: 'ended'; isSaved: boolean }

export const firstStep: SectionStep = { page: 0, status: 'answering', saves: 0 }

/** `count` is that of the questions asked by now: an answer can bring further ones, or take some away. */
export function nextStep(step: SectionStep, event: SectionEvent, count: number): SectionStep {
  const { page, status } = step
  const save = (): SectionStep => ({ page, status: 'saving', saves: step.saves + 1 })
  if (status === 'saving') {
    if (event.kind === 'changed') return { ...step, isOutdated: true }
    if (event.kind !== 'ended') return step
    if (event.isSaved && step.isOutdated) return save()
    return { page, status: event.isSaved ? 'saved' : 'answering', saves: step.saves }
  }
  if (event.kind === 'save') return save()
  // From the summary, back leads to the last question.
  if (status === 'saved') return event.kind === 'back' ? { ...step, status: 'answering' } : step
  switch (event.kind) {
    case 'next':
      // By the end of the half second the person may be further on, and stays there.
      if (event.page < count) return { ...step, page: Math.max(page, event.page + 1) }
      return count > 0 ? save() : step
    case 'back':
      return { ...step, page: Math.max(page - 1, 0) }
    default:
      return step
  }
}
