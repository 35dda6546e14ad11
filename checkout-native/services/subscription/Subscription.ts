import { isRecord } from '@qv/services/isRecord'
import { Order } from '../order/Order'
import type { OrderLineItem, OrderRecord } from '../order/orderFields'
import type { SalesOrderResponse } from '../order/salesOrder'

const scanCardKeys = {
  scanNumber: 'ScanNumber',
  zrmNumber: 'ZRMNumber',
  label: 'Label',
  active: 'Active',
  action: 'Action',
} as const

type ScanCardField = keyof typeof scanCardKeys

/** A scan card of a recurring order, made of a record of the service or of the app */
export class ScanCard {
  readonly scanNumber?: string
  readonly zrmNumber?: string
  readonly label?: string
  readonly active?: string | boolean
  readonly action?: string

  constructor(record: object) {
    const from = record as Record<string, unknown>
    const fields = Object.entries(scanCardKeys).map(([name, key]) => [
      name,
      from[key] || from[name],
    ])
    Object.assign(this, Object.fromEntries(fields) as Record<ScanCardField, unknown>)
  }
}

const readScanCards = (cards: unknown): ScanCard[] | undefined =>
  Array.isArray(cards) ? cards.filter(isRecord).map(card => new ScanCard(card)) : undefined

/** A recurring order as its service tells it; any field but the order can be missing. */
export type SubscriptionDetail = SalesOrderResponse & {
  ShipToName?: string | null
  Editable?: boolean | null
  CreateDate?: string | number | null
  EndDate?: string | number | null
  NextDeliveryDate?: string | number | null
  LastPlacedDate?: string | number | null
  ContractLength?: string | number | null
  OrderFrequency?: string | number | null
  LastOrderStatus?: string | null
  Overridden?: boolean | null
  Held?: boolean | null
  Scan?: unknown
  MonthCount?: string | number | null
  TimeStamp?: string | number | null
}

/** An order that the service places again every month */
export class Subscription {
  readonly order: Order
  readonly shipToName
  /** The person cannot change it otherwise. */
  readonly editable
  readonly createDate
  readonly endDate
  readonly nextDeliveryDate
  readonly lastPlacedDate
  readonly contractLength
  readonly orderFrequency
  readonly lastOrderStatus
  readonly overridden
  readonly held
  readonly scanCards: ScanCard[] | undefined
  readonly monthCount
  readonly timestamp

  constructor(detail: SubscriptionDetail) {
    this.order = Order.fromSalesOrderResponse(detail) ?? new Order()
    this.shipToName = detail.ShipToName
    this.editable = detail.Editable
    this.createDate = detail.CreateDate
    this.endDate = detail.EndDate
    this.nextDeliveryDate = detail.NextDeliveryDate
    this.lastPlacedDate = detail.LastPlacedDate
    this.contractLength = detail.ContractLength
    this.orderFrequency = detail.OrderFrequency
    this.lastOrderStatus = detail.LastOrderStatus
    this.overridden = detail.Overridden
    this.held = detail.Held
    this.scanCards = readScanCards(detail.Scan)
    this.monthCount = detail.MonthCount
    this.timestamp = detail.TimeStamp
  }

  /** What comes every month, without the parts of sets */
  get recurringItems(): OrderLineItem[] {
    return this.#topLines.filter(({ oneTime }) => !oneTime)
  }

  /** What comes with the next order alone */
  get oneTimeItems(): OrderLineItem[] {
    return this.#topLines.filter(({ oneTime }) => oneTime)
  }

  get #topLines() {
    return (this.order.lineItems ?? []).filter(({ parentId }) => parentId === 0)
  }
}

type RequestRecord = {
  order: OrderRecord
  deliveryDate?: string
  orderFrequency?: number
  contractLength?: string | number
  timeStamp?: string | number
  scanCards?: object[]
}

/** A change of a recurring order. Its order has the `orderId` and the changed lines alone. */
export class SubscriptionRequest {
  readonly order: Order
  readonly deliveryDate?: string
  readonly orderFrequency?: number
  readonly contractLength?: string | number
  readonly timestamp?: string | number
  readonly scanCards?: ScanCard[]

  constructor(record: RequestRecord) {
    this.order = new Order(record.order)
    this.deliveryDate = record.deliveryDate
    this.orderFrequency = record.orderFrequency
    this.contractLength = record.contractLength
    this.timestamp = record.timeStamp
    this.scanCards = readScanCards(record.scanCards)
  }
}
