import type { ViewProps } from 'react-native'

/** Plays a video file from its start, with the phone's own controls. Fills its parent. */
export type VideoProps = Pick<ViewProps, 'accessibilityLabel'> & {
  address: string
  /** Else people can only watch it. */
  hasControls?: boolean
  /** It waits for the person, and never leaves this screen for another one, such as a television. */
  startsPaused?: boolean
  /** The first picture is there */
  onReady?: () => void
  /** It waits for more of the film, or goes on. */
  onBuffering?: (isWaiting: boolean) => void
  onEnd?: () => void
  onFailure: (reason: string) => void
}
