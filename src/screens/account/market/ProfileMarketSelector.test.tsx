/** @jest-environment ./testing/testEnvironment.cjs */

import * as pages from '@pelto/navigation/drawAnew'
import * as market from '@pelto/screens/marketSelection/changeMarket'
import { MarketSelectionForm } from '@pelto/screens/marketSelection/MarketSelectionForm'
import { takeInHand, whenNothingInHand } from '@qv/services/inHand'
import * as localization from '@qv/services/localization/localization'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { markSigningIn } from '@qv/services/signIn/markSigningIn'
import { endSession } from '@qv/services/signIn/session'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { SkinConsultationNavigator } from '@qv/zephlinme-profile-feature/entry/SkinConsultationNavigator'
import { consultationActions } from '@qv/zephlinme-profile-feature/store/consultationActions'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { AccountNavigation } from '../AccountNavigation'

/**
 * Opened anew before each test and closed after it, so no test sees content that another one has
 * changed.
 */
let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
  await readTestContent(account.origin)
  // The starting point is the United States in English only. Tests that need Spanish or Canada
  // replace enabledLocales before they save.
  useLocalizationStore.setState({ regions: regionTable, enabledLocales: { US: ['en'] } })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

test.each([
  ['TabNavEntry', false],
  ['Maintenance', true],
])('the app starts over at %s when maintenance is %s', async (next, downtime_active) => {
  // The sandbox serves this entry as content, so the screen finds out about maintenance through
  // the app's own stores.
  const entry = { downtime_config_referencesConnection: [{ downtime_active }] }
  await account.control('content', { type: 'all_downtime_config', entry })
  const { container, routes } = renderScreens({
    SplashScreen: null,
    TabNavEntry: null,
    Maintenance: null,
    Account: AccountNavigation,
  })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  await screen.findByText('Market Selection')
  fireEvent.click(await screen.findByText('Save'))
  // A single route shows that the whole stack was reset: Account is gone too, not just covered.
  await waitFor(() => expect(routes()).toEqual([next]))
})

/** Holds up the storing of the next choice until the given function is called, and then what follows. */
function holdUp() {
  // The promise's executor runs at once and puts its resolve function here, so the returned
  // function releases the storing that was held.
  let store = () => {}
  jest
    .spyOn(localization, 'setLocalization')
    .mockReturnValueOnce(new Promise(resolve => (store = resolve)))
  // This spy still calls the real changeMarket; it is there to get hold of the promise of the
  // first change. holdUp therefore has to be called before the first press on the save button.
  const changes = jest.spyOn(market, 'changeMarket')
  return () =>
    act(async () => {
      store()
      await changes.mock.results[0]?.value
      // The timer lets whatever was chained to the finished change run before the test looks at
      // the routes.
      await new Promise(resolve => setTimeout(resolve))
    })
}

test('a change that another one has overtaken leads nowhere', async () => {
  const { container, routes } = renderScreens({
    SplashScreen: null,
    TabNavEntry: null,
    Account: AccountNavigation,
  })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  const letCome = holdUp()
  // Only the first storing is held up. The second press goes through and resets the app to
  // TabNavEntry while the first change still waits.
  fireEvent.click(await screen.findByText('Save'))
  fireEvent.click(await screen.findByText('Save'))
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))

  // Opened again so that a late reset by the first change would show: it would take Account away.
  act(() => container.navigate('Account'))
  await letCome()
  expect(routes()).toEqual(['TabNavEntry', 'Account'])
})

test('the page stays for somebody who has opened a list on it, and goes with the next choice', async () => {
  const locale = { country: 'US', language: 'es' }
  // With Spanish in use the button reads "Guardar", and the second language gives the list
  // something to choose from.
  useLocalizationStore.setState({ locale, enabledLocales: { US: ['en', 'es'] } })
  const { container, routes } = renderScreens({ TabNavEntry: null, Account: AccountNavigation })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  const letCome = holdUp()
  fireEvent.click(await screen.findByText('Guardar'))
  // The list is opened while the first save still waits, which is what should keep the page from
  // leaving.
  fireEvent.click(screen.getByRole('combobox', { name: 'Idioma' }))
  fireEvent.click(await screen.findByRole('radio', { name: 'English' }))
  const goOn = jest.fn()
  // Its callback may run only when nothing is in hand, so it shows whether the page still counts
  // as being used.
  whenNothingInHand(goOn)
  await letCome()
  // Nothing is meant to happen here, so the test can only allow time for a delayed departure and
  // then see that there was none.
  await new Promise(resolve => setTimeout(resolve, 600))
  expect(container.getCurrentRoute()?.name).toBe('ProfileMarketSelector')
  expect(goOn).not.toHaveBeenCalled()

  fireEvent.click(screen.getByText('Guardar'))
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
})

