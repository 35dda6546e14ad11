import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

export const locationServices: LocationServices = {
  async promptForEnableLocationIfNeeded() {
    const { enableNetworkProviderAsync } = await import('expo-location')
    await enableNetworkProviderAsync()
    return true
  },
}
