import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { cartEmptied } from '../cart/heldCart'
import { keptByAccount, placeOf } from '../client/keptByAccount'
import { getCartCountry } from '../configuration/market'
import { takeFormerRecords } from './formerRecords'
import {
  type Happened,
  nextSent,
  nothingSent,
  type SentCarts,
  type SentEvent,
  type SentStep,
} from './nextSent'

/** What each account has sent, by country, since a cart there is another one */
export const sentCarts = keptByAccount<SentCarts>('sentCarts')

/** The cart of an account in one country */
export type Place = { accountNumber: string; country: string }

const keyOf = ({ accountNumber, country }: Place) => placeOf(accountNumber, { country })

/** Does not wait until the phone's storage has been read, unlike `readSent`. */
export const findSent = (place: Place): SentCarts =>
  sentCarts.store.getState().records[keyOf(place)] ?? nothingSent

/** What an earlier version has kept holds beside what is known by now. */
async function adopt(key: string, former: SentCarts) {
  const { open, ends, ...known } = (await sentCarts.get(key)) ?? nothingSent
  await sentCarts.set(key, { ...known, open: open ?? former.open, ends: [...former.ends, ...ends] })
}
let adopting: Promise<void> | undefined

const readAll = () => {
  adopting ??= takeFormerRecords(adopt)
  return adopting
}

export async function readSent(place: Place): Promise<SentCarts> {
  await readAll()
  await sentCarts.get(keyOf(place))
  return findSent(place)
}

/** The countries in which an account has sent something that is not settled or told yet */
export async function countriesOf(accountNumber: string): Promise<string[]> {
  await readAll()
  await sentCarts.get(accountNumber)
  const { records } = sentCarts.store.getState()
  const prefix = placeOf(accountNumber, { country: '' })
  return Object.keys(records)
    .filter(key => key.startsWith(prefix) && records[key])
    .map(key => key.slice(prefix.length))
}

const stepOf = (place: Place, event: Happened, now = Date.now()) =>
  nextSent(findSent(place), { ...event, now } as SentEvent)

/** Keeps what follows from an event. On a full phone it holds as long as the app runs. */
export async function follow(place: Place, event: Happened): Promise<SentStep> {
  const before = await readSent(place)
  const step = stepOf(place, event)
  if (step.sent !== before) await sentCarts.set(keyOf(place), step.sent)
  return step
}

/** The same before something goes out: it rejects, and keeps nothing, unless it lies on the phone. */
export async function followSafely(place: Place, event: Happened, now: number): Promise<void> {
  await readSent(place)
  await sentCarts.setSafely(keyOf(place), stepOf(place, event, now).sent)
}

/** They order anew, and are not asked again what shall become of the one that they have not paid. */
export async function leaveUnpaid(): Promise<void> {
  const place = { accountNumber: knownAccountNumber(), country: getCartCountry() }
  await follow(place, { kind: 'left unpaid' })
}
// Whoever empties their cart has given up its order, also if they want the same products again.
cartEmptied.on(() => void leaveUnpaid())
