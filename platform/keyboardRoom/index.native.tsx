import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { Keyboard, type KeyboardMetrics, View } from 'react-native'
import { phone } from '../phone'

type Props = { children: ReactNode }

const KeyboardHeight = createContext(0)

/** How much of the app's height the keyboard takes away */
export const useKeyboardHeight = () => useContext(KeyboardHeight)

/**
 * Android lays its keyboard over the app, so there all that this holds ends above it. Android's
 * scrollers bring the field in use into view when they get smaller. Those of iPhones make room for
 * the keyboard in themselves (`automaticallyAdjustKeyboardInsets`).
 */
export const KeyboardRoom = ({ children }: Props) =>
  phone.platform === 'android' ? <AboveKeyboard>{children}</AboveKeyboard> : children

function AboveKeyboard({ children }: Props) {
  const [height, setHeight] = useState(0)
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>()
  useEffect(() => {
    const events = [
      Keyboard.addListener('keyboardDidShow', event => setKeyboard(event.endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined)),
    ]
    return () => {
      for (const event of events) event.remove()
    }
  }, [])
  // One that floats over the app has no height.
  const isInTheWay = keyboard !== undefined && keyboard.height > 0
  const taken = isInTheWay ? Math.max(0, height - keyboard.screenY) : 0
  return (
    <View
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      style={{ flex: 1, paddingBottom: taken }}
    >
      <KeyboardHeight value={taken}>{children}</KeyboardHeight>
    </View>
  )
}
