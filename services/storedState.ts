import { storage } from '@qv/platform/storage'
import { createJSONStorage, type StateStorage } from 'zustand/middleware'
import { describeError } from './logging/describeError'

const lastWrites = new Map<string, Promise<void>>()

/**
 * Rejects if what was last written under a key has not reached the phone's storage. What follows
 * meanwhile holds it as well.
 */
export async function lastWrite(key: string): Promise<void> {
  const write = lastWrites.get(key)
  try {
    await write
  } catch (error) {
    if (lastWrites.get(key) === write) throw error
    await lastWrite(key)
  }
}

/** The phone's storage for zustand's `persist`, which leaves a failed write, as on a full phone, to us. */
export const stateStorage = {
  getItem: key => storage.getItem(key),
  removeItem: key => storage.removeItem(key),
  setItem(key, text) {
    const write = storage.setItem(key, text)
    lastWrites.set(key, write)
    return write.catch((error: unknown) =>
      console.warn(`"${key}" was not stored`, describeError(error)),
    )
  },
} satisfies StateStorage

/** Where `persist` keeps a store as it does by itself, with a version beside the record. */
export const storedState = <State>() => createJSONStorage<State>(() => stateStorage)
