export { WellnessConsultationNavigator as WellnessConsultationStack } from './navigation/WellnessConsultationNavigator'
export { useWellnessConsultation } from './state/useWellnessConsultation'
export { WellnessConsultationProvider } from './state/WellnessConsultationProvider'
export { ClearWellnessData } from './state/wellnessState'
