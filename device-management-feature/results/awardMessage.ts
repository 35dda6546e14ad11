/*
 * Builds the four pieces of an award's message, preferring the award's own words to those of the
 * page.
 */
import type { Award } from '@qv/achievements-feature/records/Award'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import type { EarnedAwardTexts } from './earnedAwardPage'

type AwardTexts = Pick<
  Award,
  | 'title'
  | 'secondaryTitle'
  | 'earnedAwardMessagePart1Override'
  | 'earnedAwardMessagePart2Override'
  | 'earnedAwardMessagePart3Override'
  | 'multiple'
  | 'awardedCount'
>

/** What the page of a new award says. An award may have words of its own. */
export function awardMessage(award: AwardTexts, texts: EarnedAwardTexts) {
  // Such a text can place both titles, while the page's text is given only the first.
  const own = award.earnedAwardMessagePart2Override
  const count = String(award.awardedCount)
  const countLabel =
    award.awardedCount === 1 ? texts.single_awarded_label : texts.multiple_awarded_label
  // `||` lets an empty override fall back too. `end` has no counterpart on the page, and a count
  // of 0 shows no label.
  return {
    start: award.earnedAwardMessagePart1Override || texts.message_part_1 || '',
    emphasis: own
      ? fillIn(own, award.title, award.secondaryTitle ?? '')
      : fillIn(texts.message_part_2, award.title),
    end: award.earnedAwardMessagePart3Override || '',
    count: award.multiple && award.awardedCount > 0 ? fillIn(countLabel, count) : '',
  }
}
