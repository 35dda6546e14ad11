/** @jest-environment ./testing/testEnvironment.cjs */

import * as market from '@pelto/screens/marketSelection/changeMarket'
import { MarketSelectionForm } from '@pelto/screens/marketSelection/MarketSelectionForm'
import * as downtime from '@qv/services/downtime/getDowntimeConfig'
import * as localization from '@qv/services/localization/localization'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { useAuthStore } from '@qv/services/signIn/authStore'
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

let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
  await readTestContent(account.origin)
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
  await waitFor(() => expect(routes()).toEqual([next]))
})

test('a change that another one has overtaken leads nowhere', async () => {
  const { container, routes } = renderScreens({
    SplashScreen: null,
    TabNavEntry: null,
    Account: AccountNavigation,
  })
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  let store = () => {}
  jest
    .spyOn(localization, 'setLocalization')
    .mockReturnValueOnce(new Promise(resolve => (store = resolve)))
  const changes = jest.spyOn(market, 'changeMarket')
  fireEvent.click(await screen.findByText('Save'))
  fireEvent.click(await screen.findByText('Save'))
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))

  const startOver = jest.spyOn(downtime, 'getDowntimeConfig')
  store()
  await act(() => changes.mock.results[0]?.value)
  expect(startOver).not.toHaveBeenCalled()
})

test('a form is free again once the change of another one has overtaken its own', async () => {
  renderScreens({
    Forms: (
      <>
        <MarketSelectionForm />
        <MarketSelectionForm />
      </>
    ),
  })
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
  await act(async () => store())
  expect(busy()).toEqual([])
})

test('a visitor with answers is warned before the language is saved', async () => {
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
  act(() =>
    consultationActions('skin_consultation').setQuestionAnswer('youSection', { key: 'age' }, ['1']),
  )
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))

  const saved = jest.spyOn(localization, 'setLocalization')
  await press('market-selection-form-submit')
  await press('warning-modal-close-btn')
  expect(saved).not.toHaveBeenCalled()
  expect(routes()).toEqual(['Consultation', 'Account'])

  // Who goes back while that is on its way keeps what they go on with.
  let store = () => {}
  saved.mockReturnValueOnce(new Promise(resolve => (store = resolve)))
  const changes = jest.spyOn(market, 'changeMarket')
  await press('market-selection-form-submit')
  await press('warning-modal-exit-btn')
  act(() => container.dispatch(StackActions.popTo('Consultation')))
  store()
  await act(() => changes.mock.results[0]?.value)
  expect(routes()).toEqual(['Consultation'])

  saved.mockClear()
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  await press('market-selection-form-submit')
  await press('warning-modal-exit-btn')
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
  expect(saved).toHaveBeenCalledTimes(1)
})
