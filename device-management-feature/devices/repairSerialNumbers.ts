import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { cleanSerialNumber } from '@qv/qde-engine/bridge/cleanSerialNumber'
import { useDeviceTreatmentSlotStore } from './treatmentSlotStore'

/** Saved as the device sends it, and not as the engine gives it, by which the live record is found. */
const isDirty = (number: string) => cleanSerialNumber(number) !== number

/** What was saved under several forms of one number is kept once: under the clean one, if there. */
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
