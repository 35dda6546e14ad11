import type { Entry } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import type { Entries } from '@qv/services/content/readEntries'

/** The one entry of a collection. Throws if there is none, so that the stored records stay. */
export function theEntry<Collections, Name extends keyof Collections & string>(
  all: Entries<Collections>,
  name: Name,
): Entry<Collections[Name]> {
  const [entry] = all[name]
  if (!entry) throw new Error(`The CMS has no entry of "${name}"`)
  return entry
}

/** Whether the app knows a number of the editors'. A record without its number is of no use. */
export const isOneOf = <Value extends number>(
  known: Record<string, Value>,
  value: unknown,
): value is Value => Object.values<unknown>(known).includes(value)

export const urlOf = (picture: Picture | undefined) => pictureSource(picture)?.uri
