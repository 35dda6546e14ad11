import type { Device } from '@qv/device-records/devices/Device'
import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { useLiveDevice } from '../../devices/state/useLiveDevice'
import {
  getDeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { getTreatmentForDeviceTreatmentSlot } from '../treatmentFacts'

/** What a facial device holds, as far as the phone knows it. */
export function useDeviceTreatments(device: Device) {
  const { serialNumber } = device
  const slots = useDeviceTreatmentSlotStore(s => s.deviceTreatmentSlots)
  const myTreatments = useMyTreatmentStore(s => s.myTreatments)
  const headId = useLiveDevice(device, 'tcsHeadId')
  const defaultTreatment = useOrvantaTreatmentStore(s =>
    isAccentHead(headId) ? s.orvantaDefaultAccentTreatment : s.orvantaDefaultTreatment,
  )
  return {
    /** The one of slot 1 that fits the head */
    defaultTreatment,
    holdsDefault: Boolean(getDeviceTreatmentSlot(serialNumber, defaultTreatment.id, slots)),
    /** The person's presets, in the order of their slots */
    presets: slots
      .filter(it => it.deviceSerialNumber === serialNumber && it.slotNumber !== 1)
      .sort((one, other) => one.slotNumber - other.slotNumber)
      .flatMap(slot => getTreatmentForDeviceTreatmentSlot(slot, myTreatments) ?? []),
  }
}
