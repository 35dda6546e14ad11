/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInBriefly } from '@qv/testing/signInBriefly'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, screen } from '@testing-library/react'
import { PairingNavigator } from './PairingNavigator'

let sandbox: TestSandbox
// Each case gets a sandbox of its own, and the content is read from its origin before anything is
// rendered.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

// Each row holds the words for %s, the number of prompts for %i, and the way the session ends.
// Only the first way uses the `end` function that signing in returned.
test.each([
  ['the provider ends the session', 1, (end: () => Promise<void>) => end()],
  ['the person signs out', 0, () => useAuthStore.getState().customSignOut()],
])(
  'when %s in the middle of a pairing, they are asked to sign in again %i times',
  async (_, times, leave) => {
    const endSession = await signInBriefly(sandbox, 'customer')
    renderScreens({ Pairing: PairingNavigator }, { beside: <OverlayStack>{null}</OverlayStack> })
    await screen.findByRole('button', { name: 'Get started' })
    await act(() => leave(endSession))
    // `hidden: true` also finds a button outside the accessibility tree, as one beneath an overlay
    // can be.
    await screen.findByRole('button', { name: 'Get started', hidden: true })
    // `queryAllByText` gives an empty list instead of throwing, so zero prompts can be checked
    // too.
    expect(screen.queryAllByText('Please sign in again')).toHaveLength(times)
  },
)
