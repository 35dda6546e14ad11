/** @jest-environment ./testing/testEnvironment.cjs */
import { askService } from '@qv/common-consultation/service/askService'
import { findAgreement, recordConsents } from '@qv/mobile-ui/agreements/recordConsents'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { wellnessAnswers } from '../sections/wellnessAnswers'
import { ActionKind, type WellnessSectionData } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { WellnessMainList } from './WellnessMainList'

/**
 * Faults are set, answers held back and requests counted for this address of the profile.
 */
const path = '/cloud/zephlinme/v1/wellness-profile'
/**
 * Set by `open`, so each test has to call that before it uses the sandbox.
 */
let sandbox: TestSandbox

/**
 * Gives back a function instead of rendering at once, so that a test can set faults or change the
 * person before the page sends its first request. The screens that are null are there only to be
 * navigated to: the tests look at the name of the route.
 */
async function open(person: string) {
  sandbox = await openTestAccount(person)
  await readTestContent(sandbox.origin)
  return () =>
    renderScreens({
      'Wellness MainList': WellnessMainList,
      'Wellness Mind': null,
      WellnessConsultation: null,
    })
}
afterEach(() => sandbox.close())

/**
 * `queryAll` finds an empty list where nothing matches, so a page without sections counts as 0 and
 * does not throw.
 */
const openSections = () => screen.queryAllByTestId(/^incompleted-section-option/).length
/**
 * The `^` matters: "incompleted-section-option" contains this name, and without it the open
 * sections would be counted as answered, too.
 */
const answeredSections = () => screen.queryAllByTestId(/^completed-section-option/).length

// This person has two sections saved, as the next test shows, so four open ones can only come from
// the fault. A 404 counts as a profile that does not exist yet, not as a failure.
test.each([
  ['nobody knows them', { status: 404 }],
  ['nothing comes', { status: 200, body: '' }],
])('a person begins with every section open where %s', async (_, fault) => {
  const show = await open('customer')
  await sandbox.control('faults', { path, ...fault })
  show()
  await screen.findByTestId('consultation-dashboard-container')
  expect([openSections(), answeredSections()]).toEqual([4, 0])
})

test('what is saved comes again at each return, and stays when that fails', async () => {
  const show = await open('customer')
  // Fails once, while the store is still empty: that shows the error screen, and its button asks
  // again and succeeds.
  await sandbox.control('faults', { path, status: 500, times: 1 })
  const { container } = show()
  fireEvent.click(await screen.findByTestId('error-screen-button'))
  await screen.findByTestId('consultation-dashboard-container')
  expect([openSections(), answeredSections()]).toEqual([2, 2])

  // The first section without answers.
  fireEvent.click(screen.getByTestId('wellness-common-footer-btn'))
  expect(container.getCurrentRoute()?.name).toBe('Wellness Mind')
  // The same fault again, but now the store holds a profile, so the page shows that instead of the
  // error screen.
  await sandbox.control('faults', { path, status: 500, times: 1 })
  act(() => container.goBack())
  // The page waits for the new request before it shows the sections again. Without this check, the
  // next line could find the sections from before.
  expect(screen.queryByTestId('consultation-dashboard-container')).toBeNull()
  await screen.findByTestId('consultation-dashboard-container')
  expect(answeredSections()).toBe(2)
  expect((await sandbox.requests(path)).map(({ status }) => status)).toEqual([500, 200, 500])
})

test.each([
  ['finds nothing of who was there before', true, 'Wellness MainList'],
  ['is asked for their own consent first', false, 'WellnessConsultation'],
])('who signs in on the page %s', async (_, hasAgreed, page) => {
  // Opened as the second person because consent is recorded for whoever is signed in. The first
  // one signs in afterwards and is the one for whom the page opens.
  const show = await open('customer2')
  const agreement = await findAgreement('wellness-consultation')
  if (hasAgreed && agreement) await recordConsents(agreement, { 'wellness-answers': true }, 'test')
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signOut()
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()

  const { container } = show()
  await screen.findByTestId('consultation-dashboard-container')
  await act(() => useAuthStore.getState().signOut())
  sandbox.person.choice = { person: 'customer2' }
  fireEvent.click(await screen.findByTestId('signInBtn'))
  // The route already has the expected name at this point, so the check below would pass at once
  // and the sections be counted too early.
  if (hasAgreed) await screen.findByTestId('consultation-dashboard-container')
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe(page))
  // Whoever has agreed sees four open sections and none of the two that the first person has
  // answered. Without consent the list is not shown at all, which makes both counts 0.
  expect([openSections(), answeredSections()]).toEqual([hasAgreed ? 4 : 0, 0])
})

test('what is saved while the profile is on its way is not lost to it', async () => {
  const show = await open('customer2')
  // The first answer takes 300 ms, and the store changes meanwhile. Two requests are expected in
  // the end: the delayed one and one more.
  await sandbox.control('faults', { path, delay: 300, times: 1 })
  show()
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { mind: {} } })
  await screen.findByTestId('consultation-dashboard-container')
  expect(await sandbox.requests(path)).toHaveLength(2)
})

test('who returns to the app changes one answer, and none that another phone has changed', async () => {
  const show = await open('customer')
  const { container } = show()
  await screen.findByTestId('consultation-dashboard-container')
  const saved = () => useWellnessStore.getState().wellnessProfileData.lifestyle?.questions ?? []
  const [first, second, ...others] = saved()
  const sapId = useAuthStore.getState().user?.user_profile?.sapId
  // Stands for the other phone: it goes straight to the service, past the store of this one. Only
  // the second answer differs from what was saved.
  const body = { percentageProgress: 100, sapId, questions: [first, { ...second, answers: ['x'] }] }
  const leave = () => act(() => bench.appState('background'))
  const comeBack = () => act(() => bench.appState('active'))

  act(() => container.navigate('Wellness Mind'))
  leave()
  await askService({ apiName: 'postLifeStyleData', body })
  // Held back until `answer()` is called, so that the person can change something while the
  // profile is being read again.
  const answer = holdAnswer('get', path)
  comeBack()
  // Waits until the request made on the return has arrived; only then is the change below made
  // during it.
  await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(3))
  const close = wellnessAnswers.open('lifestyle')
  // The second question still has its old answer here, as this phone has not heard of "x" yet.
  // Saving must not send that back as if it were a change.
  const answers = [
    { ...first, answers: ['y'] },
    second,
    ...others,
  ] as WellnessSectionData['questions']
  const payload = { questions: answers }
  act(() => wellnessDispatch({ type: ActionKind.wellnessLifeStyleSectionData, payload }))
  answer()
  expect(await act(() => wellnessAnswers.save('lifestyle', () => 100))).toBe(true)
  close()
  // "y" comes from this phone and "x" from the other, so both changes have survived.
  expect(
    saved()
      .slice(0, 2)
      .map(({ answers }) => answers),
  ).toEqual([['y'], ['x']])
})
