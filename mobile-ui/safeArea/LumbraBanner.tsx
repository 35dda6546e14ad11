import { type Motion, MovingView } from '@qv/platform/motion'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { accessibility } from '../accessibility'

/**
 * Slides a device's quick-start banner open, over the page and right under its header. Beside the
 * banner the page can be touched; browsers know that value only as a property, not as a style.
 */
export const LumbraBanner = ({ component }: { component?: ReactNode }) => (
  <MovingView
    motions={[open]}
    pointerEvents="box-none"
    style={styles.banner}
    {...accessibility('lumbra-banner')}
  >
    {component}
  </MovingView>
)

const open: Motion = { from: { height: 0 }, to: { height: 56 }, ms: 300 }

const styles = StyleSheet.create({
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
  },
})
