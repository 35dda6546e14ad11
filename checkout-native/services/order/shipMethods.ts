import type { ShipMethod } from '../profiles/pickupPoints'
import { useCheckoutStore } from './checkoutStore'
import { Order } from './Order'

/** With these, people fetch their order at a point that they choose. */
const pickupCodes = ['K1', 'K2', 'M3']

export const isPickUpLocationShipMethod = (method?: ShipMethod | null): boolean =>
  pickupCodes.includes(method?.code ?? '')

/** What is sent home must not name a point where it could be fetched. */
export function chooseShipMethod(method: ShipMethod) {
  const { order, setOrder, setSelectedShipMethod } = useCheckoutStore.getState()
  if (!isPickUpLocationShipMethod(method)) setOrder(new Order(order).removePickUpShippingParty())
  setSelectedShipMethod(method)
}
