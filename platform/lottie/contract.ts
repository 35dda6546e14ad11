import type { Ref } from 'react'
import type { ViewProps } from 'react-native'

/** An animation in the Lottie JSON format, as designers export it; `drawing.ts` writes small ones. */
export type LottieDocument = {
  nm: string
  /** The format's version */
  v: string
  /** Frames in a second */
  fr: number
  /** The first frame, and the one after the last */
  ip: number
  op: number
  w: number
  h: number
  ddd: 0 | 1
  assets: unknown[]
  layers: unknown[]
  markers: unknown[]
}

type LottieHandle = { play(): void }

/** It begins by itself, and fills its box as far as its own proportions allow. */
export type LottieProps = Omit<ViewProps, 'children'> & {
  ref?: Ref<LottieHandle>
  animation: LottieDocument
  speed?: number
  repeats?: boolean
  /** Moves for people who want less motion too; they see the first frame of all others. */
  isEssential?: boolean
  /** Called once the animation shows */
  onLoad?: () => void
}
