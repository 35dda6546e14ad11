import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { PairingRoutes } from './pairingRoutes'

export const pairingScreens = stackScreens<PairingRoutes>({
  PAIRING_LANDING: {
    load: async () => (await import('./landing/PairingLandingScreen')).PairingLandingScreen,
  },
  DISCOVERY_INSTRUCTIONS: {
    load: async () =>
      (await import('./scan/DiscoveryInstructionsScreen')).DiscoveryInstructionsScreen,
  },
  DEVICE_SELECT: {
    load: async () => (await import('./scan/DeviceSelectScreen')).DeviceSelectScreen,
  },
  DEVICE_PAIRING: { options: { gestureEnabled: false } },
  DEVICE_PREPARE: {},
  DEVICE_EXPLORE: {},
})
