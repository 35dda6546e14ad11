/*
 * Plays the product search through its rendered page, with the search service replaced by a link
 * that answers nothing by itself. Each question is parked in waiting under its term, and a test
 * settles it through answer whenever it likes, which makes late, failed and swapped answers easy
 * to stage. The helpers type, press and submit inside act, so state has settled before the next
 * expectation. Client, storage and sign-in state are shared by the tests, and beforeEach resets
 * the latter two before person A signs in.
 */
import { ApolloLink } from '@apollo/client'
import type { SearchSuggestions } from '@qv/dralm-api/search/searchRecords'
import { backKey } from '@qv/platform/backKey'
import { storage } from '@qv/platform/storage'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { isAnythingInHand } from '@qv/services/inHand'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { Subject } from 'rxjs'
import { ProductSearch } from './ProductSearch'

const market = { market: 'DE', language: 'de' }
/**
 * Without the cache a term asked twice reaches the link twice. Otherwise an answer from one test
 * could turn up in the next, as they share this client.
 */
const client = createProductClient('https://search', { query: { fetchPolicy: 'no-cache' } })

/** The questions to the search service that wait for their answers, by their terms */
const waiting = new Map<string, Subject<ApolloLink.Result>>()
client.setLink(
  new ApolloLink(({ variables }) => {
    // The subject emits nothing until answer is called. A second question with the same term takes
    // the place of the first in the map.
    const answer = new Subject<ApolloLink.Result>()
    waiting.set(variables.searchTerm, answer)
    return answer
  }),
)

/**
 * Settles the question for a term: with suggestions it succeeds, without them it fails. A term
 * that was never asked is passed over silently, so a slip in the term shows only in a later
 * expectation.
 */
const answer = (term: string, suggested?: Partial<SearchSuggestions>) =>
  act(async () => {
    const question = waiting.get(term)
    if (!suggested) return question?.error(new Error('Out of order'))
    question?.next({ data: { productSuggestionV2: suggested } })
    question?.complete()
  })

const searched = jest.fn()
const opened = jest.fn()
const cancelled = jest.fn()
/** Whether the lists have the page to themselves */
let isFocus = false

const open = async () => {
  render(
    <ProductSearch
      maraltConfig={market}
      graphQlClient={client}
      onSearchCompleted={searched}
      onSearchCancelBtnClick={cancelled}
      onSuggestionClick={opened}
      setIsFocus={now => {
        isFocus = now
      }}
    />,
  )
  // The stored terms are read asynchronously after mounting. This empty act lets that finish
  // before a test goes on.
  await act(async () => {})
}

const field = () => screen.getByRole<HTMLInputElement>('searchbox', { name: 'Search for products' })
const type = (text: string) =>
  act(async () => void fireEvent.input(field(), { target: { value: text } }))
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })))
const submit = () => act(async () => void fireEvent.keyDown(field(), { key: 'Enter' }))

const stored = () => storage.getItem('recentSearchKeyword')
const keep = (terms: string[]) => storage.setItem('recentSearchKeyword', JSON.stringify(terms))

const signOut = () =>
  act(async () => {
    // With no user the recent searches turn to the visitors' key and leave those of the person
    // untouched.
    useAuthStore.setState({ getUser: async () => undefined })
    await endSession()
  })

/** Whoever was there before has signed out. */
async function signIn(person_id: string) {
  await act(async () => {
    await endSession()
    const user = { person_id }
    // The recent searches ask getUser who is there, so it has to name the same person as user
    // does.
    useAuthStore.setState({ isAuthenticated: true, user, getUser: async () => user })
  })
}

beforeEach(async () => {
  bench.reset()
  localStorage.clear()
  waiting.clear()
  isFocus = false
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockImplementation(() => {})
  // The second argument replaces the whole state instead of merging into it, so the getUser of the
  // test before is gone.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  await signIn('A')
})
afterEach(() => jest.restoreAllMocks())

test('suggests what fits the last term, in whatever order the answers come', async () => {
  await open()
  await type('se')
  await type('ser')
  screen.getByRole('progressbar')
  await answer('ser', {
    suggestion: ['Glow serum', 'serum'],
    skuProps: [{ sku: '0100' }],
    didYouMean: ['sun'],
  })
  // This answer comes after the one for the longer term. The effect for "se" was cleaned up when
  // "ser" was asked, so its result is dropped.
  await answer('se', { suggestion: ['seeds'] })
  expect(screen.queryByText('seeds')).toBeNull()

  // Suggestions and skuProps pair up by position: the first has a product to open, the second has
  // none and starts a search.
  await press('Glow serum')
  expect(opened).toHaveBeenCalledWith('0100')
  await press('serum')
  expect(searched.mock.calls).toEqual([['serum']])
  expect(field().value).toBe('serum')
  expect(isFocus).toBe(false)
})

test('suggests no size for a number before its own answer', async () => {
  await open()
  await type('011106')
  await type('0111060')
  await answer('0111060', { suggestion: ['Serum'], skuProps: [{ sku: '01110601' }] })
  screen.getByRole('button', { name: 'Serum' })
  // Three digits in a row make the former suggestions outdated as soon as the term changes.
  // Otherwise this press could still open 01110601, another size.
  await type('01110602')
  expect(screen.queryByRole('button', { name: 'Serum' })).toBeNull()
  await answer('01110602', { suggestion: ['Serum'], skuProps: [{ sku: '01110602' }] })
  await press('Serum')
  expect(opened).toHaveBeenCalledWith('01110602')
})

