/*
 * Gives the words for a Bluetooth obstacle, from the CMS or from the defaults here. One query
 * covers both cases: Bluetooth switched off, and its use not permitted. The permission words are
 * put under the same keys as the others, so callers read title, message and settings_button_text
 * without asking which case it is.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { from, text } from '@qv/services/content/fields'
import type { BluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { needsLocation } from '../bluetooth/locationCheck'

export const BLUETOOTH_OFF_ALERT = partQuery('fetchAllBluetoothOffAlertComponent', {
  alert: from('all_bluetooth_off_alert_component', {
    title: text,
    message: text,
    settings_button_text: text,
    try_anyway_button_text: text,
  }),
  common: from('all_common_strings', { cancel_string: text }),
  permission: from('all_pairing_landing_page', {
    ble_permission_alert_title: text,
    ble_permission_alert_message: text,
    ble_permission_settings_button_title: text,
    location_services_required: text,
  }),
})

/**
 * location_services_required has no default, so without it from the CMS the message says nothing
 * of location.
 */
const defaults = {
  title: 'Bluetooth is off',
  message: 'Pelto needs Bluetooth to reach your device.',
  settings_button_text: 'Settings',
  try_anyway_button_text: 'Try anyway',
  cancel_string: 'Cancel',
  ble_permission_alert_title: 'Pelto may not use Bluetooth',
  ble_permission_alert_message: 'You can allow it in your phone’s settings.',
  ble_permission_settings_button_title: 'Settings',
}

export function useBluetoothTexts(obstacle: BluetoothObstacle) {
  const texts = useAlertTexts(BLUETOOTH_OFF_ALERT, 'BluetoothOffAlert', defaults)
  // The general keys already hold the words for this case.
  if (obstacle === 'off') return texts
  const { ble_permission_alert_message: refused, location_services_required: location } = texts
  // Older Android phones ask for the location, and their settings know of no permission for Bluetooth.
  const isAboutLocation = location && needsLocation()
  // If location applies, the message becomes two paragraphs, the refusal first. Keys not replaced
  // here, such as cancel_string, pass through.
  return {
    ...texts,
    title: texts.ble_permission_alert_title,
    message: isAboutLocation ? `${refused}\n\n${location}` : refused,
    settings_button_text: texts.ble_permission_settings_button_title,
  }
}
