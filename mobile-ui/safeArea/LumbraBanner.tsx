import type { ReactNode } from 'react'
import Animated, { css } from 'react-native-reanimated'
import { accessibility } from '../accessibility'

/**
 * Slides a device's quick-start banner open, over the page and right under its header. Beside the
 * banner the page can be touched; browsers know that value only as a property, not as a style.
 */
export const LumbraBanner = ({ component }: { component?: ReactNode }) => (
  <Animated.View pointerEvents="box-none" style={styles.banner} {...accessibility('lumbra-banner')}>
    {component}
  </Animated.View>
)

const open = css.keyframes({ from: { height: 0 }, to: { height: 56 } })

const styles = css.create({
  banner: {
    position: 'absolute',
    top: 60,
    left: 0,
    width: '100%',
    height: 56,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 999,
    animationName: open,
    animationDuration: 300,
  },
})
