import type { ApolloClient } from '@apollo/client'

/** Starts the device area for a content locale. There is nothing to start until it exists. */
export async function init(_content: ApolloClient, _locale: string): Promise<void> {}

/** Forgets the former person's devices. */
export async function reset(_locale: string): Promise<void> {}

export { DeviceDisconnectedAlert } from './DeviceDisconnectedAlert'
export { compareVersion as compareDeviceFirmwareVersion } from './devices/compareVersion'
export type { Device } from './devices/Device'
export { useDeviceStore } from './devices/deviceStore'
export { useGetDevicesByMarket } from './devices/useGetDevicesByMarket'
export { NotificationLoggerTags } from './notificationTags'
export { DMNotConnectedError } from './operations/connectedDevice'
export { refreshDeviceInfo } from './operations/deviceState'
export {
  CorvessaLumbraBanner,
  GlisaneLumbraBanner,
  useQuickStartBanner,
} from './quickStartBanners'
export { useDeviceManagementRouteStore, useDeviceUpdateRouteStore } from './routeStores'
export { deviceManagementScreenNames } from './screenNames'
