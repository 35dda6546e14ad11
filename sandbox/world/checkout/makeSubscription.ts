/*
 * Builds a complete subscription from a short description, as sample data for one person.
 * `makeSubscription` picks one of the person's saved addresses and payments, has the two wire
 * functions bring them into the form of the order service, and parses the texts of the lines. It
 * uses up a subscription number of the world but adds the result to no list; that is left to the
 * caller. Days are counted from today.
 */
import { randomUUID } from 'node:crypto'
import { shopOf } from '../catalogue/shops.ts'
import { addDays, today } from '../days.ts'
import type { Person } from '../people.ts'
import type { World } from '../world.ts'
import { findPaymentType } from './paymentTypes.ts'
import { nextSubscriptionNumber, numberLines, type Subscription } from './Subscription.ts'
import { type SavedAddress, savedAddresses } from './savedAddresses.ts'
import { type SavedPayment, savedPayments } from './savedPayments.ts'
import { shipMethods } from './shipMethods.ts'

/**
 * `isEditable` wants more than 3 days until the delivery, so `nextIn: 3` gives a subscription that
 * is already locked and `nextIn: 4` one that can still be changed.
 */
export type SubscriptionStart = {
  /** The last one is for the next order only in "01110601 once", and there are two in "01110601*2". */
  lines: string[]
  /** Days from now */
  nextIn: number
  /** Days ago; none was sent yet unless given. */
  lastAgo?: number
  /** The person's own unless given */
  country?: string
  /** One of the person's payments; the preselected one unless given */
  paymentTypeId?: number
  scanCards?: string[]
}

/**
 * The country here is that of the address, which can differ from the `CountryCode` of the order
 * when `start.country` is given.
 */
function wireParty(person: Person, address: SavedAddress) {
  // A null value is passed on, so both contacts are there even when the address lacks one.
  const contact = (Type: string, value: string | null) => ({
    Country: address.shippingCountry,
    Value: { value, Type },
  })
  return {
    Type: 'SHIP_TO',
    ShippingMemberID: person.accountNumber,
    ShippingAddress: {
      Name: address.shippingAddressName,
      Address: {
        Street1: address.shippingAddress1,
        Street2: address.shippingAddress2,
        City: address.shippingCity,
        Region: address.shippingState,
        PostalCode: address.shippingPostalCode,
        CountryCode: address.shippingCountry,
      },
      Contact: [
        contact('EMAIL', address.shippingEmail),
        contact('MOBILEPHONE', address.shippingMobilePhone),
      ],
    },
    Custom: [],
  }
}

/**
 * Without a payment number the spread adds nothing, and `CreditCard` is absent instead of empty.
 */
function wirePayment(payment: SavedPayment, currency: string | undefined) {
  const { paymentTypeId, paymentNumber, paymentName, expMonth, expYear } = payment
  const type = findPaymentType(paymentTypeId)
  return {
    type: type?.paymentClass,
    Currency: currency,
    action: 'ADD',
    ...(paymentNumber && {
      CreditCard: {
        Type: type?.ofsId,
        CardNumber: paymentNumber,
        Name: paymentName,
        ExpirationMonth: expMonth,
        ExpirationYear: expYear,
      },
    }),
    Custom: [{ Key: 'PAYMENT_TYPE', Value: String(paymentTypeId) }],
  }
}

/** A subscription as the person could have ordered it, with what they have saved */
export function makeSubscription(
  world: World,
  person: Person,
  start: SubscriptionStart,
): Subscription {
  const { country = person.country, nextIn, lastAgo, paymentTypeId, scanCards = [] } = start
  const ownAddresses = savedAddresses(world).of(person)
  // Falls back to the oldest address; with no address at all, `ShippingParty` becomes an empty
  // list.
  const address = ownAddresses.find(each => each.defaultShipping) ?? ownAddresses[0]
  // Compared with undefined because 0 is a real type id, that of Visa. When nothing matches,
  // `Payment` stays empty.
  const payment = savedPayments(world)
    .of(person)
    .find(each =>
      paymentTypeId === undefined ? each.defaultPayment : each.paymentTypeId === paymentTypeId,
    )
  const lines = start.lines.map(text => {
    // The lazy `.+?` leaves the endings to the later groups: "01110601*2" gives that SKU and 2,
    // where a greedy one would take "*2" into the SKU. "*2" has to come before " once".
    const [, sku = '', quantity = 1, once] = /^(.+?)(?:\*(\d+))?( once)?$/.exec(text) ?? []
    return { sku, quantity: Number(quantity), oneTime: once !== undefined }
  })
  // Also decides the fields below: `lastAgo: 20` means created 20 days ago with 1 order, none
  // means created yesterday with 0 orders. A 0 counts as given.
  const lastPlaced = lastAgo === undefined ? null : addDays(today(), -lastAgo)
  return {
    id: nextSubscriptionNumber(world),
    owner: person.accountNumber,
    country,
    externalId: randomUUID(),
    order: {
      OrderAction: 'CREATE',
      Reason: 'STANDARD',
      Category: 'WEB',
      CountryCode: country,
      SoldToMemberID: person.accountNumber,
      Shipping: {
        ShippingParty: address ? [wireParty(person, address)] : [],
        ShippingMethod: { Code: shipMethods[country]?.[0]?.code },
      },
      Payment: payment ? [wirePayment(payment, shopOf(country)?.currency)] : [],
      Custom: [],
    },
    lines: numberLines(lines),
    createdOn: lastPlaced ?? addDays(today(), -1),
    nextDelivery: addDays(today(), nextIn),
    lastPlaced,
    orders: lastPlaced ? 1 : 0,
    frequency: 1,
    scanCards: scanCards.map(scanNumber => ({ scanNumber, label: '' })),
  }
}
