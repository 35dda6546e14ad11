import { isFailure } from '@qv/services/http/ServiceError'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { currentSession } from '@qv/services/signIn/session'
import { signedIn } from '@qv/services/signIn/signedIn'
import { poll } from '../order/poll'
import type { Schedule } from '../subscription/schedule'
import { lastArrival } from './arrival'
import { type Found, lookForCart } from './lookForCart'
import { findOpen, findSchedule, type SentOutcome } from './nextSent'
import { type OrderClients, type Placed, type Placing, toUnknown } from './placing'
import { findSent, follow, type Place, readSent } from './sentCarts'
import { sentWith } from './sentOrder'

type End = {
  outcome: SentOutcome
  found?: Found
  at: number
  externalId?: string
  schedule?: Schedule
}

/** What a service tells of the cart, and what follows from that; undefined if it has to be asked again */
async function ask(clients: OrderClients, place: Place): Promise<End | undefined> {
  const { open } = findSent(place)
  if (!open) return { outcome: 'none', at: 0 }
  const { at } = open.last
  let found: Found | undefined
  let failure: unknown
  try {
    // Requests go out in the name of whoever is there: another person's answer is none.
    found = await currentSession().whileSignedIn(lookForCart(clients, open))
  } catch (error) {
    failure = error
  }
  // Meanwhile the person may have come through with the payment page.
  if (findSent(place).open !== open) return undefined
  if (!found) throw failure
  const { outcome } = await follow(place, { kind: 'found', finding: found.finding })
  const { externalId } = open
  return outcome && { outcome, found, at, externalId, schedule: findSchedule(open) }
}

/** Whether a service has answered, if only that it cannot tell. */
const isAnswer = (error: unknown) => isFailure(error, 'broken') || isFailure(error, 'rejected')

function toPlacing({ accountNumber, country }: Place, end: End) {
  const { outcome, found, at, externalId, schedule } = end
  const { messages = [] } = found ?? {}
  switch (outcome) {
    case 'placed': {
      const sent = sentWith({ at })
      const order = found?.complete?.(sent) ?? sent
      // After a restart it may be all that is known of the order.
      order.externalId ||= externalId
      const kept = { accountNumber, country, id: at }
      return { outcome, order, messages, kept, schedule } satisfies Placed
    }
    case 'toPay': {
      const { redirectUrl = '' } = findSent({ accountNumber, country }).open?.toPay ?? {}
      return { outcome, redirectUrl, country } as const
    }
    case 'failed': {
      const isAbsent = found?.finding.kind === 'absent'
      const error = isAbsent ? new Error('The service has no such order') : undefined
      return { outcome, messages, error, country } as const
    }
    case 'unknown':
      return toUnknown(new Error('The service does not know the order yet'))
    default:
      return undefined
  }
}

/**
 * What has come of the cart that this person has sent last in a country, also before a restart;
 * undefined if there is nothing to tell.
 */
export async function settleCart(
  clients: OrderClients,
  country: string,
): Promise<Placing | undefined> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const place = { accountNumber, country }
  const { last } = findOpen(await whileSignedIn(readSent(place)), Date.now()) ?? {}
  if (!last) return undefined
  // The recurring orders of another country are known there alone.
  if (last.monthly && last.state !== 'over' && country !== clients.subscriptionClient.country)
    return undefined
  const askNow = () => ask(clients, place)
  try {
    // How a payment stands is told at once, or not at all.
    const first = last.state === 'over' ? askNow() : askNow().catch(() => undefined)
    const now = await whileSignedIn(first)
    const end = now ?? (await poll(askNow, found => found !== undefined, lastArrival(last)))
    return end && toPlacing(place, end)
  } catch (error) {
    const finding = { kind: 'silent', isOffline: !isAnswer(error) } as const
    const { outcome } = await follow(place, { kind: 'found', finding })
    return outcome === 'none' ? undefined : toUnknown(error)
  }
}

/** The person is through with the page on which their last order in a country is paid. */
export async function keepPaid(country: string): Promise<void> {
  // Without a connection the person's tokens may not be had.
  await follow({ accountNumber: knownAccountNumber(), country }, { kind: 'through' })
}
