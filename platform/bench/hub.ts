import type { Removable } from '../removable'

/** What people and tests steer the phone with: `bench` in the browser's console and in tests. */
export type Bench = {
  calls(facility: string): RecordedCall[]
  [entry: string]: unknown
}
export type RecordedCall = { name: string; args: unknown[]; at: string }

declare global {
  var bench: Bench
}

// A phone's release build has neither a page nor the development mode, and so no handle.
const available = typeof document !== 'undefined' || (typeof __DEV__ !== 'undefined' && __DEV__)
const storageKey = 'bench'
const keptCalls = 1000

const records = new Map<string, RecordedCall[]>()

/** Keeps a readable record of what the app told a facility. Leave secrets out of the arguments. */
export function record(facility: string, name: string, ...args: unknown[]) {
  const calls = records.get(facility) ?? []
  records.set(facility, calls)
  calls.push({ name, args, at: new Date().toISOString() })
  if (calls.length > keptCalls) calls.shift()
}

export function createEvents<T>() {
  const listeners = new Set<(event: T) => void>()
  return {
    emit: (event: T) => {
      for (const listener of [...listeners]) listener(event)
    },
    on: (listener: (event: T) => void): Removable => {
      const entry = (event: T) => listener(event)
      listeners.add(entry)
      return { remove: () => void listeners.delete(entry) }
    },
  }
}

/** Read at once, so that a test can set the phone up before the app first runs. */
function readSettings(): Record<string, object> {
  try {
    return JSON.parse(globalThis.localStorage?.getItem(storageKey) ?? '{}')
  } catch {
    return {}
  }
}

/** A part of the phone that `bench` changes; what was set holds over a reload. */
export function benchSetting<T extends object>(name: string, defaults: T) {
  const changes = createEvents<T>()
  let value: T = { ...defaults, ...readSettings()[name] }
  return {
    get value() {
      return value
    },
    change(part: Partial<T>) {
      value = { ...value, ...part }
      const kept = { ...readSettings(), [name]: value }
      globalThis.localStorage?.setItem(storageKey, JSON.stringify(kept))
      changes.emit(value)
    },
    onChange: changes.on,
  }
}

/** Gives the handle an entry of a facility's own. */
export function extendBench(entries: Record<string, unknown>) {
  if (!available) return
  globalThis.bench ??= { calls: facility => [...(records.get(facility) ?? [])] }
  Object.assign(globalThis.bench, entries)
}

extendBench({})
