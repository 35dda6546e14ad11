/** @jest-environment ./testing/testEnvironment.cjs */

import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_home_page_v2 } from '@qv/sandbox/content/home/all_home_page_v2.ts'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { screen } from '@testing-library/react'
import { HomePageV2 } from './HomePageV2'

let sandbox: TestSandbox
// Each test gets its own sandbox, so an entry replaced in one does not carry over to the next. The
// content is read afterwards because it needs the sandbox's origin.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test.each([
  ['every text', withoutTexts(entriesIn(all_home_page_v2, 'US-en')[0])],
  ['every list', { active_promotionsConnection: null, banner: null, profile: null, tools: null }],
])('the first page stands where the editors have emptied %s', async (_, entry) => {
  // Replaced before the page renders, so that its first load already meets the emptied entry.
  await sandbox.control('content', { type: 'all_home_page_v2', entry })
  renderScreens({ Home: HomePageV2 })
  // Waits until the page stands; checked earlier, the two absences below would hold simply because
  // nothing had loaded.
  await screen.findByTestId('feedback-image')
  expect(screen.queryByTestId('promotion-slide-content-container')).toBeNull()
  expect(screen.queryByTestId('banner-content-container')).toBeNull()
})
