import type { Fields } from '../cms/fields.ts'
import type { Person } from './people.ts'
import type { World } from './world.ts'

/** A favourite of the maker's own, or with a record what the person has made. */
export type Kept = { id: string; record?: Fields }

/** What people keep of one kind, by their account numbers. */
type Library = Map<string, Kept[]>

/** Ids are the same in any letter case. */
export const isSameId = (one: unknown, other: unknown) =>
  String(one).toLowerCase() === String(other).toLowerCase()

/** A person's list; the same one each time, so a change stays. */
export function keptBy(world: World, atStart: () => Library, { accountNumber }: Person): Kept[] {
  const library = world.get(atStart)
  const kept = library.get(accountNumber) ?? []
  library.set(accountNumber, kept)
  return kept
}

export const isKeptByAnybody = (world: World, atStart: () => Library, id: unknown) =>
  [...world.get(atStart).values()].flat().some(it => isSameId(it.id, id))
