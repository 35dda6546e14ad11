import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { PairingRoutes } from './pairingRoutes'

export const pairingScreens = stackScreens<PairingRoutes>({
  PAIRING_LANDING: {},
  DISCOVERY_INSTRUCTIONS: {},
  DEVICE_SELECT: {},
  DEVICE_PAIRING: { options: { gestureEnabled: false } },
  DEVICE_PREPARE: {},
  DEVICE_EXPLORE: {},
})
