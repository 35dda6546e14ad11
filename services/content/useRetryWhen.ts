import { useEffect, useEffectEvent } from 'react'
import type { PageState } from './PageState'

/** Asks once more for what has failed, each time that `isWanted` becomes true. */
export function useRetryWhen(isWanted: boolean, answer: PageState<unknown>) {
  const retry = useEffectEvent(() => {
    if (answer.status === 'failed') answer.refresh()
  })
  useEffect(() => {
    if (isWanted) retry()
  }, [isWanted])
}
