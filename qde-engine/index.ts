export { getDeviceSubType, validateDeviceSubType } from './bridge/deviceNaming'
export {
  getQDERegion,
  QDEBuildType,
  QDEEnvironment,
  ReactNativeRwmGattClient,
} from './bridge/ReactNativeRwmGattClient'
export {
  RwmGattClientService,
  RwmGattClientService as default,
} from './client/RwmGattClientService'
export { CorvessaSession, type CorvessaSessionLog } from './protocol/CorvessaSession'
export {
  CorvessaSessionState,
  DeviceSubType,
  DeviceType,
  OdmCode,
  TreatmentState,
  WakeStatus,
} from './protocol/enumerations'
export { HpxCorvessaSessionLiveDataEvent, TcsHeadsLogEvent } from './protocol/events'
export { Treatment, type Zone, type ZoneAlertDetails } from './protocol/Treatment'
export { type ActiveSessionState, useActiveSessionsStateStore } from './stores/activeSessionsStore'
export {
  type ActiveTreatmentState,
  useActiveTreatmentsStateStore,
} from './stores/activeTreatmentsStore'
export type { BLEDevice, ScannedDevice } from './stores/BLEDevice'
export {
  checkPermissionState,
  PermissionState,
  requestBluetoothPermissions,
  useBluetoothStateStore,
} from './stores/bluetoothStore'
export {
  ConnectionState,
  type DeviceConnection,
  useConnectionsStateStore,
} from './stores/connectionsStore'
export { type FirmwareStatus, useFirmwareStateStore } from './stores/firmwareStore'
export { useScanStateStore } from './stores/scanStore'
export {
  EMPTY_VANTIC_DATA,
  SerumMeterState,
  useVanticStateStore,
  type VanticData,
} from './stores/vanticStore'
