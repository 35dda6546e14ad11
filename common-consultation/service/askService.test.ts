/** @jest-environment ./testing/testEnvironment.cjs */
import { settings } from '@qv/sandbox/settings.ts'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { httpClient } from '@qv/services/http/httpClient'
import { endSession } from '@qv/services/signIn/session'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { askService } from './askService'

const path = '/cloud/zephlinme/v1/wellness-profile'
const sapId = 'US01004711'
const ask = (id = sapId) =>
  askService({ apiName: 'getWellnessProfile', urlParam: { sapId: id }, body: 'unsent' })
const save = (body: object) => askService({ apiName: 'postDietData', body })

let account: TestSandbox
const fault = (what: object) => account.control('faults', { path, ...what })

beforeEach(async () => {
  account = await openTestAccount('customer')
})
afterEach(async () => {
  httpClient.defaults.timeout = 10_000
  await account.close()
})

test('a refused token is tried once more', async () => {
  await fault({ status: 401, times: 1 })
  await fault({ status: 200, body: { mind: { percentageProgress: 50 } } })
  const answer = { mind: { percentageProgress: 50 } }
  expect(await ask()).toEqual({ status: 'answered', answer })
  const requests = await account.requests(path)
  expect(requests.map(({ status }) => status)).toEqual([401, 200])
  const headers = { accept: 'application/json', client_id: settings.customerClientId }
  expect(requests[1]?.headers).toMatchObject({ ...headers, authorization: 'JWT ***' })
})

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
  httpClient.defaults.timeout = 1000
  expect(await ask()).toMatchObject({ status: 'failed', error: { isAxiosError: true, ...error } })
  expect(await account.requests(path)).toHaveLength(requests)
})

test('without a token or an address there is an answer, too', async () => {
  await account.control('faults', { path: '/cloud/authorize', status: 500 })
  expect(await ask()).toMatchObject({ status: 'failed', error: { statusCode: '100' } })
  await account.control('faults', { path: '/cloud/authorize', status: 500 })
  setConfigurations({})
  expect(await ask()).toMatchObject({ status: 'failed', error: { statusCode: '100' } })
  expect(await account.requests(path)).toEqual([])
})

test('an id is one part of the address, and answers go out as they are', async () => {
  await fault({ status: 201, body: 'Saved' })
  await ask('../US1/mind?a={b}')
  const body = { percentageProgress: 50, sapId, questions: [{ id: 'meals', answers: ['two'] }] }
  expect(await save(body)).toEqual({ status: 'answered', answer: {} })
  const [question, saved] = await account.requests(path)
  expect(question).toMatchObject({ path: `${path}/..%2FUS1%2Fmind%3Fa%3D%7Bb%7D` })
  expect(question?.body).toBeUndefined()
  expect(saved).toMatchObject({ method: 'POST', path: `${path}/diet`, body })
})

test('an answer for a person who has left is dropped, and nothing more is sent for them', async () => {
  await fault({ status: 401, delay: 200 })
  const asked = ask()
  await waitFor(async () => expect(await account.requests(path)).toHaveLength(1))
  await endSession()
  expect(await asked).toEqual({ status: 'left' })
  expect(await account.requests(path)).toHaveLength(1)
})
