import { needConfig } from '@qv/services/configuration/configurationStore'
import type { ServiceCall } from '@qv/services/http/callService'
import { ServiceError } from '@qv/services/http/ServiceError'
import { isRecord } from '@qv/services/isRecord'
import { describeError } from '@qv/services/logging/describeError'
import { callForPerson, gatewayOf } from '../client/callForPerson'
import { localeOf } from '../client/clientMarket'
import { pathSegment } from '../client/pathSegment'
import type { Market } from '../configuration/market'
import {
  mapCustomFieldsToPickupPoints,
  type PickupPoint,
  type ShipMethod,
} from '../profiles/pickupPoints'
import type { CustomEntry } from './customEntries'
import { Order } from './Order'
import type { OrderRecord } from './orderFields'
import { validateOrderSchema } from './orderSchemas'
import { poll } from './poll'
import { fromSalesOrderShipMethod, type SalesOrderResponse } from './salesOrder'
import { readList } from './wireForm'

/** What the service has to say to the person. Only those of the level "ERROR" are in the way. */
export type OrderServiceMessage = {
  code?: string | null
  level?: string | null
  /** The name of the service's exception */
  type?: string | null
  message?: string | null
  technicalMessage?: string | null
}

/** A way to pay that an order offers */
export type AvailablePayment = {
  /** See `PaymentTypes` */
  id: number
  ofsId?: string | null
  blocked?: boolean | null
  processorCode?: string | null
  merchantId?: string | null
  /** "emptyPayment" for a type without details */
  formName?: string | null
  paymentClass?: string | null
  ccImageUrl?: string | null
  localizedName?: string | null
  installmentsAllowed?: boolean | null
  installmentNumbers?: number[] | null
  minimumInstallmentAmount?: number | null
  simulateWhenNumberGT?: unknown
  binListInstallmentCheck?: unknown
  disabled?: boolean | null
  cvvRequired?: boolean | null
  needsTokenization?: boolean | null
}

/** What an order could also be */
export type OrderExtraInfo = {
  availablePayments?: AvailablePayment[]
  availableAddressTypes?: unknown
  addressTypeList?: unknown
  shippingAvailableMethods: ShipMethod[]
  emeaPickupPoints: PickupPoint[]
}

export const ExternalPaymentStatusEnum = {
  CANCELED: 'CANCELED',
  DECLINED: 'DECLINED',
  ERROR: 'ERROR',
  PENDING: 'PENDING',
  PROCESSING: 'PROCESSING',
  SUCCESS: 'SUCCESS',
} as const

/** States of an order in which it does not stand, or not yet */
export const OrderStatusEnum = { REJECTED: 'REJECTED', PENDING: 'PENDING' } as const

export type OrderServiceResult = {
  order?: OrderRecord
  extraInfo?: OrderExtraInfo
  status?: unknown
  messages?: OrderServiceMessage[]
  paymentStatus?: { code?: string | null; sapOrderId?: string | null }
}

type Answer = {
  SalesOrderResponse?: SalesOrderResponse | null
  status?: unknown
  messages?: OrderServiceMessage[] | null
}

/** The messages of an answer, or of a refusal, which has them in its body too */
export function messagesOf(answer: unknown): OrderServiceMessage[] {
  const body = answer instanceof ServiceError ? answer.answer : answer
  const messages = isRecord(body) ? body.messages : undefined
  return Array.isArray(messages) ? messages : []
}

/** An order could not be priced. A log sees nothing of it. */
export class OrderSimulateFailure extends Error {
  readonly messages: OrderServiceMessage[]
  readonly err: unknown
  readonly #order?: OrderRecord

  constructor(err: unknown, order: OrderRecord | undefined) {
    super(describeError(err).message)
    this.name = 'OrderSimulateFailure'
    this.messages = messagesOf(err)
    this.err = err
    this.#order = order
  }

  /** With what the service says of its lines, such as how many there are */
  get order(): OrderRecord | undefined {
    return this.#order
  }
}

/** What a refusal says of the order, such as how many there are of its products */
export function orderOf(error: unknown): OrderRecord | undefined {
  if (error instanceof OrderSimulateFailure) return error.order
  const answer = error instanceof ServiceError ? error.answer : undefined
  const response = isRecord(answer) ? answer.SalesOrderResponse : undefined
  return isRecord(response) ? Order.fromSalesOrderResponse(response) : undefined
}

/** An order as it is checked: what is absent or null says nothing, and the schemas do not know it. */
function withoutNothing(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNothing).filter(item => item !== undefined)
  if (!isRecord(value)) return value ?? undefined
  const fields = Object.entries(value).map(([name, field]) => [name, withoutNothing(field)])
  return Object.fromEntries(fields.filter(([, field]) => field !== undefined))
}

function readPriced(order: Order, response: unknown): OrderRecord | undefined {
  if (!isRecord(response) || !isRecord(response.SalesOrderDetail)) return undefined
  const answer = Order.fromSalesOrderResponse(response)
  return answer && order.mergeAnswer(answer)
}

