/*
 * Plays a video through expo-video and turns the player's events into the callbacks of
 * `VideoProps`. The player belongs to the address, and two effects hang on it: one passes on its
 * end, status and errors, the other resumes it when the app comes back into view.
 */
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { appState } from '../appState'
import type { VideoProps } from './contract'

export type { VideoProps } from './contract'

export function Video({
  address,
  hasControls = true,
  startsPaused = false,
  onReady,
  onBuffering,
  onEnd,
  onFailure,
  accessibilityLabel,
}: VideoProps) {
  const player = useVideoPlayer(address, it => {
    it.allowsExternalPlayback = !startsPaused
    if (!startsPaused) it.play()
  })
  const view = useRef<VideoView>(null)
  // Android's full screen would stay without its video, where that goes.
  const leaveFullScreen = () => void view.current?.exitFullscreen()
  // Without `onEnd` the full screen stays, so that the video can be played again there.
  const end = useEffectEvent(() => {
    if (!onEnd) return
    leaveFullScreen()
    onEnd()
  })
  const buffer = useEffectEvent((isWaiting: boolean) => onBuffering?.(isWaiting))
  const fail = useEffectEvent((reason: string) => {
    leaveFullScreen()
    onFailure(reason)
  })
  // The effect events read the latest callbacks, so new ones from a parent's render need no new
  // listeners; only another player does.
  useEffect(() => {
    const listeners = [
      player.addListener('playToEnd', () => end()),
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') fail(error?.message ?? 'The video cannot be read')
        else buffer(status === 'loading')
      }),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [player])
  // The phone pauses it while the app is out of view. Without controls nobody could go on with it.
  useEffect(() => {
    // With controls people resume it themselves, and one that starts paused must not begin
    // unasked.
    if (hasControls || startsPaused) return
    const changes = appState.onChange(state => {
      if (state === 'active') player.play()
    })
    return () => changes.remove()
  }, [player, hasControls, startsPaused])
  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={hasControls}
      onFirstFrameRender={onReady}
      accessibilityLabel={accessibilityLabel}
      style={styles.video}
    />
  )
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } })
