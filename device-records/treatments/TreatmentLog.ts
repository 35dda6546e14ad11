export type TreatmentLogZone = {
  /** The treated parts of the face, one bit for each */
  areaBitField: number
  /** Seconds run */
  duration: number
  movementAlertCount: number
  pressureAlertCount: number
  /** Seconds; absent in a zone that was never reached */
  programmedDuration?: number
}

/** One run of a facial treatment. */
export type TreatmentLog = {
  /** Of the treatment; absent where the service does not name one */
  id?: string
  name: string
  /** Milliseconds since 1970 */
  date: number
  isAccent: boolean
  /** Seconds */
  programmedDuration: number
  zones: TreatmentLogZone[]
  hasKexiScore: boolean
  kexiScore?: number
  kexiScoreMessage?: string
}
