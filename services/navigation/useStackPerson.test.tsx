/*
 * Follows one stack through its person leaving and coming back while another page lies above it,
 * and checks that it closes only once it is in front.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { create } from 'zustand'
import { useOpenStack } from './useStackPerson'

// With `hasSheets` false the stack would close at once, even from below "Account".
jest.mock('@qv/platform/sheets', () => ({ hasSheets: true }))

const useSession = create(() => ({ isTheirs: true }))
const Camera = () => useOpenStack(useSession(s => s.isTheirs)) && <Text>Selfie</Text>

test('on an iPhone a stack whose person has left waits, empty, until the pages above it have gone', () => {
  const { container, routes } = renderScreens({ Home: null, Camera, Account: null })
  act(() => container.navigate('Camera'))
  act(() => container.navigate('Account'))
  expect(screen.getByText('Selfie')).toBeTruthy()
  act(() => useSession.setState({ isTheirs: false }))
  expect(routes()).toEqual(['Home', 'Camera', 'Account'])
  // The route's key stays in `closing`, so the person's return does not bring the content back.
  act(() => useSession.setState({ isTheirs: true }))
  expect(screen.queryByText('Selfie')).toBeNull()
  // Leaving "Account" puts "Camera" in front, whose effect then pops it too: one step back removes
  // two pages.
  act(() => container.goBack())
  expect(routes()).toEqual(['Home'])
})
