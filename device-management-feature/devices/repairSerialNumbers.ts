import { useDeviceStore } from './deviceStore'
import { useDeviceTreatmentSlotStore } from './treatmentSlotStore'

/** Body devices send it in front of their serial number, which was once saved so. */
const tab = '\v'
const escapedTab = '\\u000b'

const isDirty = (number: string) => number.startsWith(tab) || number.startsWith(escapedTab)

/** As the engine gives it, by which the live record is found. */
const cleaned = (number: string) =>
  isDirty(number) ? number.replace(escapedTab, '').replace(tab, '') : number

/** What was saved under several forms of one number is kept once: under the clean one, if there. */
function withCleanNumbers<Name extends string, Row extends Record<Name, string>>(
  rows: Row[],
  name: Name,
): Row[] {
  const numbers = [...new Set(rows.map(row => row[name]))].sort(
    (one, other) => Number(isDirty(one)) - Number(isDirty(other)),
  )
  const isKept = (number: string) =>
    number === numbers.find(other => cleaned(other) === cleaned(number))
  return rows.filter(row => isKept(row[name])).map(row => ({ ...row, [name]: cleaned(row[name]) }))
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
