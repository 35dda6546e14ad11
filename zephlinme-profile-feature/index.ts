export { CircularProgress } from '@qv/common-consultation/CircularProgress'
export { HttpService } from '@qv/services/consultations/HttpService'
export { SkinConsultationNavigator as SkinConsultationStack } from './entry/SkinConsultationNavigator'
export { useSkinConsultation } from './store/useSkinConsultation'
