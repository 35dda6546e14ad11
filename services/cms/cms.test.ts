/*
 * Runs the CMS clients and the shared strings against one mocked `fetch`, so that the number of
 * requests tells whether an answer came from the cache. A client's cache lies in `storage` under
 * the key it is made with, and unrelated tests use different keys so that no stored answer reaches
 * another test. Retries and delayed writes are driven with fake timers, which `afterEach` turns
 * back. The product clients are compared by identity alone, without a request.
 */
import { gql } from '@apollo/client'
import { storage } from '@qv/platform/storage'
import { waitFor } from '@testing-library/react'
import { setConfigurations } from '../configuration/configurationStore'
import { setLocale } from '../localization/localizationStore'
import { Logger } from '../logging/Logger'
import { getCommonStrings, loadCommonStrings } from './commonStrings'
import { createCmsClient } from './createCmsClient'
import { getPDPClient, getProductSearchClient } from './productClients'

const query = gql`
  query Greeting {
    result: all_pre_sign_in_page {
      items { greeting }
    }
  }
`
/**
 * Apollo adds `__typename` to the fields it asks for, so the answer has to carry it though `query`
 * does not name it.
 */
const answerWith = (greeting: string) => ({
  data: { result: { __typename: 'Page', items: [{ __typename: 'Item', greeting }] } },
})

const fetchMock = jest.fn()
const answer = (body: unknown) =>
  Promise.resolve({
    status: 200,
    ok: true,
    headers: { get: () => 'application/json' },
    // Unlike the body of a real Response, this text can be read again, so one `mockReturnValue`
    // can serve several requests.
    text: async () => JSON.stringify(body),
  })

