/** @jest-environment ./testing/testEnvironment.cjs */
import { cmsClient } from '@qv/services/cms/cmsClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useConsultationStore } from '../store/consultationStore'
import { useSkinConsultationStore } from '../store/skinConsultationStore'
import { SkinConsultationNavigator } from './SkinConsultationNavigator'

const service = '/cloud/zephlinme/v1'
let sandbox: TestSandbox

/**
 * Has to finish before `open`, since the screens ask this sandbox for the account and the texts.
 */
async function arrive(person: string) {
  sandbox = await openTestAccount(person)
  await readTestContent(sandbox.origin)
}
// Resets the timers here as well, for a test that fails before it gets to do so itself.
afterEach(() => {
  jest.useRealTimers()
  return sandbox.close()
})

/** What the app does once it has asked for them */
const addAccountDetails = () =>
  act(() => {
    // Keeps the rest of the user but always stores a new object. One test relies on that to show
    // that a new record of the same person triggers no request.
    const { user, overwriteUser } = useAuthStore.getState()
    overwriteUser({ ...user, qjData: { preferredName: 'Theo' } })
  })

/**
 * Starts on the second route with a home page beneath it, so that there is somewhere to go back
 * to.
 */
function open() {
  const routes = [{ name: 'Home_Homev2' }, { name: 'SkinConsultationFeature' }]
  return renderScreens(
    { Home_Homev2: null, SignUp: null, SkinConsultationFeature: SkinConsultationNavigator },
    { initialState: { routes, index: 1 }, beside: overlaySheets },
  )
}

const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))

/**
 * Walks a person who has not agreed yet through the agreement, and returns once the overview shows
 * its progress.
 */
async function agree() {
  await press('extended-option-result-footer-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await screen.findByTestId('section-landing-progress-container')
}

/**
 * Keeps the method and the last part of the path, so saving the section You reads "POST you" and
 * loading answers reads "GET" with the person's identifier.
 */
const calls = async () =>
  (await sandbox.requests(service)).map(({ method, path }) => `${method} ${path.split('/').pop()}`)

const answer = async (section: string, option: string) => {
  await press(`consultation-overview-button-container-${section}`)
  await press('question-landing-footer-btn')
  await press(option)
}

test('a section is saved however it closes, and people hear when that fails', async () => {
  await arrive('customer2')
  addAccountDetails()
  const { container } = open()
  await agree()
  await answer('You', 'question-ageRange-option-1')
  fireEvent.click(screen.getAllByTestId('back-arrow')[0] as HTMLElement)
  await waitFor(async () => expect(await calls()).toContain('POST you'))

  // Set only after the first save has been seen, so that this one succeeds and the next one fails.
  await sandbox.control('faults', { path: service, status: 500 })
  await press('consultation-overview-button-container-Lifestyle')
  await screen.findByTestId('lifestyleSection-question-landing-container')
  // Goes back through the navigation without touching the arrow. Nothing was answered here, yet
  // the section is still saved on closing, and the failure shows as a toast.
  act(() => container.goBack())
  expect(await screen.findByText('That did not work. Please try again.')).toBeTruthy()
})

test('what is answered in an open section is saved once another app is in view', async () => {
  await arrive('customer2')
  addAccountDetails()
  open()
  await agree()
  await answer('You', 'question-ageRange-option-1')
  act(() => {
    bench.appState('background')
    // Coming back to the front must not save again, so the two changes together make one save.
    bench.appState('active')
  })
  const saves = async () => (await calls()).filter(call => call === 'POST you')
  await waitFor(async () => expect(await saves()).toHaveLength(1))

  // The section is still open, and is saved at its end as well.
  await press('question-gender-option-1')
  fireEvent.click(screen.getAllByTestId('back-arrow')[0] as HTMLElement)
  await waitFor(async () => expect(await saves()).toHaveLength(2))
})

test('answers are asked for at each opening and for another person, not for a record that came anew', async () => {
  await arrive('customer')
  addAccountDetails()
  const first = open()
  await agree()
  await waitFor(async () => expect(await calls()).toEqual(['GET US01004711']))
  // Same person, new record. Had it caused a request, the exact list expected after reopening
  // would hold three entries instead of two.
  addAccountDetails()
  first.unmount()
  open()
  await screen.findByTestId('section-landing-progress-container')
  await waitFor(async () => expect(await calls()).toEqual(['GET US01004711', 'GET US01004711']))

  // Decides who the next sign-in belongs to, so it has to be set before `signIn`.
  sandbox.person.choice = { person: 'customer2' }
  await act(() => useAuthStore.getState().signOut())
  await act(() => useAuthStore.getState().signIn())
  await act(() => useAuthStore.getState().getUser())
  addAccountDetails()
  // They have not agreed to it.
  await screen.findByTestId('extended-option-result-footer-btn')
  await waitFor(async () => expect((await calls()).at(-1)).toBe('GET US01004712'))
  // The progress must be that of the new person, not what the one before left in the store.
  expect(useSkinConsultationStore.getState().consultationProgress).toBe(0)
})

test('whoever the provider has signed out is asked to sign in again, and goes on', async () => {
  await arrive('customer2')
  addAccountDetails()
  open()
  await agree()
  // Leaves an answer in an open section just before the session ends.
  await answer('You', 'question-ageRange-option-1')
  await act(() => endAtProvider(sandbox, 'customer2'))
  await screen.findByTestId('onboarding-screen')
  const question = await screen.findByRole('dialog')
  expect(question.textContent).toContain('Please sign in again')

  fireEvent.click(screen.getByTestId('signInBtn'))
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(true))
  await act(() => useAuthStore.getState().getUser())
  addAccountDetails()
  await screen.findByTestId('section-landing-progress-container')
  expect(screen.queryByRole('dialog')).toBeNull()
  // No section has been opened since the sign-in, so this save concerns the answer given before
  // it.
  await waitFor(async () => expect(await calls()).toContain('POST you'))
})

