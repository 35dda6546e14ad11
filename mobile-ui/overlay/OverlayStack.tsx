import { AboveModals } from '@qv/platform/aboveModals'
import { Activity, type ReactNode } from 'react'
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
          {/* Those below keep what was entered in them. */}
          {[...new Set(overlays)].map(overlay => (
            <Activity key={overlay.id} mode={overlay === top ? 'visible' : 'hidden'}>
              <Overlay overlay={overlay} />
            </Activity>
          ))}
        </AboveModals>
      )}
    </>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
