import {
  type GlisaneTreatment,
  TreatmentSourceType,
  type TreatmentZone,
} from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentHeadSet } from '@qv/device-records/treatments/referenceRecords'
import {
  useEditTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { randomUuid } from '@qv/platform/random'
import { isForAccentHeadAlone } from '../treatmentFacts'

const reference = () => useOrvantaTreatmentStore.getState()

/** What suits most cleansing heads, so that people need not choose one of them. */
export const determineCleansingHeadSet = (
  headSets = reference().orvantaTreatmentHeadSets,
): TreatmentHeadSet | undefined =>
  headSets
    .filter(it => !isForAccentHeadAlone(it))
    .toSorted((a, b) => b.types.length - a.types.length)[0]

/** The person's own, with nothing in it yet */
export const createTreatmentToEdit = (): GlisaneTreatment => ({
  id: randomUuid(),
  type: TreatmentSourceType.glisaneCustom,
  name: '',
  description: '',
  imageUrl: reference().orvantaTreatmentImageUrls[0],
  headSetId: determineCleansingHeadSet()?.id ?? '',
  isActive: true,
  createdAt: Date.now(),
  zones: [],
})

/** An area that the editors no longer know fits no head. */
export function zoneCompatibleWithHead({ areaType }: TreatmentZone, { types }: TreatmentHeadSet) {
  const area = reference().orvantaTreatmentZoneAreas.find(it => it.type === areaType)
  return Boolean(area && types.every(it => area.headTypes.includes(it)))
}

/** Of the one that is being made or changed */
export function changeTreatment(changes: Partial<GlisaneTreatment>) {
  const { treatment, setTreatment } = useEditTreatmentStore.getState()
  if (treatment) setTreatment({ ...treatment, ...changes })
}

/** Areas that the head is not made for go, also those that have come from another phone by now. */
export function changeHead(headSet: TreatmentHeadSet) {
  const zones = useEditTreatmentStore.getState().treatment?.zones ?? []
  changeTreatment({
    headSetId: headSet.id,
    zones: zones.filter(it => zoneCompatibleWithHead(it, headSet)),
  })
}
