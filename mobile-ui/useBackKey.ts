import { backKey } from '@qv/platform/backKey'
import { useEffect, useEffectEvent } from 'react'
import { useIsScreenInView } from './navigation'

/** What the phone's back key does on a screen, while that is in front and `isOn`. */
export function useBackKey(onPress: () => void, isOn = true) {
  const isInView = useIsScreenInView()
  const press = useEffectEvent(onPress)
  const isListening = isOn && isInView
  useEffect(() => {
    if (!isListening) return
    const listener = backKey.onPress(() => {
      press()
      return true
    })
    return () => listener.remove()
  }, [isListening])
}
