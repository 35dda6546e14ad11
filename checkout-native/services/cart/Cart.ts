import { formatAmount } from './formatAmount'
import { LineItem, type LineItemRecord, type PriceType } from './LineItem'

export type ScanCard = { scanNumber: string; label: string }

/** The cart as its service sends it */
export type CartRecord = {
  id?: string
  country?: string
  language?: string
  lineItems?: LineItemRecord[]
  scanCards?: ScanCard[]
}

export type CartTotalsResult = ReturnType<Cart['getTotals']>

const toCents = (amount: number) => Math.round(amount * 100) / 100

const sumOf = (lines: LineItem[], amountOf: (line: LineItem) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0)

const isRecurring = (line: LineItem) => line.oneTime === false

/** The cart of the app's own checkout. `new Cart(cart.toJSON())` is a copy with lines of its own. */
export class Cart {
  /** Missing as long as the service keeps no cart */
  id?: string
  country?: string
  language?: string
  lineItems: LineItem[]
  scanCards?: ScanCard[]

  constructor(record: CartRecord = {}) {
    this.id = record.id
    this.country = record.country
    this.language = record.language
    this.lineItems = (record.lineItems ?? []).map(line => new LineItem(line, record.country))
    this.scanCards = record.scanCards
  }

  setPriceType(priceType: PriceType) {
    for (const line of this.lineItems) line.priceType = priceType
  }

  /** What comes again and again */
  subscriptionLineItems(): LineItem[] {
    return this.lineItems.filter(isRecurring)
  }

  /** What is bought once */
  oneTimeLineItems(): LineItem[] {
    return this.lineItems.filter(line => line.oneTime)
  }

  hasSubscriptionItems(): boolean {
    return this.subscriptionLineItems().length > 0
  }

  hasOneTimeItems(): boolean {
    return this.oneTimeLineItems().length > 0
  }

  /** The sums while the named sales run. Amounts are rounded to cents, in every currency. */
  getTotals(events?: string[]) {
    const order = this.oneTimeLineItems()
    const zrm = this.lineItems.filter(line => !line.oneTime)
    const subtotalOf = (lines: LineItem[]) =>
      toCents(sumOf(lines, line => line.quantity * line.getPrice(events)))
    const pvOf = (lines: LineItem[]) =>
      toCents(sumOf(lines, line => line.quantity * line.getPv(events)))
    const orderSubtotal = subtotalOf(order)
    const zrmSubtotal = subtotalOf(zrm)
    const orderTotal = toCents(orderSubtotal + zrmSubtotal)
    const currencyCode = this.lineItems.at(-1)?.currencyCode
    return {
      orderSubtotal,
      zrmSubtotal,
      orderTotal,
      orderPv: pvOf(order),
      zrmPv: pvOf(zrm),
      numberOrderItems: order.length,
      numberZrmItems: zrm.length,
      totalOrderQuantity: sumOf(order, line => line.quantity),
      totalZrmQuantity: sumOf(zrm, line => line.quantity),
      scanQualifiedCount: sumOf(
        this.subscriptionLineItems(),
        line => line.quantity * line.scanQualifiedCount,
      ),
      formattedOrderSubtotal: formatAmount(orderSubtotal, currencyCode),
      formattedZrmSubtotal: formatAmount(zrmSubtotal, currencyCode),
      formattedOrderTotal: formatAmount(orderTotal, currencyCode),
    }
  }

  toJSON(): CartRecord {
    return {
      id: this.id,
      country: this.country,
      language: this.language,
      scanCards: this.scanCards,
      lineItems: this.lineItems.map(line => line.toJSON()),
    }
  }
}

/** Whether a cart has taken the place of another, as after an order from another phone */
export const isAnotherCart = (one: Pick<Cart, 'id'>, other: Pick<Cart, 'id'>): boolean =>
  Boolean(one.id && other.id && one.id !== other.id)

type Former = { id?: string; lines?: Pick<LineItem, 'sku'>[] }

/** Whether a cart still has anything of what was in it. Earlier versions of the app did not keep all of this. */
export function hasSomeOf(cart: Cart, { id, lines }: Former = {}): boolean {
  if (isAnotherCart(cart, { id })) return false
  return cart.lineItems.some(({ sku }) => lines?.some(line => line.sku === sku) ?? true)
}
