/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { files } from '@qv/platform/files'
import { readFile } from '@qv/platform/files/browserFiles'
import { storage } from '@qv/platform/storage'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_selfie_timeline_photo_page } from '@qv/sandbox/content/selfies/all_selfie_timeline_photo_page.ts'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { CommonActions, StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { SelfieTimelinePhotoNavigator } from '../navigation/SelfieTimelinePhotoNavigator'
import { clearPictures, heldPhotoKey } from '../selfies/clearPictures'
import { SelfieFileSystem } from '../selfies/selfieFiles'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'

let sandbox: TestSandbox
// Each test gets services of its own, so faults and content that one test sets do not reach the
// next.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // The store outlives a test, so it is emptied here. With the flag down the guide does not open
  // by itself and stays out of the way of the other tests.
  useSelfiePhotoStore.setState({ selfies: [], photoInfoFlag: false })
  jest.spyOn(window, 'alert').mockImplementation(() => {})
})
afterEach(async () => {
  // Takes back the spies on storage, files and the console, which would otherwise go on failing or
  // hiding things in later tests.
  jest.restoreAllMocks()
  await sandbox.close()
})

/** jsdom has neither a camera nor a canvas. */
const toBlob = jest.fn<void, [BlobCallback]>()
beforeAll(() => {
  // As much of a camera stream as is needed here: it can be asked for and its tracks can be
  // stopped.
  const stream = { getTracks: () => [{ stop() {} }] }
  Object.assign(navigator, { mediaDevices: { getUserMedia: async () => stream } })
  // The camera's picture is wide, 1280 to 960, and its place on the page is tall, 300 to 400, so
  // the two shapes differ as they can on a phone.
  const sizes = { videoWidth: 1280, videoHeight: 960, clientWidth: 300, clientHeight: 400 }
  for (const [name, value] of Object.entries(sizes))
    Object.defineProperty(HTMLVideoElement.prototype, name, { value })
  const getContext = () => ({ scale() {}, drawImage() {} })
  Object.assign(HTMLCanvasElement.prototype, { getContext, toBlob })
})
// Unless a test says otherwise, a photo succeeds at once. The reset also clears the calls, so that
// a test can count its own.
beforeEach(() => toBlob.mockReset().mockImplementation(give => give(new Blob(['A face']))))

const button = (id: string) => screen.findByTestId(id)
const press = async (id: string) => fireEvent.click(await button(id))
const pressBackKey = () => fireEvent.keyUp(document.body, { key: 'Escape' })
/**
 * The second argument is the message; the camera page passes an empty title before it.
 */
const alerts = () => bench.calls('nativeAlert').map(({ args }) => args[1])
const selfies = () => useSelfiePhotoStore.getState().selfies
/** Where the pictures lie that the phone was told to move or delete */
const paths = (step: 'move' | 'remove') =>
  bench.calls('files').flatMap(({ name, args }) => (name === step ? args.map(String) : []))

/**
 * Home lies below the camera, as the place to which an unasked closing leads. The `OverlayStack`
 * beside the screens gives the questions with Stay and Leave a place to appear.
 */
function openCamera() {
  const { container, routes } = renderScreens(
    {
      Home: null,
      SELFIE_TIMELINE_PHOTO_STACK: SelfieTimelinePhotoNavigator,
      SELFIE_TIMELINE_STACK: null,
    },
    {
      initialState: { routes: [{ name: 'Home' }, { name: 'SELFIE_TIMELINE_PHOTO_STACK' }] },
      beside: (
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
    },
  )
  // `openPage` reads the routes anew at each call and names the topmost.
  return { container, openPage: () => routes()?.at(-1) }
}

const answer = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))

/**
 * The camera counts as ready only when its video has data, which jsdom never loads, so the event
 * is sent by hand. It is needed again after each time the camera was closed.
 */
async function showPicture() {
  const camera = await button('s-t-photo-camera')
  fireEvent.loadedData(camera.querySelector('video') as HTMLVideoElement)
}

/**
 * Ends on the caption step, with the photo confirmed but not yet saved.
 */
async function takePhoto() {
  await showPicture()
  await press('s-t-photo-take-selfie-btn')
  await press('s-t-photo-confirm-btn')
}

