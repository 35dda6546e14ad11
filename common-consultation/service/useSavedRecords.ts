import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useReturns } from '@qv/services/useReturns'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { hasNothing, readRecord, type SavedRecord } from './readRecord'

/**
 * Asks for what is saved of the signed-in person whenever the page comes into view, and is busy until
 * all of it has come or failed. It asks again, unseen, when they return to the app: another phone may
 * have changed it. `begin` takes an earlier failure back. Both must be stable.
 */
export function useSavedRecords(records: readonly SavedRecord[], begin: () => void) {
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
      const errors = await Promise.all(records.map(record => readRecord(record, sapId, isLatest)))
      if (!isLatest()) return
      if (isQuiet) {
        if (errors.some(error => error && !hasNothing(error))) return
        begin()
      }
      records.forEach((record, index) => {
        const error = errors[index]
        if (error) record.fail(error)
      })
      setLoadedFor(person)
    },
    [records, begin, sapId, person],
  )
  const refresh = useCallback(() => void ask(false), [ask])
  useFocusEffect(refresh)
  useReturns(() => void ask(loadedFor === person))

  return { isBusy: !sapId || loadedFor !== person, refresh }
}
