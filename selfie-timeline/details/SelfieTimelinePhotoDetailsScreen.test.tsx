/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { files } from '@qv/platform/files'
import { keepForNow } from '@qv/platform/files/browserFiles'
import { storage } from '@qv/platform/storage'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import type { Selfie } from '../selfies/Selfie'
import { SelfieFileSystem } from '../selfies/selfieFiles'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import { SelfieTimelinePhotoDetailsScreen } from './SelfieTimelinePhotoDetailsScreen'

/**
 * Selfies from here differ in id, file name and caption only. The field base64 holds a file name,
 * as it does in the app.
 */
const aSelfie = (id: string): Selfie => ({
  id,
  base64: `${id}.jpg`,
  dateTimeRaw: 1,
  dateTimeFormatted: '5/1/2026, 9:30 AM',
  caption: `Selfie ${id}`,
})
const photo = aSelfie('1')
/**
 * Never opened in these tests: it shows that a change or deletion leaves its neighbours alone.
 */
const other = aSelfie('2')

let sandbox: TestSandbox
beforeEach(async () => {
  // The sandbox has to run first, because the content is read from its origin.
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // The store lives as long as the module, so each test needs its selfies put back.
  useSelfiePhotoStore.setState({ selfies: [photo, other] })
  jest.spyOn(window, 'alert').mockImplementation(() => {})
})
afterEach(async () => {
  // Also undoes what single tests replace, such as the storage that refuses to write.
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Opens the details on top of the home page, so that going back has somewhere to land. The overlay
 * stack beside them gives the delete dialog a place to appear.
 */
function openDetails() {
  const { container, routes } = renderScreens(
    { SELFIE_HOME: null, SELFIE_DETAILS: SelfieTimelinePhotoDetailsScreen },
    {
      initialState: {
        routes: [{ name: 'SELFIE_HOME' }, { name: 'SELFIE_DETAILS', params: { photo } }],
      },
      beside: (
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
    },
  )
  // The routes are read anew at each call; the last one is the page on top.
  return { container, openPage: () => routes()?.at(-1) }
}

const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
const selfies = () => useSelfiePhotoStore.getState().selfies
/**
 * With two details pages open, the last text field belongs to the upper one.
 */
const write = (value: string) =>
  fireEvent.change(screen.getAllByRole('textbox').at(-1) as HTMLElement, { target: { value } })

/**
 * The second press waits until the first has brought up the dialog.
 */
async function deleteIt() {
  await press('s-t-photo-detail-delete-btn')
  await press('s-t-delete-modal-delete-btn')
}

// All three ways out must save, since the screen saves on going out of view and not in a button's
// handler.
test.each([
  ['the button', () => press('s-t-photo-detail-done-btn')],
  ["the header's arrow", () => press('pelto-header-back-btn')],
  ["the phone's back key", async () => void fireEvent.keyUp(document.body, { key: 'Escape' })],
])('what is written on a selfie stays when %s leads away', async (_, leave) => {
  const { openPage } = openDetails()
  write('After the sea')
  await leave()
  expect(openPage()).toBe('SELFIE_HOME')
  expect(selfies()).toEqual([{ ...photo, caption: 'After the sea' }, other])
})

test.each(['inactive', 'background'] as const)(
  'what is written is saved when the app becomes %s, since the phone may close it',
  state => {
    openDetails()
    write('After the sea')
    // The screen saves on any state but "active", so both cases take the same path.
    act(() => bench.appState(state))
    expect(selfies()).toEqual([{ ...photo, caption: 'After the sea' }, other])
    act(() => bench.appState('active'))
    write('After the sea, rested')
    // Typing alone stores nothing, and neither does the return to "active": the new words wait for
    // the next time the app or the screen goes away.
    expect(selfies()).toEqual([{ ...photo, caption: 'After the sea' }, other])
  },
)

test('what was written before another page came does not take the place of what is written there', () => {
  const { openPage, container } = openDetails()
  write('After the sea')
  // Covering the first page saves "After the sea" and clears its draft. Had the draft stayed, the
  // second step back would write it over "Rested".
  act(() => container.dispatch(StackActions.push('SELFIE_DETAILS', { photo })))
  write('Rested')
  // Two separate steps, so that the upper page has saved and gone before the lower one leaves.
  act(() => container.goBack())
  act(() => container.goBack())
  expect(openPage()).toBe('SELFIE_HOME')
  expect(selfies()).toEqual([{ ...photo, caption: 'Rested' }, other])
})

test('who writes on a selfie while the phone is full hears that it will not last', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  // The write fails only after the press, as a rejected promise, hence the wait for the alert
  // below.
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  openDetails()
  write('After the sea')
  await press('s-t-photo-detail-done-btn')
  await waitFor(() =>
    expect(bench.calls('nativeAlert').map(({ args }) => args[1])).toEqual([
      expect.stringContaining('could not save this change'),
    ]),
  )
})

// A file that is already missing must not keep its selfie in the list.
test.each([true, false])('a selfie can be deleted while its file is there: %s', async hasFile => {
  const path = `${SelfieFileSystem.selfieFileDirectory}${photo.base64}`
  if (hasFile) await files.move(keepForNow(new Blob(['A face'])), path)
  // The selfie is picked for comparison too, and has to leave that selection as well as the list.
  useSelfieSelectedPhotoStore.setState({ selectedSelfies: [other, photo] })
  const { openPage } = openDetails()
  // A draft is open during the deletion. Saving it as the screen closes must not bring the selfie
  // back.
  write('Not for long')
  await deleteIt()
  await waitFor(() => expect(openPage()).toBe('SELFIE_HOME'))
  expect(selfies()).toEqual([other])
  expect(useSelfieSelectedPhotoStore.getState().selectedSelfies).toEqual([other])
  // Removing the file once more fails, which proves it is gone in both cases.
  await expect(files.remove(path)).rejects.toThrow('no file')
})

test('a selfie that the phone does not delete stays, with a word about it', async () => {
  bench.files({ remove: 'fails' })
  const { openPage } = openDetails()
  await deleteIt()
  // After a failure the dialog closes through the alert's button, so once it has gone the alert
  // has been recorded.
  await waitFor(() => expect(screen.queryByTestId('s-t-delete-modal-delete-btn')).toBeNull())
  const told = bench.calls('nativeAlert').map(({ args }) => args)
  expect(told).toEqual([['', 'The selfie could not be deleted. Please try again.', 'OK']])
  // The person reads the page's text, while the report keeps the disk's own reason.
  expect(bench.calls('crashReports').map(({ args }) => args)).toEqual([
    [{ name: 'Error', message: 'The disk refuses' }],
  ])
  expect(openPage()).toBe('SELFIE_DETAILS')
  expect(selfies()).toEqual([photo, other])
})

test('it shows what was changed elsewhere, and closes once its selfie was deleted there', async () => {
  const { openPage } = openDetails()
  const { updateSelfie, removeSelfie } = useSelfiePhotoStore.getState()
  act(() => updateSelfie({ ...photo, caption: 'From another page' }))
  // Nothing was typed here, so the field follows the store; a draft would take precedence.
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('From another page')
  act(() => removeSelfie(photo))
  expect(openPage()).toBe('SELFIE_HOME')
})

test('without its texts there is a way back', async () => {
  // The fault must be in place before the screen opens and asks for its texts.
  await sandbox.control('faults', { path: '/cms', contains: 'fetchAllSelfieDetails', status: 500 })
  const { openPage } = openDetails()
  await screen.findByTestId('s-t-photo-detail-error')
  await press('pelto-header-back-btn')
  expect(openPage()).toBe('SELFIE_HOME')
})
