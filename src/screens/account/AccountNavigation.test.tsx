/** @jest-environment ./testing/testEnvironment.cjs */

import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_account_page } from '@qv/sandbox/content/account/all_account_page.ts'
import { all_manage_my_data } from '@qv/sandbox/content/account/all_manage_my_data.ts'
import { all_privacy_settings } from '@qv/sandbox/content/account/all_privacy_settings.ts'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { AccountNavigation } from './AccountNavigation'

let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
  // Runs after the sandbox is open, since it needs its origin.
  await readTestContent(account.origin)
  // Zustand merges only at the top level, so this list takes the place of whatever toggles were
  // held before.
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx11_9270', enabled: true }] })
})
afterEach(async () => {
  jest.restoreAllMocks()
  // Awaited, so that the next case does not begin while this sandbox is still closing.
  await account.close()
})

// A row holds the screen to open, the content to empty and the test identifier that shows the
// screen has been drawn.
test.each([
  ['AccountMain', { all_account_page }, 'sign-out-btn'],
  ['Privacy', { all_privacy_settings }, 'error-screen-button'],
  ['ManageMyData', { all_manage_my_data }, 'error-screen-button'],
])('%s has a way back where editors have emptied its texts', async (name, content, shown) => {
  // The shorthand { all_account_page } makes the variable's name the key, and that key is sent to
  // the sandbox as the content type.
  for (const [type, entries] of Object.entries(content)) {
    const entry = withoutTexts(entriesIn(entries, 'US-en')[0])
    await account.control('content', { type, entry })
  }
  const { container } = renderScreens({ TabNavEntry: null, Account: AccountNavigation })
  act(() => container.navigate('Account', { screen: name }))
  // Without this wait the press could come before the emptied page is drawn.
  await screen.findByTestId(shown)
  fireEvent.click(screen.getByRole('button', { name: 'Go back' }))
  // Account was opened straight at the inner screen, which makes that screen the first of the
  // nested stack. Going back therefore leaves Account altogether and does not stop at AccountMain.
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('TabNavEntry'))
})
