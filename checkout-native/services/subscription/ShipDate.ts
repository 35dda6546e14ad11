/** A day on which a recurring order can go out, as the clock of the market shows it */
export type ShipDate = {
  /** As "2024-04-15T12:00:00-07:00"; the services expect this ending in every market. */
  formatted: string
  dayOfMonth: number
  /** 1 to 12 */
  month: number
  year: number
}

/** Takes what the UTC fields of the date say, see `marketClock.ts`. */
export const toShipDate = (date: Date): ShipDate => ({
  formatted: `${date.toISOString().slice(0, 16)}:00-07:00`,
  dayOfMonth: date.getUTCDate(),
  month: date.getUTCMonth() + 1,
  year: date.getUTCFullYear(),
})
