import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import * as deviceState from './deviceState'
import { validateHeadId } from './heads'
import * as pairing from './pairing'
import * as sessions from './sessions'
import * as treatments from './treatments'

/**
 * All that screens do with a device. What becomes of it stands in the engine's stores. Devices are
 * named by their Bluetooth id, for `syncDevice` and `sendStartTreatment` by their serial number.
 */
export const BLEDeviceService = {
  ...pairing,
  ...deviceState,
  ...treatments,
  ...sessions,
  isAccentHead,
  validateHeadId,
}
