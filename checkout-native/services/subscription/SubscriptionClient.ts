import { needConfig } from '@qv/services/configuration/configurationStore'
import type { ServiceCall } from '@qv/services/http/callService'
import { type FailureKind, ServiceError } from '@qv/services/http/ServiceError'
import { isRecord } from '@qv/services/isRecord'
import { callForPerson } from '../client/callForPerson'
import { localeOf } from '../client/clientMarket'
import { pathSegment } from '../client/pathSegment'
import type { Market } from '../configuration/market'
import { Order } from '../order/Order'
import {
  messagesOf,
  type OrderServiceMessage,
  type OrderServiceResult,
  readExtraInfo,
} from '../order/OrderClient'
import { type SalesOrderResponse, toSalesOrderRequest } from '../order/salesOrder'
import { toWire } from '../order/wireForm'
import {
  type ScanCard,
  Subscription,
  type SubscriptionDetail,
  type SubscriptionRequest,
} from './Subscription'

/** As long as for other orders */
const timeout = 33_000

export type SubscriptionOrderOptions = {
  /** Such as "2026-03-15"; empty when none was chosen */
  deliveryDate: string
  /** In months */
  orderFrequency: number
  scanCards?: ScanCard[]
}

/** The service has refused a request and says why, if only in an empty list. */
export class SubscriptionServiceError extends ServiceError {
  override readonly status: number
  readonly messages: OrderServiceMessage[]

  constructor(status: number, messages: OrderServiceMessage[], kind: FailureKind = 'rejected') {
    super(kind, '', { status, answer: { messages } })
    this.name = 'SubscriptionServiceError'
    this.status = status
    this.messages = messages
  }
}

/** Where the order stands in an answer depends on its request. */
type Answer = {
  status?: unknown
  messages?: OrderServiceMessage[] | null
  SalesOrderResponse?: SalesOrderResponse | null
  ZrmResponse?: (SalesOrderResponse & { ZRMDetail?: SubscriptionDetail | null }) | null
  ZrmShipImmediateResponse?: { salesOrderResponse?: SalesOrderResponse | null } | null
}

function readResult(order: Order, answer: Answer): OrderServiceResult {
  const { SalesOrderResponse: plain, ZrmResponse: recurring } = answer
  const first = answer.ZrmShipImmediateResponse?.salesOrderResponse
  const sent = { ...order, orderTotals: null }
  const answered = Order.fromSalesOrderResponse(plain ?? recurring?.ZRMDetail ?? first)
  const detail =
    recurring && !plain
      ? {
          ...recurring,
          SalesOrderDetail: recurring.ZRMDetail?.SalesOrderDetail ?? recurring.SalesOrderDetail,
        }
      : (plain ?? first)
  return {
    order: answered ? order.mergeAnswer(answered) : sent,
    extraInfo: readExtraInfo(detail ?? undefined),
    status: answer.status,
    messages: messagesOf(answer),
  }
}

/** The order without what it costs, which the service works out by itself */
const toPayload = (
  order: Order,
  { deliveryDate, orderFrequency, scanCards }: SubscriptionOrderOptions,
) => ({
  zrm: {
    SalesOrder: toSalesOrderRequest({ ...order, orderTotals: null }),
    DeliveryDate: deliveryDate,
    OrderFrequency: orderFrequency,
    ...(scanCards && {
      Scan: scanCards.map(({ scanNumber, label }) => ({
        ScanNumber: scanNumber,
        Label: label,
        Active: 'true',
        Action: 'ADD',
      })),
    }),
  },
})

const totalsForm = {
  ItemSubtotal: 'itemSubtotal',
  Shipping: 'shipping',
  Tax: 'tax',
  GrandTotal: 'grandTotal',
  PSV: 'psv',
  TaxBase: 'taxBase',
  Savings: 'savings',
  CV: 'cv',
  Rounding: 'rounding',
  TaxInclusive: 'taxInclusive',
}

function readSubscription(detail: SubscriptionDetail | null | undefined): Subscription {
  if (!isRecord(detail)) throw new TypeError('a recurring order was expected')
  return new Subscription(detail)
}

/** Undefined where there is nothing; anything but a record is no answer. */
function recordIn<T extends object>(value: T | null | undefined): T | undefined {
  if (value === null || value === undefined) return undefined
  if (!isRecord(value)) throw new TypeError('a record was expected')
  return value
}

/** Reads, prices, places and changes the recurring orders of whoever is signed in. */
export class SubscriptionClient {
  readonly #market: Market

  constructor(market: Market) {
    this.#market = market
  }

  /** It knows the recurring orders of this country alone. */
  get country(): string {
    return this.#market.country
  }

