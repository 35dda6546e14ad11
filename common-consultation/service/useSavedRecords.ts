import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { askService } from './askService'
import type { ConsultationServiceError } from './ConsultationServiceError'
import type { ApiName } from './getServiceConfig'

/** How a consultation keeps what its service holds of a person */
export type SavedRecord = {
  apiName: ApiName
  /** What is kept of it by now */
  held: () => unknown
  keep: (answer: object) => void
  fail: (error: ConsultationServiceError) => void
}

async function load(record: SavedRecord, sapId: string, isLatest: () => boolean): Promise<void> {
  const before = record.held()
  const outcome = await askService({ apiName: record.apiName, urlParam: { sapId } })
  if (!isLatest() || outcome.status === 'left') return
  // The answer may lack what was saved while it was on its way.
  if (record.held() !== before) return load(record, sapId, isLatest)
  if (outcome.status === 'failed') record.fail(outcome.error)
  else record.keep(outcome.answer)
}

/**
 * Asks for what is saved of the signed-in person whenever the page comes into view, and is busy until
 * all of it has come or failed. `records` and `begin`, which is called first, must be stable.
 */
export function useSavedRecords(records: readonly SavedRecord[], begin: () => void) {
  const sapId = useAuthStore(s => s.user?.user_profile?.sapId)
  const person = usePersonKey()
  const [loadedFor, setLoadedFor] = useState<string>()
  const latest = useRef(0)

  const refresh = useCallback(async () => {
    if (!sapId) return
    const turn = ++latest.current
    const isLatest = () => turn === latest.current
    setLoadedFor(undefined)
    begin()
    await Promise.all(records.map(record => load(record, sapId, isLatest)))
    if (isLatest()) setLoadedFor(person)
  }, [records, begin, sapId, person])
  useFocusEffect(useCallback(() => void refresh(), [refresh]))

  return { isBusy: !sapId || loadedFor !== person, refresh: () => void refresh() }
}
