/** The devices' time: the phone's, or faster. It never goes back while something is under way. */
export function createClock(factor: () => number) {
  let real = Date.now()
  let simulated = real
  let speed = factor()

  const now = () => simulated + (Date.now() - real) * speed
  const set = (time: number) => {
    simulated = time
    real = Date.now()
    speed = factor()
  }
  return {
    now,
    set,
    /** Goes on from now with the factor that is set. */
    changeSpeed: () => set(now()),
    realMsUntil: (time: number) => Math.max(0, (time - now()) / speed),
  }
}
