type Progress = { progress: number; assignedGoals: { goal: { target: number } }[] }

/** The first target that is not reached yet, or the last one. A campaign has a goal at least. */
export function getClosestTargetForSalesCampaign({ progress, assignedGoals }: Progress) {
  const next = assignedGoals.find(({ goal }) => goal.target > progress) ?? assignedGoals.at(-1)
  if (!next) throw new Error('A sales campaign without a goal has no target')
  return next.goal.target
}
