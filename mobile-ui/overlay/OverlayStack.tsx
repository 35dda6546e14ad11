import { AboveModals } from '@qv/platform/aboveModals'
import { noteTouch } from '@qv/platform/aboveModals/phonePages'
import { useInHand } from '@qv/services/inHand'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PressShield } from '../base/PressShield'
import { useClosedModals } from '../modal/PhoneModal'
import { useSlideWatch } from '../modal/pageSlides'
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
  useSlideWatch()
  return (
    <>
      <View
        // For Android; on iPhones and in browsers the overlay hides the rest from screen readers.
        importantForAccessibility={top ? 'no-hide-descendants' : 'auto'}
        // Else phones would leave this view out, and move all screens whenever an overlay brings it back.
        collapsable={false}
        onTouchStart={noteTouch}
        style={styles.screens}
      >
        {children}
      </View>
      {/* An iPhone has no back key, so its screen reader has to find the way out of a busy page. */}
      <AboveModals isDialog={top !== undefined && top === question}>
        {[...new Set(overlays)].map(overlay => (
          <Overlay key={overlay.id} overlay={overlay} isOnTop={overlay === top} />
        ))}
        {/* The second press of a double one on the button of a question would press what lies below. */}
        {!question && lastQuestion && <PressShield key={lastQuestion.id} />}
        {closedModals > 0 && <PressShield key={closedModals} />}
      </AboveModals>
    </>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
