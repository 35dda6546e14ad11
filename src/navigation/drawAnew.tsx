import type {
  NavigationContainerRef,
  NavigationState,
  PartialState,
} from '@react-navigation/native'
import { type ComponentType, useEffect, useRef } from 'react'
import { create } from 'zustand'
import type { RootRoutes } from './rootRoutes'

/** How often all open pages were drawn anew */
const useDrawing = create(() => ({ count: 0 }))

/** Draws a component again when the pages are drawn anew, with all that it has begun. */
export const useDrawnAgain = () => void useDrawing(s => s.count)

/**
 * Begins all open pages again where they are: the places in the navigation stay, with their
 * parameters. For what pages do not follow by themselves, such as texts that they took as they were
 * first drawn.
 */
export const drawAnew = () => useDrawing.setState(({ count }) => ({ count: count + 1 }))

/** A root screen that `drawAnew` begins again */
export function drawnAnew<Props extends object>(Screen: ComponentType<Props>) {
  return (props: Props) => <Screen key={useDrawing(s => s.count)} {...props} />
}

/** One that keeps what it has begun, and only draws it again */
export function drawnAgain<Props extends object>(Screen: ComponentType<Props>) {
  return (props: Props) => {
    useDrawnAgain()
    return <Screen {...props} />
  }
}

type Places = NavigationState | PartialState<NavigationState>

/**
 * Each navigator on the screen knows its own places. Those of one that is not there, as in a tab that
 * was not opened since the pages were last drawn anew, are only in the state.
 */
function allPlaces(onScreen: Places, inState: Places | undefined): Places {
  const routes = onScreen.routes.map(route => {
    const held = inState?.routes.find(({ key }) => key === route.key)?.state
    return { ...route, state: route.state ? allPlaces(route.state, held) : held }
  })
  return { ...onScreen, routes } as Places
}

/** A navigator within a page takes its places along as it goes, and may come back later than the page. */
export function useKeptPlaces(container: NavigationContainerRef<RootRoutes>) {
  const places = useRef<Places>(undefined)
  const count = useDrawing(s => s.count)
  useEffect(
    () =>
      useDrawing.subscribe(() => {
        const onScreen = container.getRootState()
        if (onScreen) places.current = allPlaces(onScreen, container.getState())
      }),
    [container],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time, once the pages are there again
  useEffect(() => {
    const held = places.current?.routes
    places.current = undefined
    const root = held && container.getRootState()
    if (!root) return
    // A page may have closed as it began again, as one whose person has left.
    const routes = root.routes.map(route => held.find(({ key }) => key === route.key) ?? route)
    container.resetRoot({ ...root, routes } as Places)
  }, [count])
}
