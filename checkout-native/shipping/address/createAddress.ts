import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'
import { hasFailedItself } from '../../services/client/hasFailedItself'
import { findAddress, mergeSaved } from '../../services/order/addressList'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import {
  type ShippingAddress,
  type ShippingProfileClient,
  TEMP_ADDRESS_ID,
} from '../../services/profiles/ShippingProfileClient'

/** A new address that went out, and no answer told whether it was saved */
type Sent = {
  address: ShippingAddress
  /** The saved ones of before */
  known: ShippingAddress[]
  /** Until then, a service can still be at work on it. */
  until: number
}

let unanswered: Sent[] = []
forgetWithPerson(() => {
  unanswered = []
})

const patience = 15_000
const pause = 1500

const findIn = (list: ShippingAddress[], wanted: ShippingAddress) => {
  const address = { ...wanted, beShippingAddressId: TEMP_ADDRESS_ID }
  return mergeSaved(list, [{ address, former: [] }]).listed.get(address)
}

async function look(client: ShippingProfileClient, { address, known }: Sent) {
  const list = await client.getShippingAddresses()
  if (!list) throw new Error('A list of addresses was expected')
  return findIn(
    list.filter(it => !findAddress(known, it)),
    address,
  )
}

/** Looks until the address can no longer come. Rejects if nobody can tell. */
async function waitFor(client: ShippingProfileClient, sent: Sent, isCurrent: () => boolean) {
  for (;;) {
    const isLast = Date.now() >= sent.until
    const found = await look(client, sent)
    if (!isCurrent()) throw new Error('The person has left')
    if (found || isLast) return found
    await new Promise(resolve => setTimeout(resolve, pause))
    if (!isCurrent()) throw new Error('The person has left')
  }
}

/**
 * Saves a new address once: where no answer tells, it is looked for among the saved ones, at once and
 * before it goes out again.
 */
export async function createAddress(client: ShippingProfileClient, address: ShippingAddress) {
  const { isCurrent } = currentSession()
  const forget = (sent: Sent) => {
    unanswered = unanswered.filter(each => each !== sent)
  }
  const take = (saved: ShippingAddress) =>
    Boolean(saved.defaultShipping) === Boolean(address.defaultShipping)
      ? saved
      : client.updateShippingAddress({ ...saved, ...address })

  const earlier = unanswered.find(sent => findIn([sent.address], address))
  if (earlier) {
    const found = await waitFor(client, earlier, isCurrent)
    if (found) {
      const saved = await take(found)
      forget(earlier)
      return { ...found, ...saved }
    }
    forget(earlier)
  }
  const known = useCheckoutStore.getState().shippingAddressList ?? []
  try {
    return await client.createShippingAddress(address)
  } catch (error) {
    if (!hadNoAnswer(error) || !isCurrent()) throw error
    const sent = { address, known, until: hasFailedItself(error) ? 0 : Date.now() + patience }
    unanswered = [...unanswered, sent]
    const found = await look(client, sent).catch(() => undefined)
    if (!found || !isCurrent()) throw error
    forget(sent)
    return found
  }
}
