import { useEffect, useId } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { FadeInDown, FadeInUp, FadeOutDown, FadeOutUp } from 'react-native-reanimated'
import { useIsScreenInView } from '../navigation'
import { toastLooks } from './toastLooks'
import { useToastStore } from './toastStore'

/** Draws the toasts of a screen; the last element of its tree, so that they lie over the rest. */
export function QVToast() {
  const host = useId()
  const inView = useIsScreenInView()
  const { enterHost, leaveHost, removeHost } = useToastStore.getState()
  useEffect(() => {
    if (!inView) return
    enterHost(host)
    return () => leaveHost(host)
  }, [inView, host, enterHost, leaveHost])
  useEffect(() => () => removeHost(host), [host, removeHost])

  const toast = useToastStore(s => ((s.toast?.host ?? s.hosts.at(-1)) === host ? s.toast : null))
  if (!toast) return null
  const Look = toastLooks[toast.type]
  const atBottom = toast.position === 'bottom'
  return (
    <Animated.View
      key={toast.number}
      role="alert"
      entering={atBottom ? FadeInDown : FadeInUp}
      exiting={atBottom ? FadeOutDown : FadeOutUp}
      style={[styles.slot, atBottom ? { bottom: toast.bottomOffset } : styles.top]}
    >
      <Look {...toast} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  slot: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 1000,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  top: { top: 40 },
})
