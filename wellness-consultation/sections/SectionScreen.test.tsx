/** @jest-environment ./testing/testEnvironment.cjs */
import { askService } from '@qv/common-consultation/service/askService'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ActionKind, type WellnessSectionData } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { WellnessBodySection } from './WellnessBodySection'
import { WellnessMindSection } from './WellnessMindSection'

/**
 * The address of the profile in the sandbox, used both to cause faults and to pick out the saves.
 */
const path = '/cloud/zephlinme/v1/wellness-profile'
let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await openTestAccount('customer2')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

/** Opens a section from the list, at its first question. */
async function open(route: string) {
  const { container, routes } = renderScreens({
    'Wellness MainList': <p>All sections</p>,
    'Wellness Mind': WellnessMindSection,
    'Wellness Body': WellnessBodySection,
    'Wellness Goals': null,
  })
  // Also used after going back, to open the section a second time within the same test.
  const openAgain = () => act(() => container.dispatch(CommonActions.navigate(route)))
  openAgain()
  // The footer button that `goOn` presses is drawn along with the welcome.
  await screen.findByTestId('common-welcome-container')
  goOn()
  return { container, routes, openAgain }
}
/**
 * One test id covers beginning, skipping and continuing, as all three are the same footer.
 */
const goOn = () => press(screen.getByTestId('wellness-common-footer-btn'))
const press = (element: HTMLElement) => fireEvent.click(element)
const choose = (name: string) => press(screen.getByRole('radio', { name }))
const count = () => screen.getByTestId('common-sub-header-question-count').textContent
/**
 * Presses on until the strip shows the page, six times at most, so that a page which never comes
 * fails the check and does not loop forever. From 2/6 to 6/6 it takes four presses.
 */
function skipTo(page: string) {
  for (let left = 6; left > 0 && count() !== page; left--) goOn()
  expect(count()).toBe(page)
}
const answer = (id: string, value: string) => ({ id, answers: [value] })
/** As another phone does it */
const store = (...questions: object[]) =>
  askService({
    apiName: 'postMindData',
    body: { percentageProgress: 33, sapId: 'US01004712', questions },
  })
/**
 * Includes saves that were answered with a fault, and those made by `store`.
 */
const sent = async () =>
  (await sandbox.requests(path))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => body as WellnessSectionData)

test('a section is saved with its last choice, and counts at once', async () => {
  const { routes } = await open('Wellness Mind')
  choose('Often')
  // Nothing was pressed after the choice: a single choice leads on by itself.
  await waitFor(() => expect(count()).toBe('2/6'))
  skipTo('6/6')
  press(screen.getAllByRole('radio')[0] as HTMLElement)
  await screen.findByText('25% of all sections done')
  const [body] = await sent()
  // Two of six questions have answers, and 33.3 is rounded to 33.
  expect(body).toMatchObject({ percentageProgress: 33, sapId: 'US01004712' })
  expect(body?.questions?.map(({ id }) => id)).toEqual(['stress', 'screens'])
  // The profile in the store takes over exactly what was sent, so the progress is right without
  // loading it again.
  expect(useWellnessStore.getState().wellnessProfileData.mind).toEqual(body)

  press(screen.getByTestId('consultation-completed-section-btn-revisit'))
  expect(routes()).toEqual(['Wellness MainList'])
})

test('answers that could not be saved are sent when the section is opened again', async () => {
  // Kept in a variable, since the end of the test checks that this very object was left alone.
  const earlier = { percentageProgress: 17, questions: [{ id: 'stress', answers: ['hardlyEver'] }] }
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { mind: earlier } })
  const { container, openAgain } = await open('Wellness Mind')
  expect(screen.getByRole('radio', { checked: true })).toBeTruthy()
  choose('Often')
  skipTo('6/6')
  // Only the first save fails; the one after it gets through.
  await sandbox.control('faults', { path, method: 'POST', status: 500, times: 1 })
  goOn()
  await screen.findByTestId('consultation-error')

  // The failure outlives the screen: on opening again, the error and its button are there before
  // any question.
  act(() => container.goBack())
  openAgain()
  press(await screen.findByTestId('error-screen-button'))
  await screen.findByText('25% of all sections done')
  const bodies = await sent()
  expect(bodies).toHaveLength(2)
  expect(bodies[1]).toEqual(bodies[0])
  // The pages change answers in place, so they must work on a copy of the profile.
  expect(earlier.questions).toEqual([{ id: 'stress', answers: ['hardlyEver'] }])
})

test('a save changes one answer, and none that another phone has changed, or it fails', async () => {
  // The state that both phones start from. This one changes only `stress`, the other only
  // `screens`, and the save has to keep both changes.
  const mind = { questions: [answer('stress', 'hardlyEver'), answer('screens', 'before')] }
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { mind } })
  await open('Wellness Mind')
  choose('Often')
  await store(answer('stress', 'hardlyEver'), answer('screens', 'since'))
  skipTo('6/6')
  // What is stored has to be read before saving. If that fails, the save fails too, since it could
  // overwrite the other phone's answer.
  await sandbox.control('faults', { path, method: 'GET', status: 503, times: 1 })
  goOn()
  press(await screen.findByTestId('error-screen-button'))
  await screen.findByText('25% of all sections done')
  // The first is the other phone's own save; exactly one may follow, as the failed attempt sent
  // nothing.
  const [, ...bodies] = await sent()
  expect(bodies.map(({ questions }) => questions)).toEqual([
    [answer('stress', 'often'), answer('screens', 'since')],
  ])
})

