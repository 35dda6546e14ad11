/*
 * Answers questions about treatments, their zones, head sets and device slots. Stored records are
 * read at the moment of the call and not subscribed to, so using an answer does not by itself make
 * a component render again when a store changes. A slot leads to its treatment by id, a zone to
 * its area by type, and a bit field to an area by its set of parts. What cannot be found comes
 * back as undefined, 0, false or an empty text, not as an error.
 */
import type { Device } from '@qv/device-records/devices/Device'
import {
  type DurationWords,
  formatCountAndDuration,
  formatDuration,
} from '@qv/device-records/formats/duration'
import { sameId } from '@qv/device-records/sameId'
import {
  type GlisaneTreatment,
  TreatmentHeadType,
  type TreatmentSourceType,
  type TreatmentZone,
  type TreatmentZoneAreaType,
  TreatmentZoneSubAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentHeadSet } from '@qv/device-records/treatments/referenceRecords'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import {
  type DeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'

const reference = () => useOrvantaTreatmentStore.getState()

/** Among the person's own, the maker's, and the two that every device has. */
export function findTreatment(id: string): GlisaneTreatment | undefined {
  // The first match wins, so the person's own treatments come before the maker's and the defaults;
  // `sameId` also matches ids that differ in letter case.
  const { orvantaTreatments, orvantaDefaultTreatment, orvantaDefaultAccentTreatment } = reference()
  return [
    ...useMyTreatmentStore.getState().myTreatments,
    ...orvantaTreatments,
    orvantaDefaultTreatment,
    orvantaDefaultAccentTreatment,
  ].find(it => sameId(it.id, id))
}

const findArea = (type: TreatmentZoneAreaType) =>
  reference().orvantaTreatmentZoneAreas.find(it => it.type === type)

const totalOf = (zones: TreatmentZone[]) => zones.reduce((sum, zone) => sum + zone.duration, 0)

/** In seconds. */
export const getTreatmentDuration = ({ zones }: GlisaneTreatment) => totalOf(zones)

/** Without the neck and what else is no part of the face. */
export const getTreatmentFaceDuration = ({ zones }: GlisaneTreatment) =>
  totalOf(zones.filter(it => findArea(it.areaType)?.isFaceZone))

export const getTreatmentShortSummary = (
  treatment: GlisaneTreatment | undefined,
  ...words: DurationWords
) => (treatment ? formatDuration(getTreatmentDuration(treatment), ...words) : '')

/** Such as "4 zones | 2 minutes". */
export const getTreatmentSummary = (
  treatment: GlisaneTreatment | undefined,
  zoneWord: string,
  zonesWord: string,
  ...words: DurationWords
) =>
  treatment
    ? formatCountAndDuration(
        treatment.zones.length,
        zoneWord,
        zonesWord,
        getTreatmentDuration(treatment),
        ...words,
      )
    : ''

export const getTreatmentSourceName = (type: TreatmentSourceType) =>
  reference().orvantaTreatmentSources.find(it => it.type === type)?.name ?? ''

export const isForAccentHeadAlone = ({ types }: TreatmentHeadSet) =>
  types.length === 1 && types[0] === TreatmentHeadType.glisaneAccent

/** Whether treatments for these heads run on the accent head alone. */
export function isAccentHeadSet(headSetId: string | undefined) {
  const headSet = reference().orvantaTreatmentHeadSets.find(it => it.id === headSetId)
  return Boolean(headSet && isForAccentHeadAlone(headSet))
}

/**
 * Searches just the list that is handed in, not the stores as `findTreatment` does.
 */
export const getTreatmentForDeviceTreatmentSlot = (
  slot: DeviceTreatmentSlot,
  treatments: GlisaneTreatment[],
) => treatments.find(it => it.id === slot.treatmentId)

/** The treatment that a facial device runs from a slot; the default one for slot 1. */
export function getTreatmentForDeviceAndSlotNumber(
  { serialNumber }: Device,
  slotNumber: number,
): GlisaneTreatment | undefined {
  // Slot numbers repeat from device to device, so the serial number must match too; without a
  // record `findTreatment` is not asked.
  const slot = useDeviceTreatmentSlotStore
    .getState()
    .deviceTreatmentSlots.find(
      it => it.deviceSerialNumber === serialNumber && it.slotNumber === slotNumber,
    )
  return slot && findTreatment(slot.treatmentId)
}

// A zone's bit field has a bit for each part of the face.

const subAreaTypes = Object.values(TreatmentZoneSubAreaType)

/**
 * Adds instead of joining with `|`, so each part may be listed only once: part 0 given twice makes
 * 2, the bit of part 1.
 */
export const getTreatmentAreasBitfield = (types: TreatmentZoneSubAreaType[]) =>
  types.reduce<number>((field, type) => field + 2 ** type, 0)

export function getTreatmentAreasBitfieldForType(type: TreatmentZoneAreaType) {
  const area = findArea(type)
  return area ? getTreatmentAreasBitfield(area.subAreaTypes) : 0
}

/**
 * For 1344, shifting by 6 leaves 21, which is odd, so part 6 is in; shifting by 7 leaves 10, so
 * part 7 is not. Bits that no part has are ignored.
 */
export const getTreatmentSubAreaTypesForBitfield = (bitfield: number) =>
  subAreaTypes.filter(type => (bitfield >>> type) & 1)

export function getTreatmentAreaTypeForBitfield(
  bitfield: number,
): TreatmentZoneAreaType | undefined {
  const types = getTreatmentSubAreaTypesForBitfield(bitfield)
  // The `subAreaTypes` of each area hides the list of the same name above. Equal length and no
  // part missing make the two sets the same, so 7 does not match an area of 15.
  return reference().orvantaTreatmentZoneAreas.find(
    ({ subAreaTypes }) =>
      subAreaTypes.length === types.length && types.every(it => subAreaTypes.includes(it)),
  )?.type
}
