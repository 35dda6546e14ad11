import type { SavedConsultation } from './profileService'
import type { Answer, ConsultationSectionData } from './SkinProfile'
import {
  isAnswered,
  noSections,
  type Sections,
  type SkinConsultation,
  type StoredSectionId,
  sectionIds,
} from './skinConsultationStore'

type Section = ConsultationSectionData<Answer>
type Step = Partial<SkinConsultation>

/** What was answered, or taken back, since the service last said how a section is */
export const unsentSections = (
  now: Sections & Pick<SkinConsultation, 'stored'>,
): StoredSectionId[] => sectionIds.filter(id => now[id] !== now.stored[id])

/** `stored` takes the place of `before`, but for what was answered or taken back since then. */
function keepEdits(stored: Section, before: Section, now: Section): Section {
  const changed = now.questions.filter(question => !before.questions.includes(question))
  const removed = before.questions.filter(({ id }) => now.questions.every(held => held.id !== id))
  const edited = new Set([...changed, ...removed].map(({ id }) => id))
  if (edited.size === 0) return stored
  const others = stored.questions.filter(({ id }) => !edited.has(id))
  return { ...stored, questions: [...others, ...changed] }
}

/** The same for any section. A photo is not changed, but taken anew. */
function merge(id: StoredSectionId, stored: Sections, before: Partial<Sections>, now: Sections) {
  if (now[id] === before[id]) return stored[id]
  if (id === 'photoAssessmentSection') return now[id]
  return keepEdits(stored[id], before[id] ?? { percentageProgress: 0, questions: [] }, now[id])
}

export const pick = (ids: readonly StoredSectionId[], from: Partial<Sections>): Partial<Sections> =>
  Object.fromEntries(ids.map(id => [id, from[id]]))

/** What the service holds takes the place of what is here. */
function takeStored(now: SkinConsultation, saved: SavedConsultation = {}): Step {
  const { consultationProgress = 0, ...sections } = saved
  const stored = { ...noSections(), ...sections }
  const merged = sectionIds.map(id => [id, merge(id, stored, now.stored, now)])
  return { ...Object.fromEntries(merged), stored, consultationProgress, hasAnnonymousData: false }
}

/** A visitor's answers stay, and are still to be sent. Where they gave none, what is stored stays. */
function claimAnswers(now: SkinConsultation, saved: SavedConsultation = {}): Step {
  const kept = pick(
    sectionIds.filter(id => !isAnswered(now[id]) && isAnswered(saved[id])),
    saved,
  )
  const { photoAssessmentSection } = now
  const noPhoto = !isAnswered(photoAssessmentSection) && { photoAssessmentSection }
  return { ...kept, stored: { ...noPhoto, ...kept } }
}

/** What comes of the service's answer about a person; nothing where they have no profile yet. */
export const afterReading = (now: SkinConsultation, saved?: SavedConsultation): Step => ({
  ...(now.hasAnnonymousData && !saved?.consultationProgress
    ? claimAnswers(now, saved)
    : takeStored(now, saved)),
  recommendations: {},
  isSynced: true,
})

/** The last section that is stored takes the mark of a visitor's answers away. */
function withStored(now: SkinConsultation, stored: Partial<Sections>): SkinConsultation {
  const next = { ...now, stored: { ...now.stored, ...stored } }
  return { ...next, hasAnnonymousData: now.hasAnnonymousData && unsentSections(next).length > 0 }
}

/** What comes of a save of `sent`. Answers that were given meanwhile are still to be sent. */
export function afterSaving(
  now: SkinConsultation,
  id: StoredSectionId,
  sent: Sections,
  saved: SavedConsultation,
): SkinConsultation {
  const stored = { ...sent, ...saved }
  const { consultationProgress = now.consultationProgress } = saved
  // The progress counts what was answered on another phone meanwhile, so that is shown as well.
  const unsent = unsentSections(now)
  const isNews = (other: StoredSectionId) => !unsent.includes(other) && isAnswered(saved[other])
  const others = pick(
    sectionIds.filter(other => other !== id && isNews(other)),
    saved,
  )
  const next = { ...now, ...others, [id]: merge(id, stored, sent, now) }
  return withStored(
    { ...next, consultationProgress, recommendations: {} },
    { ...others, ...pick([id], stored) },
  )
}

/** The service will never take the section as it is. */
export const afterRefusal = (now: SkinConsultation, id: StoredSectionId): SkinConsultation =>
  withStored(now, pick([id], now))
