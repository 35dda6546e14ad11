/*
 * Drives a real native stack with the changed router and compares route keys, which tell a page
 * that stayed from one that was opened again.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react'
import { keepPagesInPlace } from './keepPagesInPlace'

const Stack = createNativeStackNavigator<{ Tabs: undefined; Product: { id: string } }>()
const Nothing = () => null

test('a product that lies below others opens above them, and the one in view stays', () => {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator UNSTABLE_router={keepPagesInPlace}>
        <Stack.Screen name="Tabs" component={Nothing} />
        <Stack.Screen name="Product" component={Nothing} getId={({ params }) => params.id} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const keys = () => container.getRootState()?.routes.map(({ key }) => key) ?? []
  const open = (id: string) => act(() => container.navigate('Product', { id }))
  open('serum')
  open('cream')
  const former = keys()
  expect(former).toHaveLength(3)
  // This one is already last, so its place is unchanged and the router's own answer stands.
  open('cream')
  expect(keys()).toEqual(former)
  open('serum')
  // The router alone would give tabs, cream, serum; the push gives tabs, serum, cream, serum, so
  // all but the last key are as before.
  expect(keys().slice(0, -1)).toEqual(former)
  expect(container.getCurrentRoute()?.params).toEqual({ id: 'serum' })
})
