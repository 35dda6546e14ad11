/** The origin of the page that the app runs in. */
export const pageOrigin = (): string | undefined =>
  globalThis.location?.origin.startsWith('http') ? globalThis.location.origin : undefined
