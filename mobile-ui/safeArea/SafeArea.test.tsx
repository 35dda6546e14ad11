/*
 * Checks how the safe-area frames share the phone's insets: nested ones must not add up, and
 * content that covers the phone gets them whole again.
 */
import { render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { QVSafeAreaView } from './QVSafeAreaView'
import { OutsideSafeArea, SafeArea } from './SafeArea'
import { SafeAreaWithInsets } from './SafeAreaWithInsets'

test('frames that lie in each other keep each edge free once', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 59, right: 0, bottom: 34, left: 0 }}>
      <SafeAreaWithInsets>
        <QVSafeAreaView>
          <SafeArea edges={['bottom']}>
            <Text>Page</Text>
          </SafeArea>
        </QVSafeAreaView>
      </SafeAreaWithInsets>
    </SafeAreaInsetsContext>,
  )
  const free = { top: 0, bottom: 0 }
  // Adds up the padding of everything around the text. An upper edge kept free twice would give
  // 118 instead of 59. Unset padding parses to NaN and counts as 0.
  for (let it = screen.getByText('Page').parentElement; it; it = it.parentElement) {
    const { paddingTop, paddingBottom } = getComputedStyle(it)
    free.top += Number.parseInt(paddingTop, 10) || 0
    free.bottom += Number.parseInt(paddingBottom, 10) || 0
  }
  expect(free).toEqual({ top: 59, bottom: 34 })
})

test('what covers the phone keeps them free by itself', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 59, right: 0, bottom: 34, left: 0 }}>
      <QVSafeAreaView>
        <OutsideSafeArea>
          <SafeArea testID="sheet" />
        </OutsideSafeArea>
      </QVSafeAreaView>
    </SafeAreaInsetsContext>,
  )
  // The outer frame has left insets of 0, but `OutsideSafeArea` hands on the whole ones.
  expect(getComputedStyle(screen.getByTestId('sheet')).padding).toBe('59px 0px 34px')
})
