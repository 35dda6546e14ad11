import { useMemo } from 'react'
import Animated, { css, useReducedMotion } from 'react-native-reanimated'
import { calm } from './calm'
import type { Motion, MovingViewProps } from './contract'
import { keyframesOf } from './keyframesOf'

export type * from './contract'

const played = (motions: Motion[]) => ({
  animationName: motions.map(it => css.keyframes(keyframesOf(it))),
  animationDuration: motions.map(it => it.ms),
  animationDelay: motions.map(it => it.delayMs ?? 0),
  animationTimingFunction: motions.map(it => (it.repeats ? 'linear' : 'ease')),
  animationIterationCount: motions.map(it => (it.repeats ? 'infinite' : 1)),
  animationFillMode: motions.map(it => (it.stays ? 'forwards' : 'none')),
})

/** Moves off the JavaScript thread, so it keeps moving while the app works. */
export function MovingView({ motions, isEssential, style, ...props }: MovingViewProps) {
  const isReduced = useReducedMotion() && !isEssential
  // New keyframes would begin the motion again.
  const key = JSON.stringify(isReduced ? calm(motions) : motions)
  const motion = useMemo(() => played(JSON.parse(key)), [key])
  return <Animated.View style={[style, motion]} {...props} />
}
