/*
 * Turns the zones of one facial treatment into a score from 1 to 100 and one sentence of advice.
 * facialScore adds up time and alerts over the zones, refuses a score to treatments that are too
 * short, and otherwise subtracts points for missing time, pressure and movement. The largest of
 * these three losses picks the message, so the keys of the losses and of scoreMessages have to
 * match. It keeps no state; facialRunsOf calls it for a logged treatment when no earlier report of
 * the same run is found.
 */
import { text } from '../cms/fields.ts'

/**
 * One zone as the score needs it. facialRunsOf fills it from the device log's longer field names;
 * the score reads the duration and both alert counts but not the areas.
 */
export type ZoneRun = {
  /** A bit for each part of the face */
  areas: number
  /** Seconds */
  duration: number
  /**
   * A count, not seconds. It is added up over the zones before it is weighed, so it makes no
   * difference in which zone an alert came.
   */
  pressureAlerts: number
  movementAlerts: number
}

/** What people are told of their treatment. */
export const scoreMessages = {
  none: text({
    en: 'Finish at least half of your treatment to get a score.',
    es: 'Termina al menos la mitad del tratamiento para obtener una puntuación.',
    fr: 'Terminez au moins la moitié de votre soin pour obtenir un score.',
    de: 'Beenden Sie mindestens die Hälfte Ihrer Behandlung, um einen Score zu erhalten.',
    ja: 'スコアを出すには、トリートメントを半分以上行ってください。',
    'zh-chs': '完成至少一半护理即可获得评分。',
  }),
  perfect: text({
    en: 'Perfect! Every zone had its full time, with just the right touch.',
    es: '¡Perfecto! Cada zona ha tenido todo su tiempo, con el toque justo.',
    fr: 'Parfait\u00a0! Chaque zone a reçu tout son temps, avec le geste juste.',
    de: 'Perfekt! Jede Zone hatte ihre volle Zeit, mit genau dem richtigen Gefühl.',
    ja: '完璧です！どの部位も、ちょうどよいタッチで最後までお手入れできました。',
    'zh-chs': '完美！每个部位都得到了足够的时间，手法恰到好处。',
  }),
  time: text({
    en: 'Give every zone its full time for a higher score.',
    es: 'Dedica a cada zona todo su tiempo y tu puntuación subirá.',
    fr: 'Accordez à chaque zone tout son temps pour un meilleur score.',
    de: 'Geben Sie jeder Zone ihre volle Zeit, dann steigt Ihr Score.',
    ja: 'どの部位も最後までお手入れすると、スコアが上がります。',
    'zh-chs': '让每个部位都得到足够的时间，评分会更高。',
  }),
  pressure: text({
    en: 'Press a little more gently next time. The device does the work.',
    es: 'La próxima vez, presiona con más suavidad. El dispositivo hace el trabajo.',
    fr: 'La prochaine fois, appuyez un peu moins fort. L’appareil fait le travail.',
    de: 'Drücken Sie beim nächsten Mal etwas sanfter. Das Gerät macht die Arbeit.',
    ja: '次回はもう少しやさしく当ててみましょう。あとはデバイスにおまかせください。',
    'zh-chs': '下次请按得轻一些，交给仪器就好。',
  }),
  movement: text({
    en: 'Glide slowly and steadily next time, without stopping.',
    es: 'La próxima vez, desliza despacio y sin parar.',
    fr: 'La prochaine fois, glissez lentement et régulièrement, sans vous arrêter.',
    de: 'Gleiten Sie beim nächsten Mal langsam und gleichmäßig, ohne anzuhalten.',
    ja: '次回は止めずに、ゆっくり一定の速さで動かしてみましょう。',
    'zh-chs': '下次请缓慢平稳地移动，不要停顿。',
  }),
}

/**
 * The field is limited to the three that make sense as a total; areas is a bit field and adding it
 * up would mean nothing. No zones give 0, which facialScore then treats as too short.
 */
const sum = (zones: ZoneRun[], field: 'duration' | 'pressureAlerts' | 'movementAlerts') =>
  zones.reduce((total, zone) => total + zone[field], 0)

/** Seconds. A treatment that was stopped earlier has no score and counts for no award. */
export const shortestCounted = 15

/** How well somebody has done a treatment: up to 100, less for time that is missing and for alerts. */
export function facialScore(headId: string, programmed: number, zones: ZoneRun[]) {
  // The time comes from the zones alone, not from a total the device may report besides.
  const done = sum(zones, 'duration')
  // Extra time earns nothing: 130 of 120 seconds still count as 1. A programmed time of 0 gives 0
  // here, which leads to the return below and so keeps the later divisions from dividing by zero.
  const share = programmed > 0 ? Math.min(1, done / programmed) : 0
  // Both limits must be met, and a head must be known. Of 120 programmed seconds, 60 are just
  // enough and 59 are not; of 20 programmed seconds, 12 are more than half but still under
  // shortestCounted.
  if (!headId || done < shortestCounted || share < 0.5)
    return { hasScore: false, score: 0, message: scoreMessages.none }
  // Points lost for each reason. Alerts are weighed against the programmed time, so the same
  // number costs less in a longer treatment: two alerts in 120 seconds cost 2 / 120 × 150 = 2.5
  // points, in 60 seconds 5. Stopping at 90 of 120 seconds costs 25.
  const lost = {
    time: (1 - share) * 100,
    pressure: (sum(zones, 'pressureAlerts') / programmed) * 150,
    movement: (sum(zones, 'movementAlerts') / programmed) * 150,
  }
  // With 25 points lost for time and 2.5 for pressure, 72.5 rounds to 73. Many alerts can push the
  // sum below zero, so 1 is the lowest score; 0 stays reserved for treatments without one.
  const score = Math.max(1, Math.round(100 - lost.time - lost.pressure - lost.movement))
  // Compared after rounding, so a very small loss still counts as perfect: one alert in 600
  // seconds costs 0.25, and 99.75 becomes 100.
  if (score === 100) return { hasScore: true, score, message: scoreMessages.perfect }
  const reasons = Object.keys(lost) as (keyof typeof lost)[]
  // Largest loss first. The sort is stable, so equal losses keep the order in which they are
  // written above: time, then pressure, then movement. The default only satisfies the type, since
  // there are always three reasons.
  const [worst = 'time'] = reasons.sort((one, other) => lost[other] - lost[one])
  return { hasScore: true, score, message: scoreMessages[worst] }
}
