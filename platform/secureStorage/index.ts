import { storage } from '../storage'
import type { TextStore } from '../storage/contract'

/** A browser has no better place for secrets than its storage. */
export const secureStorage: TextStore = {
  getItem: key => storage.getItem(`secure:${key}`),
  setItem: (key, value) => storage.setItem(`secure:${key}`, value),
  removeItem: key => storage.removeItem(`secure:${key}`),
}
