import type { StoredProfile } from './ConsultationSectionData'

type Entry = StoredProfile[string]

/** How much of a section was answered when it was last saved, where that is known */
export const savedProgress = (entry: Entry) =>
  (typeof entry === 'object' && entry?.percentageProgress) || 0

/** Nothing was saved, or nothing was answered. A record without a number counts as answers. */
export const isUnanswered = (entry: Entry) =>
  !entry ||
  typeof entry === 'number' ||
  Object.keys(entry).length === 0 ||
  entry.percentageProgress === 0

/** In per cent; nothing of nothing is nothing. */
export const shareOf = (count: number, total = 0) => (total ? (count / total) * 100 : 0)

/** Puts the progress into a text, as exact as it is. */
export const fillPercentage = (text: string | null | undefined, percentage: number) =>
  text?.replace('{percentage}', String(percentage))
