import type { RunZone } from './treatmentLog'

type Progress = { progress: number }

/** The ring of a zone, which moves on between the device's reports. */
export function createZoneProgress(
  get: () => Progress,
  set: (changes: Progress) => void,
  tickMs: number,
) {
  let step = 0
  let ticking: ReturnType<typeof setInterval> | undefined

  return {
    move() {
      ticking ??= setInterval(() => set({ progress: Math.min(get().progress + step, 100) }), tickMs)
    },
    hold() {
      clearInterval(ticking)
      ticking = undefined
    },
    /** Sets the speed at which the ring is full when the zone's time is up. */
    pace(zone: RunZone | undefined, elapsed: number) {
      const rest = zone ? zone.duration - elapsed : 0
      if (rest > 0) step = (100 - get().progress) / rest / (1000 / tickMs)
    },
  }
}
