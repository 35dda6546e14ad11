/** Something that a person can earn, with how far they have come. */
export type Award = {
  id: string
  title: string
  secondaryTitle: string
  subtitle: string
  description: string
  badgeImageUrl: string
  disabledBadgeImageUrl: string
  /** Six hex digits, with or without "#" */
  backgroundColor: string
  order: number
  awardedCount: number
  multiple: boolean
  progressCount: number
  targetCount: number
  /** ISO date and time; absent until it is first earned */
  lastAwarded?: string
  disclaimer: string
  earnedAwardHeadlineOverride?: string
  earnedAwardMessagePart1Override?: string
  earnedAwardMessagePart2Override?: string
  earnedAwardMessagePart3Override?: string
  /** Passes through as the service sends it */
  promoted?: boolean
}

export type AwardGroup = { name: string; order: number; awards: Award[] }
export type AwardCategory = { name: string; order: number; groups: AwardGroup[] }
