import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import { awaitConnectedSerialNumber } from './connectedDevice'
import * as deviceState from './deviceState'
import { validateHeadId } from './heads'
import * as pairing from './pairing'
import * as sessions from './sessions'
import * as treatments from './treatments'

/** Has an operation wait for a device that is still connecting */
const onSerialNumber =
  <Rest extends unknown[]>(operate: (serialNumber: string, ...rest: Rest) => Promise<void>) =>
  async (serialNumber: string, ...rest: Rest) => {
    await awaitConnectedSerialNumber(serialNumber)
    return operate(serialNumber, ...rest)
  }

/**
 * All that screens do with a device. What becomes of it stands in the engine's stores. Devices are
 * named by their Bluetooth id, for `syncDevice` and `sendStartTreatment` by their serial number.
 */
export const BLEDeviceService = {
  ...pairing,
  ...deviceState,
  ...treatments,
  syncDevice: onSerialNumber(treatments.syncDevice),
  sendStartTreatment: onSerialNumber(treatments.sendStartTreatment),
  ...sessions,
  isAccentHead,
  validateHeadId,
}
