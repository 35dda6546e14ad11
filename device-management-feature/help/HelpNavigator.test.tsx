/** @jest-environment ./testing/testEnvironment.cjs */
import { setLocalization } from '@qv/services/localization/localization'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { useHelpRouteStore } from '../routeStores'
import { HelpNavigator } from './HelpNavigator'
import type { HelpRouteParams } from './helpRoutes'

/**
 * Started anew for each test, so that changed content, faults and counted requests do not carry
 * over.
 */
let sandbox: TestSandbox
// The content is read second because it needs the sandbox's origin.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The parameters go into the store before rendering, since the navigator takes them from there.
 * The stack starts on its second route, which leaves Opener beneath for closing to return to.
 */
function open(params: HelpRouteParams) {
  useHelpRouteStore.setState({ initialParams: params })
  return renderScreens(
    { Opener: null, HELP_STACK: HelpNavigator },
    { initialState: { index: 1, routes: [{ name: 'Opener' }, { name: 'HELP_STACK' }] } },
  )
}

/**
 * Waits for the button, so it can directly follow open() while the topics are still loading.
 */
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }))
/**
 * The number is that of the row, with headers and separators counted.
 */
const topic = (idx: number) => screen.getByTestId(`devices-help-center-topic-container-${idx}`)
const ios = 'device_management_glisane_pairing_ios'

test('topics stand in the order asked for, open to their steps, and play their video', async () => {
  const { routes } = open({
    title: 'Help',
    helpCategories: [ios, 'device_management_glisane'],
    footerText: 'Keep Bluetooth on.',
    grouped: true,
  })
  await press('Charge your device')
  // The text is the title alone, which shows that opening one topic leaves the others closed.
  expect(topic(1).textContent).toBe('Allow Bluetooth on your iPhone')
  // Rows 0 and 1 are the first header and its topic, 2 the gap between groups, 3 the second
  // header, and so 4 the first topic of the second category.
  const charging = within(topic(4))
  // The steps carry the row's number, not their own, hence two matches for one identifier.
  expect(charging.getAllByTestId('devices-help-center-topic-step-4')).toHaveLength(2)
  expect(charging.getByText(/two weeks of daily use/)).toBeTruthy()

  fireEvent.click(charging.getByRole('button', { name: /^Play the video/ }))
  const video = charging.getByLabelText<HTMLVideoElement>('Charge your device')
  expect([video.src, video.autoplay]).toEqual([`${sandbox.origin}/videos/charging.mp4`, true])
  // A media error brings back the play button and adds a link to the same address.
  fireEvent.error(video)
  await press('Open the video in the browser')
  expect(bench.calls('openAddress')).toMatchObject([{ args: [video.src] }])
  // Playing again clears the failure, which is why no alert is left at the end.
  fireEvent.click(charging.getByRole('button', { name: /^Play the video/ }))
  // The end of the video also brings back the play button.
  fireEvent.ended(charging.getByLabelText('Charge your device'))
  expect(charging.getByRole('button', { name: /^Play the video/ })).toBeTruthy()
  expect(charging.queryByRole('alert')).toBeNull()

  screen.getByText('Keep Bluetooth on.')
  await press('Close')
  expect(routes()).toEqual(['Opener'])
})

test('what editors change meanwhile waits for the next visit; another language does not', async () => {
  const params = { helpCategories: [ios], grouped: false }
  const first = open(params)
  await screen.findByText('Allow Bluetooth on your iPhone')
  first.unmount()

  // Takes the categories away in the sandbox; the second visit must still show the topics it had.
  await sandbox.control('content', { type: 'all_help_center_category', entry: null })
  open(params)
  await screen.findByText('Allow Bluetooth on your iPhone')
  const asked = async () =>
    (await sandbox.requests('/cms')).filter(it =>
      JSON.stringify(it).includes('help_center_category'),
    )
  // One request for each visit. Waiting for the second makes sure that the new content was really
  // asked for before the old text is checked again.
  await waitFor(async () => expect(await asked()).toHaveLength(2))
  screen.getByText('Allow Bluetooth on your iPhone')

  await sandbox.control('reset', {})
  // Changes the language while the page is open; the list gets a new key and loads afresh.
  await act(() => setLocalization('DE', 'de'))
  await screen.findByText('Bluetooth auf dem iPhone erlauben')
})

// The second name holds quotes and braces that would break a query if pasted into its text. Sent
// as a variable it is merely a name that no category has.
test.each([
  ['without parameters', {}],
  ['with the name of no category', { helpCategories: ['"} ]) { items'] }],
])('%s there is an empty list and a way out', async (_, params) => {
  const { routes } = open(params)
  const list = await screen.findByTestId('devices-help-center-list')
  expect(list.textContent).toBe('')
  await press('Close')
  expect(routes()).toEqual(['Opener'])
})

test('topics that do not come can be asked for again, and the page can be left', async () => {
  // Fails a single request, so that the press on the error page's button succeeds.
  await sandbox.control('faults', { path: '/cms', contains: 'help_center', status: 503, times: 1 })
  open({ helpCategories: [ios] })
  await screen.findByTestId('devices-help-center-error')
  // The close button belongs to the header, outside the list, and so remains beside the error.
  screen.getByRole('button', { name: 'Close' })
  fireEvent.click(screen.getByTestId('error-screen-button'))
  await screen.findByText('Allow Bluetooth on your iPhone')
})
