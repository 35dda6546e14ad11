import { CombinedGraphQLErrors, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { useEffect } from 'react'

/** A query of one content type, under the name `result`. */
export type PageQuery<Item> = TypedDocumentNode<{ result: { items: Item[] } }, { locale: string }>

export type PageContent<Item> =
  | { status: 'loading' }
  /** The CMS names its errors by a code. An empty answer, which has no entry, has none. */
  | { status: 'failed'; errorCode?: string; isEmpty?: boolean; refresh: () => void }
  /** While it reloads, the former texts stay. */
  | { status: 'ready'; item: Item; reloading: boolean; refresh: () => void }

/** The code that the CMS put into its first error. */
function errorCodeOf(error: unknown): string | undefined {
  if (!CombinedGraphQLErrors.is(error)) return
  const { errors } = (error.errors[0]?.extensions ?? {}) as { errors?: { code?: string }[] }
  return errors?.[0]?.code
}

/** What a screen shows: the first entry of its content type, in the current language. */
export function usePageContent<Item>(query: PageQuery<Item>, screen: string): PageContent<Item> {
  useLocalization()
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const { data, previousData, loading, error, refetch } = useQuery(query, { variables: { locale } })

  useEffect(() => {
    if (error) {
      Logger.error('GraphQL hit to Contentstack has encountered an error:', screen, error)
    }
  }, [error, screen])

  // A further failure comes back as `error`.
  const refresh = () => void refetch().catch(() => {})
  const item = (data ?? (loading ? previousData : undefined))?.result?.items?.[0]
  if (item && !error) return { status: 'ready', item, reloading: loading, refresh }
  if (loading) return { status: 'loading' }
  const isEmpty = (data ?? previousData)?.result?.items?.length === 0
  return { status: 'failed', errorCode: errorCodeOf(error), isEmpty, refresh }
}
