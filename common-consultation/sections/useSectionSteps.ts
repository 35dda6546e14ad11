import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { useReducer, useRef, useState } from 'react'
import { firstStep, nextStep, type SectionEvent } from './nextStep'

type Section = {
  /** How many questions there are, by the latest answers */
  countQuestions: () => number
  /** Sends the latest answers, and tells whether they are stored. */
  save: () => Promise<boolean>
}

/**
 * Leads through a section that somebody has opened. What they have chosen last is saved also when they
 * leave the page within the half second after it, but nothing is once they have signed out.
 */
export function useSectionSteps(section: Section, firstPage = 0) {
  const [{ isCurrent }] = useState(currentSession)
  const [, draw] = useReducer((count: number) => count + 1, 0)
  const step = useRef({ ...firstStep, page: firstPage })
  const latest = useRef(section)
  latest.current = section
  // What was answered on another phone can take the question in view away.
  const count = section.countQuestions()
  if (count > 0 && step.current.page > count) step.current = { ...step.current, page: count }
  const { page, status } = step.current
  // Drawn anew, the section would begin at its welcome.
  useInHand(page > 0 || status !== 'answering')

  const seen = step.current.saves
  function tell(event: SectionEvent) {
    const { saves } = step.current
    // The half second after a choice can end when a press has long saved it, or has failed to.
    const isLate = event.kind === 'next' && saves !== seen
    if (isLate || !isCurrent()) return
    step.current = nextStep(step.current, event, latest.current.countQuestions())
    draw()
    if (step.current.saves > saves) void save()
  }
  async function save() {
    let isSaved = false
    try {
      isSaved = await latest.current.save()
    } catch (error) {
      Logger.error('A section could not be saved', 'useSectionSteps', error)
    }
    tell({ kind: 'ended', isSaved })
  }
  return { step: step.current, tell }
}
