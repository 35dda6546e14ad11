import type { ShipDate } from './ShipDate'
import { SubscriptionType } from './SubscriptionType'
import { useSubscriptionStore } from './subscriptionStore'

/** When a monthly order comes, as it lies on the phone */
export type Schedule = {
  first: ShipDate | null
  monthly: ShipDate | null
  type?: { name: string; isImmediate: boolean }
}

/** What is chosen now */
export function readSchedule(): Schedule {
  const { zrmFirstShipDate, zrmDeliveryDate, selectedSubscriptionType } =
    useSubscriptionStore.getState()
  const { name, isImmediate } = selectedSubscriptionType ?? {}
  return {
    first: zrmFirstShipDate,
    monthly: zrmDeliveryDate,
    type: name === undefined ? undefined : { name, isImmediate: isImmediate === true },
  }
}

/** Puts the choices of an order that was sent before in place of those of the next one. */
export function showSchedule(schedule: Schedule | undefined) {
  const store = useSubscriptionStore.getState()
  store.clearSubscriptionState()
  if (!schedule) return
  const { first, monthly, type } = schedule
  store.setZrmFirstShipDate(first)
  store.setZrmDeliveryDate(monthly)
  store.setSelectedSubscriptionType(type ? new SubscriptionType(type.name, type.isImmediate) : null)
}
