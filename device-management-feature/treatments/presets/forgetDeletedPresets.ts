import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { useDeviceTreatmentSlotStore } from '../../devices/treatmentSlotStore'
import { getOwnDevices } from '../../devices/useOwnDevices'
import { findTreatment } from '../treatmentFacts'
import { slotNumberAt } from './devicePresets'

/**
 * For when the service has just told all of a person's treatments. One that was deleted on another
 * phone leaves their devices' presets, as if they had removed it there: no device can be synced with
 * a preset that nobody knows.
 */
export function forgetDeletedPresets() {
  // Without the maker's treatments, any of them would seem to be deleted.
  if (useOrvantaTreatmentStore.getState().orvantaTreatments.length === 0) return
  for (const { serialNumber } of getOwnDevices()) {
    const { deviceTreatmentSlots, setDeviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
    const presets = deviceTreatmentSlots
      .filter(it => it.deviceSerialNumber === serialNumber && it.slotNumber > 1)
      .toSorted((one, other) => one.slotNumber - other.slotNumber)
    const known = presets.filter(it => findTreatment(it.treatmentId))
    if (known.length === presets.length) continue
    setDeviceTreatmentSlots([
      ...deviceTreatmentSlots.filter(it => !presets.includes(it)),
      ...known.map((it, index) => ({ ...it, slotNumber: slotNumberAt(index) })),
    ])
    useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, true)
  }
}
