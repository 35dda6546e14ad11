import { record } from '../bench/hub'
import type { CrashReports } from './contract'

export type { CrashReports } from './contract'

/** Stands in for the crash reporter's SDK, which needs its account and a native build. */
export const crashReports: CrashReports = {
  recordError(error) {
    const { name, message } = error instanceof Error ? error : { name: '', message: String(error) }
    record('crashReports', 'recordError', { name, message })
  },
}