const otherCountry = { CA: ['en'] }

// Each row gives the locales on offer, the way something is held in hand, what happens before it
// is put down, and then the final routes and the number of redraws. Another language keeps the
// routes and draws them anew once. Another country resets to TabNavEntry without a redraw, unless
// the session has ended in between: then the routes stay and are redrawn.
test.each([
  ['another language', { US: ['en'] }, markSigningIn, undefined, ['TabNavEntry', 'Account'], 1],
  ['another country', otherCountry, takeInHand, undefined, ['TabNavEntry'], 0],
  [
    'the country of who has left',
    otherCountry,
    takeInHand,
    endSession,
    ['TabNavEntry', 'Account'],
    1,
  ],
])(
  'who has gone on when %s comes is left alone until nothing is in hand',
  async (_, enabledLocales, hold, meanwhile, places, drawings) => {
    useLocalizationStore.setState({ enabledLocales })
    const { container, routes } = renderScreens({ TabNavEntry: null, Account: AccountNavigation })
    const drawing = jest.spyOn(pages, 'drawAnew')
    act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
    const letCome = holdUp()
    fireEvent.click(await screen.findByText('Save'))
    // Replaces the page that started the change while its storing is held up, so the person is
    // already elsewhere when it finishes.
    act(() => container.dispatch(StackActions.replace('Account')))
    const putDown = hold()
    await letCome()
    // The held storing is a mock and writes nothing, so the new locale is set by hand: the first
    // country on offer, "CA" for otherCountry.
    useLocalizationStore.setState({
      locale: { country: Object.keys(enabledLocales)[0], language: 'en' },
    })
    expect(routes()).toEqual(['TabNavEntry', 'Account'])
    expect(drawing).not.toHaveBeenCalled()

    await meanwhile?.()
    putDown()
    // Routes and redraws are compared as one pair, so both have to be right at the same moment.
    await waitFor(() => expect([routes(), drawing.mock.calls.length]).toEqual([places, drawings]))
  },
)

test('a form is free again once the change of another one has overtaken its own', async () => {
  renderScreens({
    Forms: (
      <>
        <MarketSelectionForm />
        <MarketSelectionForm />
      </>
    ),
  })
  // The first change waits for store() and every later one is rejected, so the second form fails
  // while the first is still busy.
  let store = () => {}
  jest
    .spyOn(market, 'changeMarket')
    .mockReturnValueOnce(new Promise(resolve => (store = resolve)))
    .mockRejectedValue(new Error('down'))
  const [first, second] = await screen.findAllByTestId('market-selection-form-submit')
  const busy = () => screen.queryAllByTestId('market-selection-form-activity-indicator')
  fireEvent.click(first as HTMLElement)
  await waitFor(() => expect(busy()).toHaveLength(1))
  fireEvent.click(second as HTMLElement)
  await screen.findByRole('alert')
  // The overtaken change ends last; after it neither form may still show its indicator.
  await act(async () => store())
  expect(busy()).toEqual([])
})

test('a visitor is led back to their answers, and the app starts over in another country after that', async () => {
  // The test account starts signed in, and this test is about a visitor.
  await act(() => useAuthStore.getState().signOut())
  const { container, routes } = renderScreens(
    {
      TabNavEntry: null,
      Consultation: SkinConsultationNavigator,
      Account: AccountNavigation,
    },
    { initialState: { routes: [{ name: 'Consultation' }] }, beside: overlaySheets },
  )
  const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
  await press('extended-option-result-footer-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await screen.findByTestId('section-landing-subtitle')
  // Stores an answer, so the consultation holds something that starting over would lose.
  act(() =>
    consultationActions('skin_consultation').setQuestionAnswer('youSection', { key: 'age' }, ['1']),
  )
  useLocalizationStore.setState({ enabledLocales: otherCountry })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  await press('market-selection-form-submit')
  // Account has closed and the consultation is still there, although the country has changed.
  await waitFor(() => expect(routes()).toEqual(['Consultation']))

  // Takes the consultation off the stack. Only now may the app start over, which shows in Account
  // disappearing.
  act(() => container.resetRoot({ routes: [{ name: 'TabNavEntry' }, { name: 'Account' }] }))
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
})
