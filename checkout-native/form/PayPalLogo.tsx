/*
 * Draws a word as stroked, slanted lines, so it needs no font or image and stretches to whatever
 * box `style` gives it.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'

const pay =
  'M4 20V3H10a5 5 0 0 1 0 10H4M27 8v12M27 14a5 6 0 1 1-10 0a5 6 0 1 1 10 0ZM32 8l5 11M42 8l-6 14.500'
/**
 * The first two letters repeat those of `pay`, 45 units further right: 4 becomes 49, 27 becomes
 * 72.
 */
const pal = 'M49 20V3H55a5 5 0 0 1 0 10H49M72 8v12M72 14a5 6 0 1 1-10 0a5 6 0 1 1 10 0ZM79 2V20'

/** The word in its two blues */
export const PayPalLogo = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Svg viewBox="0 0 90 25" preserveAspectRatio="none" fill="none" style={style}>
    <G transform="translate(5 0) skewX(-10)" strokeWidth={3.4}>
      <Path d={pay} stroke="#003087" />
      <Path d={pal} stroke="#0070E0" />
    </G>
  </Svg>
)
