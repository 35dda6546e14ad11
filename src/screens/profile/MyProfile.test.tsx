/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_new_profile_page } from '@qv/sandbox/content/profile/all_new_profile_page.ts'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { MyProfile } from './MyProfile'
import { MyProfileCard } from './MyProfileCard'
import type { ProfileCardEntry } from './profilePage'

/**
 * A consultation card in which a test replaces single fields. The cast lets it leave out the
 * fields that do not matter here, such as the pictures.
 */
const aCard = (card: Partial<ProfileCardEntry>) =>
  ({
    title: 'A card',
    key: 'skin-consultation',
    navigation_reference: 'SkinConsultationFeature',
    root_nav: 'skin-profile',
    complete_sections: '{completedSections} of 4',
    complete_status: 'completed',
    ...card,
  }) as ProfileCardEntry

const consultation = aCard({})
/**
 * Without "consultation" in its key this is a tool, which a visitor cannot open whatever the
 * configuration says.
 */
const tool = aCard({ key: 'selfie-timeline', navigation_reference: 'Selfie Timeline' })
/**
 * Filed under the root_nav of the cards above, which is how a card finds its own progress.
 */
const profileData = { 'skin-profile': { completedSections: 3, numberOfSections: 4 } }

/**
 * Registers both target routes with empty screens, so that a press can really navigate and the
 * container can tell where it led.
 */
function openPage(item: ProfileCardEntry) {
  const { container } = renderScreens({
    'My Profile Home': <MyProfileCard item={item} index={0} profileData={profileData} />,
    SkinConsultationFeature: null,
    'Selfie Timeline': null,
  })
  return container
}

const pressCard = () => fireEvent.click(screen.getByTestId('my-profile-card-0'))

// The stores live as long as the module, so each test would otherwise start with the sign-in and
// the prompts of the one before. The true replaces the whole state, where setState would merge by
// default.
beforeEach(() => {
  setConfigurations({ FORCE_SIGN_IN_SKIN_CONSULT: false })
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  useOverlayStore.getState().clearOverlays()
})

// The last four columns are whether sign-in is forced, the card, whether a press opens it, and the
// progress text. The visitor who must sign in reads "0 of 4" although profileData says 3, because
// a card passes on progress only for signed-in people.
test.each([
  ['a visitor', 'a consultation', false, false, consultation, true, undefined],
  [
    'a visitor who must sign in',
    'a consultation',
    false,
    true,
    consultation,
    false,
    '0 of 4 completed',
  ],
  ['a visitor', 'a tool', false, false, tool, false, undefined],
  ['a signed-in person', 'a consultation', true, true, consultation, true, '3 of 4 completed'],
  ['a signed-in person', 'a tool', true, true, tool, true, undefined],
])('%s presses %s', (_who, _what, isAuthenticated, forced, item, opens, progress) => {
  setConfigurations({ FORCE_SIGN_IN_SKIN_CONSULT: forced })
  useAuthStore.setState({ isAuthenticated })
  const container = openPage(item)
  // No match gives null, and the optional chaining turns that into the undefined of the table.
  expect(screen.queryByText(/completed/)?.textContent).toBe(progress)

  pressCard()
  expect(container.getCurrentRoute()?.name).toBe(
    opens ? item.navigation_reference : 'My Profile Home',
  )
  // A press that opens nothing has to bring up exactly one prompt, and a press that opens a route
  // none.
  expect(useOverlayStore.getState().overlays).toHaveLength(opens ? 0 : 1)
  if (opens) {
    const params = { profileData, originPath: 'My Profile Home' }
    expect(container.getCurrentRoute()?.params).toEqual(params)
  }
})

// The patterns ending in $ prove that the count is missing from the button's name: it is rendered
// but aria-hidden while unknown. A 404 is different, as it counts as a known answer with no
// sections done. The optional space allows for either way of joining title and count.
test.each([
  ['no answer', { status: 500 }, /^Skin consultation$/],
  ['an answer without it', { body: {} }, /^Skin consultation$/],
  ['no profile', { status: 404 }, /^Skin consultation ?0 of 4/],
  ['three sections', undefined, /^Skin consultation ?3 of 4/],
])('while the service has %s, a card says no more than that', async (_, fault, name) => {
  const account = await openTestAccount('customer')
  await readTestContent(account.origin)
  // Set before the render, so that the very first request already meets the fault.
  if (fault) await account.control('faults', { path: '/cloud/zephlinme', ...fault })
  const { container } = renderScreens({ MyProfile, Other: null })
  await screen.findByRole('button', { name })
  // Whoever comes back asks again, but only after an answer.
  await waitFor(async () => {
    act(() => container.navigate('Other'))
    act(() => container.goBack())
    // The first request comes from opening the page, so a second one proves that returning asks
    // again.
    expect((await account.requests('/cloud/zephlinme')).length).toBeGreaterThan(1)
  })
  // The same name must still hold after the repeated request.
  await screen.findByRole('button', { name })
  await account.close()
})

test('a card that leads nowhere says so', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // Replaced so that the call can be checked.
  jest.spyOn(window, 'alert').mockImplementation(() => {})
  openPage(aCard({ navigation_reference: undefined }))
  pressCard()
  // Title and message arrive as one string with an empty line between, as window.alert takes a
  // single text.
  expect(window.alert).toHaveBeenCalledWith('Alert\n\nNavigation reference not defined')
})

describe('where the CMS', () => {
  let sandbox: TestSandbox
  beforeEach(async () => {
    // Each test gets its own sandbox, so that changed content cannot reach the next one. The
    // content is read from its origin, so it has to be started first.
    sandbox = await startTestSandbox()
    await readTestContent(sandbox.origin)
  })
  afterEach(() => sandbox.close())

  const type = 'all_new_profile_page'
  const noEntry = { data: { result: { items: [] } } }
  const emptied = withoutTexts(entriesIn(all_new_profile_page, 'US-en')[0])

  test.each([
    ['has no entry', 'faults', { path: '/cms', contains: type, body: noEntry }],
    ['has an entry without texts', 'content', { type, entry: emptied }],
    ['has an entry without lists', 'content', { type, entry: { consultation_cards: null } }],
  ])('%s, a visitor can sign in and then sees who they are', async (_, what, change) => {
    // Has to come before the render, which is when the page asks for its content.
    await sandbox.control(what, change)
    renderScreens({ MyProfile })
    await screen.findByTestId('signInBtn')
    // Only tells something after the wait above: by then the page is there, and its cards would be
    // too.
    expect(screen.queryByTestId('my-profile-card-0')).toBeNull()
    // Signing in through the store is enough, since the name is read from there and not from the
    // CMS.
    act(() => useAuthStore.setState({ isAuthenticated: true, user: { name: 'Maya' } }))
    await screen.findByText('Maya')
  })
})
