/*
 * Serves the cart pages of three shops and the requests with which they load and change their
 * lines. The pages are shells that are told where to post, and one shared handler does the work
 * behind all three. It finds the cart, applies a change of quantity, then tries an order if one is
 * sent, and draws the contents last, so the answer shows the state after the change. Refused
 * changes and refused orders come back as a message inside the drawn cart, not as an error status.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { type Cart, CartRefusal, carts, changeCart, countOf, findCart } from '../world/carts.ts'
import { mostOf, stockToBuy } from '../world/catalogue/purchase.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { findPerson } from '../world/people.ts'
import { cartMessage, nameOf } from './cartMessages.ts'
import { cartContents, cartLanguage, cartPage } from './cartPage.ts'
import { orderCart, orderForm } from './cartPageOrder.ts'
import { priceNow } from './cartRecords.ts'
import { visitorsCart } from './cloudCarts.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectFields, expectHeaders, expectLocale } from './expect.ts'
import { koreanClient } from './koreanCart.ts'
import { expectCustomer } from './platformCart.ts'

const web = '/site/static/cart'
const shop = '/shop/:country/:language/cart'
const korea = '/korea/cart'

/** The cart pages that the app shows while its own cart is switched off, over the same carts */
export const cartPageService: Service = ({ world }) => {
  /** Whose cart is meant, and the cart, which somebody new does not have yet */
  const findOwn = (call: Call, keeper: Cart['keeper'], country: string, id?: string) => {
    if (keeper === 'platform') {
      const owner = expectCustomer(world, call)
      return { owner, cart: findCart(world, { keeper, country, owner }) }
    }
    const token = eidOfHeader(call)
    // Without a token, the maker's page can still show a visitor's cart, found by its id. No owner
    // is returned then, which later means retail prices and no order form. Korea gets no such way
    // in: its request goes on to expectEid.
    if (!token && keeper === 'maker') return { cart: visitorsCart(world, id, country) }
    const owner = expectEid(world, token).accountNumber
    return { owner, cart: findCart(world, { keeper, country, owner }) }
  }

  // Fixes the keeper once for each route; the returned function is the actual handler.
  const lines = (keeper: Cart['keeper']) => async (call: Call) => {
    const { language: code, country } = expectLocale(call.query.get('locale'))
    const currency = shopOf(country)?.currency
    if (!currency) throw new Refusal(404, { error: `There is no cart in "${country}"` })
    const language = cartLanguage(code)
    const body = await call.json()
    const id = typeof body.anonymousCartId === 'string' ? body.anonymousCartId : undefined
    const { owner, cart } = findOwn(call, keeper, country, id)

    let message: string | undefined
    const typedAddress = typeof body.address === 'string' ? body.address : undefined
    // A body that names a change must have both fields in the right type. Without one, the 0 skips
    // the change and the cart is just drawn.
    const { by } = 'by' in body ? expectFields(body, { by: 'number', line: 'text' }) : { by: 0 }
    // Searched in this cart alone, so the id of a line in somebody else's cart changes nothing.
    const line = cart?.lines.find(each => each.id === body.line)
    if (cart && line && by !== 0) {
      try {
        // The quantity sent is a difference, not the new amount: 1 on a line of two pieces makes
        // three, and a negative number takes pieces away.
        const [note] = changeCart(world, cart, [{ ...line, quantity: by }])
        message = note && cartMessage(note, language)
      } catch (error) {
        // Only a refusal by the cart's rules becomes a message; other errors go on to the caller.
        if (!(error instanceof CartRefusal)) throw error
        message = cartMessage(error.note, language)
      }
      // A visitor's cart is dropped once it is empty, while an account keeps its own. The local
      // reference stays valid, so the empty cart can still be drawn below.
      if (!owner && cart.lines.length === 0) carts(world).delete(cart.id)
    }

    const person = owner ? findPerson(world, { accountNumber: owner }) : undefined
    const kind = person && person.accountType !== 'CUST' ? 'wholesale' : 'retail'
    // Two letters of the language code and the market make the locale: en and US give en-US.
    const money = new Intl.NumberFormat(`${code.slice(0, 2)}-${country}`, {
      style: 'currency',
      currency,
    })
    // Built after the change of quantity, so taking out the last piece also takes away the form.
    const order = cart?.lines.length && person ? { world, cart, person, money } : undefined
    // An order sent for an empty cart or by a visitor is not read at all; the answer is the cart
    // as it stands.
    if (order && 'order' in body) {
      const seen = expectFields(body, { order: 'number', address: 'text' })
      const answer = orderCart(order, { total: seen.order, address: seen.address }, language)
      if ('thanks' in answer) return { json: { html: answer.thanks, count: 0 } }
      message = answer.message
    }
    // Line costs are for all pieces at today's price. Shipping and tax are not in them; those
    // appear in the form's own bill.
    const priced = (cart?.lines ?? []).map(each => ({
      ...each,
      cost: priceNow(world, country, each)[kind] * each.quantity,
    }))
    // The typed address goes back into the form, so a refused order or a changed quantity does not
    // wipe it.
    const html = cartContents(language, {
      message,
      form: order && orderForm(order, language, typedAddress),
      total: money.format(priced.reduce((sum, { cost }) => sum + cost, 0)),
      lines: priced.map(each => ({
        id: each.id,
        title: nameOf(each.sku, language),
        picture: `/pictures/shop/${each.sku}.svg`,
        price: money.format(each.cost),
        quantity: each.quantity,
        most: mostOf(stockToBuy(world, each.sku)),
        isMonthly: !each.oneTime,
      })),
    })
    return { json: { html, count: cart ? countOf(cart) : 0 } }
  }

  return {
    // The market and language stand behind the "#", which only the page itself sees.
    [`GET ${web}/cart.html`]: () => ({ html: cartPage({ lines: `${web}/lines` }) }),
    [`POST ${web}/lines`]: lines('maker'),

    // The posting path is derived from the requested one, and the locale puts the language first:
    // /shop/US/en/cart gives en_US.
    [`GET ${shop}`]({ path, params: { country, language } }) {
      return { html: cartPage({ lines: `${path}/lines`, locale: `${language}_${country}` }) }
    },
    [`POST ${shop}/lines`]: lines('platform'),

    [`GET ${korea}`](call) {
      // A browser cannot send headers with a page; a phone must send the right ones.
      if (call.headers['orvapi-client']) expectHeaders(call, koreanClient)
      return { html: cartPage({ lines: `${korea}/lines`, locale: 'ko_KR' }) }
    },
    [`POST ${korea}/lines`]: lines('korea'),
  }
}
