/*
 * Maps the pairing routes to functions that import their screens when called, so a screen's module
 * is not pulled in just because this table is. DEVICE_PAIRING alone turns the swipe-back gesture
 * off; the other routes set no options of their own.
 */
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
  DEVICE_PAIRING: {
    options: { gestureEnabled: false },
    load: async () => (await import('./attempt/DevicePairingScreen')).DevicePairingScreen,
  },
  DEVICE_PREPARE: {
    load: async () => (await import('./prepare/DevicePrepareScreen')).DevicePrepareScreen,
  },
  DEVICE_EXPLORE: {
    load: async () => (await import('./explore/DeviceExploreScreen')).DeviceExploreScreen,
  },
})
