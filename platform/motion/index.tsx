import { StyleSheet, View, type ViewStyle } from 'react-native'
import { calm } from './calm'
import type { Motion, MovingViewProps } from './contract'
import { keyframesOf } from './keyframesOf'

export type * from './contract'

const list = (motions: Motion[], write: (motion: Motion) => string) => motions.map(write).join(', ')

/** The browser plays it by itself. The library that phones need would double the first download. */
const played = (motions: Motion[]) =>
  StyleSheet.create({
    view: {
      animationKeyframes: motions.map(keyframesOf),
      animationDuration: list(motions, it => `${it.ms}ms`),
      animationDelay: list(motions, it => `${it.delayMs ?? 0}ms`),
      animationTimingFunction: list(motions, it => (it.repeats ? 'linear' : 'ease')),
      animationIterationCount: list(motions, it => (it.repeats ? 'infinite' : '1')),
      animationFillMode: list(motions, it => (it.stays ? 'forwards' : 'none')),
    } as ViewStyle,
  }).view

const isReduced = () => window.matchMedia?.('(prefers-reduced-motion: reduce)').matches

/** Moves off the JavaScript thread, so it keeps moving while the app works. */
export const MovingView = ({ motions, isEssential, style, ...props }: MovingViewProps) => (
  <View style={[style, played(!isEssential && isReduced() ? calm(motions) : motions)]} {...props} />
)