let logged: jest.SpyInstance
let retried: jest.SpyInstance
beforeEach(() => {
  fetchMock.mockReset()
  globalThis.fetch = fetchMock
  logged = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  retried = jest.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('asks once more after a network failure, and logs only the outcome', async () => {
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(createCmsClient('a').query({ query })).rejects.toThrow('Failed to fetch')

  // Both tries fail: the request and its one retry leave a single entry in the error log.
  expect(fetchMock).toHaveBeenCalledTimes(2)
  expect(retried.mock.calls).toEqual([['Default Retrying ...']])
  expect(logged).toHaveBeenCalledTimes(1)
  expect(logged.mock.calls[0][0]).toBe('[Network error] Failed to fetch')
})

test('gives up on a connection that has died', async () => {
  jest.useFakeTimers()
  fetchMock.mockReturnValue(new Promise(() => {}))
  // The expectation is attached before the clock moves; otherwise the rejection would come while
  // nothing handles it.
  const answered = expect(createCmsClient('e').query({ query })).rejects.toThrow('No answer within')
  await jest.advanceTimersByTimeAsync(2 * 10000 + 300)
  await answered
})

test('takes GraphQL errors as an answer, and logs each', async () => {
  const errors = [{ message: 'No such field', path: ['result'] }, { message: 'No such locale' }]
  fetchMock.mockReturnValue(answer({ data: null, errors }))
  await expect(createCmsClient('b').query({ query })).rejects.toThrow('No such field')

  // An answer with errors is not asked for again. The query rejects with the first message, while
  // both are logged.
  expect(fetchMock).toHaveBeenCalledTimes(1)
  expect(logged.mock.calls.map(([message]) => message)).toEqual([
    '[GraphQL error] No such field',
    '[GraphQL error] No such locale',
  ])
})

test('questions to one entry for other fields add to what is known of it', async () => {
  const client = createCmsClient('f')
  const ask = (field: string) =>
    client.query({ query: gql`query Ask { result: all_pre_sign_in_page { items { ${field} } } }` })
  const items = (entry: object) =>
    answer({ data: { result: { __typename: 'All', items: [entry] } } })
  fetchMock.mockReturnValueOnce(items({ __typename: 'Item', greeting: 'Hello' }))
  await ask('greeting')
  fetchMock.mockReturnValueOnce(items({ __typename: 'Item', title: 'Pelto' }))
  await ask('title')
  // The entries have no id, and by default Apollo replaces such a list with the newer one. If
  // `greeting` were lost that way, this third question would need a third request.
  expect(await ask('greeting')).toMatchObject({
    data: { result: { items: [{ greeting: 'Hello' }] } },
  })
  expect(fetchMock).toHaveBeenCalledTimes(2)
})

describe('the stored cache', () => {
  const greetingOf = async (client: ReturnType<typeof createCmsClient>) =>
    (await client.query<{ result: { items: { greeting: string }[] } }>({ query })).data?.result
      .items[0]?.greeting

  async function storeAnswer(key: string) {
    jest.useFakeTimers()
    fetchMock.mockReturnValue(answer(answerWith('Stored')))
    await createCmsClient(key).query({ query })
    await jest.advanceTimersByTimeAsync(1000)
    jest.useRealTimers()
    expect(await storage.getItem(key)).toContain('Stored')
    fetchMock.mockReset()
    // From here on a request would bring `New`, so `Stored` can only come from what the first
    // client left in storage.
    fetchMock.mockReturnValue(answer(answerWith('New')))
  }

  test('answers the next run without a request', async () => {
    await storeAnswer('c')
    const client = createCmsClient('c')
    // The stored entries arrive asynchronously; a question asked before them could go to the
    // network.
    await waitFor(() => expect(client.extract()).toHaveProperty('ROOT_QUERY'))
    expect(await greetingOf(client)).toBe('Stored')
    expect(fetchMock).not.toHaveBeenCalled()
  })

  test('stays empty when it was emptied before the stored entries arrived', async () => {
    await storeAnswer('d')
    const stored = await storage.getItem('d')
    let arrive = (_text: string | null) => {}
    // A promise runs its executor at once, so `arrive` is the real resolver before the client is
    // made. The stored text had to be read earlier, as `getItem` stays pending from here on.
    jest.spyOn(storage, 'getItem').mockReturnValue(
      new Promise(resolve => {
        arrive = resolve
      }),
    )
    const client = createCmsClient('d')
    await client.resetStore()
    arrive(stored)
    // Lets the handlers of the late text run first, so that entries put back after the reset would
    // show as `Stored` below.
    await new Promise(resolve => setTimeout(resolve))
    expect(await greetingOf(client)).toBe('New')
  })
})

test('shared strings follow the locale, and stay until the next ones can be had', async () => {
  const cancel = (value: string) => {
    const strings = [{ __typename: 'String', key: 'cancel', value, description: '' }]
    const items = [{ __typename: 'Item', strings }]
    return answer({ data: { result: { __typename: 'All', items } } })
  }
  await setLocale({ country: 'US', language: 'en' })
  fetchMock.mockReturnValueOnce(cancel('Cancel'))
  await loadCommonStrings()
  expect(getCommonStrings()).toEqual({ cancel: 'Cancel' })
  const [, request] = fetchMock.mock.calls[0]
  expect(JSON.parse(request.body).variables).toEqual({ locale: 'US-en' })
  expect(request.credentials).toBe('omit')

  await setLocale({ country: 'CA', language: 'fr' })
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'))
  jest.useFakeTimers()
  // Not awaited at once, since the retry needs the fake clock that the next line moves. Loading
  // resolves even though the requests fail, and the former strings stay.
  const loaded = loadCommonStrings()
  await jest.advanceTimersByTimeAsync(1000)
  await loaded
  expect(getCommonStrings()).toEqual({ cancel: 'Cancel' })

  fetchMock.mockReturnValue(cancel('Annuler'))
  // `loadCommonStrings` is not called again here: the next try comes by itself within five seconds
  // of mocked time.
  await jest.advanceTimersByTimeAsync(5000)
  expect(getCommonStrings()).toEqual({ cancel: 'Annuler' })
})

test('a product client is kept for each address, once there is one', () => {
  setConfigurations({})
  expect(getPDPClient()).toBeUndefined()
  setConfigurations({ DRALM_API_URL: 'http://a/graphql', SEARCH_API_URL: 'http://s/graphql' })
  const first = getPDPClient()
  expect(first).toBeDefined()
  expect(getPDPClient()).toBe(first)
  expect(getProductSearchClient()).not.toBe(first)
  // `first` belongs to the address with host a, so host b has to give another client.
  setConfigurations({ DRALM_API_URL: 'http://b/graphql' })
  expect(getPDPClient()).not.toBe(first)
})
