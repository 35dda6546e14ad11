/*
 * Shows a video in the browser's own element, whose events stand for the phone player's: `waiting`
 * reports buffering, `canplay` its end.
 */
import type { VideoProps } from './contract'

export type { VideoProps } from './contract'

/**
 * A browser may leave the error's message empty, so `||` is needed for the fallback text; `??`
 * would pass on the empty one.
 */
export const Video = ({
  address,
  hasControls = true,
  startsPaused = false,
  onReady,
  onBuffering,
  onEnd,
  onFailure,
  accessibilityLabel,
}: VideoProps) => (
  // biome-ignore lint/a11y/useMediaCaption: the CMS has no captions for its videos
  <video
    src={address}
    controls={hasControls}
    autoPlay={!startsPaused}
    disableRemotePlayback={startsPaused}
    playsInline
    aria-label={accessibilityLabel}
    onLoadedData={onReady}
    onWaiting={() => onBuffering?.(true)}
    onCanPlay={() => onBuffering?.(false)}
    onEnded={onEnd}
    onError={({ currentTarget }) =>
      onFailure(currentTarget.error?.message || 'The video cannot be read')
    }
    style={{ width: '100%', height: '100%' }}
  />
)
