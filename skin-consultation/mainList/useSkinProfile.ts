import {
  type ConsultationServiceError,
  toServiceError,
} from '@qv/common-consultation/service/ConsultationServiceError'
import { type SavedRecord, useSavedRecords } from '@qv/common-consultation/service/useSavedRecords'
import type { PageState } from '@qv/services/content/PageState'
import { Logger } from '@qv/services/logging/Logger'
import { skinAnswers } from '../sections/skinAnswers'
import { ActionKind, type SkinProfile, type SkinSectionData } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'

function fail(error: ConsultationServiceError) {
  const message = 'Skin Consultation MainList has encountered an Error '
  Logger.error(message, 'index', error.statusCode, error)
  skinDispatch({ type: ActionKind.serviceError, payload: error })
}

/** Who has nothing yet gets a 404. An empty answer says nothing, and must not look like that. */
const keepWith =
  <Answer>(keep: (answer: Answer) => void) =>
  (answer: object) =>
    Utils.isEmpty(answer) ? fail(toServiceError()) : keep(answer as Answer)

const keepProfile = (payload: SkinProfile) =>
  skinAnswers.renew(() => skinDispatch({ type: ActionKind.skinProfileData, payload }))
const keepGoals = (payload: SkinSectionData) =>
  skinAnswers.renew(() => skinDispatch({ type: ActionKind.skinFocusAreas, payload }))

const records: SavedRecord[] = [
  {
    apiName: 'getSkinProfile',
    held: () => useSkinStore.getState().skinProfileData,
    keep: keepWith(keepProfile),
    clear: () => keepProfile({}),
    fail,
  },
  {
    apiName: 'getSkinMyGoals',
    held: () => useSkinStore.getState().skinFocusAreas,
    keep: keepWith(keepGoals),
    clear: () => keepGoals({}),
    fail,
  },
]
const begin = () => skinDispatch({ type: ActionKind.resetError })

/** What is saved of the signed-in person, asked for whenever the page comes into view. */
export function useSkinProfile(): PageState<SkinProfile> {
  const { isBusy, refresh } = useSavedRecords(records, begin, skinAnswers.waitFor)
  const profile = useSkinStore(s => s.skinProfileData)
  const goals = useSkinStore(s => s.skinFocusAreas)
  const error = useSkinStore(s => s.serviceError)
  if (isBusy) return { status: 'loading' }
  const isNew = error.isAxiosError && error.statusCode === 404
  if ((Utils.isEmpty(profile) || Utils.isEmpty(goals)) && !isNew)
    return { status: 'failed', reloading: false, refresh }
  return { status: 'ready', page: profile, reloading: false, refresh }
}
