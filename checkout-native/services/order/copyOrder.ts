/*
 * Copies order records field by field: the lists from `orderFields` decide which names survive,
 * and whatever else a record has is dropped without an error. `copyOrder` starts from `pick`,
 * which takes over the values as they are, and then overwrites the nested records with what
 * `copies` makes of them. The functions in `copies` call one another down to addresses, cards and
 * banks. None of them changes its argument.
 */
import type { AvailablePayment } from './OrderClient'
import {
  bankFields,
  billingAddressFields,
  creditCardFields,
  customerFields,
  lineItemFields,
  messageFields,
  type OrderLineItem,
  type OrderMessage,
  type OrderRecord,
  type OrderShipping,
  type OrderShippingParty,
  type OrderTotals,
  orderFields,
  orderTotalsFields,
  type PartyAddress,
  type PaymentEntry,
  partyAddressFields,
  paymentFields,
  postalAddressFields,
  shipMethodFields,
  shippingPartyFields,
  zrmFields,
} from './orderFields'
import type { Wire } from './wireForm'

type Maybe<T> = T | null | undefined

/** The named fields that are there, also as null; of the last ones only those that say something */
function pick<R extends object>(record: R, fields: object, onlyWhenSet: (keyof R)[] = []): R {
  // A name in `onlyWhenSet` needs a truthy value, so '', 0, false and null all drop it. Any other
  // name goes only when it is undefined: { a: null, b: undefined } gives { a: null }.
  const isTaken = (name: string) => {
    const value = record[name as keyof R]
    return onlyWhenSet.includes(name as keyof R) ? Boolean(value) : value !== undefined
  }
  // The names come from `fields` and not from the record, so an unlisted one cannot slip into the
  // copy.
  const names = Object.keys(fields).filter(isTaken)
  // A nested object is the same object in the copy until a caller replaces it.
  return Object.fromEntries(names.map(name => [name, record[name as keyof R]])) as R
}

/** A copy of a record that may be missing */
const pickFrom = <R extends object>(record: Maybe<R>, fields: object, onlyWhenSet?: (keyof R)[]) =>
  record ? pick(record, fields, onlyWhenSet) : null

/**
 * Makes a field list on the spot. `pick` reads only the keys of such a list, so the values do not
 * matter: named('a', 'b') gives { a: true, b: true }.
 */
const named = (...names: string[]) => Object.fromEntries(names.map(name => [name, true]))

const availablePaymentFields = named(
  ...['id', 'ofsId', 'blocked', 'processorCode', 'merchantId', 'formName', 'paymentClass'],
  ...['ccImageUrl', 'localizedName', 'installmentsAllowed', 'installmentNumbers'],
  ...['minimumInstallmentAmount', 'simulateWhenNumberGT', 'binListInstallmentCheck'],
  ...['disabled', 'cvvRequired', 'needsTokenization'],
)

/**
 * The title is set after the spread, so that an empty one gives way to `name`: { title: '', name:
 * 'Cream' } gets the title 'Cream'. Where both are missing, the copy has the key `title` with
 * undefined.
 */
const copyLine = (line: OrderLineItem & { name?: string }): OrderLineItem => ({
  ...pick(line, { ...lineItemFields, action: true }, [
    'vimbrelmeCode',
    'vimbrelmeName',
    'vimbrelmeLabel',
    'isExclusive',
    'gpid',
  ]),
  title: line.title || line.name,
})

function copyParty(party: OrderShippingParty): OrderShippingParty {
  // The service takes the carrier, but does not give it back.
  const { carrierCode: _, ...fields } = shippingPartyFields
  // The address has to come after the spread, which would otherwise bring back the uncopied one.
  // `copies` is declared further down; that works because it is read only when a party is copied.
  return {
    ...pick(party, fields, ['addressType', 'pickupId', 'pickupLocker']),
    shippingAddress: copies._mapShippingPartyAddress(party.shippingAddress),
  }
}

/**
 * Copies of the records of an order, each of which may be missing. They leave out what such a record
 * does not have.
 */
