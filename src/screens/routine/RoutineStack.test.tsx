/** @jest-environment ./testing/testEnvironment.cjs */

import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_routine } from '@qv/sandbox/content/routines/all_routine.ts'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { fireEvent, screen } from '@testing-library/react'
import { RoutineStack } from './RoutineStack'

/**
 * Assigned before each test, so that a test can change content without touching the next one's.
 */
let sandbox: TestSandbox
// The content is read from the sandbox, so the sandbox has to be up first.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

// Strips the first US-en routine of its texts, so the card must still be there to press and the
// page must open on its picture alone.
test('a routine opens also where the editors have written nothing', async () => {
  const entry = withoutTexts(entriesIn(all_routine, 'US-en')[0])
  await sandbox.control('content', { type: 'all_routine', entry })
  renderScreens({ Routine: RoutineStack })
  fireEvent.click(await screen.findByTestId('list-item-0'))
  await screen.findByTestId('image-routine-background')
})

// The nested screen is named without params of its own, so RoutineDetails gets no routine and has
// to show the list instead.
test('a link to no routine in particular leads to all of them', async () => {
  renderScreens(
    { Routine: RoutineStack },
    { initialState: { routes: [{ name: 'Routine', params: { screen: 'RoutineDetails' } }] } },
  )
  await screen.findByText('Fresh into the day')
})
