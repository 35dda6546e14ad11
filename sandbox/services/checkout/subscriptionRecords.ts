/*
 * Turns a stored subscription into the record that answers carry. Its lines go back into the
 * stored order, which is read as a monthly request and billed afresh on each call. The bill's
 * lines are then paired by index with the stored ones, which supply the line numbers. The days and
 * counts come from wireSchedule, which needs no prices and can therefore also stand beside an
 * order wired elsewhere.
 */
import { mandatoryParts } from '../../world/catalogue/prices.ts'
import { findProduct } from '../../world/catalogue/products.ts'
import { isEditable, type Subscription } from '../../world/checkout/Subscription.ts'
import { shipMethods } from '../../world/checkout/shipMethods.ts'
import type { Person } from '../../world/people.ts'
import { type Bill, type BillLine, makeBill } from './bill.ts'
import { type OrderView, wireLine, wireOrder } from './orderRecords.ts'
import { entryOf, readOrderRequest } from './orderRequest.ts'

/**
 * Spread into the line of each part, so that amounts are counted on the set alone.
 */
const nothing = { price: 0, savings: 0, taxBase: 0, tax: 0, pv: 0, cv: 0, sb: 0 }

/** A line, and after a set its parts, which cost nothing by themselves */
function wireWithParts(line: BillLine, lineId: number, bill: Bill, view: OrderView) {
  const place = { view, isTaxIncluded: bill.isTaxIncluded }
  const product = findProduct(line.sku)
  const parts = product?.set ? mandatoryParts(product) : []
  return [
    wireLine(line, { ...place, lineId }),
    ...parts.map(({ sku, quantity }, index) =>
      wireLine(
        { ...nothing, sku, quantity: quantity * line.quantity, oneTime: line.oneTime },
        { ...place, lineId: lineId + index + 1, parentId: lineId },
      ),
    ),
  ]
}

/** The days and numbers of a subscription, which stand beside its order */
export function wireSchedule(subscription: Subscription) {
  const { order, lastPlaced, scanCards, id } = subscription
  return {
    Editable: isEditable(subscription),
    CreateDate: subscription.createdOn,
    EndDate: null,
    NextDeliveryDate: subscription.nextDelivery,
    LastPlacedDate: lastPlaced,
    ContractLength: entryOf(order.Custom, 'ZRM_CONTRACT_LENGTH') ?? null,
    OrderFrequency: subscription.frequency,
    LastOrderStatus: lastPlaced ? 'OPEN' : null,
    Overridden: false,
    Held: false,
    Scan: scanCards.map(({ scanNumber, label }) => ({
      ScanNumber: scanNumber,
      ZRMNumber: id,
      Label: label,
      Active: 'true',
      Action: '',
    })),
    MonthCount: subscription.orders,
  }
}

/** A subscription with its next order, at the prices of today */
export function wireSubscription(subscription: Subscription, person: Person, view: OrderView) {
  const { world, country } = view
  const items = subscription.lines.map(({ sku, quantity, oneTime, custom }) => ({
    SKU: sku,
    RequestedQuantity: quantity,
    OneTime: oneTime,
    Action: 'ADD',
    Custom: custom ?? [],
  }))
  // The order is stored without its Item, because the lines are kept apart and can change; here
  // they are put back to make a full request.
  const request = readOrderRequest({ ...subscription.order, Item: items }, 'CREATE', 'monthly')
  const methods = shipMethods[country] ?? []
  // A method that the country does not offer gives way to its first one; only a country without
  // methods is an error.
  const method = methods.find(({ code }) => code === request.methodCode) ?? methods[0]
  if (!method) throw new Error(`Nothing is sent in ${country}`)
  const shipTo = request.parties.find(({ type }) => type === 'SHIP_TO')?.postal
  const bill = makeBill(world, {
    country,
    region: shipTo?.Region ?? '',
    isMember: person.accountType !== 'CUST',
    lines: request.lines,
    method,
  })
  return {
    SalesOrderDetail: {
      ...wireOrder(request, bill, method, view, subscription.externalId),
      OrderID: subscription.id,
      Date: subscription.createdOn,
      Status: 'OPEN',
      LineItemDetails: subscription.lines.flatMap(({ lineId }, index) => {
        // The number comes from the subscription and not from the bill, since a later update has
        // to name the line by it.
        const line = bill.lines[index]
        return line ? wireWithParts(line, lineId, bill, view) : []
      }),
    },
    Messages: [],
    TimeStamp: new Date().toISOString(),
    orderProcessingState: null,
    redirectUrl: null,
    ShipToName: shipTo?.Name ?? null,
    ...wireSchedule(subscription),
  }
}
