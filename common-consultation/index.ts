export { CommonCircularProgress } from './CommonCircularProgress'
export { CommonDashBoard } from './dashboard/CommonDashBoard'
export { CommonSubHeader } from './header/CommonSubHeader'
export { CommonTitle } from './header/CommonTitle'
export { CommonConsultationSelection } from './questions/CommonConsultationSelection'
export { CommonYouSelectionSection } from './questions/CommonYouSelectionSection'
export { askService, type ServiceOutcome } from './service/askService'
export type {
  ConsultationServiceError,
  ServiceErrorRecord,
} from './service/ConsultationServiceError'
export { Service } from './service/Service'
export { CommonCompletedSection } from './summary/CommonCompletedSection'
export { CommonConsultationFooter } from './summary/CommonConsultationFooter'
export { CommonProgressIndex } from './summary/CommonProgressIndex'
export { CommonSubtitle } from './summary/CommonSubtitle'
