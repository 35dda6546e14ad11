import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import { Logger } from '@qv/services/logging/Logger'
import { dropBrokenSession } from '@qv/services/signIn/brokenSession'
import type { QuestionSectionId } from './constants'
import { ConsultationFailure, postSection, readProfile } from './profileService'
import type { SkinProfile } from './SkinProfile'
import { toSaved } from './sectionAnswers'
import {
  type Person,
  type StoredSectionId,
  useSkinConsultationStore,
} from './skinConsultationStore'
import { afterReading, afterRefusal, afterSaving, unsentSections } from './syncSteps'

/** The account number; nothing or "" for a visitor */
export type SapId = string | undefined

const { getState, setState } = useSkinConsultationStore

export const isThere = (person: Person) => getState().person === person

const messages: Record<StoredSectionId, string> = {
  youSection: 'skinV3::Failed on save you section progress',
  lifestyleSection: 'skinV3::Failed on save Lifestyle progress',
  yourSkinSection: 'skinV3::Failed on save yourSkin progress',
  focusAreasSection: 'skinV3::Failed on save Focus Areas progress',
  photoAssessmentSection: 'skinV3::Failed on save photo assessment progress',
}

/** Another try would change nothing about that. */
const isFinal = (error: unknown) =>
  error instanceof ConsultationFailure && [400, 413, 422].includes(Number(error.statusCode))

/** Takes what the service holds of the person by now. Only in their turn. */
export async function readStored(person: Person) {
  try {
    const saved = await readProfile(person.sapId ?? '')
    if (isThere(person)) setState(now => afterReading(now, saved))
  } catch (error) {
    Logger.error('skinV3::Failed on get skin profile', 'store/skinConsultation', error)
    if (isThere(person)) throw error
  }
}

/** Sends a section, and takes what the service makes of it. Only in the person's turn. */
async function send(person: Person, id: StoredSectionId, body = toSaved(getState(), id)) {
  const sent = getState()
  try {
    const { answer, saved } = await postSection(id, { ...body, sapId: person.sapId })
    if (!isThere(person)) return undefined
    const stored = { [id]: { ...sent[id], ...body }, ...saved }
    setState(now => afterSaving(now, id, sent, stored))
    return answer
  } catch (error) {
    Logger.error(messages[id], 'store/skinConsultation', error)
    if (!isThere(person)) return undefined
    // Otherwise each sync would send it again and fail, and the consultation would never open.
    if (isFinal(error)) setState(now => afterRefusal(now, id))
    throw error
  }
}

/** Sends all that the service does not have yet. Only in the person's turn. */
export async function sendUnsent(person: Person) {
  while (isThere(person)) {
    const [next] = unsentSections(getState())
    if (!next) return
    await send(person, next)
  }
}

const counted = [
  'lifestyleSection',
  'photoAssessmentSection',
  'yourSkinSection',
  'youSection',
] as const

/** Keeps a section on the phone alone. */
function keepHere(id: StoredSectionId, section: object) {
  setState({ [id]: section, recommendations: {} })
  if (id === 'focusAreasSection') return
  const now = getState()
  const finished = counted.filter(name => now[name].percentageProgress === 100).length
  const consultationProgress = (finished / counted.length) * 100
  // Who has signed in since may have left only what does not count.
  const isClaimed = now.hasAnnonymousData && now.person.sapId !== undefined
  setState({ consultationProgress, hasAnnonymousData: finished > 0 || isClaimed })
}

/** Whether the page that saves was opened by somebody who has left since */
const isFormer = (sapId: SapId) => {
  const { person } = getState()
  return Boolean(sapId && person.sapId && sapId !== person.sapId)
}

const isUnsent = (id: StoredSectionId) => unsentSections(getState()).includes(id)

const sendInTurn = (person: Person, id: StoredSectionId) =>
  person.inTurn(async () => {
    // The save before this one may have sent it as it is.
    if (!isThere(person) || !isUnsent(id)) return
    // The whole section goes out, and another phone may have changed what was not answered here.
    if (!getState().hasAnnonymousData) await readStored(person)
    if (isThere(person)) await send(person, id)
  })

/** What is answered of a section by now; it stays open. */
export async function saveSoFar(id: QuestionSectionId): Promise<void> {
  const { person, isSynced } = getState()
  if (isSynced) await sendInTurn(person, id)
}

export async function saveSection(id: QuestionSectionId, sapId: SapId): Promise<void> {
  if (isFormer(sapId)) return
  const { person, isSynced } = getState()
  if (!isSynced) {
    const section = toSaved(getState(), id)
    return keepHere(id, id === 'focusAreasSection' ? { ...section, sapId: 'anonymous' } : section)
  }
  // Who skips every question has that saved, too.
  if (!isUnsent(id)) setState(now => ({ [id]: { ...now[id] } }))
  await sendInTurn(person, id)
  // What an earlier save could not send goes along. Nobody waits for it, and the next sync tries again.
  person.inTurn(() => sendUnsent(person)).catch(() => {})
}

/** Nothing is kept of a photo that could not be saved: the camera is still open for another. */
export async function savePhoto(
  percentageProgress: number,
  sapId: SapId,
  assessment: SkinAnalysisResult,
): Promise<Partial<SkinProfile> | undefined> {
  if (isFormer(sapId)) return undefined
  const { person, isSynced } = getState()
  const id = 'photoAssessmentSection'
  if (isSynced) {
    const photo = { percentageProgress, assessment }
    person.photo = photo
    try {
      return await person.inTurn(async () =>
        isThere(person) ? send(person, id, photo) : undefined,
      )
    } finally {
      if (person.photo === photo) person.photo = undefined
    }
  }
  if (!person.sapId) dropBrokenSession()
  keepHere(id, { percentageProgress: 100, assessment })
  return undefined
}
