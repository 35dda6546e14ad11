import { hexToB, hexToG, hexToR } from '@qv/device-records/palette/color'
import { treatmentColors } from '@qv/device-records/palette/deviceColors'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { type DeviceTreatmentSlot, getDeviceTreatmentSlot } from '../../devices/treatmentSlotStore'
import { getTreatmentForDeviceTreatmentSlot } from '../treatmentFacts'
import type { PresetRoutes } from './presetRoutes'

/** Beside the treatments of slot 1, which every device has */
export const maxPresets = 3

/** Slot 1 is fixed; the presets follow in their order. */
export const slotNumberAt = (index: number) => index + 2

/** A treatment that the owner has put on a facial device, or is about to */
export type DevicePresetItem = {
  treatment: GlisaneTreatment
  treatmentSlot: DeviceTreatmentSlot
  /** The device does not hold it yet. */
  isNew: boolean
}

type Params = PresetRoutes['DEVICE_PRESETS_MANAGEMENT']

/** In slot order. What the phone does not know, as a treatment or as a slot, is left out. */
function heldPresets(
  { device, currentConfigurableTreatments = [] }: Params,
  slots: DeviceTreatmentSlot[],
  myTreatments: GlisaneTreatment[],
): DevicePresetItem[] {
  if (currentConfigurableTreatments.length > 0)
    return currentConfigurableTreatments.flatMap(treatment => {
      const treatmentSlot = getDeviceTreatmentSlot(device.serialNumber, treatment.id, slots)
      return treatmentSlot ? [{ treatment, treatmentSlot, isNew: false }] : []
    })
  return slots
    .filter(it => it.deviceSerialNumber === device.serialNumber && it.slotNumber !== 1)
    .toSorted((one, other) => one.slotNumber - other.slotNumber)
    .flatMap(treatmentSlot => {
      const treatment = getTreatmentForDeviceTreatmentSlot(treatmentSlot, myTreatments)
      return treatment ? [{ treatment, treatmentSlot, isNew: false }] : []
    })
}

/** What a visit begins with: the device's presets, with one more or one less where it was asked for. */
export function createPresets(
  params: Params,
  slots: DeviceTreatmentSlot[],
  myTreatments: GlisaneTreatment[],
): DevicePresetItem[] {
  const { device, treatmentToAdd, treatmentToAddColor, treatmentToRemove } = params
  const presets = heldPresets(params, slots, myTreatments).filter(
    it => it.treatment.id !== treatmentToRemove?.id,
  )
  if (!treatmentToAdd) return presets
  const color = treatmentToAddColor ?? treatmentColors[0]
  const treatmentSlot = {
    deviceSerialNumber: device.serialNumber,
    treatmentId: treatmentToAdd.id,
    slotNumber: slotNumberAt(presets.length),
    red: hexToR(color),
    green: hexToG(color),
    blue: hexToB(color),
  }
  return [...presets, { treatment: treatmentToAdd, treatmentSlot, isNew: true }]
}
