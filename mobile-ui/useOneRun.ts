import { useInHand } from '@qv/services/inHand'
import { useRef, useState } from 'react'

/** For what must not happen twice at once: a second press comes before the screen is drawn as busy. */
export function useOneRun() {
  const running = useRef<object>(undefined)
  const [isBusy, setIsBusy] = useState(false)
  useInHand(isBusy)

  function end() {
    running.current = undefined
    setIsBusy(false)
  }

  async function run(work: () => Promise<unknown>) {
    if (running.current) return
    const own = {}
    running.current = own
    setIsBusy(true)
    try {
      await work()
    } finally {
      // It may have been given up, and another have begun.
      if (running.current === own) end()
    }
  }
  /** `giveUp` lets another begin, for work that will never end. */
  return { isBusy, run, giveUp: end }
}
