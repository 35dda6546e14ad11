/** What the app tells the service that grants awards. */
export const AwardInputType = {
  undefined: 0,
  /** A facial device was paired */
  pairing: 1,
  /** A preset was saved to a device */
  savePreset: 2,
  corvessaPairing: 7,
} as const
export type AwardInputType = (typeof AwardInputType)[keyof typeof AwardInputType]
