import type { Person } from './people.ts'
import type { World } from './world.ts'

/** The consultations that count, with the number of their sections. */
export const consultations = { 'skin-profile': 4, 'wellness-profile': 6 } as const
export type Consultation = keyof typeof consultations

type FinishedSections = Record<Consultation, number>

const atStart = () =>
  new Map<string, FinishedSections>([
    ['US01004711', { 'skin-profile': 3, 'wellness-profile': 2 }],
    ['US01008800', { 'skin-profile': 4, 'wellness-profile': 6 }],
    ['CA02003300', { 'skin-profile': 1, 'wellness-profile': 0 }],
  ])

/** How many sections a person has finished; the same record each time, so a change stays. */
export function finishedSectionsOf(world: World, { accountNumber }: Person): FinishedSections {
  const all = world.get(atStart)
  const known = all.get(accountNumber)
  if (known) return known
  const none = { 'skin-profile': 0, 'wellness-profile': 0 }
  all.set(accountNumber, none)
  return none
}
