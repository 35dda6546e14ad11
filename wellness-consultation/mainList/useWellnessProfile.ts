import { askService } from '@qv/common-consultation'
import { Utils } from '@qv/common-consultation/service/Utils'
import type { PageState } from '@qv/services/content/PageState'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { ActionKind, type WellnessProfile } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'

/**
 * What is saved of the signed-in person, asked for whenever the page comes into view. Nobody else's
 * is kept, so for a visitor it stays on its way.
 */
export function useWellnessProfile(): PageState<WellnessProfile> {
  const sapId = useAuthStore(s => s.user?.user_profile?.sapId)
  const person = usePersonKey()
  const profile = useWellnessStore(s => s.wellnessProfileData)
  const error = useWellnessStore(s => s.serviceError)
  const [loadedFor, setLoadedFor] = useState<string>()
  const latest = useRef(0)

  const load = useCallback(async () => {
    if (!sapId) return
    const turn = ++latest.current
    setLoadedFor(undefined)
    wellnessDispatch({ type: ActionKind.resetError, payload: false })
    const held = useWellnessStore.getState().wellnessProfileData
    const outcome = await askService<WellnessProfile>({
      apiName: 'getWellnessProfile',
      urlParam: { sapId },
    })
    if (turn !== latest.current || outcome.status === 'left') return
    // The answer may lack what was saved while it was on its way.
    if (useWellnessStore.getState().wellnessProfileData !== held) return load()
    wellnessDispatch(
      outcome.status === 'failed'
        ? { type: ActionKind.serviceError, payload: outcome.error }
        : { type: ActionKind.wellnessProfileData, payload: outcome.answer },
    )
    setLoadedFor(person)
  }, [sapId, person])
  useFocusEffect(useCallback(() => void load(), [load]))

  const refresh = () => void load()
  if (!sapId || loadedFor !== person) return { status: 'loading' }
  // Who has none yet begins with an empty one.
  const isMissing = error.isAxiosError && error.statusCode !== 404 && Utils.isEmpty(profile)
  if (isMissing) return { status: 'failed', reloading: false, refresh }
  return { status: 'ready', page: profile, reloading: false, refresh }
}
