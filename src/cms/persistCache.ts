import type { InMemoryCache, NormalizedCacheObject } from '@apollo/client'
import { describeError } from '@pelto/logging/describeError'
import { storage } from '@qv/platform/storage'

const settleMs = 1000

/** Keeps a copy of a cache in storage, and brings the last copy back without holding anybody up. */
export function persistCache(cache: InMemoryCache, key: string) {
  let emptied = false
  let timer: ReturnType<typeof setTimeout> | undefined
  const report = (error: unknown) =>
    console.warn(`The stored copy "${key}" is out of step`, describeError(error))

  const restore = async () => {
    const text = await storage.getItem(key)
    // What was emptied meanwhile must not come back, and newer answers win over stored ones.
    if (!text || emptied) return
    const stored = JSON.parse(text) as NormalizedCacheObject
    const held = cache.extract()
    cache.restore({
      ...stored,
      ...held,
      ROOT_QUERY: { __typename: 'Query', ...stored.ROOT_QUERY, ...held.ROOT_QUERY },
    })
  }

  return {
    restored: restore().catch(report),
    /** Writes the copy once answers have stopped coming for a moment. */
    save() {
      clearTimeout(timer)
      timer = setTimeout(() => {
        storage.setItem(key, JSON.stringify(cache.extract())).catch(report)
      }, settleMs)
    },
    async empty() {
      emptied = true
      clearTimeout(timer)
      await storage.removeItem(key).catch(report)
    },
  }
}
