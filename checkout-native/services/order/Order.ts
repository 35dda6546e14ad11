import type { Cart } from '../cart/Cart'
import type { PlaceField, placeFields } from '../profiles/addressForm'
import type { Payment } from '../profiles/PaymentProfileClient'
import type { PickupPoint, ShipMethod } from '../profiles/pickupPoints'
import type { ShippingAddress } from '../profiles/ShippingProfileClient'
import { copies, copyOrder } from './copyOrder'
import { merge } from './merge'
import { mergeAnswer } from './mergeAnswer'
import type { OrderRecord, OrderShippingParty, PostalAddress } from './orderFields'
import { isChosen, pairLines } from './orderLines'
import {
  fromSalesOrderRequest,
  fromSalesOrderResponse,
  type SalesOrderRequest,
  type SalesOrderResponse,
  toSalesOrderRequest,
  toSalesOrderResponse,
  toSubscriptionUpdateRequest,
} from './salesOrder'
import { fromWire } from './wireForm'

/** What an order needs to know of a payment beside the saved record */
export type PaymentOptions = {
  /** The class of the payment type */
  type?: string | null
  paymentOfsId?: string | null
  installments?: number
  /** The code on the back of the card. It goes out once, with the creation of the order. */
  verificationCode?: string
  bankCountry?: string
  sepaElectronic?: boolean
  accertifyTransactionId?: string
}

const emptyOrder = (): OrderRecord => ({
  lineItems: [],
  orderTotals: {},
  shipping: { shippingParties: [], shippingMethod: {} },
  customer: {},
  zrm: {},
  messages: [],
  payments: [],
  reason: 'STANDARD',
  category: 'WEB',
})

/** Each field of a saved address that says where the order goes, with that of the order */
const postalFields = {
  shippingAddress1: 'street1',
  shippingAddress2: 'street2',
  shippingCity: 'city',
  shippingCounty: 'district',
  shippingState: 'region',
  shippingPostalCode: 'postalCode',
  shippingCountry: 'countryCode',
} satisfies Record<(typeof placeFields)[PlaceField], keyof PostalAddress>

/** So that an order has the fields of its record, and TypeScript knows them. */
const OrderFields = Object.assign(
  class {
    constructor(record: OrderRecord) {
      Object.assign(this, record)
    }
  },
  copies,
) as typeof copies & (new (record: OrderRecord) => OrderRecord)

/**
 * An order on its way from the cart to the service. Its operations change it and give it back; a
 * screen sees a change once the order is put into the store again.
 */
export class Order extends OrderFields {
  /** A copy of a record or another order; without one an empty order. */
  constructor(record?: OrderRecord | null) {
    super(record ? copyOrder(record) : emptyOrder())
  }

  static fromSalesOrderRequest(request?: SalesOrderRequest | null): Order | undefined {
    return request ? new Order(fromSalesOrderRequest(request)) : undefined
  }

  static fromSalesOrderResponse(response?: SalesOrderResponse | null): Order | undefined {
    return response ? new Order(fromSalesOrderResponse(response)) : undefined
  }

  /**
   * A record of both, in which the second counts where it says something. Lists are merged position
   * by position, so that an answer is better laid over its order with `mergeAnswer`.
   */
  static merge(first?: OrderRecord | null, second?: OrderRecord | null): OrderRecord | null {
    if (first && second) return merge(first, second) as OrderRecord
    return first ?? second ?? null
  }

  /** A record of this order with what the service has answered about it */
  mergeAnswer(answer: OrderRecord): OrderRecord {
    return mergeAnswer(this, answer)
  }

  /** This order as it was placed. An answer to that may leave out what has been priced before. */
  asPlaced(answer: OrderRecord): Order {
    const orderTotals = answer.orderTotals ?? this.orderTotals
    return new Order({ ...this.mergeAnswer(answer), orderTotals }).forgetCardCode()
  }

  /** This order as it was found when its answer was lost; it has no other products than that. */
  asFound(found: OrderRecord): Order {
    const sent = new Order(this)
    const chosen = this.lineItems?.filter(isChosen) ?? []
    const pairs = pairLines(chosen, found.lineItems ?? [])
    if (found.lineItems?.length) sent.lineItems = chosen.filter(line => pairs.has(line))
    return sent.asPlaced(found)
  }

  toSalesOrderRequest(): SalesOrderRequest {
    return toSalesOrderRequest(this)
  }

  toSalesOrderResponse(): SalesOrderResponse {
    return toSalesOrderResponse(this)
  }

  toSubscriptionUpdateRequest(): SalesOrderRequest {
    return toSubscriptionUpdateRequest(this)
  }

