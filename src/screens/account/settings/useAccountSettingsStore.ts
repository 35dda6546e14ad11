import { describeError } from '@qv/services/logging/describeError'
import { useCallback, useRef, useState } from 'react'
import type { AccountData } from './readAccountData'

type Request = { isLoading: boolean; error: Error | null }

/** The account data of the signed-in person. Whoever uses it has a copy of its own. */
export function useAccountSettingsStore() {
  const [accountData, setData] = useState<AccountData>()
  const [{ isLoading, error }, setRequest] = useState<Request>({ isLoading: false, error: null })
  const latest = useRef<object>(undefined)

  const setAccountData = useCallback((data: AccountData | undefined) => {
    // An answer on its way may be about the person who was signed in before.
    latest.current = undefined
    setData(data)
    setRequest(held => (held.isLoading ? { isLoading: false, error: null } : held))
  }, [])

  /** Never rejects; a failure is kept as `error`. */
  const requestAccountData = useCallback(async () => {
    const request = {}
    latest.current = request
    setRequest({ isLoading: true, error: null })
    try {
      // The app's root uses this hook too, and its start shall not wait for the account's code.
      const { readAccountData } = await import('./readAccountData')
      const data = await readAccountData()
      if (latest.current !== request) return
      setData(data)
      setRequest({ isLoading: false, error: null })
    } catch (cause) {
      const { message } = describeError(cause)
      console.error('PELTO::AccountSettings::requestAccountData error: ', message)
      if (latest.current !== request) return
      setRequest({ isLoading: false, error: new Error(message, { cause }) })
    }
  }, [])

  /** The same unseen, for what is there already; a failure changes nothing. */
  async function readAgain() {
    if (!accountData || isLoading) return
    const request = {}
    latest.current = request
    const { readAccountData } = await import('./readAccountData')
    const data = await readAccountData(accountData).catch(() => accountData)
    if (latest.current === request) setData(data)
  }

  return { accountData, isLoading, error, requestAccountData, readAgain, setAccountData }
}
