/*
 * Reads and writes the two kinds of privacy choice at the account service. Each function first
 * waits for signedIn to learn whose data it is about, then calls the service; the reads also pass
 * their answer through whileSignedIn. The service stores refusals, so 1 means no and 0 means yes,
 * and this module turns that round for its callers.
 */
import { needConfig } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { serviceHeaders } from '@qv/services/http/serviceHeaders'
import { signedIn } from '@qv/services/signIn/signedIn'
import { readText } from '../accountServices'

/** Who may get to see a customer's orders, by the service's keys. */
export type OrderReader = 'D-1' | 'D-2' | 'D-3'
/**
 * Typed as string[] so that includes accepts any key from the service, while satisfies still
 * checks that each entry is an OrderReader.
 */
const orderReaders: string[] = ['D-1', 'D-2', 'D-3'] satisfies OrderReader[]

/** Whom the service knows as a reader, with its words about them */
type OrderSharing = Partial<Record<OrderReader, { isShared: boolean; note: string }>>

const client = 'staticAuth'
/**
 * The base address is looked up at each call, not when the module loads, so the configuration may
 * arrive later.
 */
const service = (path: string) => `${needConfig('ORVANTA_URL')}/qjservice/rest/${path}`

const profile = (eid: string) => ({
  address: service('qj-preferences/profile'),
  headers: { ...serviceHeaders.webSite(client), eid },
})

/** Whether the maker's representatives may write to the person or call them. */
export async function getContactConsent(): Promise<boolean> {
  const { eid, accountNumber, whileSignedIn } = await signedIn()
  const answer = callService({
    address: service(`privacy-flag/${encodeURIComponent(accountNumber)}`),
    nameInLog: 'privacy flag',
    params: { client, eid },
    // Anything but '1' counts as consent, and so does an answer without a status.
    read: ({ status }: { status?: string }) => status !== '1',
  })
  return whileSignedIn(answer)
}

export async function saveContactConsent(isGiven: boolean): Promise<void> {
  const { eid, accountNumber } = await signedIn()
  await callService({
    method: 'post',
    address: service('privacy-flag/'),
    params: { id: accountNumber, value: isGiven ? 0 : 1, client, eid },
  })
}

type ProfileAnswer = {
  privacy?: { orderSubscription?: { key: string; value: string; note?: unknown }[] }
}

/**
 * Entries with other keys are dropped, and a missing list gives an empty object. A value of '1'
 * gives isShared false; '0', or text that isn't a number, gives true.
 */
const readSharing = (answer: ProfileAnswer): OrderSharing =>
  Object.fromEntries(
    (answer.privacy?.orderSubscription ?? [])
      .filter(({ key }) => orderReaders.includes(key))
      .map(({ key, value, note }) => [
        key,
        { isShared: Number.parseInt(value, 10) !== 1, note: readText(note) ?? '' },
      ]),
  )

export async function getOrderSharing(): Promise<OrderSharing> {
  const { eid, whileSignedIn } = await signedIn()
  return whileSignedIn(callService({ ...profile(eid), read: readSharing }))
}

export async function saveOrderSharing(reader: OrderReader, isShared: boolean): Promise<void> {
  const { eid } = await signedIn()
  // The body names just the changed reader: switching D-2 on sends { 'D-2': 0 }.
  await callService({ ...profile(eid), method: 'post', body: { [reader]: isShared ? 0 : 1 } })
}
