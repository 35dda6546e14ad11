/** @jest-environment ./testing/testEnvironment.cjs */
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/react'
import { MyDevicesNavigator } from '../navigation/MyDevicesNavigator'

let sandbox: TestSandbox
// The order matters: the content is read from the sandbox, which has to be up before.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

test.each([
  'CORVESSA_ROUTINE_MANAGEMENT',
  'CORVESSA_ROUTINE_FULL_LIBRARY',
  'CORVESSA_ROUTINE_TYPE_INFO',
  'CORVESSA_ROUTINE_DETAILS',
  'CORVESSA_CUSTOMIZE_ROUTINE',
])('a link to %s, which names no device, leads to all devices', async name => {
  // The state opens the screen directly and without params, as a link without a device would.
  const { container } = renderScreens(
    { Devices: MyDevicesNavigator },
    { initialState: { routes: [{ name: 'Devices', params: { screen: name } }] } },
  )
  // The linked screen is in place at first; the move to the list of devices comes later, hence the
  // wait below.
  expect(container.getCurrentRoute()?.name).toBe(name)
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('MY_DEVICES'))
})
