/*
 * Lays a repeating scan over a still face, in a square of the given size. The face is drawn on a
 * grid of 120 and scales with that size, while the animation fills the frame. Later paths cover
 * earlier ones, so shoulders, head and features must keep their order.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Lottie } from '@qv/platform/lottie'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { scanning } from '../animations/scanning'

/** A face that is being looked at */
export const AnalyzingLoading = ({ size }: { size: number }) => (
  <View aria-hidden style={[styles.frame, { width: size, height: size }]}>
    <Svg viewBox="0 0 120 120" width={size} height={size}>
      <Path d="M22 120c2-16 14-22 26-24V82h24v14c12 2 24 8 26 24Z" fill={colors.accentA300} />
      <Path
        d="M60 16c18 0 27 13 27 31 0 22-13 43-27 43S33 69 33 47c0-18 9-31 27-31Z"
        fill={colors.accentA100}
      />
      <Path
        d="M43 46c3-2.5 7-2.5 10 0M67 46c3-2.5 7-2.5 10 0M60 50v11l-3.5 2M52 73c5 4 11 4 16 0"
        fill="none"
        stroke={colors.primaryBlack}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
    <Lottie animation={scanning} repeats style={StyleSheet.absoluteFill} />
  </View>
)

/**
 * Cuts the scan off at the rounded corners as well as at the edges.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: 12, backgroundColor: colors.accentB400 },
})
