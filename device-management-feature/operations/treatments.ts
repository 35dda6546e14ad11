import { hexToB, hexToG, hexToR } from '@qv/device-records/palette/color'
import {
  type GlisaneTreatment,
  type TreatmentZone,
  TreatmentZoneAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import { Treatment, type Zone } from '@qv/qde-engine/protocol/Treatment'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import {
  type DeviceTreatmentSlot,
  getDeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'
import {
  findTreatment,
  getTreatmentAreasBitfieldForType,
  getTreatmentAreaTypeForBitfield,
  getTreatmentDuration,
} from '../treatments/treatmentFacts'
import { expectConnectedSerialNumber, expectFree } from './connectedDevice'
import { loadClient, onConnected } from './engineClient'
import { expectFittingHead } from './heads'

type Place = Pick<DeviceTreatmentSlot, 'slotNumber' | 'red' | 'green' | 'blue'>

/** A treatment that runs without being kept on the device. */
const noSlot = 0

/** The treatment as the device takes it. */
const toDevice = (treatment: GlisaneTreatment, { slotNumber, red, green, blue }: Place) =>
  new Treatment({
    slotNumber,
    treatmentUuid: treatment.id,
    treatmentName: treatment.name,
    red,
    green,
    blue,
    totalTreatmentTime: getTreatmentDuration(treatment),
    zones: treatment.zones.map(({ areaType, duration }, zoneNumber) => ({
      zoneNumber,
      areaBitField: getTreatmentAreasBitfieldForType(areaType),
      duration,
      alertDetails: { pressure: true, movement: true },
    })),
  })

/** The latest sync of each device, by its serial number */
const syncs = new Map<string, Promise<void>>()

async function writeSlots(
  serialNumber: string,
  findLater: () => Promise<void> | undefined,
): Promise<void> {
  const { id } = expectConnectedSerialNumber(serialNumber)
  expectFree(id)
  const treatments = useDeviceTreatmentSlotStore
    .getState()
    .deviceTreatmentSlots.filter(it => it.deviceSerialNumber === serialNumber)
    .map(slot => {
      const treatment = findTreatment(slot.treatmentId)
      if (treatment) return toDevice(treatment, slot)
      throw new Error(`Treatment ${slot.treatmentId} of slot ${slot.slotNumber} is not known`)
    })
  const client = await loadClient()
  for (const treatment of treatments) {
    await client.setTreatmentSlot(id, treatment)
    // A later sync has begun, whose slots must not be written over.
    const later = findLater()
    if (later) return later
  }
}

/**
 * Writes the treatments that the phone keeps for a facial device to the device. All of them must be
 * known before the first one is written, so that none is left out in silence. When another sync
 * begins meanwhile, it takes over, and this one ends as that one does.
 */
export function syncDevice(serialNumber: string): Promise<void> {
  const sync: Promise<void> = writeSlots(serialNumber, () => {
    const latest = syncs.get(serialNumber)
    return latest === sync ? undefined : latest
  })
  syncs.set(serialNumber, sync)
  return sync
}

/** Forgets how the device's last run went. */
export const resetTreatmentState = (id: string) =>
  useActiveTreatmentsStateStore.getState().clearActiveTreatmentState(id)

/** `color` is a number sign and six hex digits. */
export async function sendStartTreatment(
  serialNumber: string,
  treatment: GlisaneTreatment,
  color: string,
): Promise<void> {
  const { id, tcsHeadId } = expectConnectedSerialNumber(serialNumber)
  expectFree(id)
  expectFittingHead(tcsHeadId, treatment)
  const { deviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
  const slot = getDeviceTreatmentSlot(serialNumber, treatment.id, deviceTreatmentSlots)
  const place = {
    slotNumber: slot?.slotNumber ?? noSlot,
    red: hexToR(color),
    green: hexToG(color),
    blue: hexToB(color),
  }
  const client = await loadClient()
  await client.sendStartTreatment(id, toDevice(treatment, place))
}

export const sendPauseTreatment = onConnected((client, id) => client.sendPauseTreatment(id))
export const sendResumeTreatment = onConnected((client, id) => {
  expectFree(id)
  return client.sendResumeTreatment(id)
})
export const sendStopTreatment = onConnected((client, id) => client.sendStopTreatment(id))

/** A zone as the device runs it. `known` is what the phone has in its place. */
function fromDevice({ areaBitField, duration }: Zone, known?: TreatmentZone): TreatmentZone {
  if (known && getTreatmentAreasBitfieldForType(known.areaType) === areaBitField)
    return { ...known, duration }
  const areaType = getTreatmentAreaTypeForBitfield(areaBitField) ?? TreatmentZoneAreaType.custom
  return { areaType, duration }
}

/**
 * The treatment that a device runs, if the app knows it. Until the device has the person's latest
 * changes, it runs the zones from before them.
 */
export function createTreatmentForBLETreatment({
  treatmentUuid,
  zones,
}: Treatment): GlisaneTreatment | undefined {
  const known = findTreatment(treatmentUuid)
  return (
    known && { ...known, zones: zones.map((zone, place) => fromDevice(zone, known.zones[place])) }
  )
}
