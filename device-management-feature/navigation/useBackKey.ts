import { backKey } from '@qv/platform/backKey'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** What the phone's back key does on a screen, while that is in front and `isOn`. */
export function useBackKey(onPress: () => void, isOn = true) {
  const isFocused = useIsFocused()
  const press = useEffectEvent(onPress)
  const isListening = isOn && isFocused
  useEffect(() => {
    if (!isListening) return
    const listener = backKey.onPress(() => {
      press()
      return true
    })
    return () => listener.remove()
  }, [isListening])
}
