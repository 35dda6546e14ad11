import {
  NavigationContainerRefContext,
  NavigationContext,
  type ParamListBase,
} from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react'

/** The kit knows the app's routes by name only. */
type AnyNavigation = {
  navigate: (route: string, params?: object) => void
  goBack: () => void
  canGoBack: () => boolean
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

/** Whether the screen around a component is on its way into view. Browsers show it at once. */
export function useIsScreenSliding() {
  const screen = useContext(NavigationContext)
  const [isSliding, setIsSliding] = useState(false)
  useEffect(() => {
    const stack = screen as NativeStackNavigationProp<ParamListBase> | undefined
    const ends = [
      stack?.addListener('transitionStart', ({ data }) => setIsSliding(!data.closing)),
      stack?.addListener('transitionEnd', () => setIsSliding(false)),
    ]
    return () => {
      for (const end of ends) end?.()
    }
  }, [screen])
  return isSliding
}

/**
 * Keeps an iPhone's swipe from closing the screen around a component, for content that a swipe leads
 * back within. What stands around that screen, such as the account, would slide away in its place, so
 * it is held, too. Tabs never slide away.
 */
export function useHeldSwipe(isHeld: boolean) {
  const screen = useContext(NavigationContext)
  useEffect(() => {
    if (!isHeld) return
    const stacks: (typeof screen)[] = []
    for (let at = screen; at?.getState().type === 'stack'; at = at.getParent()) stacks.push(at)
    const allow = (gestureEnabled: boolean) => {
      for (const stack of stacks) stack?.setOptions({ gestureEnabled })
    }
    allow(false)
    return () => allow(true)
  }, [screen, isHeld])
}
