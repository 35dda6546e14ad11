const names = [
  'SUMMARY',
  'AWARD_SUMMARY',
  'ACTIVE_CHALLENGE_MANAGEMENT',
  'AWARD_GROUP',
  'AWARD_DETAILS',
  'DAY_OVERVIEW',
  'TREATMENT_SUMMARY',
  'ROUTINE_SUMMARY',
  'OFFLINE_SESSIONS_SUMMARY',
  'ACTIVE_CHALLENGE_EDIT',
  'ACHIEVEMENTS_STACK',
  'AWARD_STACK',
  'ACTIVE_CHALLENGE_STACK',
] as const

/** The routes of the achievements. Each is registered under the text of its name. */
export const achievementsScreenNames = Object.fromEntries(names.map(name => [name, name])) as {
  [Name in (typeof names)[number]]: Name
}
