export { SkinConsultationNavigator as SkinConsultationStack } from './navigation/SkinConsultationNavigator'
export { SkinFeatureProvider } from './state/SkinFeatureProvider'
export { ClearSkinData } from './state/skinState'
export { useSkinFeature } from './state/useSkinFeature'
