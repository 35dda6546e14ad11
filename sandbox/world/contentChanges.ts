import type { World } from './world.ts'

/** What `/control/content` lays over the first entry of a content type; null takes its entries away. */
type ContentChange = {
  /** As in a query: "all_pre_sign_in_page". */
  type: string
  /** Such as "US-en"; for every locale when absent. */
  locale?: string
  entry: Record<string, unknown> | null
}

const none = (): ContentChange[] => []

/** The changes in the order in which they came; the later one wins. */
export const contentChanges = (world: World): ContentChange[] => world.get(none)
