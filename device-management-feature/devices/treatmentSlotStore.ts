import type { Device } from '@qv/device-records/devices/Device'
import { sameId } from '@qv/device-records/sameId'
import {
  DEFAULT_ACCENT_TREATMENT_ID,
  DEFAULT_TREATMENT_ID,
} from '@qv/device-records/treatments/defaultTreatmentIds'
import { createStoredStore } from '@qv/services/storedStore'

/**
 * A treatment on a facial device. Slot 1 has two: the default one and the one for accent heads. The
 * owner's presets follow from 2 on.
 */
export type DeviceTreatmentSlot = {
  deviceSerialNumber: string
  treatmentId: string
  slotNumber: number
  /** 0 to 255 */
  red: number
  green: number
  blue: number
  /** Areas and seconds that the device holds of a preset, such as "0 30,9 20", once that is known */
  heldZones?: string
}

type DeviceTreatmentSlotStore = {
  deviceTreatmentSlots: DeviceTreatmentSlot[]
  setDeviceTreatmentSlots: (slots: DeviceTreatmentSlot[]) => void
  addDeviceTreatmentSlots: (slots: DeviceTreatmentSlot[]) => void
  removeDeviceTreatmentSlotsForDevice: (device: Pick<Device, 'serialNumber'>) => void
}

/** The slots of all facial devices. Those of one device are replaced together. */
export const useDeviceTreatmentSlotStore = createStoredStore<DeviceTreatmentSlotStore>(
  'device-treatment-slot-storage',
  ['deviceTreatmentSlots'],
  set => ({
    deviceTreatmentSlots: [],
    setDeviceTreatmentSlots: deviceTreatmentSlots => set({ deviceTreatmentSlots }),
    addDeviceTreatmentSlots: slots =>
      set(state => ({ deviceTreatmentSlots: [...state.deviceTreatmentSlots, ...slots] })),
    removeDeviceTreatmentSlotsForDevice: ({ serialNumber }) =>
      set(state => ({
        deviceTreatmentSlots: state.deviceTreatmentSlots.filter(
          it => it.deviceSerialNumber !== serialNumber,
        ),
      })),
  }),
)

/** What every facial device starts with. */
export const getDefaultDeviceTreatmentSlots = (deviceSerialNumber: string): DeviceTreatmentSlot[] =>
  [DEFAULT_TREATMENT_ID, DEFAULT_ACCENT_TREATMENT_ID].map(treatmentId => ({
    deviceSerialNumber,
    treatmentId,
    slotNumber: 1,
    red: 255,
    green: 255,
    blue: 255,
  }))

/** The slot that a treatment has on a device, if it has one. */
export const getDeviceTreatmentSlot = (
  deviceSerialNumber: string,
  treatmentId: string,
  slots: DeviceTreatmentSlot[] | undefined,
) =>
  slots?.find(
    it => sameId(it.treatmentId, treatmentId) && it.deviceSerialNumber === deviceSerialNumber,
  )
