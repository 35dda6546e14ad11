import { Refusal } from '../../router.ts'
import { expectFields } from '../expect.ts'

type Wire = Record<string, unknown>

const keys = `OrderAction Reason Pricing ExternalID ZRMOverrideID CountryCode SoldToMemberID
  ProductDiscountCode ShippingDiscountCode Category Item Shipping OrderTotals Payment Custom`.split(
  /\s+/,
)

export type Party = { type: string; postal: Record<string, string>; wire: Wire }

const isRecord = (value: unknown): value is Wire =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const records = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : [])

/** The value of one of the entries that carry what has no key of its own */
export const entryOf = (entries: unknown, key: string, type?: string) =>
  records(entries).find(({ Key, Type }) => Key === key && (!type || Type === type))?.Value

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

function readParty(party: Wire): Party {
  const address = isRecord(party.ShippingAddress) ? party.ShippingAddress : {}
  const postal = isRecord(address.Address) ? address.Address : {}
  const texts = Object.entries(postal).map(([name, value]) => [name, textOf(value)])
  return {
    type: textOf(party.Type),
    postal: { ...Object.fromEntries(texts), Name: textOf(address.Name) },
    wire: party,
  }
}

/** An order as the app sends it, to be priced or placed. What the service does not know, it refuses. */
export function readOrderRequest(body: Wire, action: 'SIMULATE' | 'CREATE') {
  const unknown = Object.keys(body).find(key => !keys.includes(key))
  if (unknown) throw new Refusal(400, { error: `An order has no "${unknown}"` })
  const order = expectFields(body, {
    OrderAction: 'text',
    Reason: 'text',
    Category: 'text',
    CountryCode: 'text',
    SoldToMemberID: 'text',
    Item: 'list',
    Shipping: 'record',
    Payment: 'list',
    Custom: 'list',
  })
  if (order.OrderAction !== action)
    throw new Refusal(400, { error: `The action must be ${action}, not ${order.OrderAction}` })
  if (order.Item.length === 0) throw new Refusal(400, { error: 'The order has no lines' })
  const lines = order.Item.map(item => {
    const line = expectFields(item, {
      SKU: 'text',
      RequestedQuantity: 'number',
      OneTime: 'flag',
      Action: 'text',
      Custom: 'list',
    })
    if (!line.OneTime)
      throw new Refusal(400, {
        error: 'Recurring lines belong to the service for recurring orders',
      })
    if (!Number.isInteger(line.RequestedQuantity) || line.RequestedQuantity < 1)
      throw new Refusal(400, { error: `${line.RequestedQuantity} is no quantity` })
    return { sku: line.SKU, quantity: line.RequestedQuantity, custom: line.Custom }
  })
  if (new Set(lines.map(({ sku }) => sku)).size < lines.length)
    throw new Refusal(400, { error: 'A product stands in the order twice' })

  const { Shipping, Payment } = order
  const totals = isRecord(body.OrderTotals) ? body.OrderTotals : {}
  return {
    country: order.CountryCode,
    buyer: order.SoldToMemberID,
    externalId: body.ExternalID,
    productCode: textOf(body.ProductDiscountCode),
    shippingCode: textOf(body.ShippingDiscountCode),
    lines,
    parties: records(Shipping.ShippingParty).map(readParty),
    methodCode: isRecord(Shipping.ShippingMethod) ? Shipping.ShippingMethod.Code : undefined,
    payments: records(Payment),
    /** What the person has seen */
    total: totals.GrandTotal,
    wire: body,
  }
}
export type OrderRequest = ReturnType<typeof readOrderRequest>
