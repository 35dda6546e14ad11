import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'

/** The kit knows the app's routes by name only. */
type AnyNavigation = { navigate: (route: string, params?: object) => void; goBack: () => void }

/** The navigator around a component, or nothing outside of any. */
export function useAnyNavigation() {
  const container = useContext(NavigationContainerRefContext)
  return (useContext(NavigationContext) ?? container) as AnyNavigation | undefined
}
