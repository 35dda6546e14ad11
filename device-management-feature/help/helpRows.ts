import type { HelpCategory, HelpTopic } from './helpTopics'

export const HelpCenterRowType = {
  Header: 0,
  HelpTopic: 1,
  TopicSeparator: 2,
  GroupSeparator: 3,
} as const

export type HelpCenterRow =
  | { type: typeof HelpCenterRowType.Header; title: string; iconUrl?: string }
  | { type: typeof HelpCenterRowType.HelpTopic; topic: HelpTopic }
  | { type: typeof HelpCenterRowType.TopicSeparator | typeof HelpCenterRowType.GroupSeparator }

/** The topics in the order of the names. A name without a category adds nothing. */
export function helpRows(
  categories: Map<string, HelpCategory>,
  names: readonly string[],
  grouped: boolean,
): HelpCenterRow[] {
  return names.flatMap((name, index) => {
    const rows: HelpCenterRow[] = []
    const category = categories.get(name)
    if (category && grouped)
      rows.push({
        type: HelpCenterRowType.Header,
        title: category.name,
        iconUrl: category.iconUrl,
      })
    // One could not tell what a topic without a title opens.
    const topics = category?.topics.filter(({ title }) => title) ?? []
    topics.forEach((topic, place) => {
      if (place > 0) rows.push({ type: HelpCenterRowType.TopicSeparator })
      rows.push({ type: HelpCenterRowType.HelpTopic, topic })
    })
    if (category && grouped && index < names.length - 1)
      rows.push({ type: HelpCenterRowType.GroupSeparator })
    return rows
  })
}
