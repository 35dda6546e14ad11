import type { ColorValue, StyleProp, ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { accessibility } from '../accessibility'
import { LoaderImage } from '../artwork/LoaderImage'

type Props = { color?: ColorValue; customStyles?: StyleProp<ViewStyle> }

/** A turning ring. It turns off the JavaScript thread, so it keeps turning while the app works. */
export const Loader = ({ color, customStyles }: Props) => (
  <Animated.View style={[styles.ring, customStyles]} {...accessibility('loading-indicator')}>
    <LoaderImage color={color} />
  </Animated.View>
)

const turn = css.keyframes({
  from: { transform: [{ rotate: '0deg' }] },
  to: { transform: [{ rotate: '360deg' }] },
})

const styles = css.create({
  ring: {
    width: 30,
    height: 30,
    left: '45%',
    animationName: turn,
    animationDuration: 1000,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
})
