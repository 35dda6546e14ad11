/*
 * Logs the events and errors of the settings page under one source name, along with whatever
 * getLiveDevice finds for the device at the moment of the call.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { logDeviceError, logDeviceEvent } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'

const source = 'DeviceSettingsScreen'

type Which = Pick<Device, 'serialNumber'>

export const logEvent = (device: Which, name: string, params: Record<string, unknown> = {}) =>
  logDeviceEvent(name, source, params, getLiveDevice(device))

export const logError = (device: Which, message: string, error: unknown) =>
  logDeviceError(`Device Management:: ${message}`, source, error, {}, getLiveDevice(device))
