/*
 * Checks that the phone's alert waits until the app is in view, and that pressing its button and
 * dismissing it lead to the same function.
 */
import '../bench/outside'
import { waitFor } from '@testing-library/dom'
import { Alert } from 'react-native'
import { showNativeAlert } from './index.native'

test('what comes up while the app is out of view is said once people are back', async () => {
  const shown = jest.spyOn(Alert, 'alert').mockReturnValue()
  bench.appState('background')
  const leave = jest.fn()
  showNativeAlert('Glisane', 'The connection was lost.', { text: 'OK', onPress: leave })
  // Lets promises that are already settled go on, so a dialog that did not wait would show up
  // here.
  await Promise.resolve()
  expect(shown).not.toHaveBeenCalled()
  bench.appState('active')
  await waitFor(() => expect(shown).toHaveBeenCalledTimes(1))
  const [title, , buttons, options] = shown.mock.calls[0] ?? []
  expect([title, buttons?.[0]?.onPress, options?.onDismiss]).toEqual(['Glisane', leave, leave])
})
