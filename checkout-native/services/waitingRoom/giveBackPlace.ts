import { currentSession } from '@qv/services/signIn/session'
import { type CheckoutConfiguration, useConfigStore } from '../configuration/configStore'
import { getCartCountry } from '../configuration/market'
import { giveBackTicket } from './ticket'

/**
 * Gives back the place in the queue with which something was ordered. One that was taken after
 * `orderedAt` is for the next order. The queue is known only while the person buys in that country, and
 * after a restart a little later, so that this waits for it.
 */
export function giveBackPlace(country = getCartCountry(), orderedAt = Date.now()) {
  const { isCurrent } = currentSession()
  function giveBack({ waitingRoom }: CheckoutConfiguration) {
    const isKnown = waitingRoom !== null && country === getCartCountry()
    if (!isKnown && isCurrent()) return
    stop()
    const { waitingRoomUrl: url, queueName: queue } = waitingRoom ?? {}
    if (isCurrent() && url && queue) void giveBackTicket(url, queue, orderedAt)
  }
  const stop = useConfigStore.subscribe(giveBack)
  giveBack(useConfigStore.getState())
}
