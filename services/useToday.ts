import { appState } from '@qv/platform/appState'
import { useSyncExternalStore } from 'react'
import { localDay } from './localDay'

const minute = 60_000

function watch(check: () => void) {
  const timer = setInterval(check, minute)
  const subscription = appState.onChange(check)
  return () => {
    clearInterval(timer)
    subscription.remove()
  }
}

/** The day on the phone's calendar, also on a page that is left open over midnight. */
export const useToday = () => useSyncExternalStore(watch, () => localDay())
