import { needConfig } from '../configuration/configurationStore'
import { callService, type ServiceCall } from '../http/callService'
import { isFailure } from '../http/ServiceError'
import type { CartBackend, CartLine } from './CartBackend'
import type { CartPlace } from './cartPlace'

type Answer = { cart?: { id?: string; lineItems?: { quantity?: number }[] } | null }

const countItems = ({ cart }: Answer = {}) =>
  (cart?.lineItems ?? []).reduce((sum, { quantity = 0 }) => sum + quantity, 0)

async function ask(
  place: CartPlace,
  operation: string,
  id: string,
  rest: Pick<ServiceCall<unknown, unknown>, 'method' | 'params' | 'body'>,
) {
  const { accountNumber, configurations } = place
  return callService({
    address: `${needConfig('ORVANTA_CLOUD_URL', configurations)}/cart/v2/${operation}/${encodeURIComponent(id)}`,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      client_id: needConfig('CUSTOMER_API_CLIENT_ID', configurations),
      client_secret: needConfig('CUSTOMER_API_CLIENT_SECRET', configurations),
      ...(accountNumber && { Authorization: `JWT ${await place.getEidToken()}` }),
    },
    ...rest,
    read: (answer?: Answer) => ({
      itemCount: countItems(answer),
      // An account's answer says nothing of a visitor's cart that is still to be merged.
      anonymousCartId: accountNumber ? undefined : (answer?.cart?.id ?? ''),
    }),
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
    if (accountNumber) return ask(place, 'getCartByAccountId', accountNumber, { params })
    if (anonymousCartId) return ask(place, 'getAnonymousCart', anonymousCartId, { params })
    return { itemCount: 0 }
  },

  async addToCart(place, lines) {
    const { accountNumber, anonymousCartId, country } = place
    const body = { country, type: 'market', version: -1, actions: lines.map(toAction) }
    if (accountNumber)
      return ask(place, 'updateCart', '', {
        method: 'put',
        body: { ...body, accountId: accountNumber },
      })
    const add = (id: string) => ask(place, 'updateAnonymousCart', id, { method: 'put', body })
    try {
      return await add(anonymousCartId)
    } catch (error) {
      // The service keeps no visitor's cart for ever; a new one begins without an id.
      if (anonymousCartId && isFailure(error, 'notFound')) return add('')
      throw error
    }
  },

  async mergeAnonymousCart(place) {
    const { accountNumber, anonymousCartId, country } = place
    if (!anonymousCartId) return undefined
    const body = { country, type: 'market', accountId: accountNumber }
    const merged = await ask(place, 'mergeAnonymousCart', anonymousCartId, { method: 'put', body })
    return { ...merged, anonymousCartId: '' }
  },
}
