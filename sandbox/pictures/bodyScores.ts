export const bodyScores = {}
