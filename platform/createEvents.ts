import type { Removable } from './removable'

export type Events<T> = { emit(event: T): void; on(listener: (event: T) => void): Removable }

type Options = {
  /** The latest event that came before anybody listened is told to the first who does. */
  waits?: boolean
}

export function createEvents<T>({ waits = false }: Options = {}): Events<T> {
  const listeners = new Set<(event: T) => void>()
  let unheard: { event: T } | undefined
  return {
    emit: event => {
      if (waits && listeners.size === 0) unheard = { event }
      for (const listener of [...listeners]) listener(event)
    },
    on: listener => {
      // An entry of its own for each call, so that a listener added twice hears twice.
      const entry = (event: T) => listener(event)
      listeners.add(entry)
      const missed = unheard
      unheard = undefined
      if (missed) queueMicrotask(() => entry(missed.event))
      return { remove: () => void listeners.delete(entry) }
    },
  }
}
