/*
 * Runs the content hook, the loader and the reading of entries against a real Apollo client, whose
 * link answers from a plain record of entries by locale. Tests choose the answer through that
 * record or by changing the language, then wait for the state that the hook settles in. The
 * localization is shared by the whole file, so it is set anew before each test.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { from } from 'rxjs'
import { takeInHand } from '../inHand'
import { setLocalization } from '../localization/localization'
import { documentQuery } from './contentQuery'
import { loadContent } from './loadContent'
import { type Picture, pictureSource } from './picture'
import { readEntries } from './readEntries'
import { useContent } from './useContent'

type Page = { title: string; pictureConnection: Picture; rows: { label: string }[] }

const document = gql`
  query page($locale: String!) {
    result: all_page(locale: $locale) {
      items { title pictureConnection { edges { node { url } } } rows { label } }
    }
  }
`
const pageQuery = documentQuery<{ result: Page }>(document)

type Fields = { [Name in keyof Page]?: unknown }
/** As the CMS writes it: every field is there, and may be null. */
const entry = (fields: Fields) => ({ title: null, pictureConnection: null, rows: null, ...fields })

/** The entries by locale; without any the CMS cannot be reached. */
function playCms(entries: Record<string, Fields[] | undefined>) {
  // The record is read at each request, so a test that changes it changes the next answer. An
  // absent locale rejects like a lost connection, while an empty list is a proper answer without
  // an entry.
  const answer = async (locale: string) => {
    const items = entries[locale]
    if (!items) throw new Error('No connection')
    return { data: { result: { items: items.map(entry) } } }
  }
  const link = new ApolloLink(({ variables }) => from(answer(variables.locale)))
  // A cache of its own for each client keeps one test's texts out of the next.
  return new ApolloClient({ cache: new InMemoryCache(), link })
}

function openPage(client: ApolloClient) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  return renderHook(() => useContent(pageQuery, 'Page'), { wrapper }).result
}

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // Some tests end in another language; this brings back the locale `US-en`, under which most of
  // them keep their entries.
  await setLocalization('US', 'en')
})
afterEach(() => jest.restoreAllMocks())

test('a page comes without what its editors have left empty', async () => {
  const edges = [{ node: null }]
  const page = openPage(
    playCms({ 'US-en': [{ pictureConnection: { edges }, rows: [null, { label: null }] }] }),
  )
  await waitFor(() => expect(page.current.status).toBe('ready'))
  // The null title is gone and the null row has left its list, but the row whose label is null
  // stays as an empty object. An edge with a null node stays likewise, so `pictureSource` finds no
  // url there.
  expect(page.current.page).toEqual({ pictureConnection: { edges: [{}] }, rows: [{}] })
  expect(pictureSource(page.current.page?.pictureConnection)).toBeUndefined()
})

test('a page without an entry fails, unless it can stand without', async () => {
  const client = playCms({ 'US-en': [] })
  const page = openPage(client)
  await waitFor(() => expect(page.current.status).toBe('failed'))
  await expect(loadContent(pageQuery, {}, client)).rejects.toThrow('no entry')
  // With nothing needed, the empty collection passes and its first entry becomes an empty object
  // instead of a rejection.
  const anyPage = documentQuery<{ result: Page }>(document, { missing: 'is empty' })
  expect((await loadContent(anyPage, {}, client)).first).toEqual({ result: {} })
})

test.each([
  [['pages'], false],
  [['texts'], true],
])('a page that needs %s is there without the other: %s', (needs, isThere) => {
  // Only `texts` has an entry. Needing `pages` makes the whole answer undefined; needing `texts`
  // lets `pages` through as an empty object.
  const answer = { pages: { items: [] }, texts: { items: [{ title: 'Hello' }] } }
  const content = readEntries<{ pages: Page; texts: Page }>(answer, { missing: 'fails', needs })
  expect(content?.first).toEqual(isThere ? { pages: {}, texts: { title: 'Hello' } } : undefined)
})

test('texts stay when asking for them again fails', async () => {
  const entries: Parameters<typeof playCms>[0] = { 'US-en': [{ title: 'Hello' }] }
  const page = openPage(playCms(entries))
  await waitFor(() => expect(page.current.page?.title).toBe('Hello'))
  const refresh = () => act(async () => page.current.status !== 'loading' && page.current.refresh())

  entries['US-en'] = undefined
  await refresh()
  // The hook is ready before the refresh too, so the title below is what shows that the failure
  // took nothing away. It survives because the held answer has the same locale and variables as
  // the question that failed.
  await waitFor(() => expect(page.current).toMatchObject({ status: 'ready', reloading: false }))
  expect(page.current.page?.title).toBe('Hello')

  entries['US-en'] = [{ title: 'Hello again' }]
  await refresh()
  await waitFor(() => expect(page.current.page?.title).toBe('Hello again'))
})

test('another language takes the place of the former, which no failure brings back', async () => {
  const page = openPage(playCms({ 'US-en': [{ title: 'Hello' }], 'MX-es': [{ title: 'Hola' }] }))
  await waitFor(() => expect(page.current.page?.title).toBe('Hello'))
  await act(() => setLocalization('MX', 'es'))
  await waitFor(() => expect(page.current.page?.title).toBe('Hola'))
  // There are no entries for this locale, so the request fails. The Spanish answer is held under
  // another key and nothing is in hand, hence it may not stand in.
  await act(() => setLocalization('DE', 'de'))
  await waitFor(() => expect(page.current.status).toBe('failed'))
})

test('a page stays in the former language for as long as somebody has something in hand', async () => {
  const page = openPage(playCms({ 'US-en': [{ title: 'Hello' }] }))
  await waitFor(() => expect(page.current.page?.title).toBe('Hello'))
  const putDown = takeInHand()
  await act(() => setLocalization('DE', 'de'))
  // During loading the former texts count as reloading; ready without reloading therefore means
  // that the German request has already failed.
  await waitFor(() => expect(page.current).toMatchObject({ status: 'ready', reloading: false }))
  expect(page.current.page?.title).toBe('Hello')

  putDown()
  // Whether something is in hand is looked up during rendering, so the refresh serves to render
  // the hook again, and its failure then has no texts to fall back on.
  await act(async () => page.current.status === 'ready' && page.current.refresh())
  await waitFor(() => expect(page.current.status).toBe('failed'))
})
