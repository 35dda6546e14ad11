import { QueryClient, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { PageState } from '../content/PageState'
import { inTime } from '../inTime'
import { getLocalization, LocalizationFormat, useLocalization } from '../localization/localization'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { useAuthStore } from '../signIn/authStore'
import { currentSession, forgetWithPerson } from '../signIn/session'

/** Long enough to renew a sign-in first, and for the request after it. */
const patienceMs = 20_000

/** What opens within this time of an answer does not ask again. */
const freshMs = 5000

/** Makes the changed answer of the held one; undefined where there is none to change. */
type Change<T> = (held: T | undefined) => T | undefined

export type Answer<T> = PageState<T> & {
  /**
   * After a save: shows what the service holds now, on every screen that asks the same. An answer
   * that was on its way meanwhile is older, and gets the change too.
   */
  keep: (change: Change<T>) => void
}

let client: QueryClient | undefined
const getClient = () => {
  client ??= new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: freshMs,
        retry: false,
        refetchOnWindowFocus: false,
        refetchOnReconnect: false,
        // Without a network a question fails, and does not wait for one.
        networkMode: 'always',
        // An answer that says the same as the former is news, too.
        structuralSharing: false,
      },
    },
  })
  return client
}

/** For each question on its way, what was saved since it was asked. */
const savedSince = new Map<string, Change<unknown>[]>()

let sessions = 0
forgetWithPerson(() => {
  sessions += 1
  client?.clear()
})

type Options = {
  /** `ask` tells the log of its failures itself. */
  isLogged?: boolean
}

/**
 * What a service says, asked when a screen opens, and held for the person who asked, in their
 * language. `question` names it, with all that the answer depends on, as in `order ${id}`. Nothing
 * is asked while `ask` is missing. What was there stays when asking again fails.
 */
export function useService<T extends NonNullable<unknown>>(
  question: string,
  ask: (() => Promise<T>) | undefined,
  { isLogged = false }: Options = {},
): Answer<T> {
  useLocalization()
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const person = useAuthStore(s => s.user?.person_id ?? s.user?.user_profile?.sapId)
  const { isCurrent, whileSignedIn } = currentSession()
  const queryKey = [sessions, person, locale, question]
  const name = JSON.stringify(queryKey)

  async function queryFn() {
    const saved: Change<unknown>[] = []
    savedSince.set(name, saved)
    try {
      const answer = await whileSignedIn(inTime((ask as () => Promise<T>)(), patienceMs))
      return saved.reduce<unknown>((held, change) => change(held) ?? held, answer) as T
    } catch (error) {
      if (!isLogged && isCurrent())
        Logger.warn(`No answer about the ${question}`, { error: describeError(error) })
      throw error
    } finally {
      savedSince.delete(name)
    }
  }
  const { data, isError, refetch } = useQuery(
    { queryKey, queryFn, enabled: ask !== undefined },
    getClient(),
  )

  const [refreshed, setRefreshed] = useState<string>()
  const reloading = refreshed === name
  const refresh = () => {
    if (!ask) return
    setRefreshed(name)
    // A request that is on its way already is not sent again.
    void refetch({ cancelRefetch: false }).finally(() => setRefreshed(undefined))
  }
  const keep = (change: Change<T>) => {
    if (!isCurrent()) return
    savedSince.get(name)?.push(change as Change<unknown>)
    getClient().setQueryData<T>(queryKey, change)
  }

  if (data !== undefined) return { status: 'ready', page: data, reloading, refresh, keep }
  // Who tries again keeps the failure in view until something else can be shown.
  if (isError || reloading) return { status: 'failed', reloading, refresh, keep }
  return { status: 'loading', keep }
}
