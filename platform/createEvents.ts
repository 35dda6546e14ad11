import type { Removable } from './removable'

export type Events<T> = { emit(event: T): void; on(listener: (event: T) => void): Removable }

export function createEvents<T>(): Events<T> {
  const listeners = new Set<(event: T) => void>()
  return {
    emit: event => {
      for (const listener of [...listeners]) listener(event)
    },
    on: listener => {
      // An entry of its own for each call, so that a listener added twice hears twice.
      const entry = (event: T) => listener(event)
      listeners.add(entry)
      return { remove: () => void listeners.delete(entry) }
    },
  }
}
