export { askService, type ServiceOutcome } from './service/askService'
export type {
  ConsultationServiceError,
  ServiceErrorRecord,
} from './service/ConsultationServiceError'
export { Service } from './service/Service'
