/*
 * Offers each key pressed anywhere in the document to `press` while the component is mounted,
 * except together with Ctrl, Meta or Alt, so that the browser's shortcuts keep working.
 */
import { useEffect, useEffectEvent } from 'react'
import type { UseListKeys } from './contract'

export const useListKeys: UseListKeys = function useListKeys(press) {
  const take = useEffectEvent((event: KeyboardEvent) => {
    const isCommand = event.ctrlKey || event.metaKey || event.altKey
    if (!isCommand && press(event.key)) event.preventDefault()
  })
  useEffect(() => {
    // Added only once, yet `take` is an effect event and so calls the `press` of the latest
    // render.
    const listener = (event: KeyboardEvent) => take(event)
    document.addEventListener('keydown', listener)
    return () => document.removeEventListener('keydown', listener)
  }, [])
}
