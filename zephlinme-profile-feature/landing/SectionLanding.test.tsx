/** @jest-environment ./testing/testEnvironment.cjs */
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { usePrivacyCenterStore } from '@qv/services/agreements/privacyCenterStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { markSigningIn } from '@qv/services/signIn/markSigningIn'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { SkinConsultationNavigator } from '../entry/SkinConsultationNavigator'
import type { QuestionSectionId } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { emptyConsultation, useSkinConsultationStore } from '../store/skinConsultationStore'

/**
 * Replaced before each test, so requests and settings of one test don't reach the next.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  // The sandbox has to be up first, since the content is read from its origin.
  await readTestContent(sandbox.origin)
  // What the visitor of the test before has agreed to
  usePrivacyCenterStore.getState().clearAgreement()
})
afterEach(() => sandbox.close())

/**
 * press waits for the element to appear, while textOf and button look at once and throw if it
 * isn't there yet.
 */
const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
const textOf = (id: string) => screen.getByTestId(id).textContent
const button = (name: string) =>
  screen.getByTestId(`consultation-overview-button-container-${name}`)

function open() {
  // The names that the tests start from, reset to or push; Consultation is the one with a
  // component given here.
  const screens = {
    Home: null,
    PreSignIn: null,
    TabNavEntry: null,
    'Product Detail': null,
    Consultation: SkinConsultationNavigator,
  }
  // Home lies below the consultation, which index 1 puts in front, so that leaving has a page to
  // arrive at.
  const routes = [{ name: 'Home' }, { name: 'Consultation' }]
  return renderScreens(screens, { initialState: { routes, index: 1 }, beside: overlaySheets })
}

/**
 * Goes from the slides to the sections: opens the sheet, ticks the first condition, continues, and
 * waits for the landing page, so callers can look at it right away.
 */