test('an answer about the body brings a further question, also on the last page', async () => {
  const { routes } = await open('Wellness Body')
  choose('Until the evening')
  await screen.findByText('Where do you often feel stiff or sore?')
  // It takes several answers, and wants one.
  expect(screen.queryByTestId('wellness-common-footer-btn')).toBeNull()
  press(screen.getByRole('checkbox', { name: 'Back' }))
  // Page 3 is then skipped without an answer, which the percentage at the end reflects.
  skipTo('3/5')
  skipTo('4/5')
  press(screen.getByRole('checkbox', { name: 'Nothing' }))
  skipTo('5/5')
  choose('Yes')
  await screen.findByText('What do you notice?')
  // The choice was made on page 5 of 5. It added a sixth question, so the section goes on to that
  // and is not saved yet.
  expect(count()).toBe('6/6')
  press(screen.getByRole('checkbox', { name: 'Cramps' }))
  goOn()
  // This section has no summary and returns to the list by itself.
  await waitFor(() => expect(routes()).toEqual(['Wellness MainList']))
  // Five of the six questions were answered: 83.3, rounded to 83.
  expect(await sent()).toMatchObject([{ percentageProgress: 83 }])
})

test('nothing is saved for who signs in within the half second after the last choice', async () => {
  await open('Wellness Mind')
  skipTo('6/6')
  press(screen.getAllByRole('radio')[0] as HTMLElement)
  // The choice on the last page would lead to a save after a short pause; the session ends before
  // that.
  await act(endSession)
  // Waits longer than the half second, so that a late save would be seen.
  await new Promise(resolve => setTimeout(resolve, 700))
  expect(await sent()).toEqual([])
})

async function signIn(person: string) {
  // Settles whom the sandbox signs in, so it has to come before `signIn`.
  sandbox.person.choice = { person }
  await act(async () => {
    await useAuthStore.getState().signIn()
    await useAuthStore.getState().getUser()
  })
}
/**
 * The answers being worked on, as opposed to those in the saved profile.
 */
const inHand = () => useWellnessStore.getState().wellnessMindSectionData.questions

test('answers wait for who comes back to a session that the provider has ended', async () => {
  const payload = { mind: { questions: [{ id: 'stress', answers: ['hardlyEver'] }] } }
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload })
  const { container, openAgain } = await open('Wellness Mind')
  choose('Often')
  await act(() => endAtProvider(sandbox, 'customer2'))
  // Takes the section off the screen, so that it can be opened afresh after signing in.
  act(() => container.resetRoot({ routes: [{ name: 'Wellness MainList' }] }))
  expect(inHand()).toEqual([])

  await signIn('customer2')
  // Brings the older answer back as the saved one; the unsaved "Often" must still win over it.
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload })
  openAgain()
  await screen.findByTestId('common-welcome-container')
  goOn()
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Often')
  // Coming back restores the answers but does not send them.
  expect(await sent()).toEqual([])
})

test('a section whose save has come upon the end of the session is saved afterwards', async () => {
  const mind = { questions: [answer('screens', 'before')] }
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { mind } })
  await open('Wellness Mind')
  choose('Often')
  skipTo('6/6')
  // Changed elsewhere after this phone read the profile, so the late save must take it up.
  await store(answer('screens', 'since'))
  await act(() =>
    endAtProvider(sandbox, 'customer2', async () => {
      // On the last page this starts the save. The wait keeps the callback running until the app
      // has noticed that the session is over.
      goOn()
      await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false))
    }),
  )
  // This is the save made by `store`; the section's own has not been sent.
  expect(await sent()).toHaveLength(1)
  await signIn('customer2')
  // No button is pressed here: signing in again is enough to send the waiting save.
  await waitFor(async () => expect(await sent()).toHaveLength(2))
  const [, body] = await sent()
  expect(body?.questions).toEqual([answer('screens', 'since'), answer('stress', 'often')])
})

test('a question that another phone has made pointless gives way to the one before it', async () => {
  const questions = [answer('soreness', 'none'), answer('skinHairNails', 'none')]
  // The answer `true` brings the sixth question, which is why 6/6 can be reached below.
  const body = { questions: [...questions, answer('gastroIntestinal', 'true')] }
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { body } })
  await open('Wellness Body')
  skipTo('6/6')
  const payload = { questions: [...questions, answer('gastroIntestinal', 'false')] }
  // With `false` only five questions are left while page 6 is open, so the screen has to step back
  // to the fifth.
  act(() => wellnessDispatch({ type: ActionKind.wellnessBodySectionData, payload }))
  expect(count()).toBe('5/5')
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('No')
})
