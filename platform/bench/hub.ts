import { createEvents } from '../createEvents'

type RecordedCall = { name: string; args: unknown[]; at: string }

declare global {
  /**
   * What people and tests steer the phone with: `bench` in the browser's console and in Jest.
   * A facility with entries of its own declares them beside their `extendBench`.
   */
  interface Bench {
    /** What the app told a facility, oldest first. */
    calls(facility: string): RecordedCall[]
    /** A new phone: nothing set, nothing recorded. */
    reset(): void
  }
  var bench: Bench
}

// A phone's release build has neither a page nor the development mode, and so no handle.
const available = typeof document !== 'undefined' || (typeof __DEV__ !== 'undefined' && __DEV__)
const storageKey = 'bench'
const keptCalls = 1000

const records = new Map<string, RecordedCall[]>()
const resets: (() => void)[] = []

/** Keeps a readable record of what the app told a facility. Leave secrets out of the arguments. */
export function record(facility: string, name: string, ...args: unknown[]) {
  if (!available) return
  const calls = records.get(facility) ?? []
  records.set(facility, calls)
  calls.push({ name, args, at: new Date().toISOString() })
  if (calls.length > keptCalls) calls.shift()
}

/** Read at once, so that a test can set the phone up before the app first runs. */
function readSettings(): Record<string, object> {
  try {
    return JSON.parse(globalThis.localStorage?.getItem(storageKey) ?? '{}') ?? {}
  } catch {
    return {}
  }
}

/** Names what `bench.reset()` calls. */
export const onReset = (reset: () => void) => void resets.push(reset)

/** A part of the phone that `bench` changes; what was set holds over a reload. */
export function benchSetting<T extends object>(name: string, defaults: T) {
  const changes = createEvents<T>()
  let set = (readSettings()[name] ?? {}) as Partial<T>
  let value: T = { ...defaults, ...set }

  function keep(next: Partial<T>) {
    set = next
    value = { ...defaults, ...set }
    globalThis.localStorage?.setItem(storageKey, JSON.stringify({ ...readSettings(), [name]: set }))
    changes.emit(value)
  }

  resets.push(() => keep({}))
  return {
    get value() {
      return value
    },
    change: (part: Partial<T>) => keep({ ...set, ...part }),
    onChange: changes.on,
  }
}

/** Gives the handle an entry of a facility's own. */
export function extendBench(entries: Partial<Bench>) {
  if (!available) return
  globalThis.bench ??= {} as Bench
  Object.assign(globalThis.bench, entries)
}

extendBench({
  calls: facility => [...(records.get(facility) ?? [])],
  reset() {
    records.clear()
    for (const reset of resets) reset()
    globalThis.localStorage?.removeItem(storageKey)
  },
})
