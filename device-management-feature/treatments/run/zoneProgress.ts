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
    /** Shows how much of a zone has passed. */
    enter(zone: RunZone | undefined, elapsed: number) {
      set({ progress: zone?.duration ? Math.min((100 * elapsed) / zone.duration, 100) : 0 })
    },
    /** Sets the speed at which the ring is full when the zone's time is up. */
    pace(zone: RunZone | undefined, elapsed: number) {
      const rest = zone ? zone.duration - elapsed : 0
      if (rest > 0) step = (100 - get().progress) / rest / (1000 / tickMs)
    },
  }
}
