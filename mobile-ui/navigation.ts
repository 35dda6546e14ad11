import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** The kit knows the app's routes by name only. */
type AnyNavigation = {
  navigate: (route: string, params?: object) => void
  goBack: () => void
  isFocused: () => boolean
}

/** The navigator around a component, or nothing outside of any. */
export function useAnyNavigation() {
  const container = useContext(NavigationContainerRefContext)
  return (useContext(NavigationContext) ?? container) as AnyNavigation | undefined
}

/** Whether the screen around a component is in view; outside of any screen it always is. */
export function useIsScreenInView() {
  const screen = useContext(NavigationContext)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
      return () => {
        for (const end of ends) end?.()
      }
    },
    [screen],
  )
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true)
}
