/*
 * Keeps what loaders give in one map that all screens share. `loadOnce` fills it, and `useLoaded`
 * reads it while drawing, asks `loadOnce` for what is missing and draws again once it is there.
 */
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useReducer } from 'react'

const retryMs = 5000

type Load<Data> = () => Promise<Data>

/**
 * The function itself is the key, so a loader made anew at each draw would be loaded again.
 */
const loaded = new Map<Load<unknown>, unknown>()

/** Loads what only some markets need when it is first asked for. */
export async function loadOnce<Data>(load: Load<Data>): Promise<Data> {
  // A failed load stores nothing, so a later call tries again.
  if (!loaded.has(load)) loaded.set(load, await load())
  return loaded.get(load) as Data
}

/** What `load` gives, as soon as it is there */
export function useLoaded<Data>(load: Load<Data> | undefined): Data | undefined {
  const [, drawAgain] = useReducer(count => count + 1, 0)
  const data = load && (loaded.get(load) as Data | undefined)
  const isMissing = load !== undefined && data === undefined
  useEffect(() => {
    if (!isMissing) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let isThere = true
    const attempt = () =>
      loadOnce(load).then(
        () => isThere && drawAgain(),
        (error: unknown) => {
          Logger.error('A part of an address form could not be loaded', 'useLoaded', error)
          if (isThere) timer = setTimeout(attempt, retryMs)
        },
      )
    void attempt()
    return () => {
      // Keeps a load that ends after this from drawing or setting a new timer.
      isThere = false
      clearTimeout(timer)
    }
  }, [load, isMissing])
  return data
}
