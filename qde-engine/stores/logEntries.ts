import { Logger } from '@qv/services/logging/Logger'

/** Writes a store's whole content, one line for each device. */
export function logEntries(store: string, entries: Map<string, object>) {
  Logger.info(`QDE Engine: ${store} --> logState() ${'!'.repeat(42)}`)
  for (const [id, entry] of entries) {
    Logger.info(`QDE Engine: ${'>'.repeat(39)} map[${id}]:`, { ...entry })
  }
}
