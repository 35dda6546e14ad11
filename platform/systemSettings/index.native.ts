import { Linking, Platform } from 'react-native'
import type { SystemSettings } from './contract'

export type { SystemSettings } from './contract'

export const systemSettings: SystemSettings = {
  openApp: () => Linking.openSettings(),
  /** iOS lets an app open no page but its own, which also holds its Bluetooth switch. */
  openBluetooth: () =>
    Platform.OS === 'android'
      ? Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS')
      : Linking.openSettings(),
}
