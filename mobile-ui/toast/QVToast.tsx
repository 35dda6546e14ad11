import { useEffect, useId } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import Animated, { type CSSStyle, css } from 'react-native-reanimated'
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
  const stays = toast.visibilityTime === undefined
  return (
    <Animated.View
      key={toast.number}
      role="alert"
      style={[styles.slot, slide(toast), place(toast), !stays && styles.untouched]}
    >
      <Look {...toast} />
    </Animated.View>
  )
}

const place = ({ position, bottomOffset }: Toast) =>
  position === 'top' ? { top: 40 } : { bottom: bottomOffset }

const slideTime = 250

const slidesTo = (translateY: number) => {
  const here = { opacity: 1, transform: [{ translateY: 0 }] }
  const away = { opacity: 0, transform: [{ translateY }] }
  return {
    comes: css.keyframes({ from: away, to: here }),
    goes: css.keyframes({ from: here, to: away }),
  }
}
const slides = { top: slidesTo(-60), bottom: slidesTo(60) }

/** In at once, and out before its time is over. */
function slide({ position, visibilityTime }: Toast): CSSStyle<ViewStyle> {
  const { comes, goes } = slides[position]
  if (visibilityTime === undefined) return { animationName: comes, animationDuration: slideTime }
  return {
    animationName: [comes, goes],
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
