/** @jest-environment ./testing/testEnvironment.cjs */
import { ActionKind } from '@qv/skin-consultation/state/skinState'
import { skinDispatch } from '@qv/skin-consultation/state/skinStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useReducer } from 'react'
import { Button } from 'react-native'
import { useSkinProgress } from './useSkinProgress'

/**
 * What the skin consultation reports; a test changes it and then draws the page again. At 0 it
 * leaves an unknown percentage unknown. Jest lifts jest.mock above the rest and lets its factory
 * use outer variables only if their names begin with "mock".
 */
const mockSaid = { profileConsultation: 0 }
jest.mock('@qv/services/consultations/skinConsultation', () => ({
  ...jest.requireActual('@qv/services/consultations/skinConsultation'),
  // Only this hook is replaced. The real useSkinFeature stays, so that skinDispatch can still
  // reach the page.
  useSkinConsultation: () => ({ consultationProgress: mockSaid.profileConsultation }),
}))

function Page() {
  const { percentage, reload } = useSkinProgress()
  // React does not notice a change to mockSaid, so the page needs a way to render again.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  return (
    <>
      <Button title={`${percentage} %`} onPress={drawAgain} />
      <Button title="Ask again" onPress={reload} />
    </>
  )
}

test('it is not known before the service has told it, and stays known when that fails later', async () => {
  const account = await openTestAccount('customer')
  const fault = { path: '/cloud/zephlinme', status: 500 }
  await account.control('faults', fault)
  const { container } = renderScreens({ Page, Other: null })
  /** Whoever comes back asks again, but only after a failure. */
  const failAgain = (count: number) =>
    waitFor(async () => {
      // Coming back sets off the hook's focus effect, which asks again only if the last load
      // failed. The trip is repeated until enough requests are counted, since the failure may not
      // have arrived at the first return.
      act(() => container.navigate('Other'))
      act(() => container.goBack())
      expect((await account.requests(fault.path)).length).toBeGreaterThan(count)
    })
  await failAgain(1)
  // Undefined and not 0: failed loads must not pass for a known figure. getByRole throws if
  // nothing matches.
  screen.getByRole('button', { name: 'undefined %' })

  await fetch(`${account.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(screen.getByText('Ask again'))
  await screen.findByRole('button', { name: '75 %' })

  await account.control('faults', fault)
  // Counted before the press. The press adds one request, so more than length + 1 proves that a
  // return asked again, and thus that the pressed load had failed.
  const { length } = await account.requests(fault.path)
  fireEvent.click(screen.getByText('Ask again'))
  await failAgain(length + 1)
  screen.getByRole('button', { name: '75 %' })
  await account.close()
})

test('of all who know how far the person has come, the last to speak is right', async () => {
  const account = await openTestAccount('customer')
  renderScreens({ Page })
  const says = (percentage: number) => screen.findByRole('button', { name: `${percentage} %` })
  await says(75)

  const payload = { overallPercentageProgress: 55 }
  act(() => skinDispatch({ type: ActionKind.skinProfileData, payload }))
  await says(55)
  mockSaid.profileConsultation = 30
  // The redraw hands the hook 30 in place of 0, and that change runs its effect.
  fireEvent.click(await says(55))
  await says(30)

  fireEvent.click(screen.getByText('Ask again'))
  await says(75)

  // On another phone
  await fetch(`${account.origin}/control/consultations/customer`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ 'skin-profile': 4 }),
  })
  // Leaving the app and returning makes the hook load again, though nothing had failed.
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  await says(100)
  await account.close()
})
