/*
 * Checks that a failed save of the biometric choice raises an alert and that a good one raises
 * none.
 */
import { storage } from '@qv/platform/storage'
import { saveGlobalVariables } from '@qv/services/globalVariables/globalStore'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { BiometricToogle } from './BiometricToogle'

const alerts = () => bench.calls('nativeAlert').map(({ args }) => args[1])

test('whoever asks for their face hears it when the phone cannot keep that', async () => {
  jest.spyOn(window, 'alert').mockImplementation(() => {})
  render(<BiometricToogle />)
  const toggle = await screen.findByRole('switch')
  fireEvent.click(toggle)
  // The first press needs time to report a failure before an empty list proves anything.
  await act(saveGlobalVariables)
  expect(alerts()).toEqual([])

  // From here on storage refuses to write, so the second press must be heard.
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  fireEvent.click(toggle)
  await waitFor(() => expect(alerts()).toEqual([expect.stringContaining('could not save')]))
})
