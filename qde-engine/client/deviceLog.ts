import type { Params } from '@qv/services/logging/createLogger'
import { Logger } from '@qv/services/logging/Logger'
import { getAccountNumber } from '@qv/services/signIn/accountNumber'
import type { BLEDevice } from '../stores/BLEDevice'

/** Adds who and which device it concerns. Nobody waits for that, and it never fails. */
function withContext(
  params: Params,
  device: BLEDevice | undefined,
  report: (context: Params) => void,
) {
  const about = device && {
    serialNumber: device.orvantaDeviceSerialNumber,
    odmCode: device.odmCode,
    odmName: device.odmName,
    firmwareVersion: device.orvantaDeviceFirmwareVersion,
  }
  getAccountNumber()
    .catch(() => '')
    .then(userId => report({ userId, ...params, ...about }))
    .catch(() => {})
}

// `source` is the name of the calling source file, such as "DeviceOverviewScreen".

export const logDeviceEvent = (name: string, source: string, params: Params, device?: BLEDevice) =>
  withContext(params, device, context => Logger.event(name, source, context))

export const logDeviceError = (
  message: string,
  source: string,
  error: unknown,
  params: Params,
  device?: BLEDevice,
) => withContext(params, device, context => Logger.error(message, source, error, context))
