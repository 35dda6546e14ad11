import { appState } from '../appState'
import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

export const locationServices: LocationServices = {
  async askToSwitchOn() {
    // The app for iPhones is built without this library.
    const { enableNetworkProviderAsync, getProviderStatusAsync } = await import('expo-location')
    if ((await getProviderStatusAsync()).locationServicesEnabled) return true

    // The phone's question covers the app. A "no" without one is not the person's.
    let wasAsked = false
    const watch = appState.onChange(state => {
      if (state !== 'active') wasAsked = true
    })
    try {
      await enableNetworkProviderAsync()
      return true
    } catch (error) {
      if (wasAsked) return false
      throw error
    } finally {
      watch.remove()
    }
  },
}
