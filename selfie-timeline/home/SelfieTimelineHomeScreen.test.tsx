/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { permissions } from '@qv/platform/permissions'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_selfie_timeline_home_page } from '@qv/sandbox/content/selfies/all_selfie_timeline_home_page.ts'
import { isAnythingInHand } from '@qv/services/inHand'
import { endSession } from '@qv/services/signIn/session'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import { SelfieTimelineHomeScreen } from './SelfieTimelineHomeScreen'

/**
 * Started anew for each test, so content that one test replaces does not reach the next.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  // The stores live as long as the module, so they would carry selfies and picks from test to
  // test. The second argument replaces the whole state instead of merging into it.
  useSelfiePhotoStore.setState(useSelfiePhotoStore.getInitialState(), true)
  useSelfieSelectedPhotoStore.setState(useSelfieSelectedPhotoStore.getInitialState(), true)
  sandbox = await startTestSandbox()
  // Needs the sandbox's origin, so it comes after the start.
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  // Comes first, as one test leaves the fake clock running and closing the sandbox should not
  // depend on it.
  jest.useRealTimers()
  jest.restoreAllMocks()
  await sandbox.close()
})

/** Each taken at an hour of its own, or at the one that is given */
const take = (...hours: number[]) =>
  useSelfiePhotoStore.setState({
    selfies: hours.map((hour, place) => ({
      id: `${place}`,
      base64: `${place}.jpg`,
      dateTimeRaw: hour,
      dateTimeFormatted: `Day ${hour}, selfie ${place}`,
      caption: '',
    })),
  })

