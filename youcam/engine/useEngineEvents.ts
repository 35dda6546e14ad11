/*
 * Ties a native module's subscriptions to the life of a component: each is kept in a ref, which
 * the cleanup empties when the component goes.
 */
import { useEffect, useRef } from 'react'

type Removable = { remove(): void }
type Listener = (event: unknown) => void
type Source = { addListener(name: string, listener: Listener): Removable }

/** Subscribes to what a module tells, until the component has gone. */
export function useEngineEvents(source: () => Source) {
  const subscriptions = useRef<Removable[]>([])
  useEffect(
    () => () => {
      for (const subscription of subscriptions.current) subscription.remove()
      subscriptions.current = []
    },
    [],
  )
  return async (name: string, listener: Listener) => {
    // The module is looked up here, inside the async function, so a missing one rejects this
    // promise and does not break the drawing.
    subscriptions.current = [...subscriptions.current, source().addListener(name, listener)]
  }
}
