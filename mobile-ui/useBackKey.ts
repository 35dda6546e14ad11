import { backKey } from '@qv/platform/backKey'
import { useEffect, useEffectEvent } from 'react'
import { useIsScreenInView } from './navigation'

/**
 * What the phone's back key does on a screen, while that is in front and `isOn`; `false` passes the
 * press on. The latest listener comes first, so one that turns on by itself would take the press from
 * a question above the screen.
 */
export function useBackKey(onPress: () => unknown, isOn = true) {
  const isInView = useIsScreenInView()
  const press = useEffectEvent(onPress)
  const isListening = isOn && isInView
  useEffect(() => {
    if (!isListening) return
    const listener = backKey.onPress(() => press() !== false)
    return () => listener.remove()
  }, [isListening])
}
