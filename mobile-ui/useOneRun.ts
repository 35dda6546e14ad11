import { useRef, useState } from 'react'

/** For what must not happen twice at once: a second press comes before the screen is drawn as busy. */
export function useOneRun() {
  const isRunning = useRef(false)
  const [isBusy, setIsBusy] = useState(false)

  async function run(work: () => Promise<unknown>) {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      await work()
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