test('the details of the account are waited for, but not for ever', async () => {
  await arrive('customer')
  // Leaves the queues real that Node and promises run on, so that requests can still finish while
  // the clock stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] })
  open()
  // The account details are never added here. At 9,900 ms the page is still busy and nothing has
  // been asked for; 100 ms more make 10,000, and the answers are loaded without the details.
  await act(() => jest.advanceTimersByTimeAsync(9_900))
  expect(screen.getByTestId('zephlinme-busy')).toBeTruthy()
  expect(await calls()).toEqual([])
  await act(() => jest.advanceTimersByTimeAsync(100))
  jest.useRealTimers()
  await waitFor(() => expect(screen.queryByTestId('zephlinme-busy')).toBeNull())
  expect(await calls()).toEqual(['GET US01004711'])
})

test('whoever has agreed before waits for what the sections are called', async () => {
  await arrive('customer2')
  addAccountDetails()
  const { unmount } = open()
  await agree()
  unmount()

  // The texts are held twice, in the CMS client's cache and in the store. Both must be emptied, or
  // the delayed request would not matter.
  await cmsClient.clearStore()
  useConsultationStore.setState({ commonStrings: {} })
  const texts = { path: '/cms', contains: 'zephlinme_consultation', delay: 300 }
  await sandbox.control('faults', texts)
  open()
  const title = await screen.findByTestId('consultation-overview-button-title-You')
  // Checks the title as it first appears, without waiting for it to change, so a placeholder shown
  // in the meantime would fail the test.
  expect(title.textContent).toBe('About you')
})

test('texts that do not come keep people out, but tear nobody from a question', async () => {
  await arrive('customer2')
  addAccountDetails()
  // Fails a single request, so that the second opening can get its texts again.
  const texts = { path: '/cms', contains: 'zephlinme_consultation', status: 503, times: 1 }
  await sandbox.control('faults', texts)
  const { unmount } = open()
  await screen.findByTestId('zephlinme-error')
  unmount()

  // Keeps the real function before the spy takes its place; calling `fetch` inside the mock would
  // call the mock again.
  const ask = fetch
  let fail: (() => void) | undefined
  jest.spyOn(globalThis, 'fetch').mockImplementation((address, request) => {
    // Only the first request for the shared texts is held back. Once `fail` is set, later ones go
    // through, as does everything else.
    if (fail || !String(request?.body).includes(texts.contains)) return ask(address, request)
    return new Promise((_, reject) => {
      fail = () => reject(new Error('Failed to fetch'))
    })
  })
  open()
  await agree()
  await answer('You', 'question-ageRange-option-1')
  // Lets the held request fail only now, with a question on the screen.
  await act(async () => fail?.())
  // Waits until the failure has been logged. Without this the checks below could pass before the
  // app has noticed it.
  await waitFor(() =>
    expect(console.error).toHaveBeenCalledWith(expect.anything(), 'Failed to fetch'),
  )
  expect(screen.queryByTestId('zephlinme-error')).toBeNull()
  expect(screen.getByTestId('question-gender-title')).toBeTruthy()
})
