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
