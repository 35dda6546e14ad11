/** @jest-environment ./testing/testEnvironment.cjs */

import { settings } from '@qv/sandbox/settings.ts'
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { httpClient } from '@qv/services/http/httpClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { commerceBackend, customerBackend } from './accountBackends'

/**
 * Opened by the test itself and closed after each case, so every case starts with its own sandbox.
 */
let account: TestSandbox
afterEach(async () => {
  // The client is shared by the module, so an interceptor left behind would sign somebody in
  // during the next case.
  httpClient.interceptors.request.clear()
  jest.restoreAllMocks()
  await account.close()
})

/** Once somebody asks there, and before they have their answer. */
function signInAnotherAt(path: string) {
  // Set before the sign-in is awaited, because the sign-in's own requests may pass through this
  // interceptor as well and must not start another one.
  let hasChanged = false
  httpClient.interceptors.request.use(async request => {
    if (hasChanged || !request.url?.includes(path)) return request
    hasChanged = true
    await useAuthStore.getState().customSignIn('distributor', settings.password)
    return request
  })
}

test.each([
  ['customer service', customerBackend, '/site/customer', '/site/qjservice'],
  ['commerce platform', commerceBackend, '/commerce/customers', '/commerce/accounts'],
])('the %s is not asked or changed for a person who has left', async (_, open, first, second) => {
  // Order matters: the customer signs in first, the back-end is then opened for that session, and
  // the other person arrives after that, in the middle of the first request.
  account = await openTestAccount('customer')
  const CUSTOMER_API_CLIENT_SECRET = settings.customerClientSecret
  setConfigurations({ ...getConfigurations(), CUSTOMER_API_CLIENT_SECRET })
  const backend = open()
  signInAnotherAt(first)
  await expect(backend.readAddress()).rejects.toThrow('no longer signed in')
  // The request went out and was answered with 200, so the rejection above comes from the change
  // of person and not from a failed call.
  expect(await account.requests(first)).toMatchObject([{ status: 200 }])
  await expect(backend.readNames()).rejects.toThrow('no longer signed in')
  // The second service was never reached: the first answer was refused before its ids could be
  // used there.
  expect(await account.requests(second)).toEqual([])
  // Saving is refused in the same way, although this back-end was opened while its owner was
  // signed in.
  await expect(backend.saveGender('OTHER')).rejects.toThrow('no longer signed in')
})
