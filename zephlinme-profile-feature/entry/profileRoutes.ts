import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { ConsultationSection, OpenQuestionnaireId } from './ConsultationSection'

type SectionName =
  | 'You'
  | 'Photo Assessment'
  | 'Lifestyle'
  | 'Your Skin'
  | 'Your Focus Areas'
  | 'Your Recommendations'

type Route = `${OpenQuestionnaireId}${'-onboarding-screen' | '-landing-screen' | SectionName}`

/** The pages of a consultation. Each section of questions has a stack of its own in its page. */
export type ProfileRoutes = { [Name in Route]: undefined }

export type ProfileNavigation = NativeStackNavigationProp<ProfileRoutes>

export const onboardingRoute = (id: OpenQuestionnaireId) => `${id}-onboarding-screen` as const
export const landingRoute = (id: OpenQuestionnaireId) => `${id}-landing-screen` as const
export const sectionRoute = (
  id: OpenQuestionnaireId,
  { name }: Pick<ConsultationSection, 'name'>,
) => `${id}${name as SectionName}` as const
