import { builtInTreatmentIds } from './builtInTreatmentIds'
import type { StoredTreatment } from './treatmentRun'

const isForAccentHead = ({ treatmentUuid }: StoredTreatment) =>
  String(treatmentUuid).toLowerCase() === builtInTreatmentIds.accent

/** What the device runs from a slot with this head. */
export const findInSlot = (slots: StoredTreatment[], slotNumber: number, head: string) =>
  slots.find(
    it =>
      it.slotNumber === slotNumber &&
      (slotNumber !== 1 || isForAccentHead(it) === head.startsWith('11')),
  )

/** A slot holds one treatment, the first one its two. */
export const putIntoSlot = (slots: StoredTreatment[], treatment: StoredTreatment) => [
  ...slots.filter(
    it =>
      it.slotNumber !== treatment.slotNumber ||
      (it.slotNumber === 1 && isForAccentHead(it) !== isForAccentHead(treatment)),
  ),
  treatment,
]
