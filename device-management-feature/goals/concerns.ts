/*
 * Ties each wish of a goal to an event name, in one fixed order, and tells whether at least one
 * wish is chosen. The position in the list matters as much as the name, since texts are matched to
 * it by index.
 */
import type { ConcernSet } from './WeeklyGoal'

/** In the order in which the editors write their texts, each with its event */
export const concerns: [name: keyof ConcernSet, event: string][] = [
  ['restoreConcern1', 'DM_Goal_Restore_Benefit_1_Selected'],
  ['restoreConcern2', 'DM_Goal_Restore_Benefit_2_Selected'],
  ['restoreConcern3', 'DM_Goal_Restore_Benefit_3_Selected'],
  ['revitilizeConcern1', 'DM_Goal_Revitalize_Benefit_1_Selected'],
  ['revitilizeConcern2', 'DM_Goal_Revitalize_Benefit_2_Selected'],
  ['revitilizeConcern3', 'DM_Goal_Revitalize_Benefit_3_Selected'],
  ['recoveryConcern1', 'DM_Goal_Recovery_Benefit_1_Selected'],
  ['recoveryConcern2', 'DM_Goal_Recovery_Benefit_2_Selected'],
  ['recoveryConcern3', 'DM_Goal_Recovery_Benefit_3_Selected'],
]

export const hasConcerns = (chosen: ConcernSet) => concerns.some(([name]) => chosen[name])
