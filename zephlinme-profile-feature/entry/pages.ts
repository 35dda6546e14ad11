import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import type {
  LandingProps,
  OnboardingProps,
  QuestionsProps,
  RecommendationProps,
} from './pageProps'

/** The pages of the consultation. Each loads when it is first opened. */
export const pages = {
  onboarding: lazyScreen<OnboardingProps>(
    async () => (await import('../onboarding/OnboardingScreen')).OnboardingScreen,
  ),
  landing: lazyScreen<LandingProps>(
    async () => (await import('../landing/SectionLanding')).SectionLanding,
  ),
  questions: lazyScreen<QuestionsProps>(
    async () => (await import('../questions/ZephlinMeQuestionsRoot')).ZephlinMeQuestionsRoot,
  ),
  recommendations: lazyScreen<RecommendationProps>(
    async () =>
      (await import('../recommendations/ConsultationRecommendation')).ConsultationRecommendation,
  ),
}
