import type { PushEvent } from '@qv/platform/push/contract'
import { useDeepLinkNavigation } from '@qv/services/navigation/deepLinks'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useCallback, useEffect } from 'react'
import { usePanGesture, useTapGesture } from 'react-native-gesture-handler'
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { pushLink } from './pushLink'

const shownMs = 5000
const slideMs = 300
const startBelowRest = 10
/** The finger holds the card near its middle. */
const fingerToTop = 30
/** A release after less travel downwards, or any upwards, dismisses. */
const keepingTravel = 50
/** However long it lasts, a touch that stays in its place is a tap; any other one drags. */
const tapDistance = 10
const tapMs = 60_000

export function useNotificationBanner(content: PushEvent | undefined, onDismiss: () => void) {
  const { top } = useSafeAreaInsets()
  const y = useSharedValue(top + startBelowRest)
  const opacity = useSharedValue(1)
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const { navigateToDeepLink } = useDeepLinkNavigation(isAuthenticated)

  const dismiss = useCallback(() => {
    'worklet'
    // One that was dragged higher does not come back down.
    y.set(withTiming(Math.min(y.get(), -top), { duration: slideMs }))
    // Where the phone has no top inset, there is no way to slide.
    opacity.set(
      withTiming(0, { duration: slideMs }, finished => {
        if (finished) scheduleOnRN(onDismiss)
      }),
    )
  }, [y, opacity, top, onDismiss])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the time counts from the first showing
  useEffect(() => {
    y.set(withTiming(top, { duration: slideMs, easing: Easing.out(Easing.ease) }))
    const timer = setTimeout(dismiss, shownMs)
    return () => clearTimeout(timer)
  }, [])

  const open = () => {
    onDismiss()
    const link = pushLink(content)
    if (link) navigateToDeepLink(link)
  }

  // The gesture itself counts only from where it knew the touch for a drag.
  const touchedAt = useSharedValue(0)
  const drag = usePanGesture({
    onBegin: event => {
      'worklet'
      touchedAt.set(event.absoluteY)
    },
    onUpdate: event => {
      'worklet'
      y.set(event.absoluteY - fingerToTop)
    },
    onDeactivate: event => {
      'worklet'
      if (event.absoluteY - touchedAt.get() < keepingTravel) dismiss()
      else y.set(withSpring(top))
    },
  })
  const tapCard = useTapGesture({
    maxDistance: tapDistance,
    maxDuration: tapMs,
    onActivate: () => {
      'worklet'
      scheduleOnRN(open)
    },
  })
  const tapOutside = useTapGesture({
    maxDistance: tapDistance,
    maxDuration: tapMs,
    onActivate: dismiss,
  })
  const position = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: y.get() }],
  }))

  return { position, drag, tapCard, tapOutside }
}
