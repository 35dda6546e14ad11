import type { SkinAnalysisEngine } from './contract'

export type * from './contract'

type Simulation = typeof import('./simulated')

/**
 * The outside engine's modules and views go here, under their names. Until then a phone has the
 * simulation in development only: the build leaves this `require` out of a release.
 */
export const skinAnalysis: SkinAnalysisEngine = __DEV__
  ? (require('./simulated') as Simulation).skinAnalysis
  : {}
