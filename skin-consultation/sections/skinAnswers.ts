import { createAnswers } from '@qv/common-consultation/sections/createAnswers'
import { Logger } from '@qv/services/logging/Logger'
import { keepSaved } from '../state/keepSaved'
import { ActionKind, type SkinAction, type SkinProfile } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { type SkinSection, savedAnswers, skinSections } from './skinSections'

/** Takes the answers of a section from what is saved, and saves them. */
export const skinAnswers = createAnswers<SkinSection>({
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

  hold(name, answers) {
    const { source, events, answers: field } = skinSections[name]
    const { questions } = useSkinStore.getState()[field]
    Logger.event(events.answers, source, { option_selected: JSON.stringify(questions) })
    skinDispatch({ type: ActionKind[field], payload: answers } as SkinAction)
  },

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
