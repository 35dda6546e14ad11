import type { Device } from '@qv/device-records/devices/Device'
import {
  type GlisaneTreatment,
  TreatmentSourceType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import type { HoldingSlot } from '../savedToDevices'

export type Occasion = {
  /** What the treatment is put on and started on */
  device?: Device
  /** A treatment is being chosen for the device's presets. */
  isAdding?: boolean
  isReadOnly?: boolean
}

/** What the page offers to do with a treatment. */
export function treatmentControls(
  { type }: Pick<GlisaneTreatment, 'type'>,
  { device, isAdding = false, isReadOnly = false }: Occasion,
  savedTo: Pick<HoldingSlot, 'deviceSerialNumber'>[],
  /** It is among the person's own and their favourites. */
  isKept: boolean,
) {
  const isFree = !isAdding && !isReadOnly
  const isOwn = type === TreatmentSourceType.glisaneCustom
  const isOnDevice = savedTo.some(it => it.deviceSerialNumber === device?.serialNumber)
  // Another phone has deleted it while the page was open, and no device keeps what nobody knows.
  const isDeleted = isOwn && !isKept
  return {
    canEdit: isFree && isOwn,
    canDelete: isFree && isOwn,
    canFavor: isFree && type === TreatmentSourceType.glisanePreDefined,
    canAddToDevice:
      Boolean(device) &&
      !isReadOnly &&
      !isOnDevice &&
      !isDeleted &&
      type !== TreatmentSourceType.glisaneDefault,
    canStart: Boolean(device) && isFree,
    /** Slot 1 keeps what it has. */
    canTakeOff: ({ slotNumber }: Pick<HoldingSlot, 'slotNumber'>) => isFree && slotNumber > 1,
  }
}
