import { benchPage } from '@pelto/screens/deviceBench/benchPage'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { NotBuiltYetScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
import { extendBench } from '@qv/platform/bench/hub'
import type { ComponentType } from 'react'
import type { RootRouteName } from './rootRoutes'
import { missingRoutes, routeNames, routes } from './routes'

declare global {
  interface Bench {
    /** The screens that do not exist yet. */
    missingRoutes(): RootRouteName[]
  }
}
extendBench({ missingRoutes })

const lazy = new Map(
  routeNames.flatMap(name => {
    const { load } = routes[name]
    return load ? [[name, lazyScreen(load)] as const] : []
  }),
)
const bench = benchPage && lazyScreen(benchPage)

export function screenOf(name: RootRouteName): ComponentType<object> {
  if (name === 'SplashScreen' && bench) return bench
  return routes[name].screen ?? lazy.get(name) ?? NotBuiltYetScreen
}

/** Loads screens that are likely to come next, while the one in view is still busy. */
export function preloadScreens(...names: RootRouteName[]) {
  // A failure shows when the screen is opened, with a way to try again.
  for (const name of names)
    lazy
      .get(name)
      ?.preload()
      .catch(() => {})
}
