import { localDay } from '@pelto/services/localDay'
import { appState } from '@qv/platform/appState'
import { useSyncExternalStore } from 'react'

function onReturn(check: () => void) {
  const subscription = appState.onChange(check)
  return () => subscription.remove()
}

/** The phone's day, also on a page that was left open over midnight. */
export const useToday = () => useSyncExternalStore(onReturn, () => localDay())
