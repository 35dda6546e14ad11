import { benchPage } from '@pelto/screens/deviceBench/benchPage'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import type { ComponentType } from 'react'
import { drawnAgain, drawnAnew } from './drawAnew'
import type { RootRouteName } from './rootRoutes'
import { routeNames, routes } from './routes'

type Screen = ComponentType<object> & { preload?: () => Promise<void> }

const screens = new Map<RootRouteName, Screen>(
  routeNames.map(name => {
    const route = routes[name]
    return [name, route.screen ?? lazyScreen(route.load)]
  }),
)
if (benchPage) screens.set('SplashScreen', lazyScreen(benchPage))

const onceOnly: RootRouteName[] = [
  // They look for a session as they open, and lead on by themselves.
  'SplashScreen',
  'PreSignIn',
  // It follows the language by itself, and would lose the chosen variant and quantity.
  'Product Detail',
]

const pages = new Map(
  [...screens].map(([name, screen]) => [
    name,
    onceOnly.includes(name) ? drawnAgain(screen) : drawnAnew(screen),
  ]),
)

export const screenOf = (name: RootRouteName) => pages.get(name) as ComponentType<object>

/** Loads screens that are likely to come next, while the one in view is still busy. */
export function preloadScreens(...names: RootRouteName[]) {
  // A failure shows when the screen is opened, with a way to try again.
  for (const name of names)
    screens
      .get(name)
      ?.preload?.()
      .catch(() => {})
}
