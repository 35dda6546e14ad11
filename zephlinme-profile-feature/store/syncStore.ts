import { giveBackToVisitor, keepUnsent } from '@qv/services/signIn/brokenSession'
import { isThere, readStored, type SapId, sendUnsent } from './saveSection'
import {
  changePerson,
  claimFor,
  createPerson,
  emptyConsultation,
  type Person,
  sectionIds,
  useSkinConsultationStore,
} from './skinConsultationStore'
import { pick, unsentSections } from './syncSteps'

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

/** Takes what the service holds of a person, or sends it a visitor's answers, where it has none. */
const read = (person: Person) =>
  person.inTurn(async () => {
    const { isSynced, hasAnnonymousData } = getState()
    // Their own answers are sent after it, since another phone may have changed those beside them.
    if (isSynced && hasAnnonymousData) await sendUnsent(person)
    if (!isThere(person)) return
    await readStored(person)
    await sendUnsent(person)
  })

/**
 * Begins with what the service holds of a person. When that fails, the next time goes on from there. It
 * resolves too once the person has left.
 */
export const getSkinProfile = async (sapId: string): Promise<void> => read(arrive(sapId))

/**
 * The same for who comes back to the app: another phone may have changed their answers meanwhile. All
 * that is here stays until it is known, and if it fails. A visitor's answers are nowhere else.
 */
export async function readAgain(): Promise<void> {
  const { person, isSynced } = getState()
  if (person.sapId && isSynced) await read(person)
}

/**
 * Brings the answers in line with who is here: a person by their account number, or a visitor, who
 * begins anew, unless they are back from a sign-in that came to nothing.
 */
export async function syncStore(sapId?: SapId): Promise<void> {
  if (sapId) return getSkinProfile(sapId)
  const { person } = getState()
  if (person.isBack) person.isBack = false
  else changePerson()
}

giveBackToVisitor(() => {
  const { person } = getState()
  if (!person.sapId) person.isBack = true
})

// What is put back is sent by the sync that follows each sign-in, or by the next opening's.
keepUnsent(() => {
  const now = getState()
  const { sapId, photo: photoAssessmentSection = now.photoAssessmentSection } = now.person
  const held = { ...now, photoAssessmentSection }
  const { hasAnnonymousData } = now
  // What they answered as a visitor goes only once it is known what the service holds.
  const unsent = hasAnnonymousData && !now.isSynced ? sectionIds : unsentSections(held)
  if (!sapId || unsent.length === 0) return undefined
  const [answers, former] = [pick(unsent, held), pick(unsent, now.stored)]
  return () => {
    const { stored, ...empty } = emptyConsultation()
    const person = createPerson(sapId)
    setState({ ...empty, ...answers, stored: { ...stored, ...former }, hasAnnonymousData, person })
  }
})
