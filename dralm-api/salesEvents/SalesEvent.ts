/** A sale of limited time. It runs from its start to its end, both included. */
export type SalesEvent = {
  /** Under this name a product's `pricingJson` has the prices of the sale. */
  eventName: string
  /** Milliseconds since 1970 */
  startTime: number
  endTime: number
  /** Country codes */
  markets: string[]
}
