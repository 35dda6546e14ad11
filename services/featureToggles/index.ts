export { type FeatureFlagConfig, FeatureFlagProvider, useFeatureFlags } from './FeatureFlagProvider'
export { type IFeatureFLagStoreConfig, useFeatureFlagStore } from './featureFlagStore'
