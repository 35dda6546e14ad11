import { type Call, Refusal, type Service } from '../../router.ts'
import { isSoldAt, mostOf, stockToBuy } from '../../world/catalogue/purchase.ts'
import { shopOf } from '../../world/catalogue/shops.ts'
import { available } from '../../world/catalogue/stock.ts'
import { findDiscountCode } from '../../world/checkout/discountCodes.ts'
import {
  externalIdFor,
  isIssuedTo,
  isUnderWay,
  orders,
  placeOrder,
} from '../../world/checkout/orders.ts'
import { isPostalCode } from '../../world/checkout/postalCodes.ts'
import { shipMethods } from '../../world/checkout/shipMethods.ts'
import { downtimeOf } from '../../world/downtime.ts'
import type { Person } from '../../world/people.ts'
import type { World } from '../../world/world.ts'
import { expectOwn } from '../access.ts'
import { eidOfHeader, expectEid } from '../eid.ts'
import { expectHeaders } from '../expect.ts'
import { makeBill } from './bill.ts'
import { client, expectBuyer } from './buyer.ts'
import { type OrderNote, orderMessage, refuseOrder } from './orderMessages.ts'
import { readOrderPayment } from './orderPayment.ts'
import { type OrderView, wireChoices, wireOrder, wirePlacedOrder } from './orderRecords.ts'
import { entryOf, type OrderRequest, readOrderRequest } from './orderRequest.ts'
import { paymentPageOf } from './paymentPage.ts'

const path = '/cloud/order/v1'

/** Why these products cannot be had, if that is so */
function checkLines(
  world: World,
  person: Person,
  { country, lines }: OrderRequest,
): OrderNote | undefined {
  const starter = person.signupSkus?.find(sku => !lines.some(line => line.sku === sku))
  if (starter) return { code: 'starterMissing', sku: starter }
  for (const { sku, quantity } of lines) {
    const stock = stockToBuy(world, sku)
    if (!isSoldAt(country, sku) || stock.status !== 'sellable') return { code: 'discontinued', sku }
    const most = mostOf(stock)
    if (quantity <= available(stock) && quantity > most)
      return { code: 'quantityLimit', sku, count: most }
  }
  return undefined
}

function checkAddress({ country, parties }: OrderRequest): OrderNote | undefined {
  const postal = parties.find(({ type }) => type === 'SHIP_TO')?.postal
  const { Name, Street1 = '', City, PostalCode = '', CountryCode } = postal ?? {}
  if (!Name || !Street1.trim() || !City || !isPostalCode(country, PostalCode))
    return { code: 'addressIncomplete' }
  if (CountryCode !== country) return { code: 'abroad' }
  return /\bp\.? ?o\.? ?box\b|postfach|apartado postal/i.test(Street1)
    ? { code: 'postBox' }
    : undefined
}

/** A way of sending is offered, and with it goes a point to fetch the order, or none. */
function checkSending(request: OrderRequest, pickupIds: unknown[]): OrderNote | undefined {
  const { country, methodCode, parties } = request
  const method = shipMethods[country]?.find(({ code }) => code === methodCode)
  if (!method) return { code: 'shipMethodGone' }
  const point = parties.find(({ type }) => type === 'PICK_UP')?.wire
  const isRight = method.isPickup
    ? pickupIds.includes(entryOf(point?.Custom, 'TYPE', 'PICKUPID') ?? null)
    : point === undefined
  return isRight ? undefined : { code: 'pickupPoint' }
}

