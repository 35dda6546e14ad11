import { create } from 'zustand'

type DeviceUpdateRouteStore = {
  initialRoute: string
  initialParams: object
  setInitialRoute: (route: string) => void
  setInitialParams: (params: object) => void
}

/** The first screen of the firmware-update stack and its parameters: write them, then open it. */
export const useDeviceUpdateRouteStore = create<DeviceUpdateRouteStore>()(set => ({
  initialRoute: 'DEVICE_UPDATE',
  initialParams: {},
  setInitialRoute: initialRoute => set({ initialRoute }),
  setInitialParams: initialParams => set({ initialParams }),
}))
