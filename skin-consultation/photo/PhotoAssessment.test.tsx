/** @jest-environment ./testing/testEnvironment.cjs */
import { toExitTexts } from '@qv/common-consultation/sections/toExitTexts'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { runUntil } from '@qv/testing/runUntil'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ActionKind } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { PhotoAssessment } from './PhotoAssessment'
import { savePhoto } from './savePhoto'

const path = '/cloud/zephlinme/v1/skin-profile/photo-assessment'
/**
 * Opened anew before each test, so the requests read from it are those of one test.
 */
let sandbox: TestSandbox

// The account comes first, as the content is read from the sandbox's own origin. The exit texts
// are put into the store by hand, because the photo page reads them there but does not write them.
beforeEach(async () => {
  sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
  bench.skinCamera({ face: 'good' })
  skinDispatch({ type: ActionKind.updateSkinFeatureData, payload: toExitTexts({}) })
})
// Real timers return even if a test ended before it faked them. The promise is handed to Jest, so
// that it waits for the sandbox to close.
afterEach(() => {
  jest.useRealTimers()
  return sandbox.close()
})

/**
 * Fake timers start only once the welcome is there, so the content loads in real time; from then
 * on `runUntil` does the waiting.
 */
async function open() {
  const { container, routes } = renderScreens(
    {
      SkinConsultation: null,
      SkinMainList: null,
      SkinPhotoAssessment: PhotoAssessment,
      SkinLifeStyle: null,
    },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  // A push adds a new page even where this route is already open, so `usePhoto` starts with empty
  // refs each time.
  const openAgain = () => act(() => container.dispatch(StackActions.push('SkinPhotoAssessment')))
  openAgain()
  await screen.findByTestId('common-welcome-container')
  jest.useFakeTimers()
  return { container, routes, openAgain }
}

/**
 * Takes the last match, as the welcome stays mounted under the tips and the same words can be on
 * both. It is undefined until there is one, which keeps `runUntil` going.
 */
const see = (text: string) => runUntil(() => screen.queryAllByText(text).at(-1))
const press = async (text: string) => fireEvent.click(await see(text))

/**
 * Returns while the tips are still sliding out; the next `see` or `press` runs past that half
 * second until the camera is there.
 */
async function openCamera() {
  await press('Continue')
  await press('Open the camera')
}
async function takePhoto() {
  await press('Use photo')
  await see('Texture')
}
const scores = () => useSkinStore.getState().youCamAnalyseResult

// One 'Continue' is enough to send, as the next test shows. The second press must not lead to
// another request, which the empty `others` proves.
test('a photo is saved once, after the tips and a look at what it tells', async () => {
  const { routes } = await open()
  await openCamera()
  await takePhoto()
  await press('Continue')
  await press('Continue')
  await see('25% of all sections done')
  const [request, ...others] = await sandbox.requests(path)
  expect(others).toEqual([])
  expect(request?.body).toEqual({
    percentageProgress: 100,
    sapId: 'US01004712',
    assessment: scores(),
  })
  await press('Next: lifestyle')
  expect(routes()).toEqual(['SkinConsultation', 'SkinLifeStyle'])
})

// After a 400 'Refresh' opens the camera, because `needsNewPhoto` is true; after a 500 it sends
// the held scores once more.
test('what the service refuses is taken anew, and what it could not store is sent again', async () => {
  const { openAgain } = await open()
  await openCamera()
  await takePhoto()
  await sandbox.control('faults', { path, status: 400, times: 1 })
  await press('Continue')
  await press('Refresh')
  await takePhoto()
  await sandbox.control('faults', { path, status: 500, times: 1 })
  await press('Continue')
  await runUntil(() => !screen.queryByText('Texture'))

  // Nobody is asked: it waits for the next try.
  fireEvent.click(screen.getByTestId('pelto-header-close-btn'))
  // The failure and the scores live in the store and not in the page, so a page opened anew offers
  // the retry at once and sends a photo that it never took itself.
  openAgain()
  // Two presses, yet a single 200 at the end: `retry` does nothing while a save is under way.
  await press('Refresh')
  await press('Refresh')
  await see('25% of all sections done')
  expect((await sandbox.requests(path)).map(({ status }) => status)).toEqual([400, 500, 200])
})

test('a photo that was not saved is gone with its page, and the one before it counts again', async () => {
  const before = { wrinkle: 91 }
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload: before })
  const { routes } = await open()
  await openCamera()
  await takePhoto()
  expect(scores()).not.toEqual(before)
  await press('×')
  await runUntil(() => !screen.queryByText('Texture'))
  fireEvent.keyUp(window, { key: 'Escape' })
  await press('Leave')
  // `toBe` and not `toEqual`, as `takeBack` puts back the very object that `keep` had set aside.
  expect(scores()).toBe(before)
  // The list was not open before; leaving by the page's own close still ends on it, above the
  // first page.
  expect(routes()).toEqual(['SkinConsultation', 'SkinMainList'])
  expect(await sandbox.requests(path)).toEqual([])
})

test('a photo that is left by another way than the page’s own does not count either', async () => {
  const before = { wrinkle: 91 }
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload: before })
  const { container, routes } = await open()
  await openCamera()
  await takePhoto()
  act(() => container.dispatch(StackActions.popToTop()))
  // The pop is held up until the prompt is answered, so both pages are still there. After 'Leave'
  // it goes on to the first page and not to the list.
  expect(routes()).toHaveLength(2)
  await press('Leave')
  expect(routes()).toEqual(['SkinConsultation'])
  expect(scores()).toBe(before)
})

// No page is rendered: importing `savePhoto` registers what `keepUnsent` needs. The store is
// emptied with the session, so the scores that arrive later can only come from the function kept
// there.
test('a photo whose save has come upon the end of the session is saved afterwards', async () => {
  const payload = { wrinkle: 91 }
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload })
  await endAtProvider(sandbox, 'customer2', savePhoto)
  expect(scores()).toEqual({})
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()
  // Nothing hands out the promise of the second save, so its request is polled for.
  await waitFor(async () =>
    expect(await sandbox.requests(path)).toMatchObject([{ body: { assessment: payload } }]),
  )
})
