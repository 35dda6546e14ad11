import { storage } from '../storage'
import type { TextStore } from '../storage/contract'
import { type SecureStorage, secureKeys } from './contract'

/** Lies in ordinary storage from the first start on, so without it the app has just been installed. */
export const firstStartKey = 'peltoGlobalVariables'

/** Kept, since the phone's browser may still let the former owner in without asking who it is. */
const kept = 'identityAskAgain'

async function isNewInstall() {
  try {
    return (await storage.getItem(firstStartKey)) === null
  } catch {
    // No answer is no reason to sign anybody out.
    return false
  }
}

/**
 * An iPhone keeps an app's secrets when the app is deleted, but not that a face was asked for before
 * they were used. So a new install begins without them.
 */
export function forThisInstall(store: TextStore): SecureStorage {
  let emptied: Promise<void> | undefined

  async function emptyIfNew() {
    if (!(await isNewInstall())) return
    const former = secureKeys.filter(key => key !== kept)
    await Promise.all(former.map(key => store.removeItem(key)))
  }

  function ready() {
    emptied ??= emptyIfNew().catch(error => {
      // The next one who asks tries again: nobody reads what should be gone.
      emptied = undefined
      throw error
    })
    return emptied
  }

  return {
    ready,
    getItem: key => ready().then(() => store.getItem(key)),
    setItem: (key, value) => ready().then(() => store.setItem(key, value)),
    removeItem: key => ready().then(() => store.removeItem(key)),
  }
}
