import { keepEdits } from '@qv/common-consultation/answers/keepEdits'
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
type Question = Section['questions'][number]
type Step = Partial<SkinConsultation>

/** What was answered, or taken back, since the service last said how a section is */
export const unsentSections = (
  now: Sections & Pick<SkinConsultation, 'stored'>,
): StoredSectionId[] => sectionIds.filter(id => now[id] !== now.stored[id])

/**
 * `stored` takes the place of `before`, but for what was answered or taken back since then. A photo is not
 * changed, but taken anew.
 */
function merge(
  id: StoredSectionId,
  stored: Sections,
  before: Partial<Sections>,
  now: Sections,
  isOpen = false,
) {
  if (now[id] === before[id] && !isOpen) return stored[id]
  if (id === 'photoAssessmentSection') return now[id] === before[id] ? stored[id] : now[id]
  const section: Section = stored[id]
  const questions = keepEdits<Question>(
    section.questions,
    before[id]?.questions ?? [],
    now[id].questions,
    isOpen,
    id === 'focusAreasSection',
  )
  // The very same record says that there is nothing to send.
  const isStored =
    questions.length === section.questions.length &&
    questions.every((question, index) => question === section.questions[index])
  return isStored ? section : { ...section, questions }
}

export const pick = (ids: readonly StoredSectionId[], from: Partial<Sections>): Partial<Sections> =>
  Object.fromEntries(ids.map(id => [id, from[id]]))

/** What the service holds takes the place of what is here. */
function takeStored(now: SkinConsultation, saved: SavedConsultation = {}): Step {
  const { consultationProgress = 0, ...sections } = saved
  const stored = { ...noSections(), ...sections }
  const merged = sectionIds.map(id => [
    id,
    merge(id, stored, now.stored, now, id === now.activeSection),
  ])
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

const asText = (sections: Sections) => JSON.stringify(sectionIds.map(id => sections[id]))

/** What comes of the service's answer about a person; nothing where they have no profile yet. */
export function afterReading(now: SkinConsultation, saved?: SavedConsultation): Step {
  const next = {
    ...now,
    ...(now.hasAnnonymousData && !saved?.consultationProgress
      ? claimAnswers(now, saved)
      : takeStored(now, saved)),
  }
  // Products that were chosen by the same answers are still the right ones.
  const isSame = now.isSynced && asText(next) === asText(now)
  const recommendations = isSame ? now.recommendations : {}
  return { ...next, recommendations, isSynced: true }
}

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
