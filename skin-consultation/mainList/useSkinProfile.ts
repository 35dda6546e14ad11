/*
 * Turns the skin store and the state of its requests into one page state: loading, failed or
 * ready. The requests fill the store, and the profile handed out is read from there.
 */
import { useSavedRecords } from '@qv/common-consultation/service/useSavedRecords'
import type { PageState } from '@qv/services/content/PageState'
import { skinRecords } from '../sections/skinAnswers'
import { ActionKind, type SkinProfile } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'

const records = Object.values(skinRecords)
const begin = () => skinDispatch({ type: ActionKind.resetError })

/** What is saved of the signed-in person, asked for whenever the page comes into view. */
export function useSkinProfile(): PageState<SkinProfile> {
  const { isBusy, refresh } = useSavedRecords(records, begin)
  const profile = useSkinStore(s => s.skinProfileData)
  const goals = useSkinStore(s => s.skinFocusAreas)
  const error = useSkinStore(s => s.serviceError)
  if (isBusy) return { status: 'loading' }
  // A 404 means that nothing is saved yet, so empty data is right for a new person. With any other
  // outcome, an empty profile or empty goals count as a failure that can be tried again.
  const isNew = error.isAxiosError && error.statusCode === 404
  if ((Utils.isEmpty(profile) || Utils.isEmpty(goals)) && !isNew)
    return { status: 'failed', reloading: false, refresh }
  return { status: 'ready', page: profile, reloading: false, refresh }
}
