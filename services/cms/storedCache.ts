import {
  type FieldFunctionOptions,
  InMemoryCache,
  type NormalizedCacheObject,
  type StoreObject,
} from '@apollo/client'
import { storage } from '@qv/platform/storage'
import { describeError } from '../logging/describeError'

/** Android's storage cannot read back much longer texts. */
const longest = 1_000_000
const writeDelay = 1000

/** Entry by entry and field by field; what was read since then is newer than what was stored. */
function merge(stored: NormalizedCacheObject, current: NormalizedCacheObject) {
  const merged = { ...stored }
  for (const [id, fields] of Object.entries(current)) merged[id] = { ...stored[id], ...fields }
  return merged
}

/** Two questions to the same collection may each want other fields of its one entry. */
const mergeItems = (
  existing: readonly StoreObject[] | undefined,
  incoming: readonly StoreObject[],
  { mergeObjects }: FieldFunctionOptions,
) => {
  const [known] = existing ?? []
  const [entry] = incoming
  const isSame = known && entry && existing?.length === 1 && incoming.length === 1
  return isSame ? [mergeObjects(known, entry)] : incoming
}

/**
 * A cache that outlives the run. It can be used at once: what was stored joins it in the
 * background, unless the cache has been emptied in the meantime.
 */
export class StoredCache extends InMemoryCache {
  readonly #key: string
  #emptied = false
  #pendingWrite: ReturnType<typeof setTimeout> | undefined

  constructor(key: string) {
    super({
      possibleTypes: { Anything: ['.+'] },
      typePolicies: { Anything: { merge: true, fields: { items: { merge: mergeItems } } } },
    })
    this.#key = key
    void this.#takeBack()
  }

  override write(...parameters: Parameters<InMemoryCache['write']>) {
    const written = super.write(...parameters)
    this.#storeSoon()
    return written
  }

  override reset(...parameters: Parameters<InMemoryCache['reset']>) {
    this.#emptied = true
    this.#storeSoon()
    return super.reset(...parameters)
  }

  async #takeBack() {
    try {
      const text = await storage.getItem(this.#key)
      if (text && !this.#emptied) this.restore(merge(JSON.parse(text), this.extract()))
    } catch (error) {
      console.warn('The stored CMS entries cannot be read', describeError(error))
    }
  }

  #storeSoon() {
    this.#pendingWrite ??= setTimeout(() => {
      this.#pendingWrite = undefined
      void this.#store()
    }, writeDelay)
  }

  async #store() {
    try {
      const text = JSON.stringify(this.extract())
      if (text.length > longest) await storage.removeItem(this.#key)
      else await storage.setItem(this.#key, text)
    } catch (error) {
      console.warn('The CMS entries were not stored', describeError(error))
    }
  }
}
