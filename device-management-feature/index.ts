export type { Device } from '@qv/device-records/devices/Device'
export { useDeviceStore } from '@qv/device-records/devices/deviceStore'
export { DeviceDisconnectedAlert } from './alerts/DeviceDisconnectedAlert'
export { compareVersion as compareDeviceFirmwareVersion } from './devices/compareVersion'
export { DeviceCard as GlisaneCard } from './devices/DeviceCard'
export { useOpenDevice } from './devices/open/useOpenDevice'
export { useIsConnected } from './devices/state/useLiveDevice'
export { useGetDevicesByMarket } from './devices/useGetDevicesByMarket'
export { init, reset } from './init'
export { openDeviceScreen } from './navigation/openDeviceScreen'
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
