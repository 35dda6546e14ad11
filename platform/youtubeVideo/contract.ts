import type { ViewProps } from 'react-native'

/**
 * Plays a video of YouTube at once, with YouTube's own controls. Fills its parent, and is not seen
 * before the player is there.
 */
export type YouTubeVideoProps = Pick<ViewProps, 'accessibilityLabel'> & {
  videoId: string
  /** The player is there */
  onReady?: () => void
  onEnd: () => void
  /** Also when YouTube does not answer, or lets nobody show the video elsewhere */
  onFailure: (reason: string) => void
}
