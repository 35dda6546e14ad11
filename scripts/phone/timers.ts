/** The app's timers, which go with it. What fails in one of them ends the app, as on a phone. */
export function createTimers(fail: (error: unknown) => void) {
  const running = new Set<NodeJS.Timeout>()

  const keep =
    (set: typeof setTimeout | typeof setInterval) =>
    (work: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) => {
      const timer = set(() => {
        if (set === setTimeout) running.delete(timer)
        try {
          work(...args)
        } catch (error) {
          fail(error)
        }
      }, ms)
      running.add(timer)
      return timer
    }
  return {
    wait: keep(setTimeout),
    repeat: keep(setInterval),
    end() {
      for (const timer of running) clearTimeout(timer)
    },
  }
}
