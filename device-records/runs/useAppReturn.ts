import { type AppStateName, appState } from '@qv/platform/appState'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Calls `ask` when the person comes back to the app while the screen is in front. */
export function useAppReturn(ask: () => void) {
  const navigation = useNavigation()
  const hear = useEffectEvent((state: AppStateName) => {
    if (state === 'active' && navigation.isFocused()) ask()
  })
  useEffect(() => {
    const changes = appState.onChange(state => hear(state))
    return () => changes.remove()
  }, [])
}
