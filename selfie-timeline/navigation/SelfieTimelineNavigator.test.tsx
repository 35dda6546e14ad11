/** @jest-environment ./testing/testEnvironment.cjs */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { Button } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { SelfieTimelineNavigator } from './SelfieTimelineNavigator'
import { useOpenSelfieHome } from './useOpenSelfieHome'

let sandbox: TestSandbox
// The account comes first, because the content is read from the origin of the sandbox that it
// opens.
beforeEach(async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

/**
 * Finding by test id waits for the element, so a press may directly follow a navigation or another
 * press.
 */
const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))

/**
 * Works only from the splash. It returns after the last press, before the list need be there, so
 * the tests wait for SELFIE_HOME themselves.
 */
async function agree() {
  await press('s-t-get-started-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
}

const Tabs = createNativeStackNavigator()
const Camera = createNativeStackNavigator()

/**
 * The hook is called inside a screen of the Camera navigator, so the key it looks for among the
 * root routes is that of the camera's own stack.
 */
const CameraPage = () => <Button title="Save" onPress={useOpenSelfieHome()} />

const tabs = (
  <Tabs.Navigator>
    <Tabs.Screen name="Home">{() => null}</Tabs.Screen>
    <Tabs.Screen name="Selfie Timeline" component={SelfieTimelineNavigator} />
  </Tabs.Navigator>
)
const camera = (
  <Camera.Navigator>
    <Camera.Screen name="SELFIE_PHOTO" component={CameraPage} />
  </Camera.Navigator>
)

/** The selfies within a tab and as a root stack, and the camera that opens above either */
function openApp() {
  const app = renderScreens(
    {
      TabNavEntry: tabs,
      SELFIE_TIMELINE_STACK: SelfieTimelineNavigator,
      SELFIE_TIMELINE_PHOTO_STACK: camera,
      Account: null,
    },
    {
      beside: (
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
    },
  )
  const open = (name: string, params?: object) => act(() => app.container.navigate(name, params))
  // The current route is the innermost one in focus, such as SELFIE_HOME, and not the root route
  // around it. Which root routes are open is checked with `routes()` instead.
  const openPage = () => app.container.getCurrentRoute()?.name
  const isOpen = (name: string) => waitFor(() => expect(openPage()).toBe(name))
  return { ...app, open, isOpen }
}

test('who has not agreed comes by the splash, and gets on to the list from then on', async () => {
  const { container, open, isOpen } = openApp()
  open('TabNavEntry', { screen: 'Selfie Timeline' })
  await isOpen('SELFIE_SPLASH')
  await agree()
  await isOpen('SELFIE_HOME')
  act(() => container.goBack())
  await isOpen('SELFIE_SPLASH')
  // This mounts a second SelfieTimelineNavigator, which settles its first screen anew and now
  // finds the agreement. The one in the tab settled before it, and so still has the splash beneath
  // its list.
  open('SELFIE_TIMELINE_STACK')
  await isOpen('SELFIE_HOME')
})

test('nobody needs the texts of the splash to begin', async () => {
  // Takes away the splash's content entry. The button must still appear, or `agree` would find
  // nothing to press.
  await sandbox.control('content', { type: 'all_selfie_timeline_splash_page', entry: null })
  const { open, isOpen } = openApp()
  open('SELFIE_TIMELINE_STACK')
  await agree()
  await isOpen('SELFIE_HOME')
})

test('the camera leads back to the list from which it was opened', async () => {
  const { container, routes, open, isOpen } = openApp()
  open('TabNavEntry', { screen: 'Selfie Timeline' })
  await agree()
  await isOpen('SELFIE_HOME')
  open('SELFIE_TIMELINE_PHOTO_STACK')
  fireEvent.click(screen.getByText('Save'))
  await isOpen('SELFIE_HOME')
  // The camera was root route 1, so the search begins at route 0, goes down through the tab to the
  // stack that knows SELFIE_HOME, and the pop aimed at that stack closes the camera.
  expect(routes()).toEqual(['TabNavEntry'])

  open('SELFIE_TIMELINE_STACK')
  await isOpen('SELFIE_HOME')
  open('SELFIE_TIMELINE_PHOTO_STACK')
  fireEvent.click(screen.getByText('Save'))
  await isOpen('SELFIE_HOME')
  // Two lists are open now, in the tab and in the root stack. The one directly below the camera
  // wins, so SELFIE_TIMELINE_STACK stays instead of being popped down to the tab.
  expect(routes()).toEqual(['TabNavEntry', 'SELFIE_TIMELINE_STACK'])

  // As a link may open it
  act(() => container.reset({ routes: [{ name: 'SELFIE_TIMELINE_PHOTO_STACK' }] }))
  // With the camera as root route 0 the lookup reads index -1 and finds nothing below, so the
  // list's stack takes the camera's place. The agreement given earlier makes it open with the
  // list.
  fireEvent.click(screen.getByText('Save'))
  await isOpen('SELFIE_HOME')
  expect(routes()).toEqual(['SELFIE_TIMELINE_STACK'])
})

test('a link to the selfies leads from one of them to the list', async () => {
  const { open, isOpen } = openApp()
  open('TabNavEntry', { screen: 'Selfie Timeline' })
  await agree()
  await isOpen('SELFIE_HOME')
  open('SELFIE_DETAILS', { photo: { id: '1', caption: '' } })
  await isOpen('SELFIE_DETAILS')
  // The tab is already in focus here, with the details on top of its list, so what has to change
  // is the screen within the selfie stack.
  open('TabNavEntry', { screen: 'Selfie Timeline', params: { source: 'deeplink' } })
  await isOpen('SELFIE_HOME')
})

test('where nobody knows what was agreed to, the splash can still be seen', async () => {
  // Without an agreement page `isAgreed` is undefined, which counts as not agreed. Had the status
  // stayed at loading, the five-second timer would settle on the splash too.
  await sandbox.control('faults', { path: '/cms', contains: 'all_agreement', status: 500 })
  const { open, isOpen } = openApp()
  open('SELFIE_TIMELINE_STACK')
  await isOpen('SELFIE_SPLASH')
  await screen.findByTestId('s-t-get-started-btn')
})

test('the selfies close as their person signs out on the account page above them', async () => {
  const { routes, open, isOpen } = openApp()
  open('SELFIE_TIMELINE_STACK')
  await isOpen('SELFIE_SPLASH')
  open('Account')
  await act(() => useAuthStore.getState().signOut())
  // The selfie stack goes from beneath, while the account page that lies above it stays open.
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry', 'Account']))
})
