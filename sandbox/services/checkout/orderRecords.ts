/*
 * Shapes what the service answers about an order. wireOrder joins the request, its bill and the
 * chosen method into one record, leaving lines and totals to smaller builders and passing payments
 * through withoutNumbers; wireChoices supplies the alternatives that go with it. wirePlacedOrder
 * instead starts from the detail stored with a placed order and compares pendingUntil with the
 * clock on each call, so a pending order changes its status without anything being written.
 */
import { inLocale } from '../../cms/content.ts'
import { stockToBuy } from '../../world/catalogue/purchase.ts'
import { available } from '../../world/catalogue/stock.ts'
import type { PlacedOrder } from '../../world/checkout/orders.ts'
import type { PaymentType } from '../../world/checkout/paymentTypes.ts'
import { pickupPointsNear } from '../../world/checkout/pickupPoints.ts'
import { type ShipMethod, shipMethods } from '../../world/checkout/shipMethods.ts'
import type { World } from '../../world/world.ts'
import { nameOf } from '../cartMessages.ts'
import type { Bill, BillLine, OrderLine } from './bill.ts'
import { withoutNumbers } from './orderPayment.ts'
import type { OrderRequest } from './orderRequest.ts'
import { wirePaymentType } from './paymentProfiles.ts'

export type OrderView = { world: World; origin: string; country: string; language: string }

/**
 * Default compares by identity, so the method has to be the very object from shipMethods; an equal
 * copy would come out as not the default. The first method of the country is the default one.
 */
const wireMethod = (method: ShipMethod, view: OrderView, currency: string) => ({
  Code: method.code,
  Cost: method.cost,
  Currency: currency,
  Default: method === shipMethods[view.country]?.[0],
  Description: inLocale(method.name, view.language),
  PickUpLocation: method.isPickup ?? false,
})

/** Whether there is less of it than somebody wants. What is sold out can still come next month. */
export function isShort(world: World, { sku, quantity, oneTime }: OrderLine): boolean {
  // With 3 left, a line for 5 is short whether it is bought once or monthly. With 0 left, a
  // one-time line for 1 is short, while a monthly one is not.
  const left = available(stockToBuy(world, sku))
  return quantity > left && (oneTime || left > 0)
}

/**
 * Everything about a line that its bill entry does not hold. Without a parentId the line gets
 * ParentID 0.
 */
type LineView = { view: OrderView; isTaxIncluded: boolean; lineId: number; parentId?: number }

export function wireLine(line: BillLine, { view, isTaxIncluded, lineId, parentId = 0 }: LineView) {
  const { sku, quantity, oneTime, custom } = line
  const stock = stockToBuy(view.world, sku)
  // The stock at hand does not cover the line, yet isShort lets it pass, as with a monthly line
  // for 2 when nothing is left. Such a line is marked as back-ordered and carries the expected
  // date, or null if none is known. A line that is short gets neither.
  const isLater = stock.inStock < quantity && !isShort(view.world, line)
  return {
    LineItem: {
      LineID: lineId,
      ParentID: parentId,
      SKU: sku,
      RequestedQuantity: quantity,
      PayWithPoints: false,
      OneTime: oneTime,
      Action: 'ADD',
      Pricing: null,
      Custom: custom ?? [],
    },
    Name: nameOf(sku, view.language),
    ReplacedSKU: null,
    AvailableQuantity: available(stock),
    TotalAvailableQuantity: available(stock),
    Price: line.price,
    Points: 0,
    PointsUsed: 0,
    FreightPromoSavings: 0,
    ProductPromoSavings: line.savings,
    Tax: line.tax,
    TaxBase: line.taxBase,
    PSV: line.pv,
    CV: line.cv,
    Freight: 0,
    BackorderAvailableDate: isLater ? (stock.expected ?? null) : null,
    BackOrdered: isLater,
    InvalidSku: false,
    GrandFatheredPricing: false,
    AddedBySystem: false,
    Plant: '1001',
    StorageLocation: '0001',
    SharingBonus: line.sb.toFixed(2),
    Rounding: 0,
    TaxInclusive: isTaxIncluded,
  }
}

