import type { ViewProps } from 'react-native'

/** Plays a video file at once, from its start, with the phone's own controls. Fills its parent. */
export type VideoProps = Pick<ViewProps, 'accessibilityLabel'> & {
  address: string
  /** Else people can only watch it. */
  hasControls?: boolean
  /** The first picture is there */
  onReady?: () => void
  onEnd: () => void
  onFailure: (reason: string) => void
}
