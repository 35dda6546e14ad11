import { renderScreens } from '@qv/testing/renderScreens'
import { act, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { OverlayStack } from '../overlay/OverlayStack'
import { PhoneModal } from './PhoneModal'

jest.mock('@qv/platform/sheets', () => ({ hasSheets: true }))

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const isOpen = () => screen.queryByText('This one') !== null

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('on iPhones a modal waits until no page slides any more', () => {
  const question = (
    <PhoneModal>
      <Text>This one</Text>
    </PhoneModal>
  )
  const beside = <OverlayStack>{null}</OverlayStack>
  const { container } = renderScreens({ Home: null, Form: question, News: null }, { beside })
  wait(5000)
  act(() => container.navigate('Form'))
  wait(600)
  expect(isOpen()).toBe(false)
  wait(100)
  expect(isOpen()).toBe(true)

  act(() => container.navigate('News'))
  wait(5000)
  act(() => container.goBack())
  wait(600)
  // Left again while it waits
  act(() => container.navigate('News'))
  wait(5000)
  expect(isOpen()).toBe(false)
  act(() => container.goBack())
  wait(600)
  expect(isOpen()).toBe(false)
  wait(100)
  expect(isOpen()).toBe(true)
  act(() => container.goBack())
  wait(5000)
  expect(isOpen()).toBe(false)
})
