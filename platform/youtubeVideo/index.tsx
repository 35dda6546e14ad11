/*
 * Plays the video in an iframe and talks with its player through window messages. Until the player
 * is ready it is asked four times a second to report; what it answers goes through messageOf to
 * usePlayerMessages, which keeps isReady and calls the callbacks. isReady then ends the asking and
 * shows the frame.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import type { YouTubeVideoProps } from './contract'
import { type PlayerMessage, usePlayerMessages } from './usePlayerMessages'

export type { YouTubeVideoProps } from './contract'

const youTube = 'https://www.youtube-nocookie.com'

const messageOf = (data: unknown): PlayerMessage => {
  try {
    // The text "null" parses without an error, and read() could not take null apart, hence the
    // empty object.
    return JSON.parse(String(data)) ?? {}
  } catch {
    return {}
  }
}

export function YouTubeVideo(props: YouTubeVideoProps) {
  const { videoId, accessibilityLabel } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const { isReady, read } = usePlayerMessages(props)

  const receive = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    // Other windows and frames can post to this page too, so both the sender and its origin have
    // to fit.
    if (source === frame.current?.contentWindow && origin === youTube) read(messageOf(data))
  })
  useEffect(() => {
    const listener = (message: MessageEvent) => receive(message)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  // The player reports to a page that has asked for it, and hears nothing before it has loaded.
  useEffect(() => {
    if (isReady) return
    const timer = setInterval(() => {
      const tell = (message: object) =>
        frame.current?.contentWindow?.postMessage(
          JSON.stringify({ id: 1, channel: 'widget', ...message }),
          '*',
        )
      tell({ event: 'listening' })
      for (const event of ['onReady', 'onStateChange', 'onError'])
        tell({ event: 'command', func: 'addEventListener', args: [event] })
    }, 250)
    return () => clearInterval(timer)
  }, [isReady])

  const options = new URLSearchParams({
    autoplay: '1',
    playsinline: '1',
    rel: '0',
    enablejsapi: '1',
    origin: window.location.origin,
  })
  return (
    <iframe
      ref={frame}
      src={`${youTube}/embed/${encodeURIComponent(videoId)}?${options}`}
      title={accessibilityLabel ?? 'YouTube'}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      referrerPolicy="strict-origin-when-cross-origin"
      style={{ width: '100%', height: '100%', border: 0, opacity: isReady ? 1 : 0 }}
    />
  )
}
