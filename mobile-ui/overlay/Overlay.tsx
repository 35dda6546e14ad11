import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { colors } from '../tokens/colors'
import { addAlpha } from './addAlpha'
import type { OverlayStyle, OverlayType } from './overlayStore'

const dark = addAlpha(colors.primaryBlack, 0.7)
const light = addAlpha(colors.white, 0.85)

/** Draws one entry of the overlay stack over its parent. */
export function Overlay({ overlay }: { overlay: OverlayType }) {
  const { width } = useWindowDimensions()
  const look = looks[overlay.style] ?? looks.ALERT
  const atBottom = look === looks.BOTTOMFULLWIDTH
  return (
    <View style={[styles.layer, look.layer]}>
      <View style={[look.box, atBottom && { width }]}>{overlay.overlayComponent}</View>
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
})
