/*
 * Checks the lookups and sums of `treatmentFacts` against the stores themselves, filled through
 * their own setters. Two zone areas, a forehead that is part of the face and a neck that is not,
 * are put in place before every test, since the area lookups read them from the store. Tests that
 * need head sets, treatments or slots add these before they ask.
 */
import {
  defaultAccentTreatment,
  defaultTreatment,
} from '@qv/device-records/treatments/defaultTreatments'
import {
  TreatmentZoneSubAreaType as SubArea,
  TreatmentHeadType,
  TreatmentZoneAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentZoneArea } from '@qv/device-records/treatments/referenceRecords'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'
import {
  getTreatmentAreasBitfield,
  getTreatmentAreasBitfieldForType,
  getTreatmentAreaTypeForBitfield,
  getTreatmentFaceDuration,
  getTreatmentForDeviceAndSlotNumber,
  getTreatmentSubAreaTypesForBitfield,
  getTreatmentSummary,
  isAccentHeadSet,
} from './treatmentFacts'

const anArea = (
  type: TreatmentZoneAreaType,
  subAreaTypes: SubArea[],
  isFaceZone = true,
): TreatmentZoneArea => ({
  type,
  isFaceZone,
  subAreaTypes,
  name: '',
  headTypes: [],
  defaultDuration: 30,
  minDuration: 15,
  maxDuration: 120,
})
const { forehead, chin, neck, custom } = TreatmentZoneAreaType
/**
 * Their values must be 0 to 3, as only 1 + 2 + 4 + 8 makes the 15 that is expected of these four
 * below.
 */
const foreheadParts = [
  SubArea.rightForehead,
  SubArea.leftForehead,
  SubArea.rightBridge,
  SubArea.LeftBridge,
]

beforeEach(() =>
  useOrvantaTreatmentStore
    .getState()
    .setOrvantaTreatmentZoneAreas([
      anArea(forehead, foreheadParts),
      anArea(neck, [SubArea.rightNeck, SubArea.leftNeck], false),
    ]),
)

test('a bit field has one bit for each part of the face', () => {
  expect(getTreatmentAreasBitfield(foreheadParts)).toBe(15)
  // 2 ** 6 + 2 ** 8 + 2 ** 10 is 64 + 256 + 1024; the next line takes the sum apart again.
  expect(getTreatmentAreasBitfield([6, 8, 10])).toBe(1344)
  expect(getTreatmentSubAreaTypesForBitfield(1344)).toEqual([6, 8, 10])
  // With 32 bits set, the two that stand for no part are dropped: the 30 known parts fill bits 0
  // to 29.
  const all = Object.values(SubArea)
  expect(getTreatmentSubAreaTypesForBitfield(2 ** 32 - 1)).toEqual(all)
  expect(getTreatmentAreasBitfield(all)).toBe(2 ** 30 - 1)
})

test('an area is known by exactly its own parts', () => {
  expect(getTreatmentAreasBitfieldForType(forehead)).toBe(15)
  expect(getTreatmentAreasBitfieldForType(custom)).toBe(0)
  // 7 lacks a part of the forehead, 31 has one too many and 0 has none; a near match is no match.
  expect([15, 7, 31, 0].map(getTreatmentAreaTypeForBitfield)).toEqual([
    forehead,
    undefined,
    undefined,
    undefined,
  ])
})

test('only known parts of the face count as such', () => {
  // Of these 90 seconds 30 count: the neck is stored as no part of the face, and the chin is not
  // stored at all.
  const zones = [forehead, neck, chin].map(areaType => ({ areaType, duration: 30 }))
  expect(getTreatmentFaceDuration({ ...defaultTreatment, zones })).toBe(30)
})

test('a treatment is summed up by its zones and its time', () => {
  const words = ['zone', 'zones', 'minute', 'minutes', 'second', 'seconds'] as const
  expect(getTreatmentSummary(defaultTreatment, ...words)).toBe('4 zones | 2 minutes')
  expect(getTreatmentSummary(undefined, ...words)).toBe('')
})

test('only a set of accent heads alone is one', () => {
  const { glisaneAccent, glisaneGentle } = TreatmentHeadType
  const aHeadSet = (id: string, types: TreatmentHeadType[]) => ({
    id,
    types,
    name: '',
    description: '',
  })
  useOrvantaTreatmentStore
    .getState()
    .setOrvantaTreatmentHeadSets([
      aHeadSet('1', [glisaneGentle]),
      aHeadSet('2', [glisaneAccent]),
      aHeadSet('3', [glisaneAccent, glisaneGentle]),
    ])
  // Set 3 has the accent head but not alone, and the last three find no set.
  expect(['1', '2', '3', '4', '', undefined].filter(isAccentHeadSet)).toEqual(['2'])
})

test('a slot leads to its treatment, whoever made it and in whichever letter case its id is', () => {
  const device = {
    serialNumber: 'G-1',
    deviceType: DeviceType.Glisane,
    name: '',
    syncRequired: false,
    muteAudio: false,
  }
  const own = { ...defaultAccentTreatment, id: 'own' }
  // Its id differs from that in the default slot by letter case alone, so slot 1 finds it only if
  // case is ignored.
  const translated = {
    ...defaultTreatment,
    id: defaultTreatment.id.toUpperCase(),
    name: 'Standard',
  }
  useMyTreatmentStore.getState().addMyTreatment(own)
  useOrvantaTreatmentStore.getState().setOrvantaDefaultTreatment(translated)
  const slots = getDefaultDeviceTreatmentSlots('G-1')
  useDeviceTreatmentSlotStore
    .getState()
    .addDeviceTreatmentSlots([
      ...slots,
      ...slots.slice(0, 1).map(it => ({ ...it, slotNumber: 2, treatmentId: 'own' })),
      ...slots.slice(0, 1).map(it => ({ ...it, slotNumber: 3, treatmentId: 'deleted' })),
    ])
  const inSlot = (slot: number) => getTreatmentForDeviceAndSlotNumber(device, slot)
  // Slot 3 has a record whose treatment is in no store, slot 4 has no record; both end as
  // undefined.
  expect([1, 2, 3, 4].map(inSlot)).toEqual([translated, own, undefined, undefined])
  expect(getTreatmentForDeviceAndSlotNumber({ ...device, serialNumber: 'G-2' }, 1)).toBeUndefined()
})
