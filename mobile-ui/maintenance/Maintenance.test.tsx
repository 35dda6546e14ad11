import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { fireEvent, render, screen } from '@testing-library/react'
import { Maintenance } from './Maintenance'

const Stack = createNativeStackNavigator()

test('the eighth press on the hidden exit leads out', () => {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Maintenance">
          {() => <Maintenance navRouteName="Way out" content={{ title: 'Closed', body: 'Soon' }} />}
        </Stack.Screen>
        <Stack.Screen name="Way out">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const exit = screen.getByTestId('maintenance-screen-btn')
  for (let press = 1; press <= 7; press++) fireEvent.click(exit)
  expect(container.getCurrentRoute()?.name).toBe('Maintenance')
  fireEvent.click(exit)
  expect(container.getCurrentRoute()?.name).toBe('Way out')
})
