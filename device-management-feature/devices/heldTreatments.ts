import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { findTreatment } from '../treatments/treatmentFacts'
import { type DeviceTreatmentSlot, useDeviceTreatmentSlotStore } from './treatmentSlotStore'

/** What makes it another treatment for the device: areas and seconds, but no names or pictures */
const zonesOf = ({ treatmentId }: DeviceTreatmentSlot) =>
  findTreatment(treatmentId)
    ?.zones.map(({ areaType, duration }) => `${areaType} ${duration}`)
    .join()

/** Notes that devices hold these presets as the phone knows them now. */
function noteHeld(isHeld: (preset: DeviceTreatmentSlot) => boolean) {
  const { deviceTreatmentSlots, setDeviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
  const held = deviceTreatmentSlots.filter(
    it => it.slotNumber > 1 && zonesOf(it) !== undefined && isHeld(it),
  )
  if (held.length > 0)
    setDeviceTreatmentSlots(
      deviceTreatmentSlots.map(it => (held.includes(it) ? { ...it, heldZones: zonesOf(it) } : it)),
    )
}

/** For what is about to be written to a device */
export const noteWritten = (serialNumber: string) =>
  noteHeld(it => it.deviceSerialNumber === serialNumber)

/** Whether a device holds a preset with other areas or durations than it has by now. */
export const isOutdated = (serialNumber: string) =>
  useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots.some(slot => {
    const zones = zonesOf(slot)
    return (
      slot.deviceSerialNumber === serialNumber &&
      slot.heldZones !== undefined &&
      zones !== undefined &&
      slot.heldZones !== zones
    )
  })

/**
 * For what brings treatments from the service. Another phone may have changed them there, or this one
 * without hearing the answer: devices that still hold the former ones then need a sync.
 */
export function changeTreatments(change: () => void) {
  const { devices, updateDeviceSyncRequired } = useDeviceStore.getState()
  const synced = devices.filter(it => !it.syncRequired).map(it => it.serialNumber)
  noteHeld(it => it.heldZones === undefined && synced.includes(it.deviceSerialNumber))
  change()
  for (const serialNumber of synced.filter(isOutdated)) updateDeviceSyncRequired(serialNumber, true)
}
