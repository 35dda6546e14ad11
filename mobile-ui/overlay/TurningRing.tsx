import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { LoaderImage } from '../artwork/LoaderImage'

type Props = Omit<ViewProps, 'style'> & {
  size: number
  color?: ColorValue
  style?: StyleProp<ViewStyle>
}

/** It turns off the JavaScript thread, so it keeps turning while the app works. */
export const TurningRing = ({ size, color, style, ...props }: Props) => (
  <Animated.View style={[styles.turning, { width: size, height: size }, style]} {...props}>
    <LoaderImage width={size} height={size} color={color} />
  </Animated.View>
)

const turn = css.keyframes({
  from: { transform: [{ rotate: '0deg' }] },
  to: { transform: [{ rotate: '360deg' }] },
})

const styles = css.create({
  turning: {
    animationName: turn,
    animationDuration: 1000,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
})
