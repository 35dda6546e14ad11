import { describeError } from '@pelto/services/logging/describeError'
import { storage } from '@qv/platform/storage'
import { createJSONStorage } from 'zustand/middleware'

/** Where zustand's `persist` keeps a store. It leaves a failed write, as on a full phone, to us. */
export const storedState = <State>() =>
  createJSONStorage<State>(() => ({
    getItem: key => storage.getItem(key),
    removeItem: key => storage.removeItem(key),
    setItem: (key, text) =>
      storage
        .setItem(key, text)
        .catch((error: unknown) => console.warn(`"${key}" was not stored`, describeError(error))),
  }))
