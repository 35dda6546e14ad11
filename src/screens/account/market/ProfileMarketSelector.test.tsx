/** @jest-environment ./testing/testEnvironment.cjs */

import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { AccountNavigation } from '../AccountNavigation'

let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
  await readTestContent(account.origin)
  useLocalizationStore.setState({ regions: regionTable, enabledLocales: { US: ['en'] } })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

test.each([
  ['TabNavEntry', false],
  ['Maintenance', true],
])('the app starts over at %s when maintenance is %s', async (next, downtime_active) => {
  const entry = { downtime_config_referencesConnection: [{ downtime_active }] }
  await account.control('content', { type: 'all_downtime_config', entry })
  const { container, routes } = renderScreens({
    SplashScreen: null,
    TabNavEntry: null,
    Maintenance: null,
    Account: AccountNavigation,
  })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  await screen.findByText('Market Selection')
  fireEvent.click(await screen.findByText('Save'))
  await waitFor(() => expect(routes()).toEqual([next]))
})
