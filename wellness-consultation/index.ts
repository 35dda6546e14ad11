export { useWellnessConsultation } from './state/useWellnessConsultation'
export { WellnessConsultationProvider } from './state/WellnessConsultationProvider'
export { ClearWellnessData } from './state/wellnessState'
