import { CombinedGraphQLErrors, type FetchPolicy, NetworkStatus } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useEffect, useMemo, useRef, useState } from 'react'
import { isAnythingInHand } from '../inHand'
import { getLocalization, LocalizationFormat, useLocalization } from '../localization/localization'
import { Logger } from '../logging/Logger'
import type { ContentQuery, Entry } from './contentQuery'
import { wasPreloaded } from './loadContent'
import type { PageState } from './PageState'
import { type Entries, type FirstEntries, readEntries } from './readEntries'

/** The first entry of the collection `result`, which most pages have alone. */
type Page<Collections> = Collections extends { result: infer Item } ? Entry<Item> : undefined

export type Content<Collections> = PageState<
  Page<Collections>,
  {
    /** The first entry of each collection */
    entries: FirstEntries<Collections>
    all: Entries<Collections>
  }
>

const policies = {
  'cache, then network': 'cache-and-network',
  'cache first': 'cache-first',
  network: 'network-only',
} as const satisfies Record<string, FetchPolicy | 'cache-and-network'>

/** The code that the CMS put into its first error. */
function errorCodeOf(error: unknown): string | undefined {
  if (!CombinedGraphQLErrors.is(error)) return
  const { errors } = (error.errors[0]?.extensions ?? {}) as { errors?: { code?: string }[] }
  return errors?.[0]?.code
}

/**
 * What the CMS has for a screen, in the current language. Texts that are there stay when asking
 * again fails.
 */
export function useContent<Collections, Variables = object>(
  query: ContentQuery<Collections, Variables>,
  screen: string,
  variables?: Variables,
): Content<Collections> {
  useLocalization()
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const [fetchPolicy] = useState(() =>
    wasPreloaded(query.document, locale) ? 'cache-first' : policies[query.policy],
  )
  const asked = { locale, ...variables } as { locale: string } & Variables
  const { data, previousData, loading, networkStatus, error, refetch } = useQuery(query.document, {
    variables: asked,
    fetchPolicy,
    notifyOnNetworkStatusChange: true,
  })

  useEffect(() => {
    if (error) {
      Logger.error('GraphQL hit to Contentstack has encountered an error:', screen, error)
    }
  }, [error, screen])

  // Held here too, because a failure takes them from the query's result.
  const key = JSON.stringify(asked)
  const inAnyLanguage = JSON.stringify(variables)
  const held = useRef<{ key: string; inAnyLanguage: string | undefined; answer: object }>(undefined)
  if (data) held.current = { key, inAnyLanguage, answer: data }
  const lastError = useRef<unknown>(undefined)
  if (!loading) lastError.current = error

  // The texts of another language stay only until the new ones have come or failed, and longer where
  // a page would go with what somebody has typed there.
  const isHeld =
    held.current?.key === key ||
    (!loading && held.current?.inAnyLanguage === inAnyLanguage && isAnythingInHand())
  const answer = (isHeld && held.current?.answer) || (loading ? previousData : undefined)
  const content = useMemo(
    () => (answer ? readEntries<Collections>(answer, query) : undefined),
    [answer, query],
  )
  // A further failure comes back as `error`.
  const refresh = () => void refetch().catch(() => {})
  const isRefreshed = networkStatus === NetworkStatus.refetch
  if (content) {
    const reloading = isRefreshed || networkStatus === NetworkStatus.setVariables
    const { first, all } = content
    const page = (first as { result?: unknown }).result as Page<Collections>
    return { status: 'ready', page, entries: first, all, reloading, refresh }
  }
  // Who tries again keeps the failure in view until something else can be shown.
  if (loading && !isRefreshed) return { status: 'loading' }
  const errorCode = errorCodeOf(lastError.current)
  return { status: 'failed', errorCode, reloading: isRefreshed, refresh }
}