// Going back from the caption and taking a new photo must not lose the text, and quick double
// presses must neither take nor save twice.
test('a selfie is saved once, with what was written on it before another look at it', async () => {
  const { openPage } = openCamera()
  await takePhoto()
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'After the sea' } })
  pressBackKey()
  await press('s-t-photo-retake-btn')
  await showPicture()
  const shutter = await button('s-t-photo-take-selfie-btn')
  // Both presses come without a wait between them, so the second meets a photo that is still on
  // its way.
  fireEvent.click(shutter)
  fireEvent.click(shutter)
  await press('s-t-photo-confirm-btn')
  // One photo comes from `takePhoto` and one from the double press; a third call would mean that
  // the second press got through.
  expect(toBlob).toHaveBeenCalledTimes(2)

  const save = await button('s-t-photo-save-selfie-btn')
  fireEvent.click(save)
  fireEvent.click(save)
  await waitFor(() => expect(selfies()).toHaveLength(1))
  expect(openPage()).toBe('SELFIE_TIMELINE_STACK')
  expect(selfies()).toMatchObject([{ caption: 'After the sea' }])
  const { platformDependentFilePath } = SelfieFileSystem
  expect(await readFile(platformDependentFilePath(selfies()[0]?.base64 ?? ''))).toBeDefined()
  expect(alerts()).toEqual([])
})

// Going out of view notes the confirmed photo in storage, and `clearPictures` turns such a note
// into a selfie.
test('a confirmed photo is kept where the phone ends the app out of view', async () => {
  openCamera()
  await takePhoto()
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'On the train' } })
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  // The person has come back to the page, so there is nothing to rescue yet.
  await clearPictures()
  expect(selfies()).toEqual([])

  act(() => bench.appState('background'))
  const held = JSON.parse((await storage.getItem(heldPhotoKey)) ?? '{}')
  // The browser of the tests lists no passing pictures.
  const end = held.photo.lastIndexOf('/')
  // The held address is cut at its last slash: 'a/b/c.jpg' gives the folder 'a/b' and the name
  // 'c.jpg'.
  const passing = [{ name: held.photo.slice(end + 1), time: 0 }]
  jest
    .spyOn(files, 'list')
    .mockImplementation(async folder => (folder === held.photo.slice(0, end) ? passing : []))
  // The second run must not add the same photo again.
  await clearPictures()
  await clearPictures()
  expect(selfies()).toMatchObject([{ caption: 'On the train' }])
  expect(alerts()).toEqual([])
})

// Each press goes one step back: from the caption to the confirmation, then to the camera, then
// out to the timeline.
test("the phone's back key does what the header's arrow does", async () => {
  const { openPage } = openCamera()
  await takePhoto()
  await button('s-t-photo-save-selfie-btn')
  pressBackKey()
  await button('s-t-photo-confirm-btn')
  pressBackKey()
  await button('s-t-photo-take-selfie-btn')
  pressBackKey()
  expect(openPage()).toBe('SELFIE_TIMELINE_STACK')
})

test('who fails to take or to save a photo is told so, and can try again', async () => {
  const failure = 'Your selfie could not be saved. Please take another one.'
  // Only the first photo fails, since a canvas that gives null has no picture; the next uses the
  // usual answer again.
  toBlob.mockImplementationOnce(give => give(null))
  openCamera()
  await showPicture()
  await press('s-t-photo-take-selfie-btn')
  await waitFor(() => expect(alerts()).toEqual([failure]))
  await takePhoto()
  // From here on the picture cannot be moved to its lasting place, so the failure comes from
  // saving and brings the second alert.
  bench.files({ move: 'fails' })
  await press('s-t-photo-save-selfie-btn')
  await waitFor(() => expect(alerts()).toEqual([failure, failure]))
  expect(selfies()).toEqual([])
})

test('a selfie that finds no room in the list is not counted, and leaves no picture', async () => {
  openCamera()
  await takePhoto()
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  // The picture is moved before the list is written, so this failure comes when the file already
  // lies in its new place.
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  await press('s-t-photo-save-selfie-btn')
  await waitFor(() =>
    expect(alerts()).toEqual(['Your selfie could not be saved. Please take another one.']),
  )
  expect(selfies()).toEqual([])
  // One move has two addresses, from and to. Both are removed afterwards, so no picture stays
  // without an entry in the list.
  const [photo = '', kept = ''] = paths('move')
  await waitFor(() => expect(paths('remove')).toEqual([photo, kept]))
  expect(await readFile(kept)).toBeUndefined()
})

