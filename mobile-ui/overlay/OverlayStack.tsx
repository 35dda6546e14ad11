import { AboveModals } from '@qv/platform/aboveModals'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Overlay } from './Overlay'
import { useOverlayStore } from './overlayStore'

/** The app's screens, and the top entry of the overlay stack above them. */
export function OverlayStack({ children }: { children: ReactNode }) {
  const overlays = useOverlayStore(s => s.overlays)
  const top = overlays.at(-1)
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
    </>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
