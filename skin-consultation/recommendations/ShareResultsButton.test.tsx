/** @jest-environment ./testing/testEnvironment.cjs */
import { endSession } from '@qv/services/signIn/session'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ShareResultsButton } from './ShareResultsButton'

const Page = () => <ShareResultsButton texts={undefined} />
/**
 * Looked up at each call, because each `write` mounts a new field. It throws while there is none,
 * which makes `waitFor` try again.
 */
const field = () => screen.getByTestId<HTMLInputElement>('common-mail-share-subject-input')

async function write() {
  const { unmount } = renderScreens({ SkinRecommendation: Page }, { beside: overlaySheets })
  // Until its texts are there, the button only says so.
  await waitFor(() => {
    // `waitFor` runs this repeatedly, so it presses only while the sheet is not there.
    if (!screen.queryByTestId('common-mail-share-container'))
      fireEvent.click(screen.getByTestId('sc-recommendation-share-btn'))
    field()
  })
  return unmount
}

// Three rounds: 'My skin' is typed and the page unmounted, the next page still has it, and after
// the end of the session the field is empty.
test('what somebody has typed outlives the page, and goes with them', async () => {
  const sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
  const close = await write()
  fireEvent.change(field(), { target: { value: 'My skin' } })
  // As a push does that leads away
  close()

  const closeAgain = await write()
  expect(field().value).toBe('My skin')
  closeAgain()
  // `act` lets the updates from the sign-out settle before the page is drawn again.
  await act(() => endSession())
  await write()
  expect(field().value).toBe('')
  await sandbox.close()
})
