import { appState } from '@qv/platform/appState'
import { useEffect, useEffectEvent } from 'react'

const pauseMs = 5000

/**
 * Calls `ask` when the person comes back to the app, until the function is called that this gives back.
 * Who comes and goes has it called once in a while, and after the last return.
 */
export function followReturns(ask: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>
  let last = 0
  const changes = appState.onChange(state => {
    clearTimeout(timer)
    if (state !== 'active') return
    const since = Math.abs(Date.now() - last)
    timer = setTimeout(
      () => {
        last = Date.now()
        ask()
      },
      Math.max(0, pauseMs - since),
    )
  })
  return () => {
    clearTimeout(timer)
    changes.remove()
  }
}

/** The same for as long as a page is there, also while another page lies over this one */
export function useReturns(ask: () => void) {
  const askNow = useEffectEvent(ask)
  useEffect(() => followReturns(() => askNow()), [])
}
