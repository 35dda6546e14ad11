import type { SkinAnalysisEngine } from './contract'

export type * from './contract'

export const skinAnalysis: SkinAnalysisEngine = {}
