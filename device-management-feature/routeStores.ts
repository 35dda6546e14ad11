import { create } from 'zustand'
import type { DeviceScreenName } from './screenNames'

type RouteStore<Route extends string> = {
  initialRoute: Route
  initialParams: object
  setInitialRoute: (route: Route) => void
  setInitialParams: (params: object) => void
}

/**
 * The first screen of a stack and its parameters. A caller writes both and then opens the stack;
 * nothing empties them, so the next caller writes both again.
 */
export const createRouteStore = <Route extends string>(first: Route) =>
  create<RouteStore<Route>>()(set => ({
    initialRoute: first,
    initialParams: {},
    setInitialRoute: initialRoute => set({ initialRoute }),
    setInitialParams: initialParams => set({ initialParams }),
  }))

export const useDeviceManagementRouteStore = createRouteStore<DeviceScreenName>('MY_DEVICES')

export const useDeviceUpdateRouteStore = createRouteStore<
  'DEVICE_UPDATE_REQUIRED' | 'DEVICE_UPDATE'
>('DEVICE_UPDATE')

export const useRunTreatmentRouteStore = createRouteStore<
  'TREATMENT_RUN' | 'KEXI_SCORE_ONBOARDING'
>('TREATMENT_RUN')

export const useUpdateDeviceTreatmentsRouteStore = createRouteStore<
  'DEVICE_PRESETS_MANAGEMENT' | 'DEVICE_TREATMENT_COLOR_SELECT'
>('DEVICE_PRESETS_MANAGEMENT')
