/** @jest-environment ./testing/testEnvironment.cjs */
import { keepForNow, readFile } from '@qv/platform/files/browserFiles'
import { captureView } from '@qv/platform/viewCapture'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_selfie_timeline_comparison_page } from '@qv/sandbox/content/selfies/all_selfie_timeline_comparison_page.ts'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { isAnythingInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import { SelfieTimelinePhotoCompareScreen } from './SelfieTimelinePhotoCompareScreen'

// The browser of the tests draws nothing.
jest.mock('@qv/platform/viewCapture', () => ({ captureView: jest.fn() }))
/**
 * The same mock with its type, so that each test can decide what a capture yields and when.
 */
const capture = jest.mocked(captureView)
/**
 * Gives a new path at each call, which `readFile` can read until the file is let go. That is how a
 * test tells one picture from another.
 */
const picture = () => keepForNow(new Blob(['picture']))

const hour = 60 * 60 * 1000
/**
 * Replaces all the market flags. They outlive a test, so `beforeEach` has to set this one back.
 */
const restrict = (selfieShareRestrictedMarkets: boolean) =>
  useMarketFlagsStore.setState({ flags: { selfieShareRestrictedMarkets } })

let sandbox: TestSandbox
beforeEach(async () => {
  // The store outlives a test as well. With `true` its state is replaced rather than merged, so
  // nothing from the test before remains.
  useSelfieSelectedPhotoStore.setState(useSelfieSelectedPhotoStore.getInitialState(), true)
  sandbox = await startTestSandbox()
  // Needs the origin, so the sandbox has to run first.
  await readTestContent(sandbox.origin)
  restrict(false)
  jest.spyOn(window, 'alert').mockImplementation(() => {})
  // The reset also drops answers for a single call that a test has left unused; the next test
  // would get them otherwise.
  capture.mockReset().mockImplementation(async () => picture())
})
afterEach(() => sandbox.close())

/** Two selfies that lie so many hours apart; the later one was picked first. */
function openComparison(hours: number) {
  // For 168 hours the ids are '168' and '0', in this order, and the times are 604,800,000 ms and
  // 0. The screen has to sort them itself.
  useSelfieSelectedPhotoStore.setState({
    selectionStateActive: true,
    selectedSelfies: [hours, 0].map(time => ({
      id: `${time}`,
      base64: `${time}.jpg`,
      dateTimeRaw: time * hour,
      dateTimeFormatted: `Day ${time}, noon`,
      caption: '',
    })),
  })
  // The home page lies below the comparison from the start, so that going back has somewhere to
  // lead.
  const { container, routes } = renderScreens(
    { SELFIE_HOME: null, SELFIE_COMPARE: SelfieTimelinePhotoCompareScreen, Account: null },
    { initialState: { routes: [{ name: 'SELFIE_HOME' }, { name: 'SELFIE_COMPARE' }] } },
  )
  return { container, openPage: () => routes()?.at(-1) }
}

/**
 * Waits for the element, so it also works for what appears only after the content has loaded.
 */
const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
const textOf = async (id: string) => (await screen.findByTestId(id)).textContent
const shared = () => bench.calls('share').length
/**
 * The text of an alert is its second argument, as `checkSharing` passes it.
 */
const alerts = () => bench.calls('nativeAlert').map(({ args }) => args[1])
/**
 * 'Selfie_Timeline_Share_Photo_Open' becomes 'Open'. An event of another name yields an empty
 * list, which `flatMap` drops, so the event of the visit does not show up here.
 */
const events = () =>
  bench
    .calls('analytics')
    .flatMap(({ args }) => String(args[0]).match(/Share_Photo_(.*)/)?.[1] ?? [])

/**
 * Opens the sheet, ticks the box and accepts. It expects 'Open' to be the only event so far, so a
 * test that calls it twice has to reset the bench in between.
 */
async function agree() {
  // The one before it may still be sliding away.
  await waitFor(() => expect(screen.queryByTestId('s-t-share-modal-accept-btn')).toBeNull())
  await press('s-t-share-photo-btn')
  // The box is not ticked yet, so this press must have no effect: no 'Accept' may follow in the
  // events.
  await press('s-t-share-modal-accept-btn')
  expect(events()).toEqual(['Open'])
  await press('s-t-share-modal-checkbox')
  // `ShareSheet` reports itself through `useInHand` for as long as it is open.
  expect(isAnythingInHand()).toBe(true)
  await press('s-t-share-modal-accept-btn')
}

test('the earlier selfie comes first, with the days between them', async () => {
  // Half a day already counts as one day between the two.
  openComparison(12)
  expect(await textOf('s-t-photo-compare-days-apart')).toBe('Days between them: 1')
  // Only the part before the comma is shown: 'Day 0, noon' becomes 'Day 0'.
  expect(await textOf('s-t-photo-compare-overlay-before-date-0')).toBe('Day 0')
  await press('s-t-photo-compare-by-side-btn')
  expect(await textOf('s-t-photo-compare-after-date-0')).toBe('Day 12')
  // Takes the selfies away while the page is open. Without a pair the dates and the distance are
  // empty, and a press on the share button neither alerts nor logs.
  act(() => useSelfieSelectedPhotoStore.getState().clearCache())
  expect(await textOf('s-t-photo-compare-after-date-0')).toBe('')
  expect(await textOf('s-t-photo-compare-days-apart')).toBe('')
  await press('s-t-share-photo-btn')
  expect([alerts(), events()]).toEqual([[], []])
})

// The bounds of 7 and 365 come from the test content. Each case lies one day outside of them.
test.each([
  [6, 'To share them, choose selfies that lie at least 7 days apart.'],
  [366, 'To share them, choose selfies that lie at most 365 days apart.'],
])(
  'selfies that lie %d days apart are not shared, and the person hears why',
  async (days, text) => {
    openComparison(24 * days)
    await press('s-t-share-photo-btn')
    expect(alerts()).toEqual([text])
    expect(events()).toEqual(['Reject'])
    expect(screen.queryByTestId('s-t-share-modal-checkbox')).toBeNull()
  },
)

test('a picture that takes its time is shared all the same, and one that fails is not passed over', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  openComparison(24 * 7)
  // Replaced by the `resolve` of the promise below, so that the test decides when the capture
  // ends.
  let finish = (_path: string) => {}
  capture.mockReturnValueOnce(
    new Promise(resolve => {
      finish = resolve
    }),
  )
  await agree()
  const legal = /taken with Pelto/
  // Far longer than the 200 ms in which the sheet slides away. The legal text must still be there,
  // because the capture has not ended yet.
  await new Promise(resolve => setTimeout(resolve, 1200))
  expect(screen.getByText(legal)).toBeTruthy()
  // A second press during the capture must not start anything: the events show no second 'Open'.
  await press('s-t-share-photo-btn')
  expect(events()).toEqual(['Open', 'Accept'])
  finish(picture())
  await waitFor(() => expect(shared()).toBe(1))
  await waitFor(() => expect(screen.queryByText(legal)).toBeNull())

  bench.reset()
  // From here on each capture fails. The person has to hear of it, and nothing may be shared.
  capture.mockRejectedValue(new Error('No room'))
  await agree()
  await waitFor(() => expect(alerts()).toEqual([expect.stringMatching(/could not be shared/)]))
  expect(shared()).toBe(0)
})

