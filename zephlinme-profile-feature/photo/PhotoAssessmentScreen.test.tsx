/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestConsultation, openTestSection } from '@qv/testing/openTestSection'
import { runUntil } from '@qv/testing/runUntil'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react'
import { useSkinConsultationStore } from '../store/skinConsultationStore'

/**
 * Faults are set and requests are read back by this same path, so it has to be the one that the
 * save calls.
 */
const path = '/cloud/zephlinme/v1/skin-profile/photo-assessment'
const sapId = 'US01004712'
let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await openTestConsultation()
  bench.skinCamera({ face: 'good' })
})
afterEach(() => {
  // Real time comes back before the sandbox closes, and before the next test opens its own. The
  // promise is returned so that Jest waits for the closing.
  jest.useRealTimers()
  return sandbox.close()
})

async function open() {
  const { container } = await openTestSection('photoAssessmentSection')
  // Fake time begins only once the section is open, so the opening itself runs on real time and
  // the waits of the tests on fake time.
  jest.useFakeTimers()
  return container
}

/**
 * Yields the element that was found, which `press` then clicks. `queryByText` gives null instead
 * of throwing, so the wait can go on.
 */
const see = (text: string) => runUntil(() => screen.queryByText(text))
const press = async (text: string) => fireEvent.click(await see(text))
const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })

async function takePhoto() {
  await press('Use photo')
  await see('Texture')
}

test('a photo is saved once it can be, and each visit to the page begins with the tips', async () => {
  await open()
  await press('Begin')
  await press('Open the camera')
  await takePhoto()
  // `times: 1` spends the fault on the first save, so the next one gets through.
  await sandbox.control('faults', { path, status: 500, times: 1 })
  await press('Continue')
  const failure = 'There was an error. Please try again'
  await see(failure)
  // From here closing the camera fails, and the summary still has to come.
  bench.skinCamera({ close: 'fails' })
  await press('Continue')
  await press('Continue')
  await runUntil(() => screen.queryByTestId('summary-footer'))
  expect(screen.queryByText(failure)).toBeNull()

  const requests = await sandbox.requests(path)
  // "Continue" has been pressed three times by now, yet only two requests may exist: the one that
  // failed and one that was saved.
  expect(requests.map(({ status }) => status)).toEqual([500, 200])
  const { assessment } = useSkinConsultationStore.getState().photoAssessmentSection
  expect(requests[1]?.body).toEqual({ percentageProgress: 100, sapId, assessment })
  // The comparison above would also pass with two empty objects; this makes sure that real scores
  // were sent.
  expect(Object.keys(assessment)).toContain('wrinkle')

  // Back from the summary, the tips have to be there without another press on "Begin".
  pressBackKey()
  await press('Open the camera')
  await takePhoto()
})

test('a photo that waited below another page is saved as it was', async () => {
  const container = await open()
  await press('Begin')
  await press('Open the camera')
  await takePhoto()
  act(() => container.dispatch(StackActions.push('List')))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  act(() => container.goBack())
  // Nobody has answered yet whether to leave.
  await press('×')
  await press('Continue')
  await runUntil(() => screen.queryByTestId('summary-footer'))
  const [request] = await sandbox.requests(path)
  // A number here shows that the scores outlived the time below the other page. An empty
  // assessment would fail.
  expect(request?.body).toMatchObject({ assessment: { wrinkle: expect.any(Number) } })
})

test('who leaves the camera while the photo is being saved is not led on', async () => {
  await open()
  await press('Begin')
  await press('Open the camera')
  await takePhoto()
  // The delay keeps the save under way while the next lines leave the camera.
  await sandbox.control('faults', { path, delay: 300, times: 1 })
  await press('Continue')
  await press('×')
  const { getState } = useSkinConsultationStore
  // Progress in the store tells that the save has ended. Only after that, and some time more, does
  // a missing summary prove anything.
  await runUntil(() => getState().consultationProgress)
  await act(() => jest.advanceTimersByTimeAsync(3000))
  expect(screen.queryByTestId('summary-footer')).toBeNull()
  screen.getByText('Begin')
})

test('without tips the camera opens at once, and who refuses it is back at the beginning', async () => {
  // With `instructions` null the page has no tips to begin with and goes straight to the camera.
  await sandbox.control('content', {
    type: 'all_skin_consultation_photo_assessment',
    entry: { instructions: null },
  })
  bench.permission('camera', 'denied', 'blocked')
  const alert = jest.spyOn(window, 'alert').mockReturnValue()
  await open()
  await press('Begin')
  // The count is 0, and so false, until the first alert.
  await runUntil(() => alert.mock.calls.length)
  expect(alert.mock.calls[0]?.[0]).toContain('May Pelto use your camera?')
  await runUntil(() => !screen.queryByText('×'))
  screen.getByText('Begin')
})
