/** @jest-environment ./testing/testEnvironment.cjs */
import { PreSignIn } from '@pelto/screens/welcome/PreSignIn'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { MarketSelector } from './marketSelection/MarketSelector'
import { OnBoarding } from './onboarding/OnBoarding'

let sandbox: TestSandbox

// The sandbox has to run first, because the content is read from its origin. Each test gets a new
// one, so content and faults set in one test do not reach the next.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useLocalizationStore.setState({ regions: regionTable, enabledLocales: { US: ['en'] } })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Replaces the entry of one content type with one whose named fields are all null. For the fields
 * a and b this sends { a: null, b: null }; lists are spread last, so they win over a field of the
 * same name.
 */
const empty = (type: string, fields: string[], lists = {}) =>
  sandbox.control('content', {
    type,
    entry: { ...Object.fromEntries(fields.map(name => [name, null])), ...lists },
  })

/**
 * Waits for the button to appear before it clicks, which lets a test press through pages that load
 * their content first.
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))

test('where the editors have left everything empty, people still get from the first page to home', async () => {
  await empty('all_market_selection', [
    'screen_title',
    'screen_subtitle',
    'submit_label',
    'header_imageConnection',
  ])
  await empty('all_market_selection_form', ['market_label', 'language_label', 'button_label'])
  // The list itself is there, but each of its four slides is null, which is a different case from
  // the empty list used further down.
  await empty('all_onboarding_page', ['skip_label', 'continue_label', 'cta'], {
    slides: [null, null, null, null],
  })
  await empty('all_pre_sign_in_page', [
    'greeting',
    'statement',
    'sign_up',
    'sign_in',
    'skip_sign_in',
    'hero_imageConnection',
  ])
  const { routes } = renderScreens({
    MarketSelection: MarketSelector,
    OnBoarding,
    PreSignIn,
    TabNavEntry: null,
  })
  // With every label emptied above, these names can only come from the app's own default texts.
  await press('Continue')
  await press('Get started')
  await press('Look around first')
  // The last route in the list is the one in front; waiting gives the navigation after the final
  // press time to finish.
  await waitFor(() => expect(routes()?.at(-1)).toBe('TabNavEntry'))
})

test.each([
  [false, 'TabNavEntry'],
  [true, 'PreSignIn'],
])(
  'where people have asked for their face: %s, the introduction leads to %s',
  async (asks, route) => {
    // The entry names TabNavEntry as its target in both cases, so the second row shows that a
    // request for biometric sign-in takes precedence over the content.
    await sandbox.control('content', {
      type: 'all_onboarding_page',
      entry: { cta: 'TabNavEntry', slides: [] },
    })
    // Switched on for both rows, so the person's own setting is the only thing that differs
    // between them.
    const featureToggles = [{ name: toggles.biometricSignIn, enabled: true }]
    useFeatureFlagStore.setState({ featureToggles })
    setEnableBiometricLogin(asks)
    const { routes } = renderScreens({ OnBoarding, PreSignIn: null, TabNavEntry: null })
    await press('Get started')
    expect(routes()?.at(-1)).toBe(route)
  },
)

// Two ways for content to be absent: a result with an empty list of items, and no result at all.
test.each([
  ['no entry', { result: { items: [] } }],
  ['nothing', { result: null }],
])('with %s of its texts the form has its own', async (_, data) => {
  const contains = 'fetchAllMarketSelectionForm'
  // Answers with status 200, so the request itself succeeds and only its data is lacking. The
  // fault is limited to requests containing the name of the form's query; the page's own texts
  // still load.
  await sandbox.control('faults', { path: '/cms', contains, status: 200, body: { data } })
  renderScreens({ MarketSelection: MarketSelector })
  const country = await screen.findByRole('combobox', { name: 'Country' })
  expect(country.textContent).toBe('United States')
})
