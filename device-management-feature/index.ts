import type { ApolloClient } from '@apollo/client'

/** Starts the device area for a content locale. There is nothing to start until it exists. */
export async function init(_content: ApolloClient, _locale: string): Promise<void> {}

/** Forgets the former person's devices. */
export async function reset(_locale: string): Promise<void> {}

export { compareDeviceFirmwareVersion } from './compareDeviceFirmwareVersion'
export type { Device } from './Device'
export { DeviceDisconnectedAlert } from './DeviceDisconnectedAlert'
export { useDeviceUpdateRouteStore } from './deviceUpdateRouteStore'
export {
  CorvessaLumbraBanner,
  GlisaneLumbraBanner,
  useQuickStartBanner,
} from './quickStartBanners'
export { DMNotConnectedError, refreshDeviceInfo } from './refreshDeviceInfo'
export { useGetDevicesByMarket } from './useGetDevicesByMarket'
