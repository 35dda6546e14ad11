import type { ConsultationSectionData } from '@qv/common-consultation/answers/ConsultationSectionData'
import { createAnswers } from '@qv/common-consultation/sections/createAnswers'
import type { ConsultationServiceError } from '@qv/common-consultation/service/ConsultationServiceError'
import type { SavedRecord } from '@qv/common-consultation/service/readRecord'
import { Logger } from '@qv/services/logging/Logger'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { keepSaved } from '../state/keepSaved'
import {
  ActionKind,
  type SkinAction,
  type SkinProfile,
  type SkinSectionData,
} from '../state/skinState'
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

/**
 * The answers before somebody has changed them, as text, until that is saved or given up. It outlives their
 * page: whatever leads away from it, the changed answers are still there when the section opens again.
 */
export const formerAnswers = new Map<SkinSection, string>()
forgetWithPerson(() => formerAnswers.clear())

/** The answers are again as they were. */
export function giveUpChanges(name: SkinSection) {
  const former = formerAnswers.get(name)
  if (former === undefined) return
  formerAnswers.delete(name)
  holdAnswers(name, JSON.parse(former))
}

function fail(error: ConsultationServiceError) {
  const message = 'Skin Consultation MainList has encountered an Error '
  Logger.error(message, 'index', error.statusCode, error)
  skinDispatch({ type: ActionKind.serviceError, payload: error })
}

const keepProfile = (payload: SkinProfile) =>
  skinAnswers.renew(() => skinDispatch({ type: ActionKind.skinProfileData, payload }))
const keepGoals = (payload: SkinSectionData) =>
  skinAnswers.renew(() => skinDispatch({ type: ActionKind.skinFocusAreas, payload }))

export const skinRecords: Record<'profile' | 'goals', SavedRecord> = {
  profile: {
    apiName: 'getSkinProfile',
    held: () => useSkinStore.getState().skinProfileData,
    keep: keepProfile,
    clear: () => keepProfile({}),
    fail,
  },
  goals: {
    apiName: 'getSkinMyGoals',
    held: () => useSkinStore.getState().skinFocusAreas,
    keep: answer => keepGoals(answer as SkinSectionData),
    clear: () => keepGoals({}),
    fail,
  },
}

/** Takes the answers of a section from what is saved, and saves them. */
export const skinAnswers = createAnswers(Object.keys(skinSections) as SkinSection[], {
  read(name) {
    const { apiName, answers, failure } = skinSections[name]
    const state = useSkinStore.getState()
    return {
      apiName,
      record: skinRecords[name === 'goals' ? 'goals' : 'profile'],
      answers: state[answers],
      saved: savedAnswers(state, name),
      failure: state[failure],
      isChanged: formerAnswers.has(name),
      isOneAnswer: name === 'goals',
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