export const copies = {
  _mapLineItems: (lines: Maybe<OrderLineItem[]>) => lines?.map(copyLine) ?? null,

  _mapOrderTotals(totals: Maybe<OrderTotals>): OrderTotals | null {
    const copy = pickFrom(totals, orderTotalsFields)
    // These two savings go when they are null, while the other totals keep a null. A saving of 0
    // stays, which `onlyWhenSet` would have dropped.
    for (const name of ['freightPromoSavings', 'productPromoSavings'] as const)
      if (copy?.[name] === null) delete copy[name]
    return copy
  },

  // Missing parties become an empty list here, whereas a missing method stays null or undefined as
  // it was.
  _mapShipping: (shipping: Maybe<OrderShipping>): OrderShipping | null =>
    shipping
      ? {
          tracking: shipping.tracking,
          shippingAddress: shipping.shippingAddress,
          shippingParties: copies._mapShippingParties(shipping.shippingParties),
          shippingMethod:
            shipping.shippingMethod && copies._mapShippingMethod(shipping.shippingMethod),
        }
      : null,
  _mapShippingParties: (parties: Maybe<OrderShippingParty[]>) => parties?.map(copyParty) ?? [],
  _mapShippingPartyAddress: (address: Maybe<PartyAddress>): PartyAddress | null =>
    address
      ? {
          ...pick(address, partyAddressFields),
          address: copies._mapAddress(address.address),
        }
      : null,
  _mapAddress: (address: PartyAddress['address']) => pickFrom(address, postalAddressFields),
  _mapShippingMethod: (method: OrderShipping['shippingMethod']) =>
    pickFrom(method, shipMethodFields),

  _mapCustomer: (customer: OrderRecord['customer']) => pickFrom(customer, customerFields),
  _mapZrm: (zrm: OrderRecord['zrm']) => pickFrom(zrm, zrmFields),
  // An entry that is null stays in the list as null, so the positions of the others hold.
  _mapMessages: (messages: OrderRecord['messages']) => messages?.map(copies._mapMessage) ?? null,
  _mapMessage: (message: Maybe<OrderMessage>) => pickFrom(message, messageFields),

  // A missing list becomes an empty one, unlike in `_mapLineItems`, which answers null.
  _mapPayments: (payments: Maybe<PaymentEntry[]>) => payments?.map(copies._mapPayment) ?? [],
  _mapPayment(payment: PaymentEntry): PaymentEntry {
    // `ofsId` is taken off the list, so a copied payment loses it. The three nested records are
    // there in each copy, as null where the payment has none.
    const { ofsId: _, ...fields } = paymentFields
    return {
      ...pick(payment, fields, ['bePaymentTypeId']),
      creditCard: copies._mapCreditCard(payment.creditCard),
      bank: copies._mapBank(payment.bank),
      billingAddress: copies._mapBillingAddress(payment.billingAddress),
    }
  },
  _mapCreditCard: (card: PaymentEntry['creditCard']) =>
    pickFrom(card, creditCardFields, ['accertifyTransactionId']),
  _mapBank: (bank: PaymentEntry['bank']) => pickFrom(bank, bankFields),
  _mapBillingAddress: (address: PaymentEntry['billingAddress']) =>
    pickFrom(address, billingAddressFields, ['address2', 'phone', 'email']),

  // `blocked` follows the spread, so it is true or false in the copy even if the service left it
  // out.
  _mapAvailablePayment: (type: Maybe<AvailablePayment>) =>
    type ? { ...pick(type, availablePaymentFields), blocked: Boolean(type.blocked) } : null,
  // Hands back undefined for undefined, where `pickFrom` would answer null.
  _mapTransactionType: (type: Maybe<Wire>) => type && pick(type, named('value', 'paymentPeriod')),
  _mapCreator: (creator: Maybe<Wire>) => pickFrom(creator, named('clientId', 'isPlatformClient')),
  // Moves the flat ids into a record of their own: { quantity: 1, typeId: 'a', id: 'b' } becomes {
  // quantity: 1, state: { typeId: 'a', id: 'b' } }.
  _mapState: (states: Maybe<Wire[]>) =>
    states?.map(({ quantity, typeId, id }) => ({ quantity, state: { typeId, id } })) ?? null,
  _mapTaxRate: (rate: Maybe<Wire>) =>
    pickFrom(rate, named('name', 'amount', 'includedInPrice', 'country', 'id', 'subRates')),
  _mapAttributes: (attributes: Maybe<Wire>) => pickFrom(attributes, named('name', 'value')),
}

/**
 * A copy with records of its own, and without what an order does not have. Where `reason` or
 * `category` say nothing, they are those of an ordinary order. A record that is null or absent stays
 * so, except for the totals.
 */
export const copyOrder = (order: OrderRecord): OrderRecord => ({
  ...pick(order, orderFields, ['action']),
  reason: order.reason || 'STANDARD',
  category: order.category || 'WEB',
  lineItems: order.lineItems && copies._mapLineItems(order.lineItems),
  orderTotals: copies._mapOrderTotals(order.orderTotals),
  shipping: order.shipping && copies._mapShipping(order.shipping),
  customer: order.customer && copies._mapCustomer(order.customer),
  zrm: order.zrm && copies._mapZrm(order.zrm),
  messages: order.messages && copies._mapMessages(order.messages),
  payments: order.payments && copies._mapPayments(order.payments),
})