async function agree() {
  await press('extended-option-result-footer-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await screen.findByTestId('section-landing-subtitle')
}

/** As a visitor does it in the section */
async function answer(section: QuestionSectionId) {
  const actions = consultationActions('skin_consultation')
  // act awaits the save, so the page has rendered the new progress before a test reads it.
  await act(async () => {
    actions.setActiveSection(section)
    actions.setQuestionAnswer(section, { key: 'any' }, ['one'])
    await actions.saveActiveSkinSection('')
  })
}

test('who agrees gets on to the sections, now and the next time', async () => {
  // Put up before the page opens, to show further down that the page clears it away.
  useOverlayStore.getState().pushOverlayComponent('Left by another page')
  const event = jest.spyOn(Logger, 'event')
  const first = open()
  await press('extended-option-result-footer-btn')
  // The second press comes while the sheet is already up. It must not log anything, so the list
  // below holds each event once.
  await press('extended-option-result-footer-btn')
  expect(event.mock.calls.map(([name]) => name)).toEqual([
    'onboarding_screen_visited_skinV3',
    'onboarding_continue_button_pressed',
    'onboarding_agreement_shown_skinV3',
  ])
  expect(screen.queryByText('Left by another page')).toBeNull()
  await press('agreement-close-modal-btn')
  expect(screen.queryByTestId('agreement-modal-title')).toBeNull()
  await agree()
  // The slides are not below them.
  act(() => first.container.goBack())
  // The landing page replaced the slides, so one step back reaches Home.
  expect(first.routes()).toEqual(['Home'])
  first.unmount()

  open()
  // Nothing is pressed on this second visit: the agreement given above is enough to reach the
  // sections.
  await screen.findByTestId('section-landing-subtitle')
  expect(screen.queryByTestId('skin_consultation-onboarding')).toBeNull()
})

test('the overview leads to what is still open, and opens what answers lead to', async () => {
  const { container } = open()
  await agree()
  // Looks the button up on each call, as the attribute changes when the first section is answered;
  // null means it is enabled.
  const focusAreas = () => button('Your Focus Areas').getAttribute('aria-disabled')
  expect([textOf('section-landing-progress-description'), focusAreas()]).toEqual([
    '0% complete',
    'true',
  ])
  // textContent joins the title and the remaining time without a space between them.
  expect(button('continue-cta').textContent).toBe('Begin5 min')
  await press('section-landing-hint-close-btn')
  // The key is the questionnaire id followed by the ending that useHint adds, and "closed" is the
  // value it looks for.
  expect(localStorage.getItem('skin_consultationrecommentations_hint_closed')).toBe('closed')

  // Two answered sections raise the progress from 0 to 50 percent and take 3 of the 5 minutes
  // away.
  await answer('youSection')
  await answer('lifestyleSection')
  expect([textOf('section-landing-progress-description'), focusAreas()]).toEqual([
    '50% complete',
    null,
  ])
  expect(button('continue-cta').textContent).toBe('Continue2 min')
  fireEvent.click(button('continue-cta'))
  // The button leads to the first counted section without progress, here the one after the two
  // just answered.
  expect(container.getCurrentRoute()?.name).toContain('Photo')
})

type Container = ReturnType<typeof open>['container']

/** As the native stack reports it */
function swipe(container: Container) {
  // A pop that names its stack as target and the topmost route as source, unlike the plain actions
  // of the other cases.
  const stack = container.getRootState()
  const source = stack?.routes.at(-1)?.key
  container.dispatch({ ...StackActions.pop(), target: stack?.key, source })
}

// Each row leaves in a different way, yet the same warning has to come up for all of them.
test.each<[string, (container: Container) => unknown]>([
  ['the arrow', () => fireEvent.click(screen.getByTestId('pelto-header-back-btn'))],
  ['the back key', () => fireEvent.keyUp(window, { key: 'Escape' })],
  ['a swipe', swipe],
  ['a link', container => container.dispatch(StackActions.popTo('Home'))],
])('a visitor who leaves by %s is warned before their answers go', async (_, leave) => {
  const { container, routes } = open()
  await agree()
  await answer('youSection')
  // void drops what leave returns, so act treats the callback as synchronous.
  act(() => void leave(container))
  await press('warning-modal-close-btn')
  expect(screen.queryByTestId('warning-modal-title')).toBeNull()
  // Staying keeps the one answered section, which counts for 25 percent.
  expect(textOf('section-landing-progress-description')).toBe('25% complete')

  // The same way out a second time, as closing the warning must not have switched it off.
  act(() => void leave(container))
  await press('warning-modal-exit-btn')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  // toMatchObject compares just the fields of an empty consultation and lets the store hold
  // others.
  expect(useSkinConsultationStore.getState()).toMatchObject(emptyConsultation())
})

async function expectUpload() {
  // The details of the account, which the app adds
  act(() => useAuthStore.setState(({ user }) => ({ user: { ...user, qjData: {} } })))
  // Polled until exactly one request has arrived, so a second upload seen at that moment fails the
  // check as well.
  const sent = () => sandbox.requests('/cloud/zephlinme/v1/you')
  await waitFor(async () => expect(await sent()).toHaveLength(1))
}

test('who signs in from the warning keeps their answers, also when they leave at once', async () => {
  // With each text of the warning set to null, the wording expected below has to come from the app
  // itself.
  await sandbox.control('content', {
    type: 'all_consultation_overview',
    entry: { warning_modal: { title: null, description: null, button_label: null } },
  })
  const { routes } = open()
  await agree()
  await answer('youSection')
  await press('pelto-header-back-btn')
  // Checks the start and the end of the dialog's text and leaves open what stands between them.
  expect(screen.getByRole('dialog').textContent).toMatch(
    /^Exit and lose progress\?Your answers will be lost if you leave now!.*Exit Consultation$/,
  )
  sandbox.person.choice = { person: 'newcomer' }
  fireEvent.click(screen.getByRole('link', { name: 'Sign in' }))
  // Tries to leave while the sign-in is under way. useExitWarning ignores this attempt, so no
  // second dialog may appear.
  fireEvent.keyUp(window, { key: 'Escape' })
  expect(screen.queryByRole('dialog')).toBeNull()
  await waitFor(() => expect(useAuthStore.getState().user).toBeDefined())
  // Now signed in, the person is no longer warned: the arrow leads straight to Home and the
  // answers are still sent.
  await press('pelto-header-back-btn')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  await expectUpload()
})

test('where nobody can sign up, the warning offers the sign-in alone', async () => {
  open()
  await agree()
  await answer('youSection')
  await press('pelto-header-back-btn')
  const warning = await screen.findByRole('dialog')
  expect(warning.textContent).toContain('Sign in or create an account to keep them.')
  // The flag changes while the dialog is open, and the same element is read again, so the text has
  // to follow without reopening.
  act(() => useMarketFlagsStore.setState({ flags: { hideSignUpFeatureByMarket: true } }))
  expect(warning.textContent).toContain('Sign in to keep them.')
})

test('a visitor for whom the app begins anew leaves no answers to the next person', async () => {
  const { container } = open()
  await agree()
  await answer('youSection')
  // useExitWarning lets a reset pass without asking, so the answers must be gone right after it,
  // with no button pressed.
  act(() => container.resetRoot({ routes: [{ name: 'Home' }] }))
  expect(useSkinConsultationStore.getState()).toMatchObject(emptyConsultation())
})

/** The sign-up page leads who has an account to the welcome page. */
async function leaveForAccount() {
  const { container } = open()
  await agree()
  await answer('youSection')
  // The reset happens between the mark and its end, which is what tells it from the reset in the
  // test above: here the answers stay.
  const endSignUp = markSigningIn()
  act(() => container.resetRoot({ routes: [{ name: 'PreSignIn' }] }))
  endSignUp()
  return container
}

test('a visitor whom the sign-up leads to the sign-in keeps their answers, whatever a push opens', async () => {
  const container = await leaveForAccount()
  // Opening a product is not giving up the sign-in, unlike opening TabNavEntry in the cases below.
  act(() => container.dispatch(StackActions.push('Product Detail')))
  sandbox.person.choice = { person: 'newcomer' }
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()
  await expectUpload()
})

test.each<[string, (container: Container) => unknown]>([
  ['goes on without an account', container => container.dispatch(StackActions.push('TabNavEntry'))],
  [
    'gives up a sign-in after the app has begun anew',
    async container => {
      // The mark is set before the reset, so the answers outlast it; they go once the sign-in has
      // ended without an account.
      const endSignIn = markSigningIn()
      container.resetRoot({ routes: [{ name: 'Home' }] })
      expect(useSkinConsultationStore.getState().youSection.questions).toHaveLength(1)
      endSignIn()
    },
  ],
])('a visitor who %s leaves no answers to the next person', async (_, giveUp) => {
  const container = await leaveForAccount()
  // Makes sure there is an answer to lose, or the empty store at the end would prove nothing.
  expect(useSkinConsultationStore.getState().youSection.questions).toHaveLength(1)
  await act(async () => giveUp(container))
  // Waits, as the store need not be empty at the moment giveUp returns.
  await waitFor(() =>
    expect(useSkinConsultationStore.getState()).toMatchObject(emptyConsultation()),
  )
})
