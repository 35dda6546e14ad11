/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_help_center_page } from '@qv/sandbox/content/devices/all_help_center_page.ts'
import { all_my_devices_page } from '@qv/sandbox/content/devices/all_my_devices_page.ts'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { MyDevicesNavigator } from '../../navigation/MyDevicesNavigator'

/**
 * Each test must start its own sandbox, because the cleanup closes whatever is held here.
 */
let sandbox: TestSandbox
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * SafeAreaProvider draws its children only once it knows the insets. Nothing measures them in a
 * test, so they are given up front.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 59, right: 0, bottom: 34, left: 0 },
}

/**
 * The overlay stack is rendered beside the navigator, so that alerts and sheets have a place to
 * appear. The two stacks that the page can lead to are null, and the tests tell from `routes()`
 * whether one was reached.
 */
function open() {
  const beside = (
    <SafeAreaProvider initialMetrics={phone}>
      <OverlayStack>{null}</OverlayStack>
    </SafeAreaProvider>
  )
  const screens = { Devices: MyDevicesNavigator, DEVICE_PAIRING_STACK: null, HELP_STACK: null }
  const { container, routes } = renderScreens(screens, { beside })
  // Waits for the text, since the page has to load its content before it can be pressed.
  const pair = async () => fireEvent.click(await screen.findByText('Pair a device'))
  return { container, routes, pair }
}

/**
 * With false, only facial devices are on sale, which is the case where the consents are asked for.
 */
const sell = (bodyDevices: boolean) =>
  useMarketFlagsStore.setState({ flags: { enableDeviceManagementBodyKexiMarkets: bodyDevices } })

test('a visitor is asked to sign in, also where the editors have written nothing', async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // Replaces both pages with entries stripped of their texts, so what the test looks for cannot
  // come from these entries.
  for (const [type, content] of Object.entries({ all_my_devices_page, all_help_center_page }))
    await sandbox.control('content', {
      type,
      entry: withoutTexts(entriesIn(content, 'US-en')[0]),
    })
  await sandbox.control('content', { type: 'all_login_prompt', entry: { title: 'Another page' } })
  const { routes, pair } = open()
  await pair()
  await screen.findByText('Not So Fast')
  // Chosen before the button is pressed, so that the sign-in finds its answer waiting.
  sandbox.person.choice = { person: 'customer' }
  fireEvent.click(screen.getByTestId('signInBtn'))
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(true))
  await waitFor(() => expect(screen.queryByText('Not So Fast')).toBeNull())
  // Signing in closes the prompt but does not carry on to the pairing.
  expect(routes()).toEqual(['Devices'])
})

test('where only facial devices are sold, the consents come before the pairing, and once', async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await privacyCenter.loadAgreements('9001004711')
  sell(false)
  const { container, routes, pair } = open()
  await pair()
  fireEvent.click(await screen.findByTestId('agreement-condition-check-0'))
  fireEvent.click(screen.getByText('Continue'))
  await waitFor(() => expect(routes()).toEqual(['Devices', 'DEVICE_PAIRING_STACK']))

  container.goBack()
  await waitFor(() => expect(routes()).toEqual(['Devices']))
  // The second press has no consent to tick, and the pairing must open all the same.
  await pair()
  await waitFor(() => expect(routes()).toEqual(['Devices', 'DEVICE_PAIRING_STACK']))
  // Checked only after the pairing is reached, when a consent sheet would have had its chance to
  // appear.
  expect(screen.queryByTestId('agreement-close-modal-btn')).toBeNull()
})

test('without the permission for Bluetooth nobody gets to the pairing', async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  // With body devices on sale no consents come in between, so the press leads straight to the
  // question of the permission.
  sell(true)
  bench.permission('bluetooth', 'denied', 'denied')
  const { routes, pair } = open()
  await pair()
  fireEvent.click(await screen.findByText('Cancel'))
  // Only the last argument differs from the first try, and that is enough for the next press to
  // reach the pairing.
  bench.permission('bluetooth', 'denied', 'granted')
  expect(routes()).toEqual(['Devices'])
  await pair()
  await waitFor(() => expect(routes()).toEqual(['Devices', 'DEVICE_PAIRING_STACK']))
})

test('a device that the person does not own opens as a product, and closes again', async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  await shopIn(sandbox.origin, 'DE')
  const { routes } = open()
  // `LearnMore` gives all its cards the same identifier, hence the search for several. The first
  // one is the glisane card, as that heads its list.
  const [card] = await screen.findAllByTestId('devices-intro-learn-more-card')
  fireEvent.click(card as HTMLElement)
  await screen.findByText('Glisane facial device')
  fireEvent.click(screen.getByTestId('add-to-offer'))
  await screen.findByText('Added to your cart (1)')
  fireEvent.click(screen.getByTestId('back-button'))
  await waitFor(() => expect(screen.queryByText('Glisane facial device')).toBeNull())
  // The product opened in a sheet over the page, so the routes have not changed.
  expect(routes()).toEqual(['Devices'])
})

test('after an outage one try gets what the page lacks, and what a card on it lacks', async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  // The fault is set before the page opens, so that its very first load fails.
  await sandbox.control('faults', { path: '/cms', status: 503 })
  open()
  await screen.findByTestId('error-screen-button')
  // Adds a second failure, in the device store, while the error page is already up. It needs act
  // because mounted components may render again.
  act(() => useDeviceStore.getState().setError(true))
  // Ends the outage before the button is pressed, since the test allows a single try.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  // This one press has to get past both failures, the content's and the device store's.
  fireEvent.click(screen.getByTestId('error-screen-button'))
  await screen.findByText('Pair a device')
})
