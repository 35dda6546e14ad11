import { format, stripVTControlCharacters } from 'node:util'

const shownLetters = 240

/** How many lines of each kind are shown: what the app does all the time must not hide a refusal. */
const shownLines = { chatter: 5, trouble: 15 }
const kindOf = (source: string) =>
  ['debug', 'log', 'info'].includes(source) ? 'chatter' : 'trouble'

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
  const text = stripVTControlCharacters(format(...values.map(asText)))
    .replace(/^\d\d:\d\d:\d\d [A-Z]+ /, '')
    .replace(/\s+/g, ' ')
  const end = text.length > shownLetters ? '...' : ''
  return `${source.padEnd(7)} ${text.slice(0, shownLetters)}${end}`
}

type Entry = { source: string; values: unknown[] }

/** What is said again and again takes one line. */
const isSame = (one: Entry, other: Entry) =>
  one.source === other.source &&
  one.values.length === other.values.length &&
  one.values.every((value, place) => value === other.values[place])

/** What the app and the sandbox say while a test runs; only one that fails puts it into words. */
export function createTestLog() {
  let entries: Entry[] = []
  return {
    note(source: string, ...values: unknown[]) {
      const latest = { source, values }
      entries = [...entries.filter(entry => !isSame(entry, latest)), latest]
      const kind = kindOf(source)
      const alike = entries.filter(entry => kindOf(entry.source) === kind)
      if (alike.length > shownLines[kind]) entries = entries.filter(entry => entry !== alike[0])
    },
    forget() {
      entries = []
    },
    latest(): string | undefined {
      if (entries.length === 0) return undefined
      const lines = entries.map(({ source, values }) => asLine(source, values))
      return `Logged meanwhile, the latest last:\n${lines.join('\n')}`
    },
  }
}
