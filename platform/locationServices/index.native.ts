import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

export const locationServices: LocationServices = {
  async askToSwitchOn() {
    // On demand, since the app for iPhones is built without this library.
    const { Location } = await import('expo-location/next')
    return Location.enableLocationServices()
  },
}
