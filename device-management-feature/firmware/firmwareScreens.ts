import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { FirmwareRoutes } from './firmwareRoutes'

export const firmwareScreens = stackScreens<FirmwareRoutes>({
  DEVICE_UPDATE_REQUIRED: {
    load: async () => (await import('./DeviceUpdateRequiredScreen')).DeviceUpdateRequiredScreen,
  },
  DEVICE_UPDATE: {
    // A swipe from the edge would leave a device in the middle of its update.
    options: { gestureEnabled: false },
    load: async () => (await import('./DeviceUpdateScreen')).DeviceUpdateScreen,
  },
})
