/*
 * Checks when a callback may interrupt people, first with plain holds and fake timers, then with a
 * form inside real navigators. The navigation test tells apart work that is held somewhere in the
 * app from work in the part that is open now.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act } from '@testing-library/react'
import {
  isAnythingInHand,
  isAnythingNearAtHand,
  takeInHand,
  useInHand,
  whenNothingInHand,
} from './inHand'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('what would take people from their pages waits until all that they have in hand is done', () => {
  const goOn = jest.fn()
  const address = takeInHand()
  whenNothingInHand(goOn)
  jest.runAllTimers()

  address()
  const selfie = takeInHand()
  jest.runAllTimers()
  expect(goOn).not.toHaveBeenCalled()

  selfie()
  jest.runAllTimers()
  // A later hold that comes and goes must not call `goOn` a second time.
  takeInHand()()
  jest.runAllTimers()
  expect(goOn).toHaveBeenCalledTimes(1)
})

test('who no longer waits is left alone', () => {
  const goOn = jest.fn()
  whenNothingInHand(goOn)()
  jest.runAllTimers()
  expect(goOn).not.toHaveBeenCalled()
})

const Typed = () => {
  useInHand(true)
  return null
}
const Stack = createNativeStackNavigator()
/**
 * A stack inside the tab, so that Help can cover the form without leaving its tab.
 */
const Form = () => (
  <Stack.Navigator>
    <Stack.Screen name="Form" component={Typed} />
    <Stack.Screen name="Help">{() => null}</Stack.Screen>
  </Stack.Navigator>
)
const Tabs = createBottomTabNavigator()
const AllTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Profile" component={Form} />
    <Tabs.Screen name="Home">{() => null}</Tabs.Screen>
  </Tabs.Navigator>
)

test('what was left in another tab is in hand, but not near at hand', () => {
  const { container } = renderScreens({ Tabs: AllTabs, Account: null })
  const open = (name: string) => {
    act(() => container.navigate(name))
    // The pair is read after the navigation has settled: in hand at all, then near at hand.
    return [isAnythingInHand(), isAnythingNearAtHand()]
  }
  expect(open('Help')).toEqual([true, true])
  // Account lies over the tabs as a whole, with Profile still the chosen tab beneath, so the form
  // counts as near.
  expect(open('Account')).toEqual([true, true])
  act(() => container.goBack())
  // Switching tabs keeps the form and its hold, but it is no longer near; returning to Profile
  // makes it so again.
  expect(open('Home')).toEqual([true, false])
  expect(open('Profile')).toEqual([true, true])
})
