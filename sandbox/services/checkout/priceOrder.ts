/*
 * Turns the body of an order request into a priced order, which is then either shown as a
 * simulation or placed. priceOrder checks the buyer, the market, the products and the address
 * before it makes the bill, so a bill exists only for an order that passed them. Its result
 * carries the refuse and detail functions along, so that later steps answer in the same language
 * and build the order from the same bill. Problems that need not stop pricing are collected as
 * notes.
 */
import { type Call, Refusal } from '../../router.ts'
import { findProduct } from '../../world/catalogue/products.ts'
import { isSoldAt, isSubscribable, mostOf, stockToBuy } from '../../world/catalogue/purchase.ts'
import { shopOf } from '../../world/catalogue/shops.ts'
import { available } from '../../world/catalogue/stock.ts'
import { findDiscountCode } from '../../world/checkout/discountCodes.ts'
import { externalIdFor } from '../../world/checkout/orders.ts'
import { monthlyTypes, offeredTypes } from '../../world/checkout/paymentTypes.ts'
import { isPostalCode } from '../../world/checkout/postalCodes.ts'
import { shipMethods } from '../../world/checkout/shipMethods.ts'
import { isClosed } from '../../world/downtime.ts'
import type { Person } from '../../world/people.ts'
import type { World } from '../../world/world.ts'
import { expectOwn } from '../access.ts'
import { makeBill, type OrderLine } from './bill.ts'
import { expectBuyer } from './buyer.ts'
import { type OrderNote, orderMessage, refuseOrder } from './orderMessages.ts'
import { isShort, type OrderView, wireChoices, wireOrder } from './orderRecords.ts'
import { type OrderKind, type OrderRequest, readOrderRequest } from './orderRequest.ts'

/**
 * Names the first signup product that has no line: with signupSkus A and B and only B ordered, A
 * is reported. People without signupSkus pass.
 */
function checkStarter({ signupSkus }: Person, { lines }: OrderRequest): OrderNote | undefined {
  const sku = signupSkus?.find(starter => !lines.some(line => line.sku === starter))
  return sku ? { code: 'starterMissing', sku } : undefined
}

/** Why these products cannot be had, if that is so */
export function checkLines(
  world: World,
  { country, lines }: { country: string; lines: OrderLine[] },
): OrderNote | undefined {
  // The first line with a problem decides. A product that cannot be subscribed to is thrown as a
  // plain 400, while the other problems are returned as notes for the caller to word.
  for (const { sku, quantity, oneTime } of lines) {
    const product = findProduct(sku)
    if (!oneTime && product && !isSubscribable(product))
      throw new Refusal(400, { error: `${sku} cannot come every month` })
    const stock = stockToBuy(world, sku)
    if (!isSoldAt(country, sku) || stock.status !== 'sellable') return { code: 'discontinued', sku }
    const most = mostOf(stock)
    // The limit is reported only if the stock would suffice. With 5 available and at most 3 per
    // order, 4 gives quantityLimit with count 3, while 6 passes here and is left to the stock
    // check in priceOrder.
    if (quantity <= available(stock) && quantity > most)
      return { code: 'quantityLimit', sku, count: most }
  }
  return undefined
}

function checkAddress({ country, parties }: OrderRequest): OrderNote | undefined {
  // An order without a SHIP_TO party falls through to an empty address and is reported as
  // incomplete.
  const postal = parties.find(({ type }) => type === 'SHIP_TO')?.postal
  const { Name, Street1 = '', City, PostalCode = '', CountryCode } = postal ?? {}
  if (!Name || !Street1.trim() || !City || !isPostalCode(country, PostalCode))
    return { code: 'addressIncomplete' }
  // The postal code was tested against the market's country above, so the address must name that
  // same country; a missing CountryCode counts as abroad too.
  if (CountryCode !== country) return { code: 'abroad' }
  // Matches spellings such as "PO Box 7", "P.O. Box 7" and "p. o. box 7", in any case and anywhere
  // in the street.
  return /\bp\.? ?o\.? ?box\b|postfach|apartado postal/i.test(Street1)
    ? { code: 'postBox' }
    : undefined
}

/** Nothing can be ordered, or changed, while a market is closed. */
export function expectOpen(world: World, country: string, language: string) {
  if (isClosed(world, country)) refuseOrder({ code: 'closed' }, { language, status: 503 })
}

