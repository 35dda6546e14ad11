import { useEffect } from 'react'
import { describeError } from '../logging/describeError'
import { firstPage } from './firstPage'

/**
 * Runs something as long as the component is there, with code that loads behind the first page:
 *
 *   const load = async () => (await import('./followCart')).followCart
 *   useBehindFirstPage(load) // `followCart` begins, and gives the function that ends it
 */
export function useBehindFirstPage(load: () => Promise<() => () => void>) {
  useEffect(() => {
    let isGone = false
    let end = () => {}
    const begin = async () => {
      await firstPage
      const start = await load()
      if (!isGone) end = start()
    }
    begin().catch((error: unknown) =>
      console.error('Code behind the first page did not load', describeError(error)),
    )
    return () => {
      isGone = true
      end()
    }
  }, [load])
}
