/** What the skin lets through from a second of the session on, until the next reading. */
export type SerumReading = { from: number; microampere: number; RSET?: number }

export type LiveSample = {
  microampere: number
  RSET: number
  mgX: number
  mgY: number
  mgZ: number
}

export const sampleFrequencyHz = 26

const polaritySeconds = 10

/** Ready scripts, each showing another course of the serum meter. */
export const serumScripts = {
  steady: [{ from: 0, microampere: 420 }],
  /** Too little current for a baseline at first; a later one is learnt. */
  baselineFailed: [
    { from: 0, microampere: 300 },
    { from: 40, microampere: 410 },
  ],
  /** Serum runs low, is renewed, and runs low again. */
  lowSerum: [
    { from: 0, microampere: 420 },
    { from: 35, microampere: 290 },
    { from: 45, microampere: 420 },
    { from: 55, microampere: 290 },
    { from: 65, microampere: 420 },
  ],
} satisfies Record<string, SerumReading[]>

/** The sample with this number (from 0) of a session: a hand that moves in circles. */
export function liveSample(script: SerumReading[], number: number): LiveSample {
  const second = number / sampleFrequencyHz
  const reading = script.findLast(it => it.from <= second)
  const polarity = Math.floor(second / polaritySeconds) % 2 ? -1 : 1
  const wave = Math.sin(number / 5)
  return {
    microampere: polarity * Math.round((reading?.microampere ?? 0) + 6 * wave),
    // The contact is made anew at the session's first sample.
    RSET: number === 0 ? 126 : (reading?.RSET ?? 20),
    mgX: Math.round(30 * wave),
    mgY: Math.round(30 * Math.cos(number / 5)),
    mgZ: Math.round(62 + 6 * Math.sin(number / 11)),
  }
}
