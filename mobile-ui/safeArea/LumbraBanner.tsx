import { type Motion, MovingView } from '@qv/platform/motion'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { accessibility } from '../accessibility'

/** Slides a device's quick-start banner open, and the page below it down. */
export const LumbraBanner = ({ component }: { component?: ReactNode }) => (
  <MovingView motions={[open]} style={styles.banner} {...accessibility('lumbra-banner')}>
    {component}
  </MovingView>
)

const open: Motion = { from: { height: 0 }, to: { height: 56 }, ms: 300 }

const styles = StyleSheet.create({
  banner: { width: '100%', height: 56, overflow: 'hidden' },
})
