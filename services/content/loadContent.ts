import type { ApolloClient, DocumentNode } from '@apollo/client'
import { cmsClient } from '../cms/cmsClient'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import type { ContentQuery } from './contentQuery'
import { readEntries } from './readEntries'

const fetchPolicies = {
  'cache, then network': 'network-only',
  'cache first': 'cache-first',
  network: 'no-cache',
} as const

/** Content for a store or a service, in the current language; rejects when it does not come. */
export async function loadContent<Collections, Variables = object>(
  query: ContentQuery<Collections, Variables>,
  variables?: Variables,
  client: ApolloClient = cmsClient,
) {
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const { data } = await client.query({
    query: query.document,
    variables: { locale, ...variables } as { locale: string } & Variables,
    fetchPolicy: fetchPolicies[query.policy],
  })
  const content = data && readEntries<Collections>(data, query)
  if (!content) throw new Error('The CMS has no entry for a query that needs one')
  return content
}

/** By document: the locale in which its answer was asked for, until a screen has used it. */
const preloaded = new Map<DocumentNode, string>()

/** Asks for the texts of something that will show soon. It asks again by itself if this fails. */
export function preloadContent<Collections>({ document }: ContentQuery<Collections>) {
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  preloaded.set(document, locale)
  cmsClient.query({ query: document, variables: { locale } }).catch(() => {})
}

/** True for the first screen that shows what was just preloaded: it need not ask again. */
export function wasPreloaded(document: DocumentNode, locale: string) {
  const isFresh = preloaded.get(document) === locale
  preloaded.delete(document)
  return isFresh
}
