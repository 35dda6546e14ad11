/*
 * Serves the maker's carts in two versions, whose handlers are built by one function over the same
 * stored carts. A request passes the header check, then the check of its market, and then proves
 * its account or names a visitor's cart by id. Updates read all their actions first, join a
 * visitor's cart to the account's where both are there, apply the changes and answer with the
 * whole cart. An answer shows a cart only once its version is above 0.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import {
  type Cart,
  type CartChange,
  type CartNote,
  CartRefusal,
  carts,
  changeCart,
  findCart,
  mergeCarts,
  newCart,
  ownCart,
} from '../world/carts.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { languageFor } from '../world/catalogue/words.ts'
import { findMarket } from '../world/markets.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { cartMessage } from './cartMessages.ts'
import { wireCart } from './cartRecords.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectFields, expectHeaders } from './expect.ts'

const client = {
  client_id: settings.customerClientId,
  client_secret: settings.customerClientSecret,
}

type Version = 'v2' | 'v3'
type Place = { country: string; language: string }

/**
 * The code is the same in every language; only the message is translated.
 */
const toMessage = (note: CartNote, type: 'ERROR' | 'INFO', language: string) => ({
  type,
  code: note.code,
  message: cartMessage(note, language),
})

/** Whoever knows the id of a visitor's cart may use it, in its market. */
export function visitorsCart(world: World, id: string | undefined, country: string) {
  // An unknown id is no error here: reading then answers with no cart, and a visitor's update
  // begins a new one.
  const cart = carts(world).get(id ?? '')
  if (!cart) return undefined
  if (cart.owner || cart.keeper !== 'maker')
    throw new Refusal(403, { error: 'This cart belongs to an account' })
  if (cart.country !== country)
    throw new Refusal(409, { error: `This cart is one of ${cart.country}, not of ${country}` })
  return cart
}

/**
 * The maker's carts: one for each account and market, and visitors' carts, known by their ids. Both
 * versions of the service look after the same carts; the older one knows neither languages nor scan
 * cards.
 */
