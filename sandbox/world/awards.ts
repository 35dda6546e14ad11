import type { Localized } from '../cms/fields.ts'
import type { badges } from '../pictures/badges.ts'
import { picture } from '../pictures/index.ts'
import { progressOf, type Rule, type Use } from './awardRules.ts'
import { utcTime } from './days.ts'

type SignOf<Name> = Name extends `badge-grey-${infer Sign}` ? Sign : never

type Award<Run extends { at: number }> = {
  identifier: string
  /** The badge's picture, in colours and in grey */
  badge: SignOf<keyof typeof badges>
  color: string
  name: Localized
  secondary?: Localized
  subtitle?: Localized
  description: Localized
  /** How many steps of its rule it takes */
  target: number
  rule: Rule<Run>
  /** It can be earned again and again. */
  multiple?: boolean
  promoted?: boolean
  /** Small print */
  disclaimer?: Localized
  /** Other texts for the screen that celebrates it; "$1" is the award's name, "$2" its second title. */
  overrides?: { headline: Localized; parts: Localized[] }
}

type Group<Run extends { at: number }> = { name: Localized; awards: Award<Run>[] }
export type Category<Run extends { at: number }> = { name: Localized; groups: Group<Run>[] }

/** An award as the service writes it, with how far somebody has come. */
function toData<Run extends { at: number }>(award: Award<Run>, order: number, use: Use<Run>) {
  const { badge, overrides, target, multiple = false } = award
  const { earned, progress } = progressOf(award.rule(use), target, multiple)
  const last = earned.at(-1)
  return {
    identifier: award.identifier,
    name: award.name,
    secondary_title: award.secondary ?? '',
    subtitle: award.subtitle ?? '',
    description: award.description,
    badgeImageUrl: picture(`badge-${badge}`),
    disabledBadgeImageUrl: picture(`badge-grey-${badge}`),
    backgroundColor: award.color,
    order,
    awardedCount: earned.length,
    multiple,
    progressCount: progress,
    targetCount: target,
    lastAwarded: last ? utcTime(last.at) : '',
    disclaimer: award.disclaimer ?? '',
    promoted: award.promoted ?? false,
    ...(overrides && {
      earned_award_headline_override: overrides.headline,
      earned_award_message_part_1_override: overrides.parts[0],
      earned_award_message_part_2_override: overrides.parts[1],
      earned_award_message_part_3_override: overrides.parts[2],
    }),
  }
}

export const awardData = <Run extends { at: number }>(all: Category<Run>[], use: Use<Run>) =>
  all.map(({ name, groups }, place) => ({
    name,
    order: place + 1,
    award_group: groups.map(({ name, awards }, place) => ({
      name,
      order: place + 1,
      awards: awards.map((award, place) => toData(award, place + 1, use)),
    })),
  }))

/** What a run has earned: of several awards the one that took most. */
export function earnedBy<Run extends { at: number; key?: string }>(
  all: Category<Run>[],
  use: Use<Run>,
  key: string,
) {
  const awards = all.flatMap(it => it.groups).flatMap(it => it.awards)
  const earned = awards.filter(({ rule, target, multiple = false }) =>
    progressOf(rule(use), target, multiple).earned.some(it => it.key === key),
  )
  const [best] = earned.sort((one, other) => other.target - one.target)
  return best && toData(best, 1, use)
}
