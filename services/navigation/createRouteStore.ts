import { create } from 'zustand'

type ParamsStore = {
  initialParams: object
  setInitialParams: (params: object) => void
}

type RouteStore<Route extends string> = ParamsStore & {
  initialRoute: Route
  setInitialRoute: (route: Route) => void
}

/**
 * What the first screen of a stack is opened with. A caller writes it and then opens the stack;
 * nothing empties it, so the next caller writes it again.
 */
export const createParamsStore = (beforeWrite?: (params: object) => void) =>
  create<ParamsStore>()(set => ({
    initialParams: {},
    setInitialParams(initialParams) {
      beforeWrite?.(initialParams)
      set({ initialParams })
    },
  }))

/** The same for a stack that can begin with several screens. */
export const createRouteStore = <Route extends string>(first: Route) =>
  create<RouteStore<Route>>()(set => ({
    initialRoute: first,
    initialParams: {},
    setInitialRoute: initialRoute => set({ initialRoute }),
    setInitialParams: initialParams => set({ initialParams }),
  }))
