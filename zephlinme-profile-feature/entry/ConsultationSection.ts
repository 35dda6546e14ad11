import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import type { ComponentType } from 'react'
import type { SectionQuery } from '../content/questionnaires'
import type { QuestionnaireId, SectionId } from '../store/constants'

/** One of the parts that the consultation leads through */
export type ConsultationSection = {
  id: SectionId
  /** The last part of its route's name, and of test identifiers */
  name: string
  /** What people call it */
  title: string
  icon: ComponentType<VectorIconProps>
  /** In minutes */
  duration?: number
  /** It counts in the progress of the whole. */
  affectsProgress: boolean
  showChevron?: boolean
  /** It asks questions, on a modal of its own. */
  isQuestionnaire: boolean
  /** It can end on a result of its own, for who has answered the questions of an option. */
  haveExtendedResultScreen?: boolean
  /** What the editors write for it */
  query?: SectionQuery
}

/** What the entry knows for all screens of a consultation */
export type ConsultationRootData = {
  id: OpenQuestionnaireId
  title: string
  sections: ConsultationSection[]
  /** What the person wants to be called; "" while nobody knows */
  profileName: string
  /** Absent for a visitor */
  sapId: string | undefined
  /** Leads to the sign-in, and keeps the consultation busy until its answers are those of the person */
  signInFunc: () => Promise<void>
  navToSignUp: () => void
}

/** The questionnaires that have pages */
export type OpenQuestionnaireId = Extract<QuestionnaireId, 'skin_consultation'>
