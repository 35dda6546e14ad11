const names = [
  'SELFIE_SPLASH',
  'SELFIE_HOME',
  'SELFIE_PHOTO',
  'SELFIE_DETAILS',
  'SELFIE_COMPARE',
  'SELFIE_TIMELINE_COMPARE_STACK',
  'SELFIE_TIMELINE_PHOTO_STACK',
] as const

/** The routes of the selfies. Each is registered under the text of its name. */
export const selfieTimelineScreenNames = Object.fromEntries(names.map(name => [name, name])) as {
  [Name in (typeof names)[number]]: Name
}
