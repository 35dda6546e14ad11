import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { repairSerialNumbers } from './repairSerialNumbers'
import { getDefaultDeviceTreatmentSlots, useDeviceTreatmentSlotStore } from './treatmentSlotStore'

const aDevice = (serialNumber: string, name: string) => ({
  serialNumber,
  name,
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
})
const slots = getDefaultDeviceTreatmentSlots

test('a device saved with a tab in its number keeps its place and its slots', () => {
  useDeviceStore.setState({
    devices: [aDevice('\vA1', 'Tab'), aDevice('\\u000bB2', 'Escaped'), aDevice('C3', 'Clean')],
  })
  useDeviceTreatmentSlotStore.setState({
    deviceTreatmentSlots: [...slots('\vA1'), ...slots('\\u000bB2'), ...slots('C3')],
  })
  repairSerialNumbers()
  expect(useDeviceStore.getState().devices).toEqual([
    aDevice('A1', 'Tab'),
    aDevice('B2', 'Escaped'),
    aDevice('C3', 'Clean'),
  ])
  expect(useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots).toEqual([
    ...slots('A1'),
    ...slots('B2'),
    ...slots('C3'),
  ])
})

// All three numbers clean to "A1". The row already under "A1" wins although it stands second, so
// order in the list does not decide.
test('of a device that was saved twice, what stands under its clean number stays', () => {
  useDeviceStore.setState({
    devices: [aDevice('\vA1', 'Old'), aDevice('A1', 'New'), aDevice('\\u000bA1', 'Older')],
  })
  // Slot number 2 tells these rows from the defaults under '\vA1', which would look the same once
  // cleaned.
  const presets = slots('A1').map(slot => ({ ...slot, slotNumber: 2 }))
  useDeviceTreatmentSlotStore.setState({
    deviceTreatmentSlots: [...slots('\vA1'), ...presets],
  })
  repairSerialNumbers()
  expect(useDeviceStore.getState().devices).toEqual([aDevice('A1', 'New')])
  expect(useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots).toEqual(presets)
})
