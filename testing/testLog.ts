import { stripVTControlCharacters } from 'node:util'

const shownLines = 20
const shownLetters = 240

/** An error tells its message alone: the stack of a logged one would push the other lines away. */
const withoutStack = (key: string, value: unknown) => {
  if (key === 'stack') return undefined
  const { name, message } = (value ?? {}) as { name?: unknown; message?: unknown }
  return typeof message === 'string' && name ? `${name}: ${message}` : value
}

function asText(value: unknown): string {
  if (typeof value === 'string') return value
  try {
    return JSON.stringify(value, withoutStack) ?? String(value)
  } catch {
    return String(value)
  }
}

function asLine(source: string, values: unknown[]): string {
  const text = stripVTControlCharacters(values.map(asText).join(' '))
    .replace(/^\d\d:\d\d:\d\d [A-Z]+ /, '')
    .replace(/\s+/g, ' ')
  const end = text.length > shownLetters ? '...' : ''
  return `${source.padEnd(7)} ${text.slice(0, shownLetters)}${end}`
}

/** What the app and the sandbox say while a test runs; only one that fails puts it into words. */
export function createTestLog() {
  let entries: { source: string; values: unknown[] }[] = []
  return {
    note(source: string, ...values: unknown[]) {
      entries.push({ source, values })
      if (entries.length > 2 * shownLines) entries = entries.slice(-shownLines)
    },
    forget() {
      entries = []
    },
    latest(): string | undefined {
      if (entries.length === 0) return undefined
      const lines = entries.slice(-shownLines).map(({ source, values }) => asLine(source, values))
      return `Logged meanwhile, the latest last:\n${lines.join('\n')}`
    },
  }
}
