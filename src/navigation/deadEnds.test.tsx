/*
 * Opens a small app at a chosen page and checks where the back arrow, the back key and a button
 * lead when the open navigator cannot follow them. The container hands such actions to
 * `answerUnhandledAction`, which goes to the tabs or says that there is no such page. One `Page`
 * component serves all routes and shows its name and parameters in the button's title, so the
 * tests read the outcome from there.
 */
import { BackArrow } from '@qv/mobile-ui'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { NavigationContainer, useNavigationContainerRef, useRoute } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { fireEvent, render, screen } from '@testing-library/react'
import { Button } from 'react-native'
import { answerUnhandledAction } from './answerUnhandledAction'
import type { RootRouteName, RootRoutes } from './rootRoutes'
import { useBackKey } from './useBackKey'

const Stack = createNativeStackNavigator<RootRoutes>()

/**
 * Read when the button is pressed, not when the page is drawn; a test sets it before it presses.
 */
let whereTo: string | undefined

function Page() {
  const { name, params } = useRoute()
  const openRoute = useOpenRoute()
  return (
    <>
      <BackArrow />
      <Button
        title={`${name} ${JSON.stringify(params ?? '')}`}
        onPress={() => openRoute(whereTo)}
      />
    </>
  )
}

/** The app as a link opens it, by default with nothing behind its first page. */
function AppAt({ name, beneath }: { name: RootRouteName; beneath?: RootRouteName }) {
  const container = useNavigationContainerRef<RootRoutes>()
  useBackKey(container)
  return (
    <NavigationContainer
      ref={container}
      initialState={{ routes: beneath ? [{ name: beneath }, { name }] : [{ name }] }}
      onUnhandledAction={action => answerUnhandledAction(action, container)}
    >
      <Stack.Navigator>
        {(['Account', 'Maintenance', 'TabNavEntry'] as const).map(route => (
          <Stack.Screen key={route} name={route} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

/**
 * The phone's back key is played by releasing Escape.
 */
const pressBackKey = () => fireEvent.keyUp(document.body, { key: 'Escape' })
const pressArrow = () => fireEvent.click(screen.getByTestId('pelto-header-back-btn'))
/**
 * The parameters are written as JSON, whose double quote tells this button from the arrow.
 * `getByRole` throws on two matches, so just one page may be within reach.
 */
const openPage = () => screen.getByRole('button', { name: /"/ }).textContent

test.each([
  ['the arrow', 'Account', pressArrow, 'TabNavEntry ""'],
  ['the phone’s key', 'Account', pressBackKey, 'TabNavEntry ""'],
  ['the arrow', 'Maintenance', pressArrow, 'Maintenance ""'],
  ['the phone’s key', 'Maintenance', pressBackKey, 'Maintenance ""'],
] as const)(
  '%s leads from %s, with nothing behind it, to the tabs if it may',
  (_, name, press, page) => {
    render(<AppAt name={name} />)
    press()
    expect(openPage()).toBe(page)
  },
)

test('a button to a tab opens the tabs where there are none yet', () => {
  whereTo = 'MyProfile'
  render(<AppAt name="Account" />)
  fireEvent.click(screen.getByRole('button', { name: /"/ }))
  // MyProfile is itself a tab, so it becomes `screen` and its own parameters go along; these are
  // undefined, and JSON leaves them out.
  expect(openPage()).toBe('TabNavEntry {"screen":"MyProfile"}')
})

test('a button to a page within a tab opens it where the tab was never shown', () => {
  whereTo = 'My Profile Home'
  // With the tabs open, only a name that differs from its tab gets through. "My Profile Home"
  // belongs to MyProfile, so the target is that tab with the page nested in its parameters.
  render(<AppAt name="Account" beneath="TabNavEntry" />)
  fireEvent.click(screen.getByRole('button', { name: /"/ }))
  expect(openPage()).toMatch(/^TabNavEntry .*"screen":"MyProfile".*"My Profile Home"/)
})

test.each([undefined, 'Nowhere'])('a button to %s says that there is no such page', name => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(window, 'alert').mockReturnValue()
  // Forgets alerts recorded earlier, so that the count below is that of this press.
  bench.reset()
  whereTo = name
  render(<AppAt name="Account" />)
  fireEvent.click(screen.getByRole('button', { name: /"/ }))
  expect(openPage()).toBe('Account ""')
  expect(bench.calls('nativeAlert')).toHaveLength(1)
})
