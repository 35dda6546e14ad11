import { AboveModals } from '@qv/platform/aboveModals'
import { useInHand } from '@qv/services/inHand'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PressShield } from '../base/PressShield'
import { useClosedModals } from '../modal/PhoneModal'
import { Overlay } from './Overlay'
import { OverlayStyle, useOverlayStore } from './overlayStore'

/** The app's screens, and the top entry of the overlay stack above them. */
export function OverlayStack({ children }: { children: ReactNode }) {
  const overlays = useOverlayStore(s => s.overlays)
  const top = overlays.at(-1)
  // A transparent one only says that a page is busy.
  const question = overlays.filter(({ style }) => style !== OverlayStyle.Transparent).at(-1)
  const [lastQuestion, setLastQuestion] = useState(question)
  if (question && question !== lastQuestion) setLastQuestion(question)
  useInHand(question !== undefined)
  const closedModals = useClosedModals()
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
      {/* The second press of a double one on the button of a question would press what lies below. */}
      {!question && lastQuestion && <PressShield key={lastQuestion.id} />}
      {closedModals > 0 && <PressShield key={closedModals} />}
    </>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
