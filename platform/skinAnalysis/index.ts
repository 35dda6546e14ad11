import type { SkinAnalysisEngine } from './contract'
import { skinAnalysis as simulated } from './simulated'

export type * from './contract'

/** A phone's release build has nothing in it until the outside engine is linked. */
export const skinAnalysis: SkinAnalysisEngine = simulated
