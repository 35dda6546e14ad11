export const bodyGoals = {}
