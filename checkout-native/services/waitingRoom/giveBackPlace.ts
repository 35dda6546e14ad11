import { currentSession } from '@qv/services/signIn/session'
import { type CheckoutConfiguration, useConfigStore } from '../configuration/configStore'
import { getCartCountry } from '../configuration/market'
import { giveBackTicket } from './ticket'

/**
 * Gives back the place in the queue with which something was ordered in the country in view. One that
 * was taken after `orderedAt` is for the next order. After a restart it waits until the queue is known.
 */
export function giveBackPlace(orderedAt = Date.now()) {
  const { isCurrent } = currentSession()
  const country = getCartCountry()
  function giveBack({ waitingRoom }: CheckoutConfiguration) {
    if (waitingRoom === null) return
    stop()
    const { waitingRoomUrl: url, queueName: queue } = waitingRoom ?? {}
    const isOwn = isCurrent() && country === getCartCountry()
    if (isOwn && url && queue) void giveBackTicket(url, queue, orderedAt)
  }
  const stop = useConfigStore.subscribe(giveBack)
  giveBack(useConfigStore.getState())
}
