import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { TroubleshootingRoutes } from './troubleshootingRoutes'

export const troubleshootingScreens = stackScreens<TroubleshootingRoutes>({
  DEVICE_TROUBLESHOOTING: {
    load: async () => (await import('./DeviceTroubleshootingScreen')).DeviceTroubleshootingScreen,
  },
  DEVICE_RECOVER: {
    // A swipe from the edge would leave a device in the middle of its recovery.
    options: { gestureEnabled: false },
    load: async () => (await import('../recovery/DeviceRecoverScreen')).DeviceRecoverScreen,
  },
})
