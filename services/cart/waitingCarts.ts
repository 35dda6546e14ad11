import { storage } from '@qv/platform/storage'
import type { TextStore } from '@qv/platform/storage/contract'
import { createTurns } from '../createTurns'
import { isRecord } from '../isRecord'
import { describeError } from '../logging/describeError'
import { useAuthStore } from '../signIn/authStore'
import { giveBackToVisitor } from '../signIn/brokenSession'
import { forgetWithPerson } from '../signIn/session'
import { getCartMarket } from './cartMarket'
import { forgetChanges } from './changesUnderWay'

/**
 * Without an owner it is the cart of the visitor who is there. An owner is an account number, or what
 * `nameless` gives as long as that has not come.
 */
type WaitingCart = { id: string; country: string; owner?: string }

type Change = (carts: WaitingCart[]) => WaitingCart[]

type Place = {
  key: string
  /** What lies there, also from earlier versions of the app */
  read: (stored: Record<string, unknown>) => WaitingCart[]
  write: (visitors: Record<string, string>, waiting: WaitingCart[]) => Record<string, unknown>
  phone?: TextStore
}

const nameless = (sub = '') => `? ${sub}`
const nobodyKnown = nameless()
/** Of a cart that nobody gets any more. It stays known, since its session can still lie on the phone. */
const nobody = '-'

const isSame = (some: WaitingCart[], others: WaitingCart[]) =>
  some.length === others.length && some.every(it => others.includes(it))

/**
 * The ids of visitors' carts. What a visitor has chosen belongs to the first account that signs in after
 * it, and waits for that account, also over restarts. Nobody else gets it, and the next visitor begins
 * anew. In its turn, a cart does this:
 *
 *   const { accountNumber } = await findBuyer()
 *   for (const id of await carts.waitingFor(accountNumber, country)) {
 *     await merge(id) // if that fails, the cart goes on waiting
 *     carts.forget(id)
 *   }
 *
 * and for a visitor, who has no account number:
 *
 *   const visitors = await carts.ofVisitor(country)
 *   const answer = await add(product, visitors.id)
 *   visitors.save(answer.cart.id)
 */
