/** @jest-environment ./testing/testEnvironment.cjs */

import { tabsShown } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/react'
import { startSignedInServices } from './startSignedInServices'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
})
afterEach(() => sandbox.close())

test('the service of in-app messages learns who is signed in once the tabs are open', async () => {
  // A function, so that each expectation reads the calls made up to then.
  const logins = () => bench.calls('inAppMessages').filter(({ name }) => name === 'login')
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  await startSignedInServices()
  // The start does not wait for the login, which hangs on the tabs, so it can finish without one.
  expect(logins()).toEqual([])
  tabsShown()
  // Nothing hands out the login's promise, so the test has to poll for the call.
  await waitFor(() => expect(logins()).toMatchObject([{ args: [{ primary_id: 'US01004711' }] }]))
})
