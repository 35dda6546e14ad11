/*
 * Runs sortTreatments through each sort order on the same four treatments and checks that the list
 * passed in stays as it was.
 */
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { sortTreatments, type TreatmentSortOrder } from './treatmentSorting'

const treatment = (name: string, createdAt: GlisaneTreatment['createdAt']) => ({
  ...defaultTreatment,
  name,
  createdAt,
})
/**
 * Months count from zero, so this is 4 March 2024.
 */
const march = Date.UTC(2024, 2, 4)
/**
 * The dates cover zero, a number, ISO text and digits as text; "Zen" is one millisecond younger
 * than "zen".
 */
const treatments = [
  treatment('Default', 0),
  treatment('zen', march),
  treatment('älter', '2024-09-15T18:00:00Z'),
  treatment('Zen', `${march + 1}`),
]

test.each<[TreatmentSortOrder, string[]]>([
  ['none', ['Default', 'zen', 'älter', 'Zen']],
  ['name_ascending', ['Default', 'zen', 'Zen', 'älter']],
  ['name_descending', ['älter', 'zen', 'Zen', 'Default']],
  ['date_newest', ['älter', 'Zen', 'zen', 'Default']],
  ['date_oldest', ['Default', 'zen', 'Zen', 'älter']],
])('in the order "%s" they are %j', (order, names) => {
  const before = [...treatments]
  expect(sortTreatments(treatments, order).map(it => it.name)).toEqual(names)
  expect(treatments).toEqual(before)
})
