/*
 * Sorts treatments by name or by creation date, or leaves them as they are. A sort order's value
 * is the key to its comparison in one table, which sortTreatments looks up.
 */
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'

export const TreatmentSortOrder = {
  none: 'none',
  nameAscending: 'name_ascending',
  nameDescending: 'name_descending',
  dateNewest: 'date_newest',
  dateOldest: 'date_oldest',
} as const
export type TreatmentSortOrder = (typeof TreatmentSortOrder)[keyof typeof TreatmentSortOrder]

type Compare = (one: GlisaneTreatment, other: GlisaneTreatment) => number

const byName: Compare = (one, other) => {
  // Upper case makes "zen" and "Zen" equal. Comparison goes by character code, so "ÄLTER" comes
  // after "ZEN".
  const [first, second] = [one.name.toUpperCase(), other.name.toUpperCase()]
  return first < second ? -1 : Number(first > second)
}

/** The service may have sent a date as text. */
const timeOf = ({ createdAt }: GlisaneTreatment) =>
  Number(createdAt) || Date.parse(`${createdAt}`) || 0
const byDate: Compare = (one, other) => timeOf(one) - timeOf(other)

const orders: Record<TreatmentSortOrder, Compare> = {
  none: () => 0,
  name_ascending: byName,
  // Swapping the arguments, unlike reversing the result, leaves equal names in their given order.
  name_descending: (one, other) => byName(other, one),
  date_newest: (one, other) => byDate(other, one),
  date_oldest: byDate,
}

/** A new list. What is equal keeps its order. */
export const sortTreatments = (treatments: GlisaneTreatment[], order: TreatmentSortOrder) =>
  [...treatments].sort(orders[order])
