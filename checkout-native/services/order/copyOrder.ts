import {
  bankFields,
  billingAddressFields,
  creditCardFields,
  customerFields,
  lineItemFields,
  messageFields,
  type OrderLineItem,
  type OrderRecord,
  type OrderShipping,
  type OrderShippingParty,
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

/** The named fields that are there, also as null; of the last ones only those that say something */
function pick<R extends object>(record: R, fields: object, onlyWhenSet: (keyof R)[] = []): R {
  const isTaken = (name: string) => {
    const value = record[name as keyof R]
    return onlyWhenSet.includes(name as keyof R) ? Boolean(value) : value !== undefined
  }
  const names = Object.keys(fields).filter(isTaken)
  return Object.fromEntries(names.map(name => [name, record[name as keyof R]])) as R
}

/** What is null or absent stays so. */
const each = <Item>(list: Item[] | null | undefined, copy: (item: Item) => Item) =>
  list?.map(copy) ?? list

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

const copyPartyAddress = (address: PartyAddress): PartyAddress => ({
  ...pick(address, partyAddressFields),
  address: address.address ? pick(address.address, postalAddressFields) : null,
})

function copyParty(party: OrderShippingParty): OrderShippingParty {
  // The service takes the carrier, but does not give it back.
  const { carrierCode: _, ...fields } = shippingPartyFields
  return {
    ...pick(party, fields, ['addressType', 'pickupId', 'pickupLocker']),
    shippingAddress: party.shippingAddress ? copyPartyAddress(party.shippingAddress) : null,
  }
}

const copyShipping = (shipping: OrderShipping): OrderShipping => ({
  tracking: shipping.tracking,
  shippingAddress: shipping.shippingAddress,
  shippingParties: shipping.shippingParties?.map(copyParty) ?? [],
  shippingMethod: shipping.shippingMethod && pick(shipping.shippingMethod, shipMethodFields),
})

function copyPayment(payment: PaymentEntry): PaymentEntry {
  const { ofsId: _, ...fields } = paymentFields
  const { creditCard, bank, billingAddress } = payment
  return {
    ...pick(payment, fields, ['bePaymentTypeId']),
    creditCard: creditCard ? pick(creditCard, creditCardFields, ['accertifyTransactionId']) : null,
    bank: bank ? pick(bank, bankFields) : null,
    billingAddress: billingAddress
      ? pick(billingAddress, billingAddressFields, ['address2', 'phone', 'email'])
      : null,
  }
}

/**
 * A copy with records of its own, and without what an order does not have. Where `reason` or
 * `category` say nothing, they are those of an ordinary order.
 */
export const copyOrder = (order: OrderRecord): OrderRecord => ({
  ...pick(order, orderFields, ['action']),
  reason: order.reason || 'STANDARD',
  category: order.category || 'WEB',
  lineItems: each(order.lineItems, copyLine),
  orderTotals: order.orderTotals ? pick(order.orderTotals, orderTotalsFields) : null,
  shipping: order.shipping && copyShipping(order.shipping),
  customer: order.customer && pick(order.customer, customerFields),
  zrm: order.zrm && pick(order.zrm, zrmFields),
  messages: each(order.messages, message => message && pick(message, messageFields)),
  payments: each(order.payments, copyPayment),
})
