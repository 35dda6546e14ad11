import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { cleanSerialNumber } from '@qv/qde-engine/bridge/cleanSerialNumber'
import { useDeviceTreatmentSlotStore } from './treatmentSlotStore'

/**
 * Older versions saved numbers as devices send them; live records are found by the engine's clean
 * ones.
 */
const isDirty = (number: string) => cleanSerialNumber(number) !== number

/**
 * Cleans the numbers. Of rows that then have the same one, those saved under one form of it stay,
 * under the clean one if there are any.
 */
function withCleanNumbers<Name extends string, Row extends Record<Name, string>>(
  rows: Row[],
  name: Name,
): Row[] {
  const numbers = [...new Set(rows.map(row => row[name]))].sort(
    (one, other) => Number(isDirty(one)) - Number(isDirty(other)),
  )
  const isKept = (number: string) =>
    number === numbers.find(other => cleanSerialNumber(other) === cleanSerialNumber(number))
  return rows
    .filter(row => isKept(row[name]))
    .map(row => ({ ...row, [name]: cleanSerialNumber(row[name]) }))
}

/** Mends what an older version of the app has saved, so that a device finds its live record. */
export function repairSerialNumbers() {
  const { devices, setDevices } = useDeviceStore.getState()
  if (devices.some(it => isDirty(it.serialNumber)))
    setDevices(withCleanNumbers(devices, 'serialNumber'))

  const { deviceTreatmentSlots, setDeviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
  if (deviceTreatmentSlots.some(it => isDirty(it.deviceSerialNumber)))
    setDeviceTreatmentSlots(withCleanNumbers(deviceTreatmentSlots, 'deviceSerialNumber'))
}
