const firstPauseMs = 5000
const longestPauseMs = 300_000

/** Tries something again after a while, and then after pauses that double, until it `end`s. */
export function createRetry(tryAgain: () => void) {
  let tries = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  return {
    isFirst: () => tries === 0,
    wait() {
      clearTimeout(timer)
      timer = setTimeout(
        () => {
          tries += 1
          tryAgain()
        },
        Math.min(firstPauseMs * 2 ** tries, longestPauseMs),
      )
    },
    end() {
      clearTimeout(timer)
      tries = 0
    },
  }
}