/** The list above another page, and the names of the pages that are open */
function openHome() {
  // Pages given as null matter only by their names. Home lies below the list in the stack, so
  // there is a page to fall back to when the list closes itself.
  const { container, routes } = renderScreens(
    {
      Home: null,
      SELFIE_HOME: SelfieTimelineHomeScreen,
      SELFIE_DETAILS: null,
      SELFIE_TIMELINE_PHOTO_STACK: null,
      SELFIE_TIMELINE_COMPARE_STACK: null,
      Account: null,
    },
    {
      initialState: { routes: [{ name: 'Home' }, { name: 'SELFIE_HOME' }] },
      beside: (
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
    },
  )
  // The last route is the page on top.
  return { container, openPage: () => routes()?.at(-1) }
}

const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
const cards = () => screen.findAllByTestId('s-t-photo-card-selection-btn')
/**
 * Places count the selfie cards as drawn, from 0. The camera's card has another id and is not
 * counted.
 */
const pressCard = async (place: number) => fireEvent.click((await cards())[place] as HTMLElement)
const picked = () => useSelfieSelectedPhotoStore.getState().selectedSelfies.map(({ id }) => id)
const textOf = async (id: string) => (await screen.findByTestId(id)).textContent

// Sorting nothing opens the dialog instead of the menu, and both buttons lead to the camera.
test('without a selfie there is only the way to the first one', async () => {
  const { container, openPage } = openHome()
  expect(await textOf('s-t-home-banner-counter-label')).toBe('0 selfies')
  await press('s-t-home-banner-sort-btn')
  await press('s-t-home-sort-unavailable-ok-btn')
  expect(screen.queryByTestId('s-t-home-sort-unavailable-title')).toBeNull()
  for (const button of ['s-t-home-banner-btn-1', 's-t-list-camera-card-btn']) {
    await press(button)
    expect(openPage()).toBe('SELFIE_TIMELINE_PHOTO_STACK')
    // Back to the list, or the next round would look for its button under the camera page.
    act(() => container.goBack())
  }
})

test('the newest selfie comes first, until the person wants it the other way round', async () => {
  // Ids follow the places: 0 and 2 were both taken at 3, 1 at 1 and 3 at 2. The sort is stable, so
  // 0 stays ahead of 2 in both directions, and the ascending order is not simply the descending
  // one reversed.
  take(3, 1, 3, 2)
  openHome()
  // The last character of a card's text is the selfie's id.
  const order = async () => (await cards()).map(({ textContent }) => textContent?.slice(-1))
  expect(await order()).toEqual(['0', '2', '3', '1'])
  await press('s-t-home-banner-sort-btn')
  await press('s-t-home-sort-ascending-btn')
  expect(await order()).toEqual(['1', '3', '0', '2'])
  expect(screen.queryByTestId('s-t-home-sort-ascending-btn')).toBeNull()
  expect(useSelfiePhotoStore.getState().sortAscending).toBe(true)
})

test('two selfies can be picked, and no third one', async () => {
  // Newest first is also the order of the ids here, so place and id are the same number.
  take(3, 2, 1)
  const { openPage } = openHome()
  await press('s-t-home-banner-compare-btn')
  expect(await textOf('s-t-home-num-selected-selfies')).toBe('Choose two selfies')
  await pressCard(0)
  expect(await textOf('s-t-home-num-selected-selfies')).toBe('Choose one more')
  await pressCard(2)
  // Two are picked by now, so this press has to be without effect.
  await pressCard(1)
  expect(picked()).toEqual(['0', '2'])
  await screen.findByTestId('s-t-home-analyze-selfies-btn')
  await pressCard(0)
  expect(picked()).toEqual(['2'])

  // Cancelling forgets the pick that was left, as the empty choice after the next start shows.
  await press('s-t-home-banner-cancel-btn')
  await press('s-t-home-banner-compare-btn')
  expect(picked()).toEqual([])
  await pressCard(1)
  // Going to the camera ends the choice altogether: the pick is dropped and the mode is switched
  // off.
  await press('s-t-list-camera-card-btn')
  expect(openPage()).toBe('SELFIE_TIMELINE_PHOTO_STACK')
  expect(useSelfieSelectedPhotoStore.getState()).toMatchObject({
    selectedSelfies: [],
    selectionStateActive: false,
  })
})

test('what one person has picked is not picked for the next one', async () => {
  take(2, 1)
  openHome()
  await press('s-t-home-banner-compare-btn')
  await pressCard(0)
  // The end of the session has to empty the selection store while the page stays mounted.
  await act(endSession)
  await screen.findByTestId('s-t-home-banner-compare-btn')
  expect(picked()).toEqual([])
})

// The wait is 5000 ms. In the first round another page opens after 4000, and the time then runs on
// to 9000 without a comparison; in the second round the page stays on top and the comparison opens
// exactly at 5000.
test('a while after the press the two are compared, unless another page has opened', async () => {
  take(2, 1)
  const { container, openPage } = openHome()
  await press('s-t-home-banner-compare-btn')
  await pressCard(0)
  await pressCard(1)
  // Found before the clock is faked, because a search that polls would move a fake clock by
  // itself. From here on only wait() moves it.
  const analyze = await screen.findByTestId('s-t-home-analyze-selfies-btn')
  jest.useFakeTimers()
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  fireEvent.click(analyze)
  wait(4000)
  act(() => container.navigate('Account'))
  expect(screen.queryByRole('dialog')).toBeNull()
  wait(5000)
  expect(openPage()).toBe('Account')

  act(() => container.goBack())
  // The same element serves again, since the list stayed mounted below the other page.
  fireEvent.click(analyze)
  wait(4999)
  // A language that arrives late would begin the page anew, and forget the comparison.
  expect(isAnythingInHand()).toBe(true)
  // 4999 ms are one too few; the next millisecond opens the comparison.
  expect(openPage()).toBe('SELFIE_HOME')
  wait(1)
  expect(openPage()).toBe('SELFIE_TIMELINE_COMPARE_STACK')
  // The picks outlast the wait, so the comparison can still read them.
  expect(picked()).toEqual(['0', '1'])
})

test('the selfies can be seen and compared where the editors have written and drawn nothing', async () => {
  // The entry keeps its shape but loses its texts, so the label expected below can only come from
  // the defaults in homeTexts.
  const entry = withoutTexts(entriesIn(all_selfie_timeline_home_page, 'US-en')[0])
  await sandbox.control('content', { type: 'all_selfie_timeline_home_page', entry })
  take(2, 1)
  openHome()
  expect(await textOf('s-t-home-banner-compare-btn')).toBe('Compare two selfies')
  expect(await cards()).toHaveLength(2)
})

describe('the storage', () => {
  const askedFor = () => bench.calls('permissions').map(({ args }) => args[0])
  const alerts = () => bench.calls('nativeAlert').map(({ args }) => args)
  const events = () => bench.calls('analytics').flatMap(({ args }) => args[0])

  // Keeps the test window's own alert from running; restoreAllMocks puts it back after each test.
  beforeEach(() => jest.spyOn(window, 'alert').mockImplementation(() => {}))

  // Android 30 is the first level at which nothing is asked; the next table uses 29, the last
  // level at which both permissions are.
  test.each([
    ['ios', 34],
    ['android', 30],
  ] as const)('is free on %s %i', async (platform, apiLevel) => {
    bench.phone({ platform, apiLevel })
    openHome()
    await screen.findByText('0 selfies')
    expect(askedFor()).toEqual([])
  })

  // Only a blocked answer closes the page, with one alert and one logged event. A plain denial
  // lets the person stay, without a word.
  test.each([
    ['granted', 'granted', 'SELFIE_HOME'],
    ['granted', 'denied', 'SELFIE_HOME'],
    ['granted', 'blocked', 'Home'],
  ] as const)(
    'of an older Android phone, %s to write and %s to read, leads to %s',
    async (write, read, page) => {
      bench.phone({ platform: 'android', apiLevel: 29 })
      bench.permission('writeStorage', 'denied', write)
      bench.permission('readStorage', 'denied', read)
      const { openPage } = openHome()
      await waitFor(() => expect(askedFor()).toEqual(['writeStorage', 'readStorage']))
      // Staying shows no sign one could wait for. Checked at once, the page would still be open
      // even if it were about to close, so it gets 50 ms to do so.
      await act(() => new Promise(resolve => setTimeout(resolve, 50)))
      expect(openPage()).toBe(page)
      const isTold = page === 'Home'
      expect(alerts()).toHaveLength(isTold ? 1 : 0)
      expect(events().includes('Selfie_Timeline_File_Permissions_Denied')).toBe(isTold)
    },
  )

  test('that does not answer closes the page, too', async () => {
    bench.phone({ platform: 'android', apiLevel: 29 })
    // The request itself fails here, which is another case than a refusal: the alert asks the
    // person to try again.
    jest.spyOn(permissions, 'requestMultiple').mockRejectedValue(new Error('No activity'))
    const { openPage } = openHome()
    await waitFor(() => expect(openPage()).toBe('Home'))
    expect(alerts()).toEqual([['Error', expect.stringContaining('try again'), 'OK']])
  })
})
