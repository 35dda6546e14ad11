import { useAuthStore } from '@qv/services/signIn/authStore'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { AccountBackend, AccountRecord } from './accountBackends'

type Field = keyof AccountRecord

/** What the back-end holds, as far as it has told or taken it. */
export function useAccountRecord(backend: AccountBackend) {
  const user = useAuthStore(s => s.user)
  const [record, setRecord] = useState<Partial<AccountRecord>>({})
  const [status, setStatus] = useState<'reading' | 'failed' | 'ready'>('reading')
  /** While the account is being read: the fields saved since, of which the answer is older. */
  const savedMeanwhile = useRef<Set<Field>>(undefined)

  const read = useCallback(async () => {
    // An answer on its way would only come later.
    if (savedMeanwhile.current) return
    const saved = new Set<Field>()
    savedMeanwhile.current = saved
    setStatus('reading')
    const isComplete = await backend.read(part => {
      const news = Object.entries(part).filter(([field]) => !saved.has(field as Field))
      setRecord(held => ({ ...held, ...Object.fromEntries(news) }))
    })
    savedMeanwhile.current = undefined
    setStatus(isComplete ? 'ready' : 'failed')
  }, [backend])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new user record means that the account may have changed
  useEffect(() => void read(), [read, user])

  function keep(part: Partial<AccountRecord>) {
    for (const field of Object.keys(part)) savedMeanwhile.current?.add(field as Field)
    setRecord(held => ({ ...held, ...part }))
  }

  return { record, status, read, keep }
}
