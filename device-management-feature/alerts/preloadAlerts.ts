import { ACCOUNT_ERROR_ALERT } from '@qv/device-records/alerts/AccountErrorAlert'
import { preloadContent } from '@qv/services/content/loadContent'
import { RECONNECT_DISTRACTOR } from '../run/ReconnectDeviceDistractor'
import { CHARGING_CHECK_FAILED_ALERT, NOT_CHARGING_ALERT } from './ChargerAlerts'
import { DEVICE_DISCONNECTED_ALERT } from './DeviceDisconnectedAlert'
import { BLUETOOTH_OFF_ALERT } from './useBluetoothTexts'

/** Has the alerts' words ready when the device area opens: some of them say that there is no network. */
export function preloadAlerts() {
  preloadContent(DEVICE_DISCONNECTED_ALERT)
  preloadContent(BLUETOOTH_OFF_ALERT)
  preloadContent(ACCOUNT_ERROR_ALERT)
  preloadContent(NOT_CHARGING_ALERT)
  preloadContent(CHARGING_CHECK_FAILED_ALERT)
  preloadContent(RECONNECT_DISTRACTOR)
}