export function readExtraInfo(response: SalesOrderResponse = {}): OrderExtraInfo {
  const { SalesOrderDetail: detail } = response
  const entries = Array.isArray(detail?.Custom) ? (detail.Custom as CustomEntry[]) : []
  return {
    availablePayments: response.availablePayments as AvailablePayment[] | undefined,
    availableAddressTypes: response.availableAddressTypes,
    addressTypeList: response.addressTypeList,
    shippingAvailableMethods:
      readList(detail?.ShippingAvailableMethods, fromSalesOrderShipMethod) ?? [],
    emeaPickupPoints: mapCustomFieldsToPickupPoints(entries),
  }
}

/** Prices and places the orders of whoever is signed in. */
export class OrderClient {
  readonly #market: Market
  readonly #options: { isSignup?: boolean; guestCheckout?: boolean }

  constructor(market: Market, options = {}) {
    this.#market = market
    this.#options = options
  }

  /** Rejects with an `OrderSimulateFailure`, or with a `ValidationError` before anything is sent. */
  async orderSimulate(order: Order): Promise<OrderServiceResult> {
    const address = this.#options.guestCheckout
      ? `${needConfig('ORVANTA_URL')}/shop-service/api/v2/order/anonymous`
      : this.#orders
    order.action = 'SIMULATE'
    try {
      return await this.#send('put', address, order.forgetCardCode(), answer => {
        const { SalesOrderResponse: response, status } = answer
        const priced = readPriced(order, response)
        const extraInfo = readExtraInfo(response ?? undefined)
        return { order: priced, extraInfo, status, messages: messagesOf(answer) }
      })
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error
      const { SalesOrderResponse: response } = isRecord(error.answer) ? error.answer : {}
      throw new OrderSimulateFailure(error, readPriced(order, response))
    }
  }

  /**
   * Never sent a second time by itself: after some failures the order may stand, see `placeByRoad`.
   * The code of the card is taken off the order.
   */
  async orderCreate(order: Order): Promise<OrderServiceResult> {
    order.action = 'CREATE'
    try {
      return await this.#send('post', this.#orders, order, (answer, httpStatus) => {
        const created = Order.fromSalesOrderResponse(answer.SalesOrderResponse)
        return {
          order: order.asPlaced(created ?? {}),
          status: answer.status ?? httpStatus,
          messages: messagesOf(answer),
        }
      })
    } finally {
      order.forgetCardCode()
    }
  }

  /** How the payment on an outside page has gone */
  async getPaymentStatus(externalId?: string | null): Promise<OrderServiceResult> {
    if (!externalId) throw new Error('Cannot get the payment status without an externalId')
    return callForPerson(this.#market, () => ({
      address: `${gatewayOf(this.#market)}/extpay/v1/status/${pathSegment(externalId)}`,
      params: { locale: localeOf(this.#market) },
      timeout: 33_000,
      read(answer: PaymentAnswer, { status }) {
        const { PaymentStatus: paymentStatus, salesOrderResponse, messages } = answer
        const order = Order.fromSalesOrderResponse(salesOrderResponse)
        if (order) order.orderId ||= paymentStatus?.sapOrderId
        return { status, paymentStatus, order, messages: messages ?? undefined }
      },
    }))
  }

  /** An order as it is now, by the id that it had before it was placed */
  async getOrderStatus(externalId?: string | null): Promise<OrderServiceResult> {
    if (!externalId) throw new Error('Cannot get the order status without an externalId')
    return callForPerson(this.#market, () => ({
      address: `${this.#orders}/${pathSegment(externalId)}`,
      read(answer: Answer, { status }) {
        const order = Order.fromSalesOrderResponse(answer.SalesOrderResponse)
        if (!order) throw new TypeError('an order was expected')
        return { order, status }
      },
    }))
  }

  /** Waits until an order is no longer pending. */
  async pollOrderStatus(externalId?: string | null): Promise<OrderServiceResult> {
    if (!externalId) throw new Error('Cannot get the order status without an externalId')
    return poll(
      () => this.getOrderStatus(externalId),
      ({ order }) => Boolean(order?.status) && order?.status !== OrderStatusEnum.PENDING,
    )
  }

  get #orders() {
    return `${gatewayOf(this.#market)}/order/v1`
  }

  #send(
    method: 'put' | 'post',
    address: string,
    order: Order,
    read: (answer: Answer, status: number) => OrderServiceResult,
  ): Promise<OrderServiceResult> {
    validateOrderSchema(withoutNothing(order))
    const { isSignup } = this.#options
    const call: ServiceCall<OrderServiceResult, Answer> = {
      method,
      address,
      params: { locale: localeOf(this.#market), signup: isSignup?.toString() },
      body: order.toSalesOrderRequest(),
      timeout: 33_000,
      read: (answer, { status }) => read(answer, status),
    }
    return callForPerson(this.#market, () => call)
  }
}

type PaymentAnswer = {
  PaymentStatus?: OrderServiceResult['paymentStatus']
  salesOrderResponse?: SalesOrderResponse | null
  messages?: OrderServiceMessage[] | null
}
