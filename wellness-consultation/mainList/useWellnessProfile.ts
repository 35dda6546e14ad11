import { Utils } from '@qv/common-consultation/service/Utils'
import { useSavedRecords } from '@qv/common-consultation/service/useSavedRecords'
import type { PageState } from '@qv/services/content/PageState'
import { wellnessRecord } from '../sections/wellnessAnswers'
import { ActionKind, type WellnessProfile } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'

const records = [wellnessRecord]
const begin = () => wellnessDispatch({ type: ActionKind.resetError, payload: false })

/**
 * What is saved of the signed-in person, asked for whenever the page comes into view. Nobody else's
 * is kept, so for a visitor it stays on its way.
 */
export function useWellnessProfile(): PageState<WellnessProfile> {
  const { isBusy, refresh } = useSavedRecords(records, begin)
  const profile = useWellnessStore(s => s.wellnessProfileData)
  const error = useWellnessStore(s => s.serviceError)
  if (isBusy) return { status: 'loading' }
  // Who has none yet begins with an empty one.
  const isMissing = error.isAxiosError && error.statusCode !== 404 && Utils.isEmpty(profile)
  if (isMissing) return { status: 'failed', reloading: false, refresh }
  return { status: 'ready', page: profile, reloading: false, refresh }
}
