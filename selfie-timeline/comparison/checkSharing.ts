/*
 * Decides whether a pair may be shared and, if not, logs the refusal and tells the person in an
 * alert. A table leads from the result to the bound and the text, so the log and the alert name
 * the same number of days.
 */
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { Logger } from '@qv/services/logging/Logger'
import { type ComparisonPage, component } from './comparisonPage'
import { canShareSelfies, type SelfiePair, SelfieShareResult } from './selfiePair'

/**
 * `bound` and `text` are keys of the page, not values. Another refusing result needs its entry
 * here.
 */
const refusals = {
  [SelfieShareResult.TOO_SHORT]: {
    reason: 'time delta too short',
    bound: 'share_photo_min_days',
    text: 'share_photos_too_short',
  },
  [SelfieShareResult.TOO_LONG]: {
    reason: 'time delta too long',
    bound: 'share_photo_max_days',
    text: 'share_photos_too_long',
  },
} as const

/** Whether two selfies may be shared. Otherwise the person is told why not. */
export function checkSharing(pair: SelfiePair, page: ComparisonPage): boolean {
  const result = canShareSelfies(pair, page)
  if (result === SelfieShareResult.CAN_SHARE) return true
  const { reason, bound, text } = refusals[result]
  const days = page[bound]
  const action = 'user can not share selected photos'
  Logger.event('Selfie_Timeline_Share_Photo_Reject', component, { action, reason, days }, 'click')
  // The days take the place of `$1`: a least of 7 gives 'at least 7 days apart'.
  showNativeAlert('', fillIn(page[text], String(days)))
  return false
}
