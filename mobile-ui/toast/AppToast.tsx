import { AboveModals } from '@qv/platform/aboveModals'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ToastInView } from './QVToast'
import { useToastStore } from './toastStore'

/** The tabs' bar, or a page's main button, lies so far above the lower edge. */
const barHeight = 70

/**
 * Draws the toasts over a screen without a `QVToast`, and those that come while an overlay covers the
 * screens: what somebody has begun on another one may end there.
 */
export function AppToast() {
  const { top, bottom } = useSafeAreaInsets()
  const toast = useToastStore(s => (s.hosts.length === 0 || s.toast?.isAbove ? s.toast : undefined))
  return (
    <AboveModals>
      {/* A toast that stays until it is answered is an offer of one screen, which shows it itself. */}
      {toast?.visibilityTime !== undefined && (
        <ToastInView key={toast.number} toast={toast} room={bottom + barHeight} notch={top} />
      )}
    </AboveModals>
  )
}
