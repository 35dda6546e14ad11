/*
 * Checks which single text a device gets when several of its states hold at once. Each row changes
 * a few fields of a connected, idle device, and the expected texts follow the order in which the
 * states take precedence.
 */
import { DeviceType, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { type DeviceState, deviceStatus } from './deviceStatus'

const texts = {
  bluetooth_off_string: 'Bluetooth is off',
  last_connected_string: 'Last seen: $1',
  session_in_progress_string: 'Session',
  treatment_in_progress_string: 'Treatment',
  asleep_string: 'Asleep',
  charger_connected_string: 'Charging',
  connected_string: 'Connected',
  unknown_string: 'unknown',
}

const connected: DeviceState = {
  deviceType: DeviceType.Glisane,
  isBluetoothOn: true,
  isConnected: true,
  isAtWork: false,
}
const { Asleep, Awake, ChargerConnected } = WakeStatus
const away = { isConnected: false }
/**
 * The charger is set too, so the rows for a session and a treatment also show that work goes
 * before the wake status.
 */
const atWork = { isAtWork: true, wakeStatus: ChargerConnected }

// Month 4 is May, as months count from 0, and the division turns milliseconds into the seconds
// that the state holds.
test.each<[string, Partial<DeviceState>]>([
  ['Bluetooth is off', { isBluetoothOn: false, ...atWork }],
  ['Last seen: unknown', { ...away, ...atWork }],
  ['Last seen: May 14, 2024', { ...away, lastConnected: new Date(2024, 4, 14).getTime() / 1000 }],
  ['Session', { ...atWork, deviceType: DeviceType.Corvessa }],
  ['Treatment', atWork],
  ['Asleep', { wakeStatus: Asleep }],
  ['Charging', { wakeStatus: ChargerConnected }],
  ['Connected', { wakeStatus: Awake }],
  ['Connected', {}],
])('"%s" is said of a device with %j', (text, state) => {
  expect(deviceStatus({ ...connected, ...state }, texts).text).toBe(text)
})
