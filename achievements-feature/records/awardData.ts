/*
 * Turns the categories that the service sends into the app's, from the outside in: categories map
 * their groups, and groups map their awards. A missing list becomes an empty one at each level, so
 * readers can loop without a check. An empty `lastAwarded` becomes `undefined`, which is how the
 * app tells an award that was not earned yet.
 */
import type { Award, AwardCategory, AwardGroup } from './Award'

/**
 * Omit takes these out of AwardData, which spells them the service's way below. As the mapping
 * spreads the data first, the service's spellings also stay on the award at run time, unseen by
 * its type.
 */
type Renamed =
  | 'id'
  | 'title'
  | 'secondaryTitle'
  | 'earnedAwardHeadlineOverride'
  | 'earnedAwardMessagePart1Override'
  | 'earnedAwardMessagePart2Override'
  | 'earnedAwardMessagePart3Override'

/** An award as the service writes it. */
export type AwardData = Omit<Award, Renamed> & {
  identifier: string
  name: string
  secondary_title: string
  earned_award_headline_override?: string
  earned_award_message_part_1_override?: string
  earned_award_message_part_2_override?: string
  earned_award_message_part_3_override?: string
}

type AwardGroupData = { name: string; order: number; awards?: AwardData[] }
export type AwardCategoryData = { name: string; order: number; award_group?: AwardGroupData[] }

/** Whatever else the service sends stays on the award. */
export const mapAwardDataToAward = (data: AwardData): Award => ({
  ...data,
  id: data.identifier,
  title: data.name,
  secondaryTitle: data.secondary_title,
  earnedAwardHeadlineOverride: data.earned_award_headline_override,
  earnedAwardMessagePart1Override: data.earned_award_message_part_1_override,
  earnedAwardMessagePart2Override: data.earned_award_message_part_2_override,
  earnedAwardMessagePart3Override: data.earned_award_message_part_3_override,
  lastAwarded: data.lastAwarded || undefined,
})

const mapAwardGroupDataToAwardGroup = ({ name, order, awards }: AwardGroupData): AwardGroup => ({
  name,
  order,
  awards: (awards ?? []).map(mapAwardDataToAward),
})

export const mapAwardCategoriesDataToAwardCategories = (
  categories: AwardCategoryData[] | undefined,
): AwardCategory[] =>
  (categories ?? []).map(({ name, order, award_group }) => ({
    name,
    order,
    groups: (award_group ?? []).map(mapAwardGroupDataToAwardGroup),
  }))
