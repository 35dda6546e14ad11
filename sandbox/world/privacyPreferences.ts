import { findPerson, fullName, type Person } from './people.ts'
import type { World } from './world.ts'

/** With whom a customer's orders can be shared, by the service's keys. */
export const orderReaders = ['D-1', 'D-2', 'D-3'] as const
export type OrderReader = (typeof orderReaders)[number]

type PrivacyPreferences = {
  /** Nobody of the maker's representatives may write or call. */
  noContact: boolean
  /** Who does not get to see the orders. */
  notShared: Record<OrderReader, boolean>
}

const noPreferences = () => new Map<string, PrivacyPreferences>()

/** What a person has chosen; the same record each time, so a change stays. */
export function privacyPreferencesOf(world: World, { accountNumber }: Person): PrivacyPreferences {
  const all = world.get(noPreferences)
  const known = all.get(accountNumber)
  if (known) return known
  const fresh = { noContact: false, notShared: { 'D-1': false, 'D-2': true, 'D-3': true } }
  all.set(accountNumber, fresh)
  return fresh
}

/** What the service says about each of the readers. */
export function orderReaderNotes(world: World, person: Person): Record<OrderReader, string> {
  const sponsor = findPerson(world, { accountNumber: person.sponsor })
  const name = person.sponsor && sponsor ? fullName(sponsor) : 'Your sponsor'
  return {
    'D-1': `${name} can see what you order and help you choose.`,
    'D-2': 'Leaders of your sponsor’s group can see what you order.',
    'D-3': 'Representatives above your sponsor can see what you order.',
  }
}
