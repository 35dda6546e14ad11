export * as dateFormatter from '@qv/checkout-native/confirmation/dates'
export { CommonCircularProgress } from './CommonCircularProgress'
export { CommonDashBoard } from './dashboard/CommonDashBoard'
export { DrawerContent } from './drawer/DrawerContent'
export { CommonSubHeader } from './header/CommonSubHeader'
export { CommonTitle } from './header/CommonTitle'
export { CommonConsultationSelection } from './questions/CommonConsultationSelection'
export { CommonYouSelectionSection } from './questions/CommonYouSelectionSection'
export { Item } from './recommendations/Item'
export { MoreRecommendedProducts } from './recommendations/MoreRecommendedProducts'
export { ProductCardView } from './recommendations/ProductCardView'
export { ProductCardWide } from './recommendations/ProductCardWide'
export { RecommendedFocusProducts } from './recommendations/RecommendedFocusProducts'
export * as RecommendedProductStatus from './recommendations/RecommendedProductStatus'
export { RecommendedSkinRoutineProducts } from './recommendations/RecommendedSkinRoutineProducts'
export {
  type RecommendationSettings,
  RecommendationSettingsContext,
} from './recommendations/recommendationSettings'
export type {
  ProductContentBySku,
  RecommendationAnswer,
  SkinRecommendations,
} from './recommendations/SkinRecommendations'
export { askService, type ServiceOutcome } from './service/askService'
export type {
  ConsultationServiceError,
  ServiceErrorRecord,
} from './service/ConsultationServiceError'
export { Service } from './service/Service'
export { CommonTermsAndConditions } from './share/CommonTermsAndConditions'
export { MailShareModal } from './share/MailShareModal'
export { CommonCompletedSection } from './summary/CommonCompletedSection'
export { CommonConsultationFooter } from './summary/CommonConsultationFooter'
export { CommonProgressIndex } from './summary/CommonProgressIndex'
export { CommonSubtitle } from './summary/CommonSubtitle'
export { CommonOnBoarding } from './welcome/CommonOnBoarding'
export { CommonWelcomeUI } from './welcome/CommonWelcomeUI'
export { PromptModal } from './welcome/PromptModal'
export { WelcomeSkeleton } from './welcome/WelcomeSkeleton'
