import type { Person } from './people.ts'
import {
  finishedSkinSections,
  skinProfiles,
  skinProfileWith,
  skinSections,
} from './skinProfiles.ts'
import { answered, wellnessProfiles, wellnessSections } from './wellnessProfiles.ts'
import type { World } from './world.ts'

/** The consultations that count, with the number of their sections. */
export const consultations = {
  'skin-profile': skinSections.length,
  'wellness-profile': wellnessSections.length,
} as const
export type Consultation = keyof typeof consultations

/** How many sections a person has finished. One that was saved without an answer is still open. */
export function finishedSectionsOf(
  world: World,
  { accountNumber }: Person,
): Record<Consultation, number> {
  const saved = Object.values(wellnessProfiles(world).get(accountNumber) ?? {})
  return {
    'skin-profile': finishedSkinSections(skinProfiles(world).get(accountNumber)),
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
  if (consultation === 'skin-profile')
    replace(skinProfiles(world), accountNumber, count && skinProfileWith(accountNumber, count))
  else replace(wellnessProfiles(world), accountNumber, count && answered(accountNumber, count))
}

/** Nobody has an empty profile. */
function replace<T>(profiles: Map<string, T>, accountNumber: string, profile: T | 0) {
  if (profile === 0) profiles.delete(accountNumber)
  else profiles.set(accountNumber, profile)
}
