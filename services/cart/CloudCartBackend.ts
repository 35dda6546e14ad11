/*
 * Turns the cart operations into calls of one cloud service and its answers into a count and a
 * visitor's cart id. Every operation picks the account's cart or the visitor's and goes through
 * `ask`, which builds the address and headers and reads the answer. An account number takes
 * precedence over a visitor's id. Nothing is kept here between calls, so a new visitor's id lives
 * on only if the caller stores the one it gets back.
 */
import { needConfig } from '../configuration/configurationStore'
import { callService, type ServiceCall } from '../http/callService'
import { isFailure } from '../http/ServiceError'
import type { CartBackend, CartCount, CartLine } from './CartBackend'
import type { CartPlace } from './cartPlace'

type Answer = { cart?: { id?: string; lineItems?: { quantity?: number }[] } | null }

/**
 * The id is the last part of the path and is encoded, since it may hold a slash. An empty id
 * leaves the path ending in `/`.
 */
async function ask(
  place: CartPlace,
  operation: string,
  id: string,
  rest: Pick<ServiceCall<unknown, unknown>, 'method' | 'params' | 'body'>,
) {
  const { accountNumber, configurations } = place
  return callService({
    address: `${needConfig('ORVANTA_CLOUD_URL', configurations)}/cart/v2/${operation}/${encodeURIComponent(id)}`,
    nameInLog: operation,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      client_id: needConfig('CUSTOMER_API_CLIENT_ID', configurations),
      client_secret: needConfig('CUSTOMER_API_CLIENT_SECRET', configurations),
      ...(accountNumber && { Authorization: `JWT ${await place.getEidToken()}` }),
    },
    timeout: place.timeLeft?.(),
    ...rest,
    read({ cart }: Answer = {}): CartCount {
      // A missing cart and a cart that is `null` differ: `null` is an empty cart, with a count of
      // 0 and, for a visitor, an empty id that replaces the old one.
      if (cart === undefined) {
        // After a change, an answer without a cart says that it has not happened.
        if (rest.method) throw new TypeError('A cart was expected')
        // Without `itemCount` the caller knows that the count is still open, rather than zero.
        return {}
      }
      return {
        itemCount: (cart?.lineItems ?? []).reduce((sum, { quantity = 0 }) => sum + quantity, 0),
        // An account's answer says nothing of a visitor's cart.
        anonymousCartId: accountNumber ? undefined : (cart?.id ?? ''),
      }
    },
  })
}

const toAction = ({ oneTime, quantity, sku, vimbrelme }: CartLine) => ({
  action: 'add',
  product: {
    gpid: '',
    oneTime,
    quantity,
    sku,
    ...(vimbrelme && {
      vimbrelmeCode: vimbrelme.code,
      vimbrelmeName: vimbrelme.name,
      vimbrelmeLabel: vimbrelme.label,
    }),
  },
})

/** The maker's cart service, for all markets without one of their own */
export const CloudCartBackend: CartBackend = {
  async getCart(place) {
    const { accountNumber, anonymousCartId, country } = place
    const params = { country, type: 'market' }
    // With neither an account nor an id there is nothing to ask for, and the count is 0 without a
    // request.
    if (accountNumber) return ask(place, 'getCartByAccountId', accountNumber, { params })
    if (anonymousCartId) return ask(place, 'getAnonymousCart', anonymousCartId, { params })
    return { itemCount: 0 }
  },

  async addToCart(place, lines) {
    const { accountNumber, anonymousCartId, country } = place
    const actions = lines.map(toAction)
    const body = { country, type: 'market', version: -1, actions }
    // The account is named in the body here and not in the path, unlike when the cart is read.
    if (accountNumber)
      return ask(place, 'updateCart', '', {
        method: 'put',
        body: { ...body, accountId: accountNumber },
      })
    // Without an id it begins a new cart.
    return ask(place, 'updateAnonymousCart', anonymousCartId, { method: 'put', body })
  },

  // Needs both the account number and the visitor's id.
  async mergeAnonymousCart(place) {
    const { accountNumber, anonymousCartId, country } = place
    const body = { country, type: 'market', accountId: accountNumber }
    const merging = ask(place, 'mergeAnonymousCart', anonymousCartId, { method: 'put', body })
    // Only this failure counts as done. Any other is passed on, so that the caller does not take
    // the visitor's cart for merged.
    return merging.catch(error => {
      // It has come already, or its service has thrown it away.
      if (isFailure(error, 'notFound')) return {}
      throw error
    })
  },
}