test('a shared picture stays for the app that reads it, until the next one', async () => {
  // Made beforehand, so that the test knows both paths and can look for the files afterwards.
  const [first, second] = [picture(), picture()]
  capture.mockResolvedValueOnce(first).mockResolvedValueOnce(second)
  openComparison(24 * 7)
  await agree()
  await waitFor(() => expect(shared()).toBe(1))
  expect(await readFile(first)).toBeDefined()
  bench.reset()
  await agree()
  await waitFor(() => expect(shared()).toBe(1))
  expect(await readFile(first)).toBeUndefined()
  expect(await readFile(second)).toBeDefined()
})

test('who has left meanwhile is not asked with whom to share', async () => {
  const { container, openPage } = openComparison(24 * 7)
  const unwanted = picture()
  capture.mockResolvedValueOnce(unwanted)
  await agree()
  // Another page covers the comparison before the picture is offered. The picture has to be let
  // go, or its file would stay behind without use.
  act(() => container.navigate('Account'))
  await waitFor(async () => expect(await readFile(unwanted)).toBeUndefined())
  expect(shared()).toBe(0)
  // The first Escape closes only the page on top. The comparison hears the key too, but
  // `handleBack` stops while its screen is not focused, so the selection is still active
  // afterwards.
  fireEvent.keyUp(window, { key: 'Escape' })
  expect(openPage()).toBe('SELFIE_COMPARE')
  expect(useSelfieSelectedPhotoStore.getState().selectionStateActive).toBe(true)
  fireEvent.keyUp(window, { key: 'Escape' })
  expect(openPage()).toBe('SELFIE_HOME')
  // Leaving ends the selecting but keeps the two selfies that were picked.
  expect(useSelfieSelectedPhotoStore.getState()).toMatchObject({
    selectionStateActive: false,
    selectedSelfies: [{ id: '168' }, { id: '0' }],
  })
})

