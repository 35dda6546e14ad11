/** @jest-environment ./testing/testEnvironment.cjs */
import { settings } from '@qv/sandbox/settings.ts'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { httpClient } from '@qv/services/http/httpClient'
import { endSession } from '@qv/services/signIn/session'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { askService } from './askService'

const path = '/cloud/zephlinme/v1/wellness-profile'
const sapId = 'US01004711'
/**
 * The sapId fills the `{sapId}` slot of the endpoint's address. A test that passes none asks for
 * the one that `answers` carries.
 */
const ask = (id = sapId) => askService({ apiName: 'getWellnessProfile', urlParam: { sapId: id } })
const save = (body: object) => askService({ apiName: 'postDietData', body })

let account: TestSandbox
/**
 * The fault covers addresses below `path` too, such as the `/diet` one that `save` posts to. What
 * is given comes after `path` in the record, so it could replace it.
 */
const fault = (what: object) => account.control('faults', { path, ...what })

beforeEach(async () => {
  account = await openTestAccount('customer')
})
afterEach(async () => {
  // The slow case lowers this on the client that the tests share. Without the reset, every later
  // test would run with 1000 ms.
  httpClient.defaults.timeout = 10_000
  await account.close()
})

const answers = { percentageProgress: 50, sapId, questions: [{ id: 'meals', answers: ['two'] }] }

test('what is saved is there when asked for, though a token is refused once', async () => {
  // With `times: 1` the first request alone is refused. The POST is therefore seen twice, as 401
  // and then 200, and the GET passes at once.
  await fault({ status: 401, times: 1 })
  expect(await save(answers)).toMatchObject({ status: 'answered' })
  expect(await ask()).toMatchObject({ status: 'answered', answer: { diet: answers } })
  const requests = await account.requests(path)
  expect(requests.map(({ method, status }) => [method, status])).toEqual([
    ['POST', 401],
    ['POST', 200],
    ['GET', 200],
  ])
  const headers = { accept: 'application/json', client_id: settings.customerClientId }
  // Index 1 is the repeated POST: it must carry the token and the whole body again, not just the
  // address.
  expect(requests[1]).toMatchObject({
    path: `${path}/diet`,
    headers: { ...headers, authorization: 'JWT ***' },
    body: answers,
  })
})

// Each row holds the end of the test's name, the fault, the part of the error to look for, and how
// many requests reach the service. A refused token is the one case that is tried again, hence 2;
// the others stay at 1. Nonsense comes with status 200 and still counts as failed.
test.each<[string, object, object, number]>([
  ['refuses the token twice', { status: 401 }, { statusCode: 401 }, 2],
  ['has no profile', { status: 404, body: '' }, { statusCode: 404, errorMsg: 'General Error' }, 1],
  [
    'fails',
    { status: 500, body: { reason: 'full' } },
    { statusCode: 500, errorMsg: { reason: 'full' }, isTimeOut: false },
    1,
  ],
  ['hangs up', { drop: true }, { statusCode: '100', isTimeOut: false }, 1],
  ['is too slow', { delay: 2000 }, { statusCode: '100', isTimeOut: true }, 1],
  ['answers nonsense', { status: 200, body: 'Welcome' }, { statusCode: 200 }, 1],
])('a service that %s gives a record of it', async (_, what, error, requests) => {
  await fault(what)
  // The answer is delayed by 2000 ms, so the client gives up first and the error says `isTimeOut:
  // true`.
  if ('delay' in what) httpClient.defaults.timeout = 1000
  expect(await ask()).toMatchObject({ status: 'failed', error: { isAxiosError: true, ...error } })
  expect(await account.requests(path)).toHaveLength(requests)
})

test('without a token or an address there is an answer, too', async () => {
  // Without a token nothing may go out to the profile address, which the empty list of requests at
  // the end confirms.
  await account.control('faults', { path: '/cloud/authorize', status: 500 })
  expect(await ask()).toMatchObject({ status: 'failed', error: { statusCode: '100' } })
  await account.control('faults', { path: '/cloud/authorize', status: 500 })
  // An empty configuration has no origin, so the endpoint has no address to send to.
  setConfigurations({})
  expect(await ask()).toMatchObject({ status: 'failed', error: { statusCode: '100' } })
  expect(await account.requests(path)).toEqual([])
})

test('an id is one part of the address, and a word confirms a save', async () => {
  await fault({ status: 201, body: 'Saved' })
  await ask('../US1/mind?a={b}')
  // The slashes, the question mark and the braces are escaped, so the id can't lead to another
  // endpoint or add a query.
  expect(await account.requests(path)).toMatchObject([
    { path: `${path}/..%2FUS1%2Fmind%3Fa%3D%7Bb%7D` },
  ])
  // The body is a text and not a record, so `askService` gives an empty record in its place.
  expect(await save(answers)).toEqual({ status: 'answered', answer: {} })
})

test('an answer for a person who has left is dropped, and nothing more is sent for them', async () => {
  await fault({ status: 401 })
  // This has to stand before the question is asked, so that the answer waits until the session is
  // over.
  const answer = holdAnswer('get', path)
  const asked = ask()
  // The session may end only once the request has reached the service; otherwise the test would
  // not cover an answer under way.
  await waitFor(async () => expect(await account.requests(path)).toHaveLength(1))
  await endSession()
  answer()
  expect(await asked).toEqual({ status: 'left' })
  // A 401 usually brings a second request, as in the table above. Here it must stay at one, since
  // the person has left.
  expect(await account.requests(path)).toHaveLength(1)
})
