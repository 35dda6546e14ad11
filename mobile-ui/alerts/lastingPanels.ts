import { forgetWithPerson } from '@qv/services/signIn/session'
import { createPanels } from './usePanels'

function create() {
  const panels = createPanels({ isLasting: true })
  const questions = createPanels()
  const releases = [panels.use(), questions.use()]
  return {
    panels,
    questions,
    release() {
      for (const release of releases) release()
    },
  }
}

let current = create()
forgetWithPerson(() => {
  current.release()
  current = create()
})

/**
 * For what a screen does as its last act: these panels stay over the screen below, and over those that
 * open next. They go with the person, and what comes later of their work does not show.
 */
export const lastingPanels = () => current.panels

/** For questions before a run. They are kept apart, so that none replaces the alert of a failed save. */
export const runQuestions = () => current.questions
