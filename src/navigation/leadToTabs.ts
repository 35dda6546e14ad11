import { type NavigationContainerRef, StackActions } from '@react-navigation/native'
import type { RootRouteName, RootRoutes } from './rootRoutes'

/** They come before the tabs, or hold the app: back never leads past them. */
const gates: readonly string[] = [
  'SplashScreen',
  'MarketSelection',
  'OnBoarding',
  'JapanRegulatory',
  'PreSignIn',
  'Maintenance',
] satisfies RootRouteName[]

/** For a page with nothing behind it, as a link may open one. Says whether there was a way. */
export function leadToTabs(
  container: Pick<NavigationContainerRef<RootRoutes>, 'getRootState' | 'dispatch'>,
): boolean {
  const { key, routes = [], index = 0 } = container.getRootState() ?? {}
  const open = routes[index]?.name
  if (!open || open === 'TabNavEntry' || gates.includes(open)) return false
  // Not a reset, which would not ask about unsaved changes.
  container.dispatch({ ...StackActions.replace('TabNavEntry'), target: key })
  return true
}
