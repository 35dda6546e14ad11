/*
 * Draws the loader artwork in a square that makes a full turn each second, and presents it to
 * screen readers as a progress bar with a translated label.
 */
import { type Motion, MovingView } from '@qv/platform/motion'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native'
import { LoaderImage } from '../artwork/LoaderImage'

type Props = Omit<ViewProps, 'style'> & {
  /** "100%" fills the box around it. */
  size: number | '100%'
  color?: ColorValue
  style?: StyleProp<ViewStyle>
}

const turn: Motion = {
  from: { transform: 'rotate(0deg)' },
  to: { transform: 'rotate(360deg)' },
  ms: 1000,
  repeats: true,
}

/**
 * `props` are spread last, so a caller's `role` or `aria-label` replaces the one set here.
 */
export const TurningRing = ({ size, color, style, ...props }: Props) => (
  <MovingView
    accessible
    role="progressbar"
    aria-label={useSharedText('loading', 'Loading')}
    isEssential
    motions={[turn]}
    style={[{ width: size, height: size }, style]}
    {...props}
  >
    <LoaderImage width={size} height={size} color={color} />
  </MovingView>
)
