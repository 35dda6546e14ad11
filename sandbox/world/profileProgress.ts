import type { Person } from './people.ts'
import { answered, wellnessProfiles, wellnessSections } from './wellnessProfiles.ts'
import type { World } from './world.ts'

/** The consultations that count, with the number of their sections. */
export const consultations = {
  'skin-profile': 4,
  'wellness-profile': wellnessSections.length,
} as const
export type Consultation = keyof typeof consultations

const skinAtStart = () =>
  new Map([
    ['US01004711', 3],
    ['US01008800', 4],
    ['CA02003300', 1],
  ])

/** How many sections a person has finished. One that was saved without an answer is still open. */
export function finishedSectionsOf(
  world: World,
  { accountNumber }: Person,
): Record<Consultation, number> {
  const saved = Object.values(wellnessProfiles(world).get(accountNumber) ?? {})
  return {
    'skin-profile': world.get(skinAtStart).get(accountNumber) ?? 0,
    'wellness-profile': saved.filter(section => section.percentageProgress > 0).length,
  }
}

/** Lets a person have finished the first sections of a consultation, and no others. */
export function finishSections(
  world: World,
  { accountNumber }: Person,
  consultation: Consultation,
  count: number,
) {
  if (consultation === 'skin-profile') world.get(skinAtStart).set(accountNumber, count)
  else if (count === 0) wellnessProfiles(world).delete(accountNumber)
  else wellnessProfiles(world).set(accountNumber, answered(accountNumber, count))
}
