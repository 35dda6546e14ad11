import { useMemo } from 'react'
import type { Selfie } from '../selfies/Selfie'
import {
  daysBetweenSelfieDates,
  sharePhotosInLowerRange,
  sharePhotosInUpperRange,
} from '../selfies/selfieDates'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import type { ComparisonPage } from './comparisonPage'

/** Two selfies, the earlier one as `before` */
export type SelfiePair = { before: Selfie; after: Selfie }

/** The two that were picked; nothing for another number, as when a link leads to the comparison. */
export function useSelfiePair(): SelfiePair | undefined {
  const selected = useSelfieSelectedPhotoStore(s => s.selectedSelfies)
  return useMemo(() => {
    const [before, after, more] = selected.toSorted((a, b) => a.dateTimeRaw - b.dateTimeRaw)
    return before && after && !more ? { before, after } : undefined
  }, [selected])
}

export const daysApart = (pair: SelfiePair | undefined) =>
  pair ? daysBetweenSelfieDates(pair.before.dateTimeRaw, pair.after.dateTimeRaw) : 0

export const SelfieShareResult = { TOO_SHORT: 0, TOO_LONG: 1, CAN_SHARE: 2 } as const
export type SelfieShareResult = (typeof SelfieShareResult)[keyof typeof SelfieShareResult]

type Bounds = Pick<ComparisonPage, 'share_photo_min_days' | 'share_photo_max_days'>

/** Both bounds may be reached. One that the editors have not set does not limit. */
export function canShareSelfies(
  { before, after }: SelfiePair,
  { share_photo_min_days: least, share_photo_max_days: most }: Bounds,
): SelfieShareResult {
  const [from, to] = [before.dateTimeRaw, after.dateTimeRaw]
  if (least !== undefined && !sharePhotosInLowerRange(from, to, least))
    return SelfieShareResult.TOO_SHORT
  if (most !== undefined && !sharePhotosInUpperRange(from, to, most))
    return SelfieShareResult.TOO_LONG
  return SelfieShareResult.CAN_SHARE
}
