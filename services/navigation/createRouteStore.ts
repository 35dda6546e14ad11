import { create, type StoreApi, type UseBoundStore } from 'zustand'
import { forgetWithPerson } from '../signIn/session'

type RootRoutes = ReactNavigation.RootParamList
/** Root routes that open without parameters of their own */
type StackName = {
  [Name in keyof RootRoutes]: undefined extends RootRoutes[Name] ? Name : never
}[keyof RootRoutes]

/** A screen's `navigation`, or any other way to bring the stack up */
export type StackNavigation = { navigate: (stack: StackName) => void }

type ParamsStore<Params> = {
  /** Empty until the stack is first opened, and again when the person leaves */
  initialParams: object
  setInitialParams: (params: Params) => void
}

type RouteStore<Routes> = ParamsStore<Routes[keyof Routes]> & {
  initialRoute: keyof Routes
  setInitialRoute: (route: keyof Routes) => void
}

/** The parameters may hold data of one person, which the next one must not find. */
function emptiedWithPerson<State>(useStore: UseBoundStore<StoreApi<State>>) {
  forgetWithPerson(() => useStore.setState(useStore.getInitialState(), true))
  return useStore
}

/**
 * What the first screen of a root stack is opened with. The stack's navigator reads it, and whoever
 * opens the stack hands it over in the same call:
 *
 *   export const useHelpRouteStore = createParamsStore<HelpRoutes['HELP']>('HELP_STACK')
 *   useHelpRouteStore.open(navigation, { title, helpCategories })
 */
export function createParamsStore<Params extends object>(stack: StackName) {
  const useStore = emptiedWithPerson(
    create<ParamsStore<Params>>()(set => ({
      initialParams: {},
      setInitialParams: initialParams => set({ initialParams }),
    })),
  )
  return Object.assign(useStore, {
    open(navigation: StackNavigation, params: Params) {
      useStore.getState().setInitialParams(params)
      navigation.navigate(stack)
    },
  })
}

/**
 * The same for a stack that can begin with several screens. `Routes` has the parameters of each, and
 * one that lacks any or has others does not compile:
 *
 *   export const useDeviceUpdateRouteStore = createRouteStore<FirmwareRoutes>(
 *     'DEVICE_UPDATE_STACK',
 *     'DEVICE_UPDATE',
 *   )
 *   useDeviceUpdateRouteStore.open(navigation, 'DEVICE_UPDATE_REQUIRED', { device })
 */
export function createRouteStore<Routes extends { [Name in keyof Routes]: object | undefined }>(
  stack: StackName,
  first: keyof Routes,
) {
  const useStore = emptiedWithPerson(
    create<RouteStore<Routes>>()(set => ({
      initialRoute: first,
      initialParams: {},
      setInitialRoute: initialRoute => set({ initialRoute }),
      setInitialParams: params => set({ initialParams: params ?? {} }),
    })),
  )
  return Object.assign(useStore, {
    open<Name extends keyof Routes>(
      navigation: StackNavigation,
      route: Name,
      params: Routes[Name],
    ) {
      const { setInitialRoute, setInitialParams } = useStore.getState()
      setInitialRoute(route)
      setInitialParams(params)
      navigation.navigate(stack)
    },
  })
}
