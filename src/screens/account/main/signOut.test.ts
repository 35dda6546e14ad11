/** @jest-environment ./testing/testEnvironment.cjs */
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
} from '@qv/services/globalVariables/globalStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getMaraltUser } from '@qv/services/signIn/maraltSession'
import { usePurchasedProductsStore } from '@qv/services/sponsor/purchasedProducts'
import { qjService } from '@qv/services/sponsor/qjService'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { signOut } from './signOut'

let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
  await getMaraltUser()
  await privacyCenter.loadAgreements('9001004711')
  qjService.useQjServiceStore.getState().addSponsorID('US01008800')
  usePurchasedProductsStore.getState().updateProducts([{ sku: '01001234' }])
  setEnableBiometricLogin(true)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

const inMemory = () => ({
  sponsor: qjService.useQjServiceStore.getState().sponsorID,
  user: useAuthStore.getState().user?.sapid,
  biometrics: getEnableBiometricLogin(),
  purchases: usePurchasedProductsStore.getState().products.length,
})

const logout = '/commerce/customers/logout'
const provider = '/identity/.well-known/openid-configuration'
const agreements = '/cloud/privacy-center-api/v1/user-agreements/anonymous/US'

/** In what order the services were asked, and what they said. */
async function askedSince(count: number) {
  const seen = (await account.requests('/')).slice(count)
  return seen
    .filter(({ path }) => [logout, provider, agreements].includes(path))
    .map(({ path, status }) => [path, status])
}

test.each([
  ['all services answer', ''],
  ['the identity provider fails', provider],
  ['the commerce platform fails', logout],
  ['the privacy centre fails', agreements],
])('takes every step in its order when %s', async (_, broken) => {
  if (broken) await account.control('faults', { path: broken, status: 503 })
  const before = (await account.requests('/')).length
  const last: string[] = []
  const note = (step: string) => () =>
    last.push(`${step} after ${bench.calls('inAppMessages').at(-1)?.name}`)
  await signOut({ clearConsultations: note('consultations'), leave: note('leave') })

  const status = (path: string) => [path, path === broken ? 503 : 200]
  expect(await askedSince(before)).toEqual([logout, provider, agreements].map(status))
  expect(last).toEqual(['consultations after logout', 'leave after logout'])
  expect(inMemory()).toEqual({ sponsor: '', user: undefined, biometrics: false, purchases: 0 })
  expect(await useAuthStore.getState().getAccessToken()).toBeUndefined()
})
