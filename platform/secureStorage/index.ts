import { storage } from '../storage'
import { forThisInstall } from './forThisInstall'

export { firstStartKey } from './forThisInstall'

/** A browser has no better place for secrets than its storage. */
export const secureStorage = forThisInstall({
  getItem: key => storage.getItem(`secure:${key}`),
  setItem: (key, value) => storage.setItem(`secure:${key}`, value),
  removeItem: key => storage.removeItem(`secure:${key}`),
})
