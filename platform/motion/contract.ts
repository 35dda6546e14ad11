import type { ViewProps, ViewStyle } from 'react-native'

/** A view's way from one look to another. Transforms are texts, such as "translateY(60px)". */
export type Motion = {
  from: ViewStyle
  /** Looks on the way, at even distances, where it is not a straight one */
  through?: ViewStyle[]
  to: ViewStyle
  ms: number
  /** Begins so much later. */
  delayMs?: number
  /** Goes on for ever, at one speed. */
  repeats?: boolean
  /** Keeps the last look; otherwise the view's own style comes back. */
  stays?: boolean
}

export type MovingViewProps = ViewProps & {
  /** They play together; of two for the same property the later counts. */
  motions: Motion[]
  /** Moves for people who want less motion, too, as what says that the app is busy. */
  isEssential?: boolean
}
