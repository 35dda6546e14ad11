import type { ApolloClient } from '@apollo/client'
import { firstPage } from '@qv/services/navigation/firstPage'

/** The app's start loads this file, so the stores and clients follow behind the first page. */
async function start() {
  await firstPage
  return import('./start')
}

/** Starts the device area for the signed-in person and a content locale. */
export const init = async (content: ApolloClient, language: string): Promise<void> =>
  (await start()).init(content, language)

/** Another person has signed in: the former one's treatments, routines, goal and scores go. */
export const reset = async (language: string): Promise<void> => (await start()).reset(language)

export type { Device } from '@qv/device-records/devices/Device'
export { useDeviceStore } from '@qv/device-records/devices/deviceStore'
export { DeviceDisconnectedAlert } from './alerts/DeviceDisconnectedAlert'
export { compareVersion as compareDeviceFirmwareVersion } from './devices/compareVersion'
export { DeviceCard as GlisaneCard } from './devices/DeviceCard'
export { useOpenDevice } from './devices/open/useOpenDevice'
export { useIsConnected } from './devices/state/useLiveDevice'
export { useGetDevicesByMarket } from './devices/useGetDevicesByMarket'
export { openDeviceScreen } from './navigation/openDeviceScreen'
export { NotificationLoggerTags } from './notificationTags'
export { DMNotConnectedError } from './operations/connectedDevice'
export { refreshDeviceInfo } from './operations/deviceState'
export { forgetOtherMarkets } from './quickStart/forgetOtherMarkets'
export {
  CorvessaLumbraBanner,
  GlisaneLumbraBanner,
  useQuickStartBanner,
} from './quickStartBanners'
export { useDeviceManagementRouteStore, useDeviceUpdateRouteStore } from './routeStores'
export { deviceManagementScreenNames } from './screenNames'
