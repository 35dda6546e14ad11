import { useService } from '@qv/services/http/useService'
import { localDay } from '@qv/services/localDay'
import { type ShipDate, toShipDate } from '../services/subscription/ShipDate'
import { useSubscriptionClients } from '../services/subscription/useSubscriptionClients'

/**
 * The day on which a new recurring order first goes out, as its service tells it once it has a number.
 * Null if it has gone out at once.
 */
export function useFirstDelivery(orderId: string | null | undefined): ShipDate | null | undefined {
  const { subscriptionClient: client } = useSubscriptionClients()
  const { page } = useService(
    `first delivery of the recurring order ${orderId}`,
    client && orderId ? () => client.getSubscription(orderId) : undefined,
  )
  if (page?.lastPlacedDate) return null
  if (!page?.nextDeliveryDate) return undefined
  const date = new Date(localDay(page.nextDeliveryDate))
  // A service that does not know it yet may say a day long past.
  return date > new Date() ? toShipDate(date) : undefined
}