test("a page that opens over the phone's sheet leaves a comparison that can be shared again", async () => {
  // The promise of `share` never settles, so the end of the sharing has to be noticed in another
  // way, here by a page that opens on top.
  const neverTold = { canShare: () => true, share: () => new Promise(() => {}) }
  Object.assign(navigator, neverTold)
  const { container } = openComparison(24 * 7)
  await agree()
  // The screen hides the items of its banner while the step is 'sheet'. The missing back button
  // thus shows that the phone's sheet is up.
  await waitFor(() => expect(screen.queryByTestId('pelto-header-back-btn')).toBeNull())
  act(() => container.navigate('Account'))
  act(() => container.goBack())
  await screen.findByTestId('pelto-header-back-btn')
  bench.reset()
  await agree()
  await waitFor(() => expect(shared()).toBe(1))
  for (const name of Object.keys(neverTold)) Reflect.deleteProperty(navigator, name)
})

test('without its texts and bounds one can still compare and share', async () => {
  const entry = withoutTexts(entriesIn(all_selfie_timeline_comparison_page, 'US-en')[0])
  const bounds = { share_photo_min_days: null, share_photo_max_days: null }
  // The bounds are spread last, so that their nulls win over the numbers of the entry.
  await sandbox.control('content', {
    type: 'all_selfie_timeline_comparison_page',
    entry: { ...(entry as object), ...bounds },
  })
  // One hour apart would be too short for a least of 7 days; without bounds it may be shared.
  openComparison(1)
  // This is the default from `texts` in `comparisonPage.ts`.
  expect(await textOf('s-t-new-comparition-btn')).toBe('New comparison')
  await agree()
  expect(events()).toEqual(['Open', 'Accept'])
})

test('a comparison without its page has a way back', async () => {
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  await sandbox.control('faults', { path: '/cms', contains: 'fetchAllSelfieCompare', status: 500 })
  const { openPage } = openComparison(24)
  await screen.findByTestId('s-t-photo-compare-error')
  // The name that the screen gives to `useContent`. It differs from `component`, under which the
  // events are logged.
  const from = 'SelfieTimelineCompareScreen'
  expect(report).toHaveBeenCalledWith(expect.any(String), from, expect.anything())
  await press('pelto-header-back-btn')
  expect(openPage()).toBe('SELFIE_HOME')
})

test('some markets forbid to share selfies', async () => {
  restrict(true)
  openComparison(24 * 7)
  // The button for a new comparison shows that the page has loaded. Before that, a missing share
  // button would prove nothing.
  await screen.findByTestId('s-t-new-comparition-btn')
  expect(screen.queryByTestId('s-t-share-photo-btn')).toBeNull()
})
