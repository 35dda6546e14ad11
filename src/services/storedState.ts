import { describeError } from '@pelto/services/logging/describeError'
import { storage } from '@qv/platform/storage'
import { createJSONStorage, type StateStorage } from 'zustand/middleware'

/** The phone's storage for zustand's `persist`, which leaves a failed write, as on a full phone, to us. */
export const stateStorage = {
  getItem: key => storage.getItem(key),
  removeItem: key => storage.removeItem(key),
  setItem: (key, text) =>
    storage
      .setItem(key, text)
      .catch((error: unknown) => console.warn(`"${key}" was not stored`, describeError(error))),
} satisfies StateStorage

/** Where `persist` keeps a store as it does by itself, with a version beside the record. */
export const storedState = <State>() => createJSONStorage<State>(() => stateStorage)
