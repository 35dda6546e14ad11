import type { SectionContent } from '../content/questionnaires'
import type { SectionId } from '../store/constants'
import type { FocusArea } from '../summary/FocusArea'
import type { ConsultationRootData, ConsultationSection } from './ConsultationSection'
import type { ProfileNavigation, ProfileRoutes } from './profileRoutes'

type Opened = { navigation: ProfileNavigation }

/** The route of the section after this one; "" for the last */
type Next = { nextSection: keyof ProfileRoutes | '' }

// What each page of the consultation is given

export type OnboardingProps = Opened & Pick<ConsultationRootData, 'id' | 'title'>

export type LandingProps = Opened &
  Pick<ConsultationRootData, 'id' | 'title' | 'sections' | 'signInFunc' | 'navToSignUp'>

export type QuestionsProps = Opened &
  Next &
  Pick<ConsultationRootData, 'sections' | 'profileName' | 'sapId'> & {
    questionnaireId: ConsultationRootData['id']
    section: ConsultationSection
  }

export type RecommendationProps = Opened &
  Pick<ConsultationRootData, 'id' | 'title' | 'profileName'>

// And those within a section

export type PhotoProps = Pick<ConsultationRootData, 'sapId'> & {
  photoAssessmentData: SectionContent | undefined
}

export type SummaryProps = Next &
  Pick<QuestionsProps, 'questionnaireId' | 'sections' | 'sapId'> & { currentSectionId: SectionId }

export type FocusAreasProps = Next &
  Pick<QuestionsProps, 'questionnaireId' | 'sapId'> & {
    sectionId: SectionId
    /** Its key, which is its route's name too */
    firstQuestion: string | undefined
  }

/** It takes these from its route. */
export type FocusAreaDetailParams = {
  area: FocusArea
  /** The keys of what the answers and the photo speak for */
  defaultConcerns: readonly string[]
  /** Says so of the area, if it is one of them. */
  indicatorText: string | undefined
}

export type ExtendedResultProps = Pick<QuestionsProps, 'questionnaireId' | 'profileName'> & {
  data: SectionContent | undefined
}
