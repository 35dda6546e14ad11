import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { sameId } from '@qv/device-records/sameId'
import { useMemo } from 'react'
import {
  type DeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'
import { getOwnDevices, useOwnDevices } from '../devices/useOwnDevices'

/** A slot of one of the person's own devices */
export type HoldingSlot = DeviceTreatmentSlot & { device: Device }

const findHoldingSlots = (id: string, slots: DeviceTreatmentSlot[], devices: Device[]) =>
  slots.flatMap<HoldingSlot>(slot => {
    const device = devices.find(it => it.serialNumber === slot.deviceSerialNumber)
    return device && sameId(slot.treatmentId, id) ? [{ ...slot, device }] : []
  })

/** Where the person's own devices hold a treatment, in the order of the slot store */
export function useHoldingSlots(treatmentId: string): HoldingSlot[] {
  const slots = useDeviceTreatmentSlotStore(s => s.deviceTreatmentSlots)
  const devices = useOwnDevices()
  return useMemo(() => findHoldingSlots(treatmentId, slots, devices), [treatmentId, slots, devices])
}

/** Such a treatment is neither taken from the favourites nor deleted. */
export const isSavedToOwnDevice = (treatmentId: string) =>
  findHoldingSlots(
    treatmentId,
    useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots,
    getOwnDevices(),
  ).length > 0

/** Whoever owns them: each of them keeps the treatment as it was when it was last written. */
export const getHoldingDevices = (treatmentId: string): Device[] =>
  findHoldingSlots(
    treatmentId,
    useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots,
    useDeviceStore.getState().devices,
  ).map(it => it.device)