// The count of removals is followed through the whole visit: 0 after a mere look back, 1 after a
// retake, 2 after leaving, and still 2 after a save.
test('photos that are taken anew, or left with the page, go from the phone; a saved one does not', async () => {
  const { container } = openCamera()
  await takePhoto()
  await button('s-t-photo-save-selfie-btn')
  pressBackKey()
  await button('s-t-photo-confirm-btn')
  expect(paths('remove')).toEqual([])
  await press('s-t-photo-retake-btn')
  expect(paths('remove')).toHaveLength(1)
  await takePhoto()
  // Going back in the navigation, unlike the back key on the caption step, would leave the page,
  // so it asks first.
  act(() => container.goBack())
  await answer('Leave')
  expect(paths('remove')).toHaveLength(2)
  for (const photo of paths('remove'))
    await waitFor(async () => expect(await readFile(photo)).toBeUndefined())

  act(() => container.navigate('SELFIE_TIMELINE_PHOTO_STACK'))
  await takePhoto()
  await press('s-t-photo-save-selfie-btn')
  await waitFor(() => expect(selfies()).toHaveLength(1))
  expect(paths('remove')).toHaveLength(2)
})

// Text alone is reason enough to ask: the second and third question come on the camera step, where
// the photo itself is already gone.
test('what leads away from a photo, as a push may, asks first; who stays can still save it', async () => {
  const { container, openPage } = openCamera()
  const leadHome = () => act(() => container.dispatch(StackActions.popTo('Home')))
  await takePhoto()
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'After the sea' } })
  leadHome()
  await answer('Stay')
  // What was written waits for the next photo.
  pressBackKey()
  await press('s-t-photo-retake-btn')
  await showPicture()
  leadHome()
  await answer('Stay')
  // On the camera step the back key would leave the page as well, and so brings the same question.
  pressBackKey()
  await answer('Stay')
  await takePhoto()
  await press('s-t-photo-save-selfie-btn')
  await waitFor(() => expect(selfies()).toMatchObject([{ caption: 'After the sea' }]))
  expect(openPage()).toBe('SELFIE_TIMELINE_STACK')
})

// Each row pairs a way of closing with how far the photo had come. None of these ways may stop to
// ask, so a confirmed photo is saved with the text it has.
test.each([
  ['the session of its person ends', 'confirmed'],
  ['the session of its person ends', 'confirmed and looked at again'],
  ['the session of its person ends', 'taken anew'],
  ['a visitor signs in', 'confirmed'],
  ['the app closes for its maintenance', 'confirmed'],
])(
  'the camera closes unasked when %s; a photo that was %s is kept if it was confirmed',
  async (way, done) => {
    // A session can only end if there was one, and a visitor has none, so the start is the
    // opposite of what happens later.
    const isAuthenticated = way !== 'a visitor signs in'
    act(() => useAuthStore.setState({ isAuthenticated }))
    const { container, openPage } = openCamera()
    await takePhoto()
    fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'After the' } })
    if (done !== 'confirmed') pressBackKey()
    // The new photo is taken but not confirmed, so neither it nor the one it replaced is kept.
    if (done === 'taken anew') {
      await press('s-t-photo-retake-btn')
      await showPicture()
      await press('s-t-photo-take-selfie-btn')
      await button('s-t-photo-confirm-btn')
    }
    act(() => {
      if (way.startsWith('the app'))
        container.dispatch(CommonActions.reset({ routes: [{ name: 'Home' }] }))
      else useAuthStore.setState({ isAuthenticated: !isAuthenticated })
    })
    await waitFor(() => expect(openPage()).toBe('Home'))
    expect(screen.queryByRole('dialog')).toBeNull()
    // The two removals are the first photo, at the retake, and the second, at the closing. A
    // confirmed photo has none and leaves one caption.
    const [captions, removed] = done === 'taken anew' ? [[], 2] : [['After the'], 0]
    await waitFor(() => expect(paths('remove')).toHaveLength(removed))
    await waitFor(() => expect(selfies().map(({ caption }) => caption)).toEqual(captions))
    // The sign-in store is shared by all tests here, so the visitor's state is put back.
    act(() => useAuthStore.setState({ isAuthenticated: false }))
  },
)

