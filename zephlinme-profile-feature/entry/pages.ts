import { lazyPage } from './lazyPage'
import type {
  LandingProps,
  OnboardingProps,
  QuestionsProps,
  RecommendationProps,
} from './pageProps'

/**
 * The pages of the consultation. Each loads when it is first opened:
 * `lazyPage<LandingProps>(async () => (await import('../landing/SectionLanding')).SectionLanding)`
 */
export const pages = {
  onboarding: lazyPage<OnboardingProps>(
    async () => (await import('../onboarding/OnboardingScreen')).OnboardingScreen,
  ),
  landing: lazyPage<LandingProps>(
    async () => (await import('../landing/SectionLanding')).SectionLanding,
  ),
  questions: lazyPage<QuestionsProps>(
    async () => (await import('../questions/ZephlinMeQuestionsRoot')).ZephlinMeQuestionsRoot,
  ),
  recommendations: lazyPage<RecommendationProps>(
    async () =>
      (await import('../recommendations/ConsultationRecommendation')).ConsultationRecommendation,
  ),
}
