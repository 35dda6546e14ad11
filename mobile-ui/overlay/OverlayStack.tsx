import { AboveModals } from '@qv/platform/aboveModals'
import { useInHand } from '@qv/services/inHand'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PressShield } from '../base/PressShield'
import { Overlay } from './Overlay'
import { OverlayStyle, useOverlayStore } from './overlayStore'

/** The app's screens, and the top entry of the overlay stack above them. */
export function OverlayStack({ children }: { children: ReactNode }) {
  const overlays = useOverlayStore(s => s.overlays)
  const top = overlays.at(-1)
  const [last, setLast] = useState(top)
  if (top && top !== last) setLast(top)
  // A transparent one only says that a page is busy.
  useInHand(overlays.some(({ style }) => style !== OverlayStyle.Transparent))
  return (
    <>
      <View
        // For Android; on iPhones and in browsers the overlay hides the rest from screen readers.
        importantForAccessibility={top ? 'no-hide-descendants' : 'auto'}
        style={styles.screens}
      >
        {children}
      </View>
      {top && (
        <AboveModals isDialog>
          {[...new Set(overlays)].map(overlay => (
            <Overlay key={overlay.id} overlay={overlay} isOnTop={overlay === top} />
          ))}
        </AboveModals>
      )}
      {/* The second press of a double one on an overlay's button would press what lies below. */}
      {!top && last && last.style !== OverlayStyle.Transparent && <PressShield key={last.id} />}
    </>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