// The photo is held back until the camera has closed, which leads to the branch that discards it.
test('a photo that comes once another page has opened is let go', async () => {
  const { container } = openCamera()
  await showPicture()
  let finish = () => {}
  // Keeps the canvas's callback, so that the test decides when the photo comes.
  toBlob.mockImplementationOnce(give => {
    finish = () => give(new Blob(['A face']))
  })
  await press('s-t-photo-take-selfie-btn')
  act(() => container.navigate('SELFIE_TIMELINE_STACK'))
  // Waits for what follows the photo, so that the removal has been asked for before it is counted.
  await act(async () => finish())
  expect(paths('remove')).toHaveLength(1)
  act(() => container.goBack())
  // The camera that opens on the return is a new one and has shown nothing yet, so the shutter is
  // locked.
  expect(await button('s-t-photo-take-selfie-btn')).toHaveProperty('disabled', true)
  await takePhoto()
  await button('s-t-photo-save-selfie-btn')
})

test('a photo that never comes, since another page has closed the camera, locks nothing', async () => {
  const { container } = openCamera()
  await showPicture()
  // The canvas never answers, so the first press stays open; only the new camera's report that it
  // is ready can free the shutter.
  toBlob.mockImplementationOnce(() => {})
  await press('s-t-photo-take-selfie-btn')
  act(() => container.navigate('SELFIE_TIMELINE_STACK'))
  act(() => container.goBack())
  await takePhoto()
  await button('s-t-photo-save-selfie-btn')
})

// Without the permission the page closes by itself and leads Home, not to the timeline.
test('who does not allow the camera is told what it is for, and leaves', async () => {
  bench.permission('camera', 'denied', 'blocked')
  const { openPage } = openCamera()
  await waitFor(() => expect(openPage()).toBe('Home'))
  expect(alerts()).toEqual([expect.stringContaining('needs the camera for your selfie')])
})

test('the guide opens by itself on the first visit alone, once the camera shows a picture', async () => {
  // The page's texts come late, so the flag for the first visit has to last until both they and
  // the camera's picture are there.
  const late = { path: '/cms', contains: 'fetchAllSelfiePhoto', delay: 500 }
  await sandbox.control('faults', late)
  useSelfiePhotoStore.setState({ photoInfoFlag: true })
  openCamera()
  await button('s-t-photo-camera')
  // The camera is mounted but has no picture yet, so the guide must still wait.
  expect(screen.queryByTestId('s-t-info-modal-guide-btn')).toBeNull()
  await showPicture()
  await button('s-t-info-modal-guide-btn')
  screen.getByRole('heading', { name: 'A selfie to compare' })
  // The flag is used up by the showing, which keeps the guide closed on the next visit.
  expect(useSelfiePhotoStore.getState().photoInfoFlag).toBe(false)
})

test('selfies can be taken where the editors have written nothing', async () => {
  // The entry keeps its place but loses its texts, so the buttons have to be found by identifiers
  // and not by words.
  const entry = withoutTexts(entriesIn(all_selfie_timeline_photo_page, 'US-en')[0])
  await sandbox.control('content', { type: 'all_selfie_timeline_photo_page', entry })
  openCamera()
  await takePhoto()
  await press('s-t-photo-save-selfie-btn')
  await waitFor(() => expect(selfies()).toHaveLength(1))
  // Without a format from the editors the date still has numbers, a comma, and a time with AM or
  // PM.
  const date = expect.stringMatching(/^\d+\/\d+\/\d{4}, \d+:\d\d [AP]M$/)
  expect(selfies()).toMatchObject([{ caption: '', dateTimeFormatted: date }])
})

test('a camera without its page has a way back', async () => {
  // The request for the page's content fails, so none of its texts or pictures are there; the
  // header must still offer the way out.
  await sandbox.control('faults', { path: '/cms', contains: 'fetchAllSelfiePhoto', status: 500 })
  const { openPage } = openCamera()
  await button('s-t-photo-error')
  await press('pelto-header-back-btn')
  expect(openPage()).toBe('SELFIE_TIMELINE_STACK')
})
