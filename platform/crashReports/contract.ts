export type CrashReports = {
  /** Records an error that the app survived. */
  recordError(error: unknown): void
}