  /** Afterwards each line of the cart has one line here, and nothing else has. */
  syncLineItemsFromCart(cart?: Cart | null): this {
    if (!cart) return this
    const lines = this.lineItems ?? []
    const pairs = pairLines(cart.lineItems, lines)
    for (const [item, line] of pairs) {
      line.quantity = item.quantity
      line.oneTime = item.oneTime ?? line.oneTime
    }
    const known = new Set(pairs.values())
    const kept = lines.filter(line => known.has(line))
    const added = cart.lineItems
      .filter(item => !pairs.has(item))
      .map(({ quantity, globalId, sku, oneTime, isExclusive, title }) => ({
        quantity,
        gpid: globalId,
        sku,
        oneTime,
        isExclusive,
        title,
      }))
    this.lineItems = [...kept, ...added]
    return this
  }

  setShipMethod(method?: ShipMethod | null): this {
    if (!method) return this
    const { code, default: isDefault, description, cost, pickUpLocation, currency } = method
    this.shipping = {
      ...this.shipping,
      shippingMethod: { code, default: isDefault, description, cost, pickUpLocation, currency },
    }
    return this
  }

  setShippingAddressFromProfile(address?: ShippingAddress | null, type = 'SHIP_TO'): this {
    if (!address) return this
    return this.#setParty({
      shippingMemberId: this.soldToMemberId,
      type,
      addressType: 'home',
      shippingAddress: {
        name: address.shippingAddressName,
        address: fromWire(postalFields, address),
        careOfName: '',
        homePhone: address.shippingPhone,
        phoneCountry: address.shippingPhoneCountry,
        mobilePhone: address.shippingMobilePhone,
        mobilePhoneCountry: address.shippingMobilePhoneCountry,
        email: address.shippingEmail,
        instructions: address.shippingInstructions,
      },
    })
  }

  setPickUpShippingParty(point?: PickupPoint | null): this {
    if (!point) return this
    const { name, street, city, postalCode } = point
    return this.#setParty({
      shippingMemberId: this.soldToMemberId,
      type: 'PICK_UP',
      pickupId: point.id,
      pickupLocker: point.locker,
      carrierCode: point.carrierCode,
      shippingAddress: { name, address: { street1: street, city, postalCode } },
    })
  }

  /** For an order that is sent home after all */
  removePickUpShippingParty(): this {
    const parties = this.shipping?.shippingParties ?? []
    this.shipping = {
      ...this.shipping,
      shippingParties: parties.filter(({ type }) => type !== 'PICK_UP'),
    }
    return this
  }

  setPaymentFromProfile(payment?: Payment | null, options: PaymentOptions = {}): this {
    if (!payment) return this
    const { paymentOfsId: ofsId, installments, verificationCode, accertifyTransactionId } = options
    this.payments = [
      {
        type: options.type,
        ...(payment.paymentNumber && { bePaymentTypeId: payment.bePaymentTypeId }),
        paymentTypeId: payment.paymentTypeId,
        currencyCode: this.currencyCode,
        action: 'ADD',
        installments,
        paymentNumber: payment.ccToken || payment.paymentNumber,
        paymentName: payment.paymentName,
        ofsId,
        // The service expects it with cards, too.
        bank: {
          key: ofsId,
          country: options.bankCountry,
          sepaElectronic: options.sepaElectronic,
        },
        billingAddress: {
          address: payment.address1,
          address2: payment.address2,
          city: payment.city,
          region: payment.region,
          postalCode: payment.paymentPostalCode,
          district: payment.district,
          country: payment.countryCode,
          phone: payment.phone,
          email: payment.email,
        },
        storedCredentialsAgreementDate: payment.storedCredentialsAgreementDate,
        storedCredentialsNetworkTransactionId: payment.storedCredentialsNetworkTransactionId,
        storedCredentialsNetworkDateStr: payment.storedCredentialsNetworkDateStr,
        ...(payment.expMonth && {
          creditCard: {
            type: ofsId,
            expirationMonth: payment.expMonth,
            expirationYear: payment.expYear,
            verificationCode,
            encryptedCardNumber: '',
            trackOne: '',
            accertifyTransactionId,
          },
        }),
      },
    ]
    return this
  }

  /** Nothing may keep the code of a card. */
  forgetCardCode(): this {
    for (const { creditCard } of this.payments ?? []) delete creditCard?.verificationCode
    return this
  }

  /** In place of the one of its type, if there is one */
  #setParty(party: OrderShippingParty): this {
    const parties = [...(this.shipping?.shippingParties ?? [])]
    const index = parties.findIndex(({ type }) => type === party.type)
    parties.splice(index < 0 ? parties.length : index, 1, party)
    this.shipping = { ...this.shipping, shippingParties: parties }
    return this
  }
}
