/*
 * Checks the body of an order and turns it into the form that pricing and placing work with.
 * readOrderRequest refuses unknown fields first, then wrong types, then a wrong action or a mix of
 * lines that does not fit the kind of order. Lines go through readLines, which can also be used
 * for a change alone. Parties and payments are read leniently: what is not a record is dropped,
 * and missing texts become empty. The sent body stays available as wire, so that an answer can
 * repeat its fields.
 */
import { Refusal } from '../../router.ts'
import { expectFields } from '../expect.ts'

type Wire = Record<string, unknown>

/**
 * The names allowed at the top level of an order. They are split at any run of white space because
 * the text runs over several lines.
 */
const keys = `OrderAction Reason Pricing ExternalID ZRMOverrideID CountryCode SoldToMemberID
  ProductDiscountCode ShippingDiscountCode Category Item Shipping OrderTotals Payment Custom`.split(
  /\s+/,
)

type Party = { type: string; postal: Record<string, string>; wire: Wire }

/**
 * Arrays and null also have the type "object", so both are ruled out by hand.
 */
const isRecord = (value: unknown): value is Wire =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
/**
 * Anything but an array counts as an empty list, so callers can read optional fields without
 * checking them first.
 */
const records = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : [])

/** The value of one of the entries that carry what has no key of its own */
export const entryOf = (entries: unknown, key: string, type?: string) =>
  records(entries).find(({ Key, Type }) => Key === key && (!type || Type === type))?.Value

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

function readParty(party: Wire): Party {
  // The name stands in ShippingAddress, the postal fields one level deeper in its Address. If
  // either level is missing, the party is still read, with an empty Name.
  const address = isRecord(party.ShippingAddress) ? party.ShippingAddress : {}
  const postal = isRecord(address.Address) ? address.Address : {}
  const texts = Object.entries(postal).map(([name, value]) => [name, textOf(value)])
  // Name is set last and so wins over a field of that name among the postal ones.
  return {
    type: textOf(party.Type),
    postal: { ...Object.fromEntries(texts), Name: textOf(address.Name) },
    wire: party,
  }
}

export type OrderKind = 'once' | 'monthly'

/** The lines of an order or of a change, each with what it is to be paid for: now, or every month */
export function readLines(items: unknown[]) {
  const lines = items.map(item => {
    const line = expectFields(item, {
      SKU: 'text',
      RequestedQuantity: 'number',
      OneTime: 'flag',
      Action: 'text',
      Custom: 'list',
    })
    // Refuses 0, negative numbers and fractions such as 1.5.
    if (!Number.isInteger(line.RequestedQuantity) || line.RequestedQuantity < 1)
      throw new Refusal(400, { error: `${line.RequestedQuantity} is no quantity` })
    const { SKU: sku, RequestedQuantity: quantity, OneTime: oneTime, Custom: custom } = line
    return { sku, quantity, oneTime, custom, wire: item as Wire }
  })
  if (lines.length === 0) throw new Refusal(400, { error: 'The order has no lines' })
  // The key joins product and kind, so one product may stand in an order once as a one-time line
  // and once as a monthly line, but not twice as the same kind.
  if (new Set(lines.map(({ sku, oneTime }) => `${sku} ${oneTime}`)).size < lines.length)
    throw new Refusal(400, { error: 'A product stands in the order twice' })
  return lines
}

/**
 * An order as the app sends it, to be priced or placed. What the service does not know, it refuses. One
 * that comes every month can have lines for its first time alone.
 */
export function readOrderRequest(body: Wire, action: 'SIMULATE' | 'CREATE', kind: OrderKind) {
  // Only the names at the top level are compared, and the first unknown one is reported.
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
  const lines = readLines(order.Item)
  // One recurring line is enough to make the order monthly, even beside one-time lines. An order
  // of the kind "once" must therefore consist of one-time lines alone.
  const isMonthly = lines.some(({ oneTime }) => !oneTime)
  if (isMonthly !== (kind === 'monthly'))
    throw new Refusal(400, {
      error: isMonthly
        ? 'Recurring lines belong to the service for recurring orders'
        : 'A recurring order needs a recurring line',
    })
  if (kind === 'monthly' && body.OrderTotals)
    throw new Refusal(400, { error: 'A recurring order comes without totals' })

  const { Shipping, Payment } = order
  // Without totals the seen total is undefined rather than 0, which keeps "not sent" apart from a
  // real sum.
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
    total: totals.GrandTotal as unknown,
    wire: body,
  }
}
export type OrderRequest = ReturnType<typeof readOrderRequest>