export const cloudCartService: Service = ({ world }) => {
  const routes = (version: Version) => {
    const base = `/cloud/cart/${version}`

    const readPlace = (given: Record<string, unknown>): Place => {
      // The older version is not asked for a language. The cast below names only the two fields
      // that both versions share, which is why the language is looked up with "in" afterwards.
      const wanted = {
        country: 'text',
        type: 'text',
        ...(version === 'v3' && { language: 'text' }),
      }
      const place = expectFields(given, wanted as Record<'country' | 'type', 'text'>)
      const { country, type } = place
      if (type !== 'market') throw new Refusal(400, { error: `There are no carts for "${type}"` })
      if (!shopOf(country)) throw new Refusal(404, { error: `Nothing is sold in "${country}"` })
      const language = 'language' in place ? String(place.language) : undefined
      // Lets "en" and "zh-hant" pass, but not "en-US".
      if (language && !/^[a-z]{2}(-[a-z]+)?$/.test(language))
        throw new Refusal(400, { error: `"${language}" is not a language code in lower case` })
      // Without a language the first one of the market is used, and English if the market has
      // none.
      return { country, language: language ?? findMarket(country)?.languages[0] ?? 'en' }
    }

    const answer = (call: Call, cart: Cart | undefined, { country, language }: Place) => {
      const view = { world, origin: call.origin, country, language: languageFor(language) }
      // A cart at version 0 is shown as if there were none, with -1 for its version.
      const isThere = cart && cart.version > 0
      return { cart: isThere ? wireCart(cart, view) : null, version: isThere ? cart.version : -1 }
    }

    const expectAccount = (call: Call, named: unknown) => {
      const { accountNumber } = expectEid(world, eidOfHeader(call))
      expectOwn(accountNumber, named)
      return accountNumber
    }

    const update = async (call: Call, isAccounts: boolean) => {
      expectHeaders(call, client)
      const body = await call.json()
      const place = readPlace(body)
      const { country, language } = place
      if (!isAccounts && body.accountId)
        throw new Refusal(400, { error: 'A visitor has no account' })
      const owner = isAccounts ? expectAccount(call, body.accountId) : undefined
      // All actions are read before a cart is made or merged, so a malformed one leaves nothing
      // behind.
      const changes = expectFields(body, { actions: 'list' }).actions.map(action =>
        readAction(action, version),
      )

      // An account's update may also carry the id of a visitor's cart, which is then merged into
      // the account's own.
      const visitors = visitorsCart(world, call.params.id, country)
      const cart = owner
        ? ownCart(world, { keeper: 'maker', country, owner })
        : (visitors ?? newCart(world, { keeper: 'maker', country }))
      // Compared before the merge and the changes, which may raise the version. A client that
      // sends no version counts as -1 and agrees with a new cart; one that sends 3 for a cart at 5
      // is outdated. This is only reported, and the changes are applied all the same.
      const cartOutdated =
        version === 'v3' && (body.version ?? -1) !== (cart.version > 0 ? cart.version : -1)
      // Merged before the changes, so that an action can also concern lines that the visitor had
      // added.
      if (owner && visitors) mergeCarts(world, visitors, cart)
      let notes: CartNote[]
      try {
        notes = changeCart(world, cart, changes)
      } catch (error) {
        // A cart still at version 0 was never changed, so it is removed again after a failure.
        // This comes before the error is told apart, so it holds for any kind of error.
        if (cart.version === 0) carts(world).delete(cart.id)
        // Only a refusal by the cart's own rules becomes a 409 with a translated message; other
        // errors pass through.
        if (!(error instanceof CartRefusal)) throw error
        throw new Refusal(409, { messages: [toMessage(error.note, 'ERROR', language)] })
      }
      // Nobody needs a visitor's empty cart; the next thing that they add begins a new one.
      const isOver = !owner && cart.lines.length === 0
      // The answer then has no cart and the version -1, as for a visitor who never had one.
      if (isOver) carts(world).delete(cart.id)
      return {
        json: {
          ...answer(call, isOver ? undefined : cart, place),
          cartOutdated,
          type: 'market',
          messages: notes.map(note => toMessage(note, 'INFO', language)),
        },
      }
    }

    return {
      [`GET ${base}/getCartByAccountId/:id`](call: Call) {
        expectHeaders(call, client)
        const place = readPlace(Object.fromEntries(call.query))
        const owner = expectAccount(call, call.params.id)
        // Reading only looks for the cart, while an update takes it from ownCart, which must
        // always give one.
        const cart = findCart(world, { keeper: 'maker', country: place.country, owner })
        return { json: answer(call, cart, place) }
      },

      [`GET ${base}/getAnonymousCart/:id`](call: Call) {
        expectHeaders(call, client)
        const place = readPlace(Object.fromEntries(call.query))
        return { json: answer(call, visitorsCart(world, call.params.id, place.country), place) }
      },

      // Both addresses share one handler; the flag decides whether an account has to be proved or
      // must not be named.
      [`PUT ${base}/updateCart/:id`]: (call: Call) => update(call, true),
      [`PUT ${base}/updateAnonymousCart/:id`]: (call: Call) => update(call, false),

      async [`PUT ${base}/mergeAnonymousCart/:id`](call: Call) {
        expectHeaders(call, client)
        const body = await call.json()
        const place = readPlace(body)
        const owner = expectAccount(call, body.accountId)
        const visitors = visitorsCart(world, call.params.id, place.country)
        const cart = ownCart(world, { keeper: 'maker', country: place.country, owner })
        // Without a visitor's cart there is nothing to merge, and the answer is the account's cart
        // as it stands.
        if (visitors) mergeCarts(world, visitors, cart)
        return { json: answer(call, cart, place) }
      },
    }
  }

  return {
    ...routes('v2'),
    ...routes('v3'),
    'DELETE /cloud/cart/v3/deleteCart/:id'(call) {
      expectHeaders(call, client)
      const { accountNumber } = expectEid(world, eidOfHeader(call))
      expectOwn(accountNumber, call.query.get('accountId'))
      const cart = carts(world).get(call.params.id ?? '')
      // One answer covers an unknown id, another account's cart and a cart with another keeper, so
      // the cases cannot be told apart.
      if (cart?.keeper !== 'maker' || cart.owner !== accountNumber)
        throw new Refusal(404, { error: `The account has no cart "${call.params.id}"` })
      carts(world).delete(cart.id)
      return { json: { deleted: true } }
    },
  }
}

function readAction(given: unknown, version: Version): CartChange {
  const { action } = expectFields(given, { action: 'text' })
  if (action === 'add') {
    const { product } = expectFields(given, { product: 'record' })
    const { gpid, sku, quantity, oneTime } = expectFields(product, {
      gpid: 'text',
      sku: 'text',
      quantity: 'number',
      oneTime: 'flag',
    })
    // The newer version must send this flag, but its value goes no further.
    if (version === 'v3') expectFields(product, { isExclusive: 'flag' })
    // Negative whole numbers pass, so -1 is accepted, while 0 and 1.5 are refused.
    if (!Number.isInteger(quantity) || quantity === 0)
      throw new Refusal(400, { error: `${quantity} is not a quantity to add` })
    // An empty global id is let through; otherwise 01110601 has to come with G01110601.
    if (gpid && gpid !== `G${sku}`)
      throw new Refusal(400, { error: `${gpid} is not the global id of ${sku}` })
    return { sku, quantity, oneTime }
  }
  // For the older version the scan card actions are unknown ones, like any other name.
  if (version !== 'v3' || !['addScanCard', 'removeScanCard'].includes(action))
    throw new Refusal(400, { error: `There is no action "${action}"` })
  const { scanCard } = expectFields(given, { scanCard: 'record' })
  const { scanNumber, label } = expectFields(scanCard, { scanNumber: 'text', label: 'text' })
  // Both scan card actions give the same kind of change, told apart by isRemoval.
  return { scanCard: { scanNumber, label }, isRemoval: action === 'removeScanCard' }
}
