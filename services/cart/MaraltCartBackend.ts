import { cookieHeaders } from '@qv/platform/cookieHeaders'
import { secureStorage } from '@qv/platform/secureStorage'
import { needConfig } from '../configuration/configurationStore'
import { callService, type ServiceCall } from '../http/callService'
import { isFailure } from '../http/ServiceError'
import { serviceHeaders } from '../http/serviceHeaders'
import { inTime } from '../inTime'
import { getMaraltUser, joinSession } from '../signIn/maraltSession'
import { getSessionId, getVisitorSessionId, saveSessionId } from '../signIn/sessionId'
import type { CartBackend, CartCount } from './CartBackend'
import { type CartPlace, platform } from './cartPlace'
import { shopsWaitingCarts } from './waitingCarts'

/** The code of the platform's answer about an empty cart */
const emptyCart = 'EOCACG0001'

type Answer = { code?: string; value?: { count?: number } }
type Headers = Record<string, string>

/** Of a session only this lies beside its owner: it tells sessions apart, and is of no use to anybody. */
const nameOf = (session: string) => session.slice(-6)

/** Sessions that wait for their owner while the phone has another, by their names */
const readWaiting = async (): Promise<Record<string, string>> =>
  JSON.parse((await secureStorage.getItem('waitingSessions')) || '{}')

/** Without `session` it is forgotten. */
async function keepWaiting(name: string, session?: string) {
  const sessions = { ...(await readWaiting()), [name]: session }
  await secureStorage.setItem('waitingSessions', JSON.stringify(sessions))
}

/**
 * The visitor's session, whose name is `anonymousCartId`. One that nobody knows yet is theirs, too:
 * earlier versions of the app have left it.
 */
async function findSession(name: string): Promise<string | null> {
  const session = await getVisitorSessionId()
  if (!session || nameOf(session) === name) return session
  if (!(await shopsWaitingCarts.has(nameOf(session)))) return session
  await keepWaiting(nameOf(session), session)
  await saveSessionId('')
  return null
}

/** Begins one in the place of the visitor's former session. */
async function beginSession(former: string | null): Promise<string> {
  await getMaraltUser('X-SK-SESSION-ID')
  const id = await getVisitorSessionId()
  if (!id || id === former) throw new Error('The commerce platform gave the visitor no session')
  return id
}

/** Sends with the visitor's session, which has their cart. */
async function asVisitor(
  { anonymousCartId }: CartPlace,
  send: (headers: Headers) => Promise<CartCount>,
): Promise<CartCount> {
  const id = (await findSession(anonymousCartId)) || (await beginSession(null))
  const cookies = { 'x-role-user': 'ROLE_ACCOUNT_BUYER_ADMIN', 'x-sk-session-id': id }
  return { ...(await send(cookieHeaders(cookies))), anonymousCartId: nameOf(id) }
}

async function ask(
  place: CartPlace,
  { address, params, ...call }: ServiceCall<CartCount, Answer>,
): Promise<CartCount> {
  const { accountNumber, configurations, country, language, getAccessToken } = place
  const send = (headers: Headers) =>
    callService({
      ...call,
      timeout: place.timeLeft?.(),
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
    : asVisitor(place, send)
}

const readCart = (place: CartPlace) =>
  ask(place, {
    address: '/carts/USER',
    read: ({ code, value }: Answer = {}) => ({
      itemCount: code === emptyCart ? 0 : value?.count || undefined,
    }),
  })

/** The commerce platform, in the markets that are on it */
export const MaraltCartBackend: CartBackend = {
  async getCart(place) {
    try {
      return await readCart(place)
    } catch (error) {
      if (place.accountNumber || !isFailure(error, 'refused')) throw error
      // Only now: a session whose cart can still be read has not run out, whatever else is refused.
      await beginSession(await getVisitorSessionId())
      return readCart(place)
    }
  },

  addToCart(place, lines) {
    const body = lines.map(({ maraltLine }) => maraltLine)
    const params = { isNativeApp: 'true' }
    return ask(place, {
      method: 'post',
      address: '/carts/USER/items',
      params,
      body,
      read: () => ({}),
    })
  },

  async mergeAnonymousCart({ anonymousCartId: name, timeLeft }) {
    const session = await getSessionId()
    // It is kept here, since a sign-out while it is joined deletes it on the phone.
    if (session && (await shopsWaitingCarts.has(nameOf(session))))
      await keepWaiting(nameOf(session), session)
    const { [name]: waiting } = await readWaiting()
    if (!waiting) return {}
    if (waiting !== session) await saveSessionId(waiting, { isPersonal: false })
    await inTime(joinSession(), timeLeft?.())
    await keepWaiting(name)
    return {}
  },
}

/** A session that an earlier version of the app has left belongs to whoever is there first. */
export async function adoptSession(): Promise<void> {
  const visitors = await shopsWaitingCarts.ofVisitor(platform)
  const session = await getVisitorSessionId()
  if (session && !(await shopsWaitingCarts.has(nameOf(session)))) visitors.save(nameOf(session))
}
