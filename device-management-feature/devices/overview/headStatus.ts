import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { validateHeadId } from '../../operations/heads'
import type { OverviewTexts } from './deviceOverviewPage'

type Texts = Pick<
  OverviewTexts,
  | 'not_detected_head'
  | 'unknown_head'
  | 'accent_head'
  | 'good_head'
  | 'replace_head_soon'
  | 'replace_head_now'
>

/** Seconds of use after which a head is worn */
const worn = { soon: 19_500, now: 22_500 }

const plain = { textColor: colors.primaryBlack, backgroundColor: colors.neutral40 }

/** Accent heads do not wear, and what cannot be read has no record. */
export const hasWear = (headId: string | undefined): headId is string =>
  validateHeadId(headId) && !isAccentHead(headId ?? '')

/** What a `StatusBadge` says of the head on a facial device; `usage` in seconds, if it is known */
export function headStatus(headId: string | undefined, usage: number | undefined, texts: Texts) {
  if (!headId) return { ...plain, text: texts.not_detected_head }
  if (!validateHeadId(headId)) return { ...plain, text: texts.unknown_head }
  if (isAccentHead(headId))
    return {
      text: texts.accent_head,
      textColor: colors.infoPressed,
      backgroundColor: colors.infoBackground,
    }
  if (usage === undefined) return { ...plain, text: texts.unknown_head }
  if (usage > worn.now)
    return {
      text: texts.replace_head_now,
      textColor: colors.errorMain,
      backgroundColor: colors.errorBackground,
    }
  if (usage > worn.soon)
    return {
      text: texts.replace_head_soon,
      textColor: colors.warningPressed,
      backgroundColor: colors.warningBackground,
    }
  return {
    text: texts.good_head,
    textColor: colors.successPressed,
    backgroundColor: colors.successBackground,
  }
}
