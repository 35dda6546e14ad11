import type { ConsultationSectionData } from '@qv/common-consultation/answers/ConsultationSectionData'
import { createAnswers } from '@qv/common-consultation/sections/createAnswers'
import { Logger } from '@qv/services/logging/Logger'
import { keepSaved } from '../state/keepSaved'
import { ActionKind, type SkinAction, type SkinProfile } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { type SkinSection, savedAnswers, skinSections } from './skinSections'

/** Puts answers into the place of those in hand. The log is told what `now` is answered. */
export function holdAnswers(
  name: SkinSection,
  answers: ConsultationSectionData,
  now: ConsultationSectionData = useSkinStore.getState()[skinSections[name].answers],
) {
  const { source, events, answers: field } = skinSections[name]
  const option_selected = JSON.stringify(now.questions)
  Logger.event(events.answers, events.answersSource ?? source, { option_selected })
  skinDispatch({ type: ActionKind[field], payload: answers } as SkinAction)
}

/** Takes the answers of a section from what is saved, and saves them. */
export const skinAnswers = createAnswers(Object.keys(skinSections) as SkinSection[], {
  read(name) {
    const { apiName, answers, failure } = skinSections[name]
    const state = useSkinStore.getState()
    return {
      apiName,
      answers: state[answers],
      saved: savedAnswers(state, name),
      failure: state[failure],
    }
  },

  hold: (name, answers) => holdAnswers(name, answers),

  fail(name, error) {
    const { failure, reset } = skinSections[name]
    skinDispatch(
      error
        ? { type: ActionKind[failure], payload: error }
        : { type: ActionKind[reset], payload: false },
    )
  },

  keep(name, body, answer) {
    if (name === 'goals') {
      const payload = { ...body, ...answer } as SkinProfile['myGoals']
      return skinDispatch({ type: ActionKind.skinFocusAreas, payload: payload ?? {} })
    }
    keepSaved(name, body as SkinProfile[typeof name], answer)
  },
})
