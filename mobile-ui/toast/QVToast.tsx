import { useEffect, useId } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import Animated, { type CSSStyle } from 'react-native-reanimated'
import { useIsScreenInView } from '../navigation'
import { toastLooks } from './toastLooks'
import { type Toast, useToastStore } from './toastStore'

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
  return (
    <Animated.View
      key={toast.number}
      role="alert"
      style={[styles.slot, slide(toast), place(toast), toast.props ? null : styles.untouched]}
    >
      <Look {...toast} />
    </Animated.View>
  )
}

const slideTime = 250

const place = ({ position, bottomOffset }: Toast) =>
  position === 'top' ? { top: 40 } : { bottom: bottomOffset }

/** In at once, and out before its time is over. */
function slide({ position, visibilityTime }: Toast): CSSStyle<ViewStyle> {
  const away = { opacity: 0, transform: [{ translateY: position === 'top' ? -60 : 60 }] }
  const here = { opacity: 1, transform: [{ translateY: 0 }] }
  const comes = { from: away, to: here }
  if (visibilityTime === undefined) return { animationName: comes, animationDuration: slideTime }
  return {
    animationName: [comes, { from: here, to: away }],
    animationDuration: slideTime,
    animationDelay: [0, visibilityTime - slideTime],
    animationFillMode: ['none', 'forwards'],
  }
}

const styles = StyleSheet.create({
  slot: { position: 'absolute', left: 0, right: 0, zIndex: 1000, alignItems: 'center' },
  // What lies beside and under a toast without buttons can be pressed meanwhile.
  untouched: { pointerEvents: 'none' },
})
