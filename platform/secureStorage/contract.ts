/** All that the app keeps here. What is not named would outlive the app on an iPhone. */
export const secureKeys = [
  'identityTokens',
  'identityUser',
  'identityAskAgain',
  'identityLeaving',
  'identityUnfinished',
  'EID_STORAGE_KEY',
  'EID_OWNER',
  'EID_GIVEN_AT',
  'CountryCode',
  'sessionID',
  'sessionIsPersonal',
  'waitingSessions',
  'biometricKey',
] as const
export type SecureKey = (typeof secureKeys)[number]

/** Secrets by key. Every operation may reject. */
export type SecureStorage = {
  getItem(key: SecureKey): Promise<string | null>
  setItem(key: SecureKey, value: string): Promise<void>
  removeItem(key: SecureKey): Promise<void>
  /** Resolves once nothing is left of an earlier install, which every operation waits for. */
  ready(): Promise<void>
}
