import type { SkinRecommendations } from '@qv/common-consultation/recommendations/SkinRecommendations'
import { useSkinConsultation as useShownProgress } from '@qv/services/consultations/skinConsultation'
import { createTurns } from '@qv/services/createTurns'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import type { SectionId } from './constants'
import type { ConsultationSectionData, InnerAnswer, PhotoSectionData } from './SkinProfile'

export type Sections = {
  focusAreasSection: ConsultationSectionData
  lifestyleSection: ConsultationSectionData
  photoAssessmentSection: PhotoSectionData
  yourSkinSection: ConsultationSectionData
  youSection: ConsultationSectionData<InnerAnswer>
}
export type StoredSectionId = keyof Sections

/** What screens show */
export type ShownConsultation = Sections & {
  /** The section whose questions are open */
  activeSection: SectionId | '' | null
  /** 0 to 100 */
  consultationProgress: number
  /** Empty until they were asked for, and after each save. Each time it is a record of its own. */
  recommendations: SkinRecommendations
}

/** Whose answers these are. Whoever comes after them has a record of their own. */
export type Person = {
  /** Nothing for a visitor, whose answers go to whoever signs in next */
  sapId?: string
  /** What is sent and read goes one after another, or older answers could stay. */
  inTurn: ReturnType<typeof createTurns>
  /** On its way to the service, and in no section before it is stored */
  photo?: PhotoSectionData
  /** A visitor's sign-in has ended before anybody knew whose it was: they go on with their answers. */
  isBack?: boolean
}

export type SkinConsultation = ShownConsultation & {
  /** There are answers of a visitor that the service does not have yet. */
  hasAnnonymousData: boolean
  person: Person
  /**
   * It is known what the service holds of the person. Until then nothing is saved there, or it would
   * lie over older answers that nobody has seen here.
   */
  isSynced: boolean
  /**
   * Each section as the service has it; while that is not known, as it was when the person came. The
   * very same record stands beside it until something is answered.
   */
  stored: Partial<Sections>
}

/** In the order in which a visitor's answers are sent */
export const sectionIds = [
  'youSection',
  'yourSkinSection',
  'lifestyleSection',
  'focusAreasSection',
  'photoAssessmentSection',
] as const satisfies StoredSectionId[]

const noAnswers = () => ({ percentageProgress: 0, questions: [] })

export const noSections = (): Sections => ({
  focusAreasSection: noAnswers(),
  lifestyleSection: noAnswers(),
  photoAssessmentSection: { percentageProgress: 0, assessment: {} },
  yourSkinSection: noAnswers(),
  youSection: noAnswers(),
})

/** All but the section that is open */
export function emptyConsultation() {
  const stored = noSections()
  return {
    ...stored,
    stored,
    consultationProgress: 0,
    recommendations: {},
    hasAnnonymousData: false,
    isSynced: false,
  }
}

export const createPerson = (sapId?: string): Person => ({ sapId, inTurn: createTurns() })

/** Only `skinConsultationActions` write to it. */
export const useSkinConsultationStore = create<SkinConsultation>(() => ({
  ...emptyConsultation(),
  activeSection: '',
  person: createPerson(),
}))

const { getState, setState, subscribe } = useSkinConsultationStore

export const isAnswered = (section?: Sections[StoredSectionId]): boolean =>
  section !== undefined &&
  ('questions' in section ? section.questions.length > 0 : section.percentageProgress > 0)

/** Nothing of the former person is left for the next one. */
export function changePerson(sapId?: string) {
  setState({ ...emptyConsultation(), person: createPerson(sapId) })
  useShownProgress.setState({ consultationProgress: 0 })
}

/** From here on a visitor's answers belong to whoever has signed in, and go with them. */
export const claimFor = (sapId: string) =>
  setState(now => ({
    person: createPerson(sapId),
    // The answers of an open section are not saved yet, but theirs all the same.
    hasAnnonymousData:
      now.hasAnnonymousData ||
      sectionIds.some(id => id === now.activeSection && isAnswered(now[id])),
    stored: Object.fromEntries(sectionIds.map(id => [id, now[id]])),
  }))

useAuthStore.subscribe(({ user }) => {
  const sapId = user?.user_profile?.sapId
  if (sapId && !getState().person.sapId) claimFor(sapId)
})

// Each sign-in begins with this, too. A visitor's answers must be there when it has ended.
forgetWithPerson(() => {
  if (getState().person.sapId) changePerson()
})

// My Profile and Home show how far the person has come, and read no more than that.
subscribe(({ isSynced, consultationProgress }) => {
  if (isSynced && consultationProgress !== useShownProgress.getState().consultationProgress)
    useShownProgress.setState({ consultationProgress })
})
