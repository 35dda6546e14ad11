import { text } from '../cms/fields.ts'

export type ZoneRun = {
  /** A bit for each part of the face */
  areas: number
  /** Seconds */
  duration: number
  pressureAlerts: number
  movementAlerts: number
}

const messages = {
  none: text({
    en: 'Finish at least half of your treatment to get a score.',
    de: 'Beenden Sie mindestens die Hälfte Ihrer Behandlung, um eine Bewertung zu erhalten.',
  }),
  perfect: text({
    en: 'Perfect! Every zone had its full time, with just the right touch.',
    de: 'Perfekt! Jede Zone hatte ihre volle Zeit, mit genau dem richtigen Gefühl.',
  }),
  time: text({
    en: 'Give every zone its full time for a higher score.',
    de: 'Geben Sie jeder Zone ihre volle Zeit, dann steigt Ihre Bewertung.',
  }),
  pressure: text({
    en: 'Press a little more gently next time. The device does the work.',
    de: 'Drücken Sie beim nächsten Mal etwas sanfter. Das Gerät macht die Arbeit.',
  }),
  movement: text({
    en: 'Glide slowly and steadily next time, without stopping.',
    de: 'Gleiten Sie beim nächsten Mal langsam und gleichmäßig, ohne anzuhalten.',
  }),
}

const sum = (zones: ZoneRun[], field: 'duration' | 'pressureAlerts' | 'movementAlerts') =>
  zones.reduce((total, zone) => total + zone[field], 0)

/** How well somebody has done a treatment: up to 100, less for time that is missing and for alerts. */
export function facialScore(headId: string, programmed: number, zones: ZoneRun[]) {
  const share = programmed > 0 ? Math.min(1, sum(zones, 'duration') / programmed) : 0
  if (!headId || share < 0.5) return { hasScore: false, score: 0, message: messages.none }
  const lost = {
    time: (1 - share) * 100,
    pressure: (sum(zones, 'pressureAlerts') / programmed) * 150,
    movement: (sum(zones, 'movementAlerts') / programmed) * 150,
  }
  const score = Math.max(1, Math.round(100 - lost.time - lost.pressure - lost.movement))
  if (score === 100) return { hasScore: true, score, message: messages.perfect }
  const reasons = Object.keys(lost) as (keyof typeof lost)[]
  const [worst = 'time'] = reasons.sort((one, other) => lost[other] - lost[one])
  return { hasScore: true, score, message: messages[worst] }
}
