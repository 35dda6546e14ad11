/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { setConfigurations } from '../configuration/configurationStore'
import { useAuthStore } from '../signIn/authStore'
import { HttpService } from './HttpService'

const path = '/cloud/zephlinme/v1/profile'
const ask = (sapId: string) =>
  HttpService.invokeRESTApi({ apiName: 'getUserProfile', urlParam: { sapId } })

let account: TestSandbox
beforeEach(async () => {
  account = await openTestAccount('customer')
})
afterEach(() => account.close())

test('a refused token is tried once more', async () => {
  await account.control('faults', { path, status: 401, times: 1 })
  expect(await ask('US01004711')).toMatchObject({
    profilePercentageProgress: {
      'skin-profile': { percentageProgress: 75, completedSections: 3, numberOfSections: 4 },
    },
  })
  expect((await account.requests(path)).map(({ status }) => status)).toEqual([401, 200])
})

test.each([
  ['refuses the token twice', { status: 401 }, 401, 2],
  ['fails', { status: 500 }, 500, 1],
  ['hangs up', { drop: true }, '100', 1],
])('a service that %s gives an error record', async (_, fault, statusCode, requests) => {
  await account.control('faults', { path, ...fault })
  expect(await ask('US01004711')).toMatchObject({ isServiceError: true, statusCode })
  expect(await account.requests(path)).toHaveLength(requests)
})

test('without a configuration there is an error record, too', async () => {
  setConfigurations({})
  const errorMsg = 'The configuration has no "ORVANTA_CLOUD_URL"'
  expect(await ask('US01004711')).toMatchObject({ isServiceError: true, errorMsg })
})

test('nobody sees the progress of another person', async () => {
  expect(await ask('US01008800')).toMatchObject({ isServiceError: true, statusCode: 403 })
})

test('a visitor has products recommended without a token', async () => {
  await useAuthStore.getState().signOut()
  const answer = await HttpService.invokeRESTApi<{ result?: object }>({
    apiName: 'postSkinRecommendation',
    body: { market: 'US', skinProfile: { sapId: 'anonymous' }, myGoals: {} },
  })
  expect(answer).toHaveProperty('result.recommendations.mySkinRoutine')
  const [request] = await account.requests('/cloud/recommendations')
  expect(request?.headers).not.toHaveProperty('authorization')
})