test('what somebody looks for is in hand until they cancel the search', async () => {
  await open()
  await type('serum')
  await submit()
  expect(isAnythingInHand()).toBe(true)
  await press('Cancel')
  expect(isAnythingInHand()).toBe(false)
})

test('a failed question leaves the way to the results', async () => {
  await open()
  // One letter is below the shortest term, so no question goes out for it; the second letter asks
  // the first one.
  await type('x')
  await type('xy')
  await answer('xy')
  await press('xy')
  expect(searched).toHaveBeenCalledWith('xy')
})

test('without earlier searches the page gives way to the second letter, and comes back', async () => {
  await open()
  const steps: boolean[] = []
  // Only "se" is long enough to be asked. With nothing stored, an empty field has no list to show
  // either, so the page returns.
  for (const text of ['s', 'se', '', 's']) {
    await type(text)
    steps.push(isFocus)
  }
  expect(steps).toEqual([false, true, false, false])
})

/**
 * Both ends are included: terms(1, 3) gives term 1, term 2 and term 3.
 */
const terms = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => `term ${first + index}`)

// Ten terms are stored at the start. "Term 1" differs from "term 1" by its capital, so it counts
// as new and pushes out term 10; "term 4" only moves, so all ten stay. An empty term still reaches
// onSearchCompleted but is not remembered.
test.each([
  ['a further one takes the place of the oldest', 'Term 1', ['Term 1', ...terms(1, 9)]],
  ['one of them comes to the front', 'term 4', ['term 4', ...terms(1, 3), ...terms(5, 10)]],
  ['nothing is none', '', terms(1, 10)],
])('of the last ten searches %s', async (_, term, kept) => {
  // The terms have to lie in storage before the page opens, as they are read on mounting.
  await keep(terms(1, 10))
  await open()
  await type(term)
  await submit()
  expect(searched).toHaveBeenCalledWith(term)
  expect(JSON.parse((await stored()) ?? '')).toEqual(kept)
})

test('the searches stay for the person they belong to, and go when somebody else signs in', async () => {
  await open()
  await type('birthday present')
  await submit()
  await signIn('A')
  await act(async () => fireEvent.focus(field()))
  // Recent searches show while the field is empty, so the term just submitted has to go first.
  await type('')
  screen.getByRole('button', { name: 'birthday present' })
  expect(isFocus).toBe(true)

  await signIn('B')
  expect(screen.queryByRole('button', { name: 'birthday present' })).toBeNull()
  expect(isFocus).toBe(false)
  // The former person's terms are removed from storage too, not merely hidden from the page.
  expect(await stored()).toBeNull()
})

test('whoever looks around after a sign-out has searches of their own, and the former ones wait', async () => {
  // The pattern picks out just the terms this test uses, so that buttons such as Clear All do not
  // count.
  const recent = () =>
    screen.queryAllByRole('button', { name: /present|socks|soap/ }).map(it => it.textContent)
  const lookAt = async () => {
    await act(async () => fireEvent.focus(field()))
    await type('')
    return recent()
  }
  const search = async (term: string) => {
    await type(term)
    await submit()
  }
  await open()
  await search('birthday present')

  await signOut()
  expect(await lookAt()).toEqual([])
  await search('socks')
  await search('soap')
  expect(await lookAt()).toEqual(['soap', 'socks'])
  // Mounting afresh proves that the visitor's terms come from storage and not from the state of
  // the component.
  cleanup()
  await open()
  expect(await lookAt()).toEqual(['soap', 'socks'])
  await press('Clear All')
  await search('socks')

  await signIn('A')
  expect(await lookAt()).toEqual(['birthday present'])
  await signOut()
  expect(await lookAt()).toEqual([])
  await search('soap')
  // With the search unmounted, its hook cannot do the emptying. The visitor's "soap" must still be
  // gone after the next sign-in and sign-out.
  cleanup()

  // They sign in and out without opening the search.
  await signIn('A')
  await signOut()
  await open()
  expect(await lookAt()).toEqual([])
})

test('a search that was chosen can be deleted as a whole', async () => {
  await keep(['serum'])
  await open()
  await act(async () => fireEvent.focus(field()))
  await press('serum')
  // Emptying the field must not bring the chosen term back into it.
  await type('')
  expect(field().value).toBe('')
})

test('the back key cancels a search, and then belongs to the page again', async () => {
  const left = jest.fn(() => true)
  // The page listens before the search opens, so the first press shows that the search takes
  // precedence while it has a term.
  const page = backKey.onPress(left)
  await open()
  await type('se')
  const goBack = () => act(async () => void fireEvent.keyUp(window, { key: 'Escape' }))
  await goBack()
  expect(field().value).toBe('')
  expect(cancelled).toHaveBeenCalledTimes(1)
  expect(left).not.toHaveBeenCalled()
  await goBack()
  expect(left).toHaveBeenCalledTimes(1)
  page.remove()
})
