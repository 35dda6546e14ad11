import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useReturns } from '@qv/services/useReturns'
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
  /** The service has nothing of them, or nothing any more. */
  clear: () => void
  fail: (error: ConsultationServiceError) => void
}

async function load(
  record: SavedRecord,
  sapId: string,
  isLatest: () => boolean,
  isQuiet: boolean,
): Promise<void> {
  const before = record.held()
  const outcome = await askService({ apiName: record.apiName, urlParam: { sapId } })
  if (!isLatest() || outcome.status === 'left') return
  // The answer may lack what was saved while it was on its way.
  if (record.held() !== before) return load(record, sapId, isLatest, isQuiet)
  if (outcome.status === 'answered') return record.keep(outcome.answer)
  const hasNothing = outcome.error.statusCode === 404
  if (hasNothing) record.clear()
  if (hasNothing || !isQuiet) record.fail(outcome.error)
}

/**
 * Asks for what is saved of the signed-in person whenever the page comes into view, and is busy until
 * all of it has come or failed. It asks again, unseen, when they return to the app: another phone may
 * have changed it. `begin` is called before a page is busy, and `follow` gets what ends with the answers.
 * All three must be stable.
 */
export function useSavedRecords(
  records: readonly SavedRecord[],
  begin: () => void,
  follow: (reading: Promise<unknown>) => void,
) {
  const sapId = useAuthStore(s => s.user?.user_profile?.sapId)
  const person = usePersonKey()
  const [loadedFor, setLoadedFor] = useState<string>()
  const latest = useRef(0)

  const ask = useCallback(
    async (isQuiet: boolean) => {
      if (!sapId) return
      const turn = ++latest.current
      const isLatest = () => turn === latest.current
      if (!isQuiet) {
        setLoadedFor(undefined)
        begin()
      }
      const reading = Promise.all(records.map(record => load(record, sapId, isLatest, isQuiet)))
      follow(reading)
      await reading
      if (isLatest()) setLoadedFor(person)
    },
    [records, begin, follow, sapId, person],
  )
  const refresh = useCallback(() => void ask(false), [ask])
  useFocusEffect(refresh)
  useReturns(() => void ask(loadedFor === person))

  return { isBusy: !sapId || loadedFor !== person, refresh }
}
