import { backKey } from '@qv/platform/backKey'
import { useHeldFocus } from '@qv/platform/heldFocus'
import { type ComponentRef, useEffect, useId, useMemo, useRef, useState } from 'react'
import { Keyboard, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { QuestionShield } from '../base/PressShield'
import { ScreenBoundary } from '../page/ScreenBoundary'
import { colors } from '../tokens/colors'
import { addAlpha } from './addAlpha'
import { type Dialog, DialogContext } from './dialog'
import { OverlayStyle, type OverlayType, useOverlayStore } from './overlayStore'

const dark = addAlpha(colors.primaryBlack, 0.7)
const light = addAlpha(colors.white, 0.85)

type Props = {
  overlay: OverlayType
  /** One below another waits unseen, and keeps what was entered in it. */
  isOnTop?: boolean
}

/** Draws one entry of the overlay stack over its parent, as a dialog. */
export function Overlay({ overlay, isOnTop = true }: Props) {
  const { id, style, overlayComponent } = overlay
  const { width } = useWindowDimensions()
  const look = looks[style] ?? looks.ALERT
  const atBottom = look === looks.BOTTOMFULLWIDTH
  const titleId = useId()
  const [covers, setCovers] = useState(false)
  const dialog = useMemo<Dialog>(() => {
    const remove = () => useOverlayStore.getState().removeOverlay(id)
    return { titleId, remove, waysOut: [], setCovers }
  }, [titleId, id])
  const box = useRef<ComponentRef<typeof View>>(null)
  useHeldFocus(box, isOnTop)

  // This style says that a page is busy; the back key still leaves the page.
  const letsLeave = style === OverlayStyle.Transparent
  useEffect(() => {
    // It would cover the answers.
    if (isOnTop && !letsLeave) Keyboard.dismiss()
  }, [isOnTop, letsLeave])
  useEffect(() => {
    if (!isOnTop) return
    const subscription = backKey.onPress(() => {
      dialog.waysOut.at(-1)?.()
      return dialog.waysOut.length > 0 || !letsLeave
    })
    return () => subscription.remove()
  }, [dialog, isOnTop, letsLeave])

  return (
    <View style={[styles.layer, look.layer, covers && styles.covering, !isOnTop && styles.waiting]}>
      <View
        ref={box}
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        onAccessibilityEscape={() => dialog.waysOut.at(-1)?.()}
        // Else an iPhone would leave this view out, and with it the gesture and the way into the dialog.
        collapsable={false}
        style={[look.box, atBottom && { width }]}
      >
        <DialogContext value={dialog}>
          <ScreenBoundary remove={dialog.remove}>{overlayComponent}</ScreenBoundary>
        </DialogContext>
        {letsLeave && <QuestionShield isInView={isOnTop} />}
      </View>
      {!letsLeave && <QuestionShield isInView={isOnTop} />}
    </View>
  )
}

const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' }

const looks: Record<OverlayStyle, { layer: ViewStyle; box: ViewStyle }> = {
  ALERT: {
    layer: { ...centred, backgroundColor: dark },
    box: { width: '80%', backgroundColor: colors.primaryGray },
  },
  TRANSPARENT: {
    layer: { ...centred, backgroundColor: light },
    box: { width: '80%' },
  },
  BOTTOMFULLWIDTH: {
    layer: { alignItems: 'flex-end', justifyContent: 'flex-end', backgroundColor: dark },
    box: {},
  },
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    zIndex: 9999,
    elevation: 9999,
    // The dimmed part takes no touch: it goes to the screen below.
    pointerEvents: 'box-none',
  },
  covering: { pointerEvents: 'auto' },
  waiting: { display: 'none' },
})
