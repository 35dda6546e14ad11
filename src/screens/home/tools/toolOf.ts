import { pictureSource } from '@qv/services/content/picture'
import type { ToolEntry } from '../homePage'

/** What a tool's card shows, and where it leads. */
export const toolOf = (entry: ToolEntry) => ({
  card: {
    title: entry.title,
    description: entry.description,
    picture: pictureSource(entry.imageConnection),
  },
  nav: {
    /** A route, or an address on the web */
    reference: entry.navigation_reference,
    /** The later of two with one name counts. */
    params: Object.fromEntries(
      (entry.nav_parameters ?? []).map(({ param_name, param_value }) => [param_name, param_value]),
    ),
    needsSignIn: entry.force_authentication ?? false,
    isOutside: entry.force_external_link_nav ?? false,
  },
})
