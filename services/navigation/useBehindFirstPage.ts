import { useEffect } from 'react'
import { Logger } from '../logging/Logger'
import { firstPage, pastFirstRun } from './firstPage'

/**
 * Runs something as long as the component is there, with code that loads behind the first page. On
 * somebody's very first start it begins once they have chosen a market and seen the introduction:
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
      await pastFirstRun
      if (!isGone) end = start()
    }
    begin().catch((error: unknown) =>
      Logger.error('Code behind the first page did not load', 'useBehindFirstPage', error),
    )
    return () => {
      isGone = true
      end()
    }
  }, [load])
}