/** Prices orders and places them. Whatever is in the way of one is told in the service's messages. */
export const orderService: Service = ({ world }) => {
  /** What both requests share: the order is read, checked and priced. */
  const price = async (call: Call, action: 'SIMULATE' | 'CREATE') => {
    const { person, country, language } = expectBuyer(world, call)
    const view: OrderView = { world, origin: call.origin, country, language }
    const request = readOrderRequest(await call.json(), action)
    expectOwn(person.accountNumber, request.buyer)
    if (request.country !== country || !shopOf(country))
      throw new Refusal(400, { error: `Nothing of "${request.country}" is ordered in ${country}` })
    const refuse = (note: OrderNote, rest: { status?: number; response?: unknown } = {}) =>
      refuseOrder(note, { language, ...rest })

    const downtime = downtimeOf(world, country)
    if (downtime && downtime.start <= Date.now() && Date.now() < downtime.end)
      refuse({ code: 'closed' }, { status: 503 })
    const problem = checkLines(world, person, request) ?? checkAddress(request)
    if (problem) refuse(problem)

    const notes: OrderNote[] = []
    const readCode = (typed: string, isForShipping: boolean) => {
      const discount = typed ? findDiscountCode(typed, isForShipping) : undefined
      if (typed && !discount) refuse({ code: 'codeUnknown', typed })
      if (discount?.isOver) notes.push({ code: 'codeOver', typed })
      return discount?.isOver ? undefined : discount
    }
    const percent = readCode(request.productCode, false)?.percent
    const isSentFree = readCode(request.shippingCode, true) !== undefined

    const methods = shipMethods[country] ?? []
    const method = methods.find(({ code }) => code === request.methodCode) ?? methods[0]
    if (!method) throw new Error(`Nothing is sent in ${country}`)
    const shipTo = request.parties.find(({ type }) => type === 'SHIP_TO')?.postal ?? {}
    const bill = makeBill(world, {
      country,
      region: shipTo.Region ?? '',
      isMember: person.accountType !== 'CUST',
      lines: request.lines,
      method,
      percent,
      isSentFree,
    })
    const choices = wireChoices(view, bill, shipTo)
    const detail = (externalId: string) => wireOrder(request, bill, method, view, externalId)
    if (request.lines.some(({ sku, quantity }) => quantity > available(stockToBuy(world, sku)))) {
      const response = { SalesOrderDetail: detail(String(request.externalId ?? '')), Messages: [] }
      refuse({ code: 'outOfStock' }, { status: 409, response })
    }
    return { person, view, request, bill, choices, detail, notes, refuse }
  }

  const simulate = async (call: Call) => {
    const { person, view, request, choices, detail, notes } = await price(call, 'SIMULATE')
    const hasCode = ({ CreditCard }: Record<string, unknown>) =>
      Boolean((CreditCard as Record<string, unknown> | undefined)?.VerificationCode)
    if (request.payments.some(hasCode))
      throw new Refusal(400, { error: 'The code of a card is only for placing the order' })
    const externalId = externalIdFor(world, person.accountNumber, request.externalId)
    const { Custom, ...order } = detail(externalId)
    return {
      json: {
        SalesOrderResponse: {
          SalesOrderDetail: {
            ...order,
            ShippingAvailableMethods: choices.methods,
            Custom: [...(Custom as unknown[]), ...choices.pickupEntries],
          },
          availablePayments: choices.payments,
          availableAddressTypes: ['home'],
          addressTypeList: ['home'],
          Messages: [],
          TimeStamp: new Date().toISOString(),
          orderProcessingState: null,
          redirectUrl: null,
        },
        status: 200,
        messages: notes.map(note => orderMessage(note, view.language)),
      },
    }
  }

  return {
    [`PUT ${path}`]: simulate,
    'PUT /site/shop-service/api/v2/order/anonymous': simulate,

    async [`POST ${path}`](call) {
      const { person, view, request, bill, choices, detail, notes, refuse } = await price(
        call,
        'CREATE',
      )
      const externalId = String(request.externalId)
      if (!isIssuedTo(world, person.accountNumber, externalId))
        throw new Refusal(400, { error: 'The order was never priced under this ExternalID' })
      if (isUnderWay(world, externalId)) refuse({ code: 'requestInProgress' }, { status: 409 })
      if (typeof request.total === 'number' && request.total !== bill.total)
        refuse({ code: 'priceChanged' }, { status: 409 })
      const pickupIds = choices.pickupEntries
        .filter(({ Key }) => Key === 'PICKUPID')
        .map(({ Value }) => Value)
      const problem = notes[0] ?? checkSending(request, pickupIds)
      if (problem) refuse(problem)
      const { country, language, origin } = view
      const payment = readOrderPayment(world, person, {
        ...bill,
        country,
        payments: request.payments,
      })
      if ('code' in payment) return refuse(payment)

      const money = new Intl.NumberFormat(`${language.slice(0, 2)}-${country}`, {
        style: 'currency',
        currency: bill.currency,
      })
      const placed = placeOrder(world, {
        externalId,
        owner: person.accountNumber,
        country,
        language,
        lines: request.lines.map(({ sku, quantity }) => ({ sku, quantity })),
        total: money.format(bill.total),
        detail: detail(externalId),
        ...(payment.isOutside && { payment: 'PENDING' as const }),
        ...(payment.isSlow && { pendingUntil: Date.now() + 6000 }),
      })
      return {
        json: {
          SalesOrderResponse: {
            SalesOrderDetail: wirePlacedOrder(placed),
            Messages: [],
            TimeStamp: placed.placedAt,
            orderProcessingState: null,
            redirectUrl: paymentPageOf(placed, origin),
          },
          status: 200,
          messages: [],
        },
      }
    },

    [`GET ${path}/:id`](call) {
      const { order } = expectOrder(world, call)
      return {
        json: {
          SalesOrderResponse: {
            SalesOrderDetail: wirePlacedOrder(order),
            Messages: [],
            redirectUrl: paymentPageOf(order, call.origin),
          },
        },
      }
    },

    'GET /cloud/extpay/v1/status/:id'(call) {
      const { language } = expectBuyer(world, call)
      const { order } = expectOrder(world, call)
      const { payment: code, orderId } = order
      if (!code) throw new Refusal(404, { error: 'This order was not paid on an outside page' })
      // The number stands beside the order, which does not have it yet.
      const detail = { ...wirePlacedOrder(order), OrderID: null }
      const hasFailed = code === 'DECLINED' || code === 'ERROR'
      return {
        json: {
          PaymentStatus: { code, sapOrderId: orderId },
          salesOrderResponse: orderId ? { SalesOrderDetail: detail, Messages: [] } : null,
          messages: hasFailed ? [orderMessage({ code: 'paymentDeclined' }, language)] : [],
        },
      }
    },
  }
}

/** An order of the person who asks; nobody hears of those of others. */
function expectOrder(world: World, call: Call) {
  expectHeaders(call, client)
  const { accountNumber } = expectEid(world, eidOfHeader(call))
  const order = orders(world).get(call.params.id ?? '')
  if (order?.owner !== accountNumber) throw new Refusal(404, { error: 'There is no such order' })
  return { order }
}
