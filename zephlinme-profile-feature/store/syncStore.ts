import { Logger } from '@qv/services/logging/Logger'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { readProfile } from './profileService'
import { isThere, type SapId, sendUnsent } from './saveSection'
import {
  changePerson,
  claimFor,
  createPerson,
  emptyConsultation,
  type Person,
  useSkinConsultationStore,
} from './skinConsultationStore'
import { afterReading, unsentSections } from './syncSteps'

const { getState, setState } = useSkinConsultationStore

/** Begins anew for whoever is here now, but for answers that would be lost by it. */
function arrive(sapId: string): Person {
  const { person } = getState()
  if (!person.sapId) claimFor(sapId)
  else if (person.sapId !== sapId) changePerson(sapId)
  const now = getState()
  if (!now.hasAnnonymousData && unsentSections(now).length === 0) setState(emptyConsultation())
  return getState().person
}

/**
 * Takes what the service holds of a person, or sends it a visitor's answers, where it has none. When
 * that fails, the next time goes on from there. It resolves too once the person has left.
 */
export async function getSkinProfile(sapId: string): Promise<void> {
  const person = arrive(sapId)
  await person.inTurn(async () => {
    if (getState().isSynced) await sendUnsent(person)
    if (!isThere(person)) return
    try {
      const saved = await readProfile(sapId)
      if (isThere(person)) setState(now => afterReading(now, saved))
    } catch (error) {
      Logger.error('skinV3::Failed on get skin profile', 'store/skinConsultation', error)
      if (isThere(person)) throw error
    }
    await sendUnsent(person)
  })
}

/**
 * Brings the answers in line with who is here: a person by their account number, or a visitor, who
 * always begins anew.
 */
export async function syncStore(sapId?: SapId): Promise<void> {
  if (sapId) await getSkinProfile(sapId)
  else changePerson()
}

// What is put back is sent by the sync that follows each sign-in, or by the next opening's.
keepUnsent(() => {
  const { person, activeSection: _, ...now } = getState()
  const { sapId, photo: photoAssessmentSection = now.photoAssessmentSection } = person
  const held = { ...now, photoAssessmentSection, isSynced: false }
  if (!sapId || unsentSections(held).length === 0) return undefined
  return () => setState({ ...held, person: createPerson(sapId) })
})
