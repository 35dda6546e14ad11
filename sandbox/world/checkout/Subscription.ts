import type { ScanCard } from '../carts.ts'
import { addDays, today } from '../days.ts'
import type { World } from '../world.ts'

export type SubscriptionLine = {
  lineId: number
  sku: string
  quantity: number
  /** It goes with the next order only. */
  oneTime: boolean
  custom?: unknown
}

/** An order that is placed anew every month. Its days are such as "2024-05-15". */
export type Subscription = {
  id: string
  owner: string
  country: string
  /** Of the order with which it began */
  externalId: string
  /** That order as it was sent, but for its lines and the numbers of its payment */
  order: Record<string, unknown>
  lines: SubscriptionLine[]
  createdOn: string
  nextDelivery: string
  lastPlaced: string | null
  /** How many orders have gone out */
  orders: number
  /** In months */
  frequency: number
  scanCards: ScanCard[]
}

const numbers = () => ({ next: 5_200_114 })
export const nextSubscriptionNumber = (world: World) =>
  String(world.get(numbers).next++).padStart(10, '0')

/** So many days before an order leaves, it is being packed. */
const packingDays = 3

export const isEditable = ({ nextDelivery }: Subscription) =>
  nextDelivery > addDays(today(), packingDays)

/** Lines are numbered in tens; the parts of a set are counted between them. */
export const numberLines = <Line extends object>(lines: Line[], from = 0) =>
  lines.map((line, index) => ({ ...line, lineId: from + (index + 1) * 10 }))
