import { useEffect, useEffectEvent, useState } from 'react'
import type { YouTubeVideoProps } from './contract'

/** In milliseconds; a frame does not tell that its page could not be loaded. */
const patience = 10_000

/** What the player tells; the names and numbers are YouTube's. */
export type PlayerMessage = { event?: string; info?: unknown }
const ended = 0

/** Passes on what becomes of the player, and says whether it is there. */
export function usePlayerMessages({ onReady, onEnd, onFailure }: YouTubeVideoProps) {
  const [isReady, setIsReady] = useState(false)
  const giveUp = useEffectEvent(() => onFailure('YouTube has not answered'))
  useEffect(() => {
    if (isReady) return
    const timer = setTimeout(giveUp, patience)
    return () => clearTimeout(timer)
  }, [isReady])

  function read({ event, info }: PlayerMessage) {
    if (event === 'onReady') {
      setIsReady(true)
      onReady?.()
    }
    if (event === 'onStateChange' && info === ended) onEnd()
    if (event === 'onError') onFailure(`YouTube reports error ${info}`)
  }
  return { isReady, read }
}