/**
 * The subtotal is sent twice, as TaxBase and as ItemSubtotal. Further tax has an entry of its own
 * in Custom, and the check is for undefined, so a further tax of 0 is still sent. SharingBonus
 * becomes text with two decimals, while the other sums keep the form they have in the bill.
 */
const wireTotals = (bill: Bill) => ({
  PointsUsed: 0,
  PSV: bill.pv,
  CV: bill.cv,
  SharingBonus: bill.sb.toFixed(2),
  Savings: bill.savings,
  Shipping: bill.shipping,
  TaxBase: bill.subtotal,
  ItemSubtotal: bill.subtotal,
  GrandTotal: bill.total,
  Tax: bill.tax,
  TaxInclusive: bill.isTaxIncluded,
  Rounding: 0,
  Custom: bill.furtherTax === undefined ? [] : [{ Key: 'SUPP_TAX_ONE', Value: bill.furtherTax }],
})

/**
 * An order as the service knows it. Its lines come by their numbers, whatever order they were sent
 * in, and what there is not to say is null.
 */
export function wireOrder(
  request: OrderRequest,
  bill: Bill,
  method: ShipMethod,
  view: OrderView,
  externalId: string,
) {
  // OrderID, Date and Status start as null but are typed to take text as well, because an order
  // that is only priced has none of them.
  const { wire, parties, payments } = request
  const sorted = [...bill.lines].sort((a, b) => (a.sku < b.sku ? -1 : 1))
  return {
    OrderAction: wire.OrderAction,
    SoldToMemberID: request.buyer,
    SalesOffice: '1001',
    OrderID: null as string | null,
    CountryCode: view.country,
    Date: null as string | null,
    DateCancelled: null,
    DateReturned: null,
    ProductDiscountCode: wire.ProductDiscountCode ?? null,
    ShippingDiscountCode: wire.ShippingDiscountCode ?? null,
    CommissionableInPriorMonth: false,
    CommissionedInPriorMonth: false,
    Reason: wire.Reason,
    Currency: bill.currency,
    Status: null as string | null,
    Type: 'ZOR',
    Category: wire.Category,
    Channel: 'APP',
    ExternalID: externalId,
    GiftReciept: false,
    LineItemDetails: sorted.map((line, index) =>
      wireLine(line, { view, isTaxIncluded: bill.isTaxIncluded, lineId: (index + 1) * 10 }),
    ),
    Shipping: {
      ShippingParty: parties.map(party => party.wire),
      ShippingMethod: wireMethod(method, view, bill.currency),
      Tracking: null,
    },
    SerialNumber: null,
    OrderTotals: wireTotals(bill),
    Payment: payments.map(payment => withoutNumbers(view.world, payment)),
    Pricing: null,
    Custom: wire.Custom,
  }
}

/** What an order could also be: other ways to send and to pay it, and where it can be fetched */
export function wireChoices(
  view: OrderView,
  bill: Bill,
  shipTo: Record<string, string>,
  types: PaymentType[],
) {
  // A country without shipping methods gets an empty list, and then no pick-up points either.
  const { country } = view
  const methods = shipMethods[country] ?? []
  // Points are looked up only if some method of the country is a pick-up; a missing postal code or
  // city is passed on as empty text.
  const points = methods.some(({ isPickup }) => isPickup)
    ? pickupPointsNear(country, shipTo.PostalCode ?? '', shipTo.City ?? '')
    : []
  // Each point is flattened into one entry per field, so two points with five fields each give ten
  // entries in a single list. Nothing but their sequence tells which entries belong together.
  return {
    methods: methods.map(method => wireMethod(method, view, bill.currency)),
    pickupEntries: points.flatMap(point =>
      Object.entries(point).map(([Key, Value]) => ({ Type: 'PICKUP', Key, Value })),
    ),
    payments: types.map(type => wirePaymentType(type, view)),
  }
}

/** An order that was placed, as it is now */
export const wirePlacedOrder = (order: PlacedOrder) => ({
  ...order.detail,
  OrderID: order.orderId,
  Status: Date.now() < (order.pendingUntil ?? 0) ? 'PENDING' : order.status,
  Date: order.placedAt,
})
