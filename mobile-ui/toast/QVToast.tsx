import { type Motion, MovingView } from '@qv/platform/motion'
import { useContext, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useAnnounced } from '../base/useAnnounced'
import { useIsScreenInView } from '../navigation'
import { toastLooks } from './toastLooks'
import { type Toast, useToastStore } from './toastStore'

type Props = {
  /** So far above the lower edge lies what no toast may cover, such as the screen's main button. */
  room?: number
}

let hosts = 0

const stays = ({ visibilityTime }: Toast) => visibilityTime === undefined

/**
 * Draws the toasts of a screen; the last element of its tree, so that they lie over the rest. What
 * stays until it is answered covers nothing: a screen that offers such a thing has this as its first
 * element, and what follows moves down.
 */
export function QVToast({ room = 0 }: Props) {
  const [host] = useState(() => ++hosts)
  const inView = useIsScreenInView()
  const notch = useContext(SafeAreaInsetsContext)?.top ?? 0
  const { enterHost, leaveHost, removeHost } = useToastStore.getState()
  useEffect(() => {
    if (!inView) return
    enterHost(host)
    return () => leaveHost(host)
  }, [inView, host, enterHost, leaveHost])
  useEffect(() => () => removeHost(host), [host, removeHost])

  const toast = useToastStore(s =>
    !s.toast?.isAbove && (s.toast?.host ?? s.hosts.at(-1)) === host ? s.toast : null,
  )
  // The waiting toast keeps its room under a short one, or the page would jump up and down.
  const waiting = useToastStore(s => (s.waiting?.host === host ? s.waiting : null))
  return [waiting, toast].map(
    it => it && <ToastInView key={it.number} toast={it} room={room} notch={notch} />,
  )
}

type ToastProps = { toast: Toast; room: number; notch: number }

/** What screen readers have said already: a toast that goes along to the next screen is not said again. */
const said = new WeakSet<Toast>()

export function ToastInView({ toast, room, notch }: ToastProps) {
  const [isNews] = useState(() => !said.has(toast))
  useEffect(() => void said.add(toast), [toast])
  useAnnounced(isNews ? [toast.text1, toast.text2].filter(Boolean).join('\n') : undefined)
  const Look = toastLooks[toast.type]
  return (
    <MovingView
      role={isNews ? 'alert' : 'group'}
      motions={slide(toast)}
      style={stays(toast) ? styles.row : [styles.slot, place(toast, room, notch)]}
    >
      <Look {...toast} />
    </MovingView>
  )
}

const place = ({ position, bottomOffset }: Toast, room: number, notch: number) =>
  position === 'top' ? { top: Math.max(40, notch) } : { bottom: Math.max(bottomOffset, room) }

const slideTime = 250

/** In at once, and out before its time is over. */
function slide({ position, visibilityTime }: Toast): Motion[] {
  const here = { opacity: 1, transform: 'translateY(0px)' }
  const away = { opacity: 0, transform: `translateY(${position === 'top' ? -60 : 60}px)` }
  const comes = { from: away, to: here, ms: slideTime }
  if (visibilityTime === undefined) return [comes]
  const delayMs = visibilityTime - slideTime
  return [comes, { from: here, to: away, ms: slideTime, delayMs, stays: true }]
}

const styles = StyleSheet.create({
  slot: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 1000,
    alignItems: 'center',
    // What lies beside and under a toast without buttons can be pressed meanwhile.
    pointerEvents: 'none',
  },
  row: { zIndex: 1 },
})
