/*
 * Draws grey shapes that pulse while something loads. `Skeleton` moves and carries the role and
 * label, so the boxes laid inside it fade together and need neither.
 */
import { type Motion, MovingView } from '@qv/platform/motion'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { searchColors } from './searchTheme'

/**
 * Starts and ends at full opacity, so a repeat joins the last round without a jump.
 */
const breathe: Motion = {
  from: { opacity: 1 },
  through: [{ opacity: 0.5 }],
  to: { opacity: 1 },
  ms: 1600,
  repeats: true,
}

/** Stands for what is loading, in its shape. */
export const Skeleton = (props: ViewProps) => (
  <MovingView
    accessible
    role="progressbar"
    aria-label={useSharedText('loading', 'Loading')}
    motions={[breathe]}
    {...props}
  />
)

type BoxProps = { isLightTheme?: boolean; style: StyleProp<ViewStyle> }

/**
 * Has no size of its own: `style` must give one, and may replace the grey too.
 */
export const SkeletonBox = ({ isLightTheme, style }: BoxProps) => (
  <View style={[{ backgroundColor: searchColors(isLightTheme).grey03 }, style]} />
)
