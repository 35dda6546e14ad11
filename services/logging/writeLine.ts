/**
 * Prints one console line with time, level and colour, after the code that logs has moved on.
 */
export type Level = 'debug' | 'info' | 'warn' | 'error'

const colours: Record<Level, string> = {
  debug: '',
  info: '\u001b[36m',
  warn: '\u001b[33m',
  error: '\u001b[31m',
}

/** Writes a console line after the caller has gone on. */
export function writeLine(level: Level, message: string, ...values: unknown[]) {
  // Taken before queueing, so it tells when the call was made.
  const time = new Date().toTimeString().slice(0, 8)
  const line = `${time} ${level.toUpperCase()} ${message}`
  const colour = colours[level]
  queueMicrotask(() => console[level](colour ? `${colour}${line}\u001b[0m` : line, ...values))
}
