import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

export const locationServices: LocationServices = {
  async promptForEnableLocationIfNeeded(options) {
    // The library breaks on an iPhone as soon as it loads.
    const enabler = await import('react-native-android-location-enabler')
    return enabler.promptForEnableLocationIfNeeded(options)
  },
}
