import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { useDeviceTreatmentSlotStore } from '../../devices/treatmentSlotStore'
import { getOwnDevices } from '../../devices/useOwnDevices'
import { findTreatment } from '../treatmentFacts'
import { slotNumberAt } from './devicePresets'

/** Until all treatments were told, any of them would seem to be deleted. */
const knowsTreatments = () =>
  useOrvantaTreatmentStore.getState().orvantaTreatments.length > 0 &&
  useMyTreatmentStore.getState().myTreatmentsCacheExpiry > 0

/** Whether nobody knows the treatment any more. */
export const isDeleted = (id: string) => knowsTreatments() && !findTreatment(id)

const presetsOf = (serialNumber: string) =>
  useDeviceTreatmentSlotStore
    .getState()
    .deviceTreatmentSlots.filter(it => it.deviceSerialNumber === serialNumber && it.slotNumber > 1)

/** For when the service has just told a person's treatments: one may be deleted on another phone. */
export function markDeletedPresets() {
  if (!knowsTreatments()) return
  for (const { serialNumber } of getOwnDevices())
    if (presetsOf(serialNumber).some(it => !findTreatment(it.treatmentId)))
      useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, true)
}

/** Takes them from a device's presets, as if the person had removed them there. */
export function forgetDeletedPresets(serialNumber: string) {
  const presets = presetsOf(serialNumber)
  const known = presets.filter(it => findTreatment(it.treatmentId))
  if (known.length === presets.length || !knowsTreatments()) return
  const { deviceTreatmentSlots, setDeviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
  setDeviceTreatmentSlots([
    ...deviceTreatmentSlots.filter(it => !presets.includes(it)),
    ...known
      .toSorted((one, other) => one.slotNumber - other.slotNumber)
      .map((it, index) => ({ ...it, slotNumber: slotNumberAt(index) })),
  ])
}