/**
 * The action matters only to reading the request; the kind also selects the payment types.
 */
type Options = {
  action: 'SIMULATE' | 'CREATE'
  kind: OrderKind
}

/** What pricing and placing share: the order is read, checked and priced. */
export function priceOrder(
  world: World,
  call: Call,
  body: Record<string, unknown>,
  { action, kind }: Options,
) {
  const { person, country, language } = expectBuyer(world, call)
  const view: OrderView = { world, origin: call.origin, country, language }
  const request = readOrderRequest(body, action, kind)
  expectOwn(person.accountNumber, request.buyer)
  // The country of the body must be the buyer's own market, since the checks and prices below use
  // that market.
  if (request.country !== country || !shopOf(country))
    throw new Refusal(400, { error: `Nothing of "${request.country}" is ordered in ${country}` })
  const refuse = (note: OrderNote, rest: { status?: number; response?: unknown } = {}) =>
    refuseOrder(note, { language, ...rest })

  expectOpen(world, country, language)
  // Only the first problem is reported, in this order: starter products, lines, address.
  const problem =
    checkStarter(person, request) ?? checkLines(world, request) ?? checkAddress(request)
  if (problem) refuse(problem)

  // Filled while the codes are read. A simulation shows these notes as messages, whereas placing
  // refuses the order with the first one.
  const notes: OrderNote[] = []
  // An empty code is ignored and an unknown one refuses the order. One that is over leaves a note
  // and gives no discount, so the order is still priced, at the full amount.
  const readCode = (typed: string, isForShipping: boolean) => {
    const discount = typed ? findDiscountCode(typed, isForShipping) : undefined
    if (typed && !discount) refuse({ code: 'codeUnknown', typed })
    if (discount?.isOver) notes.push({ code: 'codeOver', typed })
    return discount?.isOver ? undefined : discount
  }
  const percent = readCode(request.productCode, false)?.percent
  const isSentFree = readCode(request.shippingCode, true) !== undefined

  const methods = shipMethods[country] ?? []
  // An unknown or missing method falls back to the market's first, so that a price can be shown
  // before one is chosen. Placing checks the requested code again and does not fall back.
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
  const types = (kind === 'monthly' ? monthlyTypes : offeredTypes)(world, country)
  const choices = wireChoices(view, bill, shipTo, types)
  // A function, because the external id is settled later: a simulation gets it from externalIdFor,
  // placing uses the one in the request.
  const detail = (externalId: string) => wireOrder(request, bill, method, view, externalId)
  // Comes after the bill on purpose: the 409 answer carries the priced order, which could not be
  // built earlier.
  if (request.lines.some(line => isShort(world, line))) {
    const response = { SalesOrderDetail: detail(String(request.externalId ?? '')), Messages: [] }
    refuse({ code: 'outOfStock' }, { status: 409, response })
  }
  return { person, view, request, bill, types, choices, detail, notes, refuse }
}
export type PricedOrder = ReturnType<typeof priceOrder>

/** An order that is only priced, with what it could also be */
export function wireSimulation(world: World, priced: PricedOrder) {
  const { person, view, request, choices, detail, notes } = priced
  const hasCode = ({ CreditCard }: Record<string, unknown>) =>
    Boolean((CreditCard as Record<string, unknown> | undefined)?.VerificationCode)
  if (request.payments.some(hasCode))
    throw new Refusal(400, { error: 'The code of a card is only for placing the order' })
  // Custom is taken out so that the pickup entries can be appended to it below.
  const { Custom, ...order } = detail(
    externalIdFor(world, person.accountNumber, request.externalId),
  )
  return {
    order: {
      SalesOrderDetail: {
        ...order,
        ShippingAvailableMethods: choices.methods,
        Custom: [...(Custom as unknown[]), ...choices.pickupEntries],
      },
      Messages: [],
      TimeStamp: new Date().toISOString(),
      orderProcessingState: null,
      redirectUrl: null,
    },
    choices: {
      availablePayments: choices.payments,
      availableAddressTypes: ['home'],
      addressTypeList: ['home'],
    },
    messages: notes.map(note => orderMessage(note, view.language)),
  }
}
