/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { runUntil } from '@qv/testing/runUntil'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions, useNavigation } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react'
import { YouCamComponent } from './YouCamComponent'

let sandbox: TestSandbox
const onAnalyze = jest.fn()

// The account comes first, because the content is read from the origin of its sandbox. `onAnalyze`
// is shared by the tests, so its calls are cleared.
beforeEach(async () => {
  onAnalyze.mockClear()
  sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
  bench.skinCamera({ face: 'good' })
})
afterEach(() => {
  // `open` leaves fake timers on; the real ones return before the sandbox closes.
  jest.useRealTimers()
  return sandbox.close()
})

/**
 * `onBack` goes through the navigation, so that leaving with an unsaved photo can be held up by
 * the question.
 */
function Page() {
  const navigation = useNavigation()
  return (
    <YouCamComponent
      onAnalyze={onAnalyze}
      onRetake={() => {}}
      onNext={async () => {}}
      onBack={() => navigation.goBack()}
    />
  )
}

/**
 * The page is found with real timers. The fake ones start afterwards, and from then on `pass`
 * moves the clock.
 */
async function open() {
  const { container, routes } = renderScreens(
    { Home: null, Page, Product: null },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  act(() => container.navigate('Page'))
  await screen.findByText('Your photo')
  jest.useFakeTimers()
  /** As a push does */
  const cover = () => act(() => container.dispatch(StackActions.push('Product')))
  const uncover = () => act(() => container.goBack())
  return { container, routes, cover, uncover }
}

const see = (text: string) => runUntil(() => screen.queryByText(text))
const press = async (text: string) => fireEvent.click(await see(text))
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const engineCalls = () => bench.calls('skinAnalysis').map(({ name }) => name)

test('the camera rests below another page, and a photo waits there for its analysis', async () => {
  const { cover, uncover } = await open()
  await runUntil(() => engineCalls().length)
  cover()
  await pass(10_000)
  // Covered while still loading or in preview, the page draws a spinner in place of the camera,
  // and the unmount calls `close`.
  expect(engineCalls()).toEqual(['startCamera', 'close'])

  uncover()
  await press('Use photo')
  cover()
  await pass(5000)
  uncover()
  await see('Texture')
  expect(onAnalyze).toHaveBeenCalledTimes(1)
  // `slice(2)` skips the first camera's two calls. The second one stays mounted under the other
  // page, because a photo has been taken, and the 5000 ms there outlast the 3000 ms of the
  // analysis box.
  expect(engineCalls().slice(2)).toEqual(['startCamera', 'capture', 'analyze', 'showAnalysis'])
})

test('below another page a failure lets go of the camera, and is still told afterwards', async () => {
  bench.skinCamera({ analyze: 'fails', reason: 'Blurred' })
  const { cover, uncover } = await open()
  await press('Use photo')
  cover()
  await pass(5000)
  // The failed camera stays mounted so that its message can be read later, but its engine is
  // closed. `Retake` therefore has to draw a new camera before `Use photo` can come back.
  expect(engineCalls().at(-1)).toBe('close')
  uncover()
  await see('Blurred')
  await press('Retake')
  await see('Use photo')
})

test('whoever would lose a photo is asked, and can go on with it', async () => {
  const { container, routes } = await open()
  await press('Use photo')
  await see('Texture')
  await press('×')
  await press('Stay')
  fireEvent.click(screen.getByRole('radio', { name: 'Spots' }))
  await pass(100)
  // One call is for the result and one for the chosen `Spots`. The second shows that the engine
  // was still open after `Stay`, as a closed one is no longer asked.
  expect(engineCalls().slice(-2)).toEqual(['showAnalysis', 'showAnalysis'])

  act(() => container.dispatch(StackActions.popTo('Home')))
  // The navigation's own `popTo` is held up as well, not just the page's × button.
  expect(routes()).toEqual(['Home', 'Page'])
  await press('Leave')
  expect(routes()).toEqual(['Home'])
  expect(engineCalls().at(-1)).toBe('close')
})