export function createWaitingCarts({ key, read, write, phone = storage }: Place) {
  let carts: WaitingCart[] = []
  let isRead = false
  /** Changes that came before the phone was read; they are made to what is found there, too. */
  let early: Change[] = []
  let onPhone = carts
  /** The time of one visitor, and of whoever signs in after it */
  let visit: { owner?: string } = {}
  const inTurn = createTurns()

  async function store() {
    const now = carts
    if (isSame(now, onPhone)) return
    const visitors = now.filter(it => it.owner === undefined)
    const ids = Object.fromEntries(visitors.map(({ country, id }) => [country, id]))
    const waiting = now.filter(it => it.owner !== undefined || ids[it.country] !== it.id)
    try {
      await phone.setItem(key, JSON.stringify(write(ids, waiting)))
      onPhone = now
    } catch (error) {
      console.warn(`"${key}" was not stored`, describeError(error))
      if (onPhone.every(it => now.includes(it))) return
      // After a restart, the former text would give a cart to somebody else, or to its owner again.
      await phone.removeItem(key)
      onPhone = []
    }
  }

  async function load() {
    if (isRead) return
    const text = await phone.getItem(key)
    let found: unknown
    try {
      found = JSON.parse(text ?? '{}')
    } catch (error) {
      console.warn(`"${key}" holds no JSON`, describeError(error))
    }
    onPhone = isRecord(found) ? read(found) : []
    carts = early.reduce((all, change) => change(all), onPhone)
    early = []
    isRead = true
  }

  /** A phone that cannot be read is asked again the next time. Until then the carts lie in memory. */
  const synchronise = () =>
    inTurn(async () => {
      await load()
      await store()
    }).catch(error => console.warn(`"${key}" is not kept`, describeError(error)))

  const ready = () => (isRead ? undefined : synchronise())

  function change(make: Change) {
    const changed = make(carts)
    if (isRead && isSame(changed, carts)) return
    carts = changed
    if (!isRead) early.push(make)
    void synchronise()
  }

  /** Whoever is signed in gets what belongs to nobody yet. */
  function claim() {
    const { isAuthenticated, user } = useAuthStore.getState()
    if (!isAuthenticated && !user) return
    const former = [undefined, nobodyKnown, nameless(user?.sub)]
    const owner = user?.user_profile?.sapId || nameless(user?.sub)
    if (visit.owner === owner) return
    if (former.includes(visit.owner)) visit.owner = owner
    change(all => all.map(it => (former.includes(it.owner) ? { ...it, owner } : it)))
  }

  /** Nobody can tell whose these are, once their owner has left. */
  const dropUnknown = () =>
    change(all => {
      const unknown = all.filter(it => it.owner === nobodyKnown)
      const isOld = (it: WaitingCart) =>
        it.owner === nobody && unknown.some(({ country }) => country === it.country)
      return [
        ...all.filter(it => !unknown.includes(it) && !isOld(it)),
        ...unknown.map(it => ({ ...it, owner: nobody })),
      ]
    })

  /** What was in a sign-in that has ended before anybody knew whose it was is a visitor's again. */
  const giveBack = () =>
    change(all =>
      all.map(it => (it.owner === nobodyKnown ? { id: it.id, country: it.country } : it)),
    )

  function begin() {
    visit = {}
    claim()
  }

  useAuthStore.subscribe(claim)
  giveBackToVisitor(() => {
    if (visit.owner !== nobodyKnown) return
    // It goes on: an addition of before the sign-in may still be on its way.
    visit.owner = undefined
    giveBack()
  })
  forgetWithPerson(() => {
    // This also happens as somebody begins to sign in: until they have, it is the visitor's time.
    if (visit.owner === undefined) return
    visit = {}
    forgetChanges()
    dropUnknown()
  })
  begin()

  return {
    /**
     * The cart of the visitor who is there; `id` is empty where they have none. `save` takes the id that
     * an answer brings, which is `id` from then on; an empty one takes the cart away. If somebody has
     * signed in by then, the cart waits for them.
     */
    async ofVisitor(country: string) {
      const own = visit
      await ready()
      // The provider can also end such a sign-in while the app is closed.
      if (own.owner === undefined) giveBack()
      const isVisitors = (it: WaitingCart) => it.country === country && it.owner === undefined
      const visitors = {
        id: own.owner === undefined ? (carts.findLast(isVisitors)?.id ?? '') : '',
        save(next: string) {
          const { id: former } = visitors
          visitors.id = next
          const { owner } = own
          const isLost = own !== visit && (owner === undefined || owner === nobodyKnown)
          if (next === former || isLost) return
          const added = next ? [{ id: next, country, ...(owner !== undefined && { owner }) }] : []
          change(all => [...all.filter(it => it.id !== former), ...added])
        },
      }
      return visitors
    },

    /**
     * As `rememberBuyer`, but visitors are still the same once they have signed in: their cart goes with
     * them, though their session has ended.
     */
    rememberVisitor(): () => boolean {
      const own = visit
      const country = getCartMarket()?.country
      return () => own === visit && getCartMarket()?.country === country
    },

    /** The ids of the carts that wait for an account, the oldest first; none for a visitor */
    async waitingFor(accountNumber: string, country: string): Promise<string[]> {
      await ready()
      const isTheirs = (it: WaitingCart) => it.owner === accountNumber && it.country === country
      return carts.filter(isTheirs).map(({ id }) => id)
    },

    /** Whether a cart is known here, whoever it belongs to */
    async has(id: string): Promise<boolean> {
      await ready()
      return carts.some(it => it.id === id)
    },

    /** Called once a cart has gone into its account, so that this does not happen twice */
    forget: (id: string) => change(all => all.filter(it => it.id !== id)),

    /** As at a start of the app: what the phone holds counts. For tests */
    restart() {
      carts = []
      onPhone = carts
      early = []
      isRead = false
      begin()
    },
  }
}

const isCart = (it: unknown): it is WaitingCart =>
  isRecord(it) &&
  typeof it.id === 'string' &&
  typeof it.country === 'string' &&
  (it.owner === undefined || typeof it.owner === 'string')

const readWaiting = ({ waiting }: Record<string, unknown>) =>
  Array.isArray(waiting) ? waiting.filter(isCart) : []

const readIds = (ids: unknown, owner?: string): WaitingCart[] =>
  Object.entries(isRecord(ids) ? ids : {}).flatMap(([country, id]) =>
    typeof id === 'string' && id ? [{ id, country, ...(owner && { owner }) }] : [],
  )

const ifAny = (waiting: WaitingCart[]) => (waiting.length > 0 ? { waiting } : {})

// Both are made here, so that each hears of every sign-in, whichever cart is in use.

/** Visitors' carts of the shop */
export const shopsWaitingCarts = createWaitingCarts({
  key: 'cartId',
  // Earlier versions stored who was signed in at the last change: the carts waited for them already.
  read: ({ anonymousCartMap, userId, ...rest }) => [
    ...readWaiting(rest),
    ...readIds(anonymousCartMap, typeof userId === 'string' ? userId : ''),
  ],
  write: (anonymousCartMap, waiting) => ({ anonymousCartMap, userId: '', ...ifAny(waiting) }),
})

/** Visitors' carts of the app's own checkout; by country, with those that wait beside them */
export const checkoutsWaitingCarts = createWaitingCarts({
  key: 'asyncCartId',
  read: ({ waiting, ...ids }) => [...readWaiting({ waiting }), ...readIds(ids)],
  write: (ids, waiting) => ({ ...ids, ...ifAny(waiting) }),
})