  /** Whether the person takes part, as the service tells it */
  getUserStatus(): Promise<unknown> {
    return this.#call(accountNumber => ({
      address: this.#subscriptions('status', accountNumber),
      params: { countryGroup: this.#market.country, locale: localeOf(this.#market) },
      read: (answer: { ZRMMemberStatusResponse?: unknown }) => answer.ZRMMemberStatusResponse,
    }))
  }

  getSubscriptions(): Promise<Subscription[]> {
    return this.#call(accountNumber => ({
      address: this.#subscriptions('list', accountNumber),
      params: { countries: this.#market.country, locale: localeOf(this.#market) },
      read: (answer: { ZRMListResponse?: { ZRM?: SubscriptionDetail[] | null } | null }) =>
        (recordIn(answer.ZRMListResponse)?.ZRM ?? []).map(readSubscription),
    }))
  }

  getSubscription(id: string): Promise<Subscription> {
    return this.#call(() => ({
      address: this.#subscriptions(id),
      params: { countryCode: this.#market.country, locale: localeOf(this.#market) },
      read: (answer: { ZRMResponse?: { ZRMDetail?: SubscriptionDetail | null } | null }) =>
        readSubscription(answer.ZRMResponse?.ZRMDetail),
    }))
  }

  /** What an order costs that comes every month from a later day on */
  simulateSubscription(order: Order, options: SubscriptionOrderOptions) {
    return this.#price(this.#subscriptions(), order, options)
  }

  /** The same for one that comes at once, and then every month */
  simulateImmediateSubscription(order: Order, options: SubscriptionOrderOptions) {
    const address = `${needConfig('ORVANTA_CLOUD_URL')}/order/v1/shipImmediate`
    return this.#price(address, order, options)
  }

  /** Never sent a second time by itself: after some failures it may stand, see `placeByRoad`. */
  createSubscription(order: Order, options: SubscriptionOrderOptions) {
    return this.#create(this.#subscriptions(), order, options)
  }

  createImmediateSubscription(order: Order, options: SubscriptionOrderOptions) {
    return this.#create(this.#subscriptions('shipImmediate'), order, options, {
      OrderTotals: toWire(totalsForm, order.orderTotals),
    })
  }

  /** Changes the lines of a recurring order; the others stay as they are. */
  updateSubscription({ order }: SubscriptionRequest): Promise<Subscription> {
    return this.#call(() => ({
      method: 'put',
      address: this.#subscriptions(order.orderId ?? ''),
      params: { countryCode: this.#market.country, locale: localeOf(this.#market) },
      timeout,
      body: {
        zrm: { SalesOrder: order.toSubscriptionUpdateRequest(), timestamp: Date.now() },
        doc_number: order.orderId,
      },
      read: (answer: Answer) => readSubscription(answer.ZrmResponse?.ZRMDetail),
    }))
  }

  /** Whether it is gone */
  deleteSubscription(id: string): Promise<boolean> {
    return callForPerson(this.#market, () => ({
      method: 'delete',
      address: this.#subscriptions(id),
      read: (_, { status }) => status === 200,
    }))
  }

  #subscriptions(...segments: string[]): string {
    const address = `${needConfig('ORVANTA_URL')}/shop-service/api/v2/zrm`
    return [address, ...segments.map(pathSegment)].join('/')
  }

  #price(address: string, order: Order, options: SubscriptionOrderOptions) {
    order.action = 'SIMULATE'
    return this.#send('put', address, order.forgetCardCode(), toPayload(order, options))
  }

  async #create(address: string, order: Order, options: SubscriptionOrderOptions, totals = {}) {
    order.action = 'CREATE'
    try {
      return await this.#send('post', address, order, { ...totals, ...toPayload(order, options) })
    } finally {
      order.forgetCardCode()
    }
  }

  #send(method: 'put' | 'post', address: string, order: Order, body: object) {
    return this.#call<OrderServiceResult, Answer>(() => ({
      method,
      address,
      params: { locale: localeOf(this.#market), signup: 'false' },
      timeout,
      body,
      read: answer => readResult(order, answer),
    }))
  }

  /** An answer that is no record ends the call as broken: what it does not tell may be there. */
  async #call<Result, Answer extends object>(
    describe: (accountNumber: string) => ServiceCall<Result, Answer> & {
      read: (answer: Answer) => Result
    },
  ): Promise<Result> {
    try {
      return await callForPerson(this.#market, accountNumber => {
        const { read, ...call } = describe(accountNumber)
        return {
          ...call,
          read(answer?: Answer) {
            if (!isRecord(answer)) throw new TypeError('a record was expected')
            return read(answer)
          },
        }
      })
    } catch (error) {
      if (!(error instanceof ServiceError) || !error.status) throw error
      const { messages } = isRecord(error.answer) ? error.answer : {}
      if (!Array.isArray(messages)) throw error
      throw new SubscriptionServiceError(error.status, messages, error.kind)
    }
  }
}
