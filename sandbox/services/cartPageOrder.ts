/*
 * Works out what the cart of a known person costs, draws the order form from that and turns the
 * cart into a placed order. Drawing and placing go through the same bill calculation, so the total
 * that the form's button carries can be compared with a fresh one when the order comes in. Placing
 * first looks for a reason to refuse; a refused order returns before anything is placed and leaves
 * the cart filled. Otherwise the order is stored, with a subscription if some line recurs, and the
 * cart object is then emptied in place.
 */
import { randomUUID } from 'node:crypto'
import { type Localized, text } from '../cms/fields.ts'
import { all_checkout_order_confirmation_strings as placed } from '../content/checkout/all_checkout_order_confirmation_strings.ts'
import { all_checkout_review_strings as review } from '../content/checkout/all_checkout_review_strings.ts'
import type { Cart } from '../world/carts.ts'
import { makeSubscription } from '../world/checkout/makeSubscription.ts'
import { placeOrder } from '../world/checkout/orders.ts'
import { savedAddresses } from '../world/checkout/savedAddresses.ts'
import { shipMethods } from '../world/checkout/shipMethods.ts'
import { addDays, today } from '../world/days.ts'
import { isClosed } from '../world/downtime.ts'
import type { Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { makeBill } from './checkout/bill.ts'
import { type OrderNote, orderMessage } from './checkout/orderMessages.ts'
import { isShort } from './checkout/orderRecords.ts'
import { checkLines } from './checkout/priceOrder.ts'
import { inLanguage, safe } from './page.ts'

const texts = {
  subtotal: review.order_subtotal_label,
  shipping: review.shipping_label,
  tax: review.tax_label,
  total: review.order_total_label,
  place: review.place_my_order_text,
  shipTo: placed.shipping_to_label,
  thanks: placed.order_confirmation_title,
  number: placed.order_number_label,
  invoice: text({
    en: 'You pay by invoice, once your order has arrived.',
    es: 'Pagas con factura cuando recibas tu pedido.',
    fr: 'Vous payez sur facture, à la réception de votre commande.',
    de: 'Sie zahlen auf Rechnung, wenn Ihre Bestellung da ist.',
    ja: 'お支払いは、商品到着後に請求書で承ります。',
    'zh-chs': '收到商品后凭账单付款。',
    ko: '상품을 받으신 후 청구서로 결제합니다.',
  }),
} satisfies Record<string, Localized>

type Order = { world: World; cart: Cart; person: Person; money: Intl.NumberFormat }

/**
 * The bill depends on the saved addresses: the region of the chosen one goes into it, or an empty
 * region if the person has none in the cart's country. The address itself is returned too, because
 * the form fills its text field from it.
 */
function billOf({ world, cart, person }: Order) {
  const { country, lines } = cart
  // A country without an entry and one with an empty list both end in the error below. Otherwise
  // the first method listed is the one charged, so the order of that list matters.
  const [method] = shipMethods[country] ?? []
  if (!method) throw new Error(`Nothing is sent in ${country}`)
  const saved = savedAddresses(world)
    .of(person)
    .filter(address => address.shippingCountry === country)
  // The list is already narrowed to the cart's country, so a default address abroad is passed over
  // and the first local one is taken.
  const home = saved.find(address => address.defaultShipping) ?? saved[0]
  // The cart page uses the same test to pick wholesale prices; the two must stay alike, or the
  // lines and the bill would disagree.
  const isMember = person.accountType !== 'CUST'
  const region = home?.shippingState ?? ''
  return { home, bill: makeBill(world, { country, region, isMember, lines, method }) }
}

/** What an order costs, with the field for where it goes and the button that places it */
export function orderForm(order: Order, language: string, typedAddress?: string): string {
  const { home, bill } = billOf(order)
  const t = inLanguage(texts, language)
  const row = (label: string, amount: number, look = '') =>
    `<p class="total ${look}"><span>${label}</span><span>${safe(order.money.format(amount))}</span></p>`
  // Empty parts drop out when this is joined, so an address without a second line leaves no blank
  // row, and a person without an address gets an empty field.
  const address = [
    home?.shippingAddressName,
    home?.shippingAddress1,
    home?.shippingAddress2,
    [home?.shippingCity, home?.shippingState, home?.shippingPostalCode].filter(Boolean).join(' '),
  ]
  // An address typed earlier wins even when it is empty, as ?? gives way only to null and
  // undefined. The button holds the plain number, not the formatted amount, because orderCart
  // compares it with the new total.
  return `${row(t.subtotal, bill.subtotal, 'part')}${row(t.shipping, bill.shipping, 'part')}
    ${bill.isTaxIncluded ? '' : row(t.tax, bill.tax + (bill.furtherTax ?? 0), 'part')}
    ${row(t.total, bill.total)}
    <label>${t.shipTo}<textarea rows="4">${safe(typedAddress ?? address.filter(Boolean).join('\n'))}</textarea></label>
    <p class="invoice">${t.invoice}</p>
    <button class="action" data-order="${bill.total}">${t.place}</button>`
}

/** What comes every month goes out now, and then always on the 15th. */
function subscribe({ world, cart, person }: Order) {
  // Runs from 7 to 46 days ahead. Forty days in a row include a 15th, so the first match is at
  // least a week off: on 10 March, 15 March is too near and 15 April, 36 days ahead, is taken.
  const days = Array.from({ length: 40 }, (_, index) => index + 7)
  return makeSubscription(world, person, {
    country: cart.country,
    lines: cart.lines.map(
      ({ sku, quantity, oneTime }) => `${sku}*${quantity}${oneTime ? ' once' : ''}`,
    ),
    nextIn: days.find(day => addDays(today(), day).endsWith('-15')) ?? 30,
    lastAgo: 0,
  })
}

/** Places what is in the cart and empties it, or says why not. */
export function orderCart(
  order: Order,
  seen: { total: number; address: string },
  language: string,
): { thanks: string } | { message: string } {
  const { world, cart, person, money } = order
  const { country, lines } = cart
  // Worked out again from the cart as it is now; the total from the page serves for comparison
  // alone.
  const { bill } = billOf(order)
  const isGone = lines.some(line => isShort(world, line))
  // The first problem found is the one told, so the order of these checks decides the message: a
  // closed market hides a changed price. Each check that passes gives a falsy value and falls
  // through to the next, and the last undefined replaces a remaining false.
  const problem: OrderNote | undefined =
    (isClosed(world, country) && { code: 'closed' }) ||
    checkLines(world, { country, lines }) ||
    (isGone && { code: 'outOfStock' }) ||
    (seen.total !== bill.total && { code: 'priceChanged' }) ||
    (!seen.address.trim() && { code: 'addressIncomplete' }) ||
    undefined
  if (problem) return { message: orderMessage(problem, language).message }

  // The subscription is made while this argument is being built, thus before the order itself. If
  // every line is bought once, the spread of false adds no field.
  const { orderId } = placeOrder(world, {
    externalId: randomUUID(),
    owner: person.accountNumber,
    country,
    language,
    lines: lines.map(({ sku, quantity }) => ({ sku, quantity })),
    total: money.format(bill.total),
    detail: {},
    ...(lines.some(line => !line.oneTime) && { subscription: subscribe(order) }),
  })
  // This has to follow the placing, which reads the lines. Since the same object is changed,
  // sending the order again finds an empty cart and places nothing.
  Object.assign(cart, { lines: [], scanCards: [], version: cart.version + 1 })
  const t = inLanguage(texts, language)
  return { thanks: `<h1 class="empty">${t.thanks}</h1><p>${t.number} ${orderId}</p>` }
}
