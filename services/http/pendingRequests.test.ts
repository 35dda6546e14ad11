/*
 * Exercises the stored queue of undelivered requests through real saves, drops and replays, and
 * compares the whole stored record afterwards. The played server doubles as a probe: its handler
 * runs while a request is on its way, so it can look at the queue or change it at just that
 * moment. Storage is shared by the tests and therefore emptied before each of them.
 */
import { storage } from '@qv/platform/storage'
import { playServer } from '@qv/testing/playServer'
import { useLocalizationStore } from '../localization/localizationStore'
import {
  dropPendingRequests,
  makePendingRequests,
  type PendingRequest,
  saveRequestToStorage,
} from './pendingRequests'

const aRequest = (requestName: string, extra: Partial<PendingRequest> = {}): PendingRequest => ({
  requestName,
  request: {
    method: 'post',
    url: `https://gateway/${requestName}`,
    headers: { client: 'pelto' },
    data: { text: requestName },
    responseType: 'json',
  },
  ...extra,
})

const stored = async () => JSON.parse((await storage.getItem('pending-requests')) ?? '{}')

beforeEach(async () => {
  for (const level of ['log', 'info', 'warn'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // The country becomes part of the queue's key, which is why the tests expect customer "1" under
  // "1-US".
  useLocalizationStore.setState({ locale: { country: 'us', language: 'en' } })
  await storage.removeItem('pending-requests')
})

test('two saves at once are both kept, and a later one of a kind replaces the earlier', async () => {
  // Each save rewrites the whole record, so without turns the last write would undo the others.
  // The fourth save takes the place of the first rather than going to the end, hence "a" still
  // stands before "b".
  await Promise.all([
    saveRequestToStorage('1', aRequest('a')),
    saveRequestToStorage('1', aRequest('b')),
    saveRequestToStorage('2', aRequest('a')),
    saveRequestToStorage('1', aRequest('a', { retries: 1 })),
  ])
  expect(await stored()).toEqual({
    '1-US': [aRequest('a', { retries: 1 }), aRequest('b')],
    '2-US': [aRequest('a')],
  })
})

test('a replay leaves only what failed again, and holds each request until it was sent', async () => {
  for (const name of ['a', 'b', 'c']) await saveRequestToStorage('1', aRequest(name))
  const queuedWhileSending: string[][] = []
  const sent = playServer(async ({ url }) => {
    // Read before the server answers: a request that was forgotten on sending would already be
    // absent here.
    queuedWhileSending.push((await stored())['1-US'].map((it: PendingRequest) => it.requestName))
    // The failed "b" stays, so the third snapshot still holds it beside "c".
    return { status: url.endsWith('/b') ? 500 : 200 }
  })
  await makePendingRequests('1', {})
  expect(sent.map(it => it.body)).toEqual([{ text: 'a' }, { text: 'b' }, { text: 'c' }])
  expect(queuedWhileSending).toEqual([
    ['a', 'b', 'c'],
    ['b', 'c'],
    ['b', 'c'],
  ])
  expect(await stored()).toEqual({ '1-US': [aRequest('b')] })
})

test('two replays at once send nothing twice', async () => {
  await saveRequestToStorage('1', aRequest('a'))
  const sent = playServer(() => ({}))
  // The second replay gets its turn after the first has ended, and then finds the queue empty.
  await Promise.all([makePendingRequests('1', {}), makePendingRequests('1', {})])
  expect(sent).toHaveLength(1)
})

test('a request saved while its forerunner is being sent stays queued', async () => {
  await saveRequestToStorage('1', aRequest('a'))
  // Differs from the stored one only in `retries`. After sending, the replay removes what equals
  // the sent record as a whole; comparing by name alone would delete this one unsent.
  const newer = aRequest('a', { retries: 1 })
  playServer(async () => {
    // This save needs a storage turn while the replay is still sending, so the replay must not
    // hold that turn during the request.
    await saveRequestToStorage('1', newer)
    return {}
  })
  await makePendingRequests('1', {})
  expect(await stored()).toEqual({ '1-US': [newer] })
})

test('credentials are filled in when the request is sent and never stored', async () => {
  // "missing" names a credential that the replay is not given, so the header `other` must be left
  // out altogether.
  const record = aRequest('a', { dynamicHeaders: { token: 'accessToken', other: 'missing' } })
  const withToken = { ...record.request, headers: { client: 'pelto', token: 'old-token' } }
  await saveRequestToStorage('1', { ...record, request: withToken })
  expect(await stored()).toEqual({ '1-US': [record] })
  // The failure keeps the record queued, so the last check can see that the filled-in token was
  // not written back.
  const sent = playServer(() => ({ status: 500 }))
  await makePendingRequests('1', { accessToken: 'new-token' })
  expect(sent[0]?.headers).toMatchObject({ client: 'pelto', token: 'new-token' })
  expect(sent[0]?.headers).not.toHaveProperty('other')
  expect(await stored()).toEqual({ '1-US': [record] })
})

test('a dropped kind leaves the queues of all countries, and of no other customer', async () => {
  // "11-US" begins like customer "1" and must stay untouched. "1-CA" loses its only request but
  // remains as an empty list.
  await storage.setItem(
    'pending-requests',
    JSON.stringify({
      '1-US': [aRequest('a'), aRequest('b')],
      '1-CA': [aRequest('a')],
      '11-US': [aRequest('a')],
    }),
  )
  await dropPendingRequests('1', 'a')
  expect(await stored()).toEqual({ '1-US': [aRequest('b')], '1-CA': [], '11-US': [aRequest('a')] })
})

// Three ways to be unreadable: no JSON at all, JSON without queues, and a queue that is no list.
test.each(['<html>', 'null', '{"1-US":{}}'])(
  'stored text that cannot be read does not keep new requests out: %s',
  async text => {
    await storage.setItem('pending-requests', text)
    await saveRequestToStorage('1', aRequest('a'))
    expect(await stored()).toEqual({ '1-US': [aRequest('a')] })
  },
)
