import { cookieHeaders } from '@qv/platform/cookieHeaders'
import { needConfig } from '../configuration/configurationStore'
import { callService, type ServiceCall } from '../http/callService'
import { isFailure } from '../http/ServiceError'
import { serviceHeaders } from '../http/serviceHeaders'
import { getMaraltUser, joinSession } from '../signIn/maraltSession'
import { getSessionId, getVisitorSessionId } from '../signIn/sessionId'
import type { CartBackend } from './CartBackend'
import type { CartPlace } from './cartPlace'

/** The code of the platform's answer about an empty cart */
const emptyCart = 'EOCACG0001'

type Answer = { code?: string; value?: { count?: number } }
type Headers = Record<string, string>

/**
 * Sends with the visitor's session, which has their cart. A new one begins only when the platform
 * refuses it.
 */
async function asVisitor<T>(send: (headers: Headers) => Promise<T>): Promise<T> {
  const sendWith = (id: string) =>
    send(cookieHeaders({ 'x-role-user': 'ROLE_ACCOUNT_BUYER_ADMIN', 'x-sk-session-id': id }))
  const known = await getVisitorSessionId()
  try {
    if (known) return await sendWith(known)
  } catch (error) {
    if (!isFailure(error, 'refused')) throw error
  }
  await getMaraltUser('X-SK-SESSION-ID')
  const id = await getVisitorSessionId()
  if (!id || id === known) throw new Error('The commerce platform gave the visitor no session')
  return sendWith(id)
}

async function ask<Result>(
  { accountNumber, configurations, country, language, getAccessToken }: CartPlace,
  { address, params, ...call }: ServiceCall<Result, Answer>,
): Promise<Result> {
  const send = (headers: Headers) =>
    callService({
      ...call,
      address: `${needConfig('MARALT_API_BASE_URL', configurations)}${address}`,
      headers: { ...serviceHeaders.json(), ...headers },
      params: {
        locale: `${language}_${country}`,
        storeId: needConfig('MARALT_STORE_ID', configurations),
        ...params,
      },
    })
  return accountNumber
    ? send({ Authorization: `bearer ${await getAccessToken()}` })
    : asVisitor(send)
}

/** The session that belongs to the account already, so that it is joined only once */
let joinedSession: string | null = null

/** The commerce platform, in the markets that are on it */
export const MaraltCartBackend: CartBackend = {
  getCart: place =>
    ask(place, {
      address: '/carts/USER',
      read: ({ code, value }: Answer = {}) => ({
        itemCount: code === emptyCart ? 0 : value?.count || undefined,
      }),
    }),

  async addToCart(place, lines) {
    const body = lines.map(({ maraltLine }) => maraltLine)
    const params = { isNativeApp: 'true' }
    await ask(place, { method: 'post', address: '/carts/USER/items', params, body })
    return {}
  },

  async mergeAnonymousCart() {
    const id = await getSessionId()
    if (!id || id === joinedSession) return undefined
    await joinSession()
    joinedSession = await getSessionId()
    return {}
  },
}
