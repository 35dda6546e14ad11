import { useCheckoutStore } from './checkoutStore'
import { isPickUpLocationShipMethod } from './shipMethods'

/** Whether it is settled how the order is sent */
export function useShipMethodHelper() {
  const method = useCheckoutStore(s => s.selectedShipMethod)
  const hasPoint = useCheckoutStore(s => Boolean(s.selectedPickupLocation))
  const selectedShipMethodIsPickupLocation = isPickUpLocationShipMethod(method)
  return {
    selectedShipMethodIsPickupLocation,
    shipMethodSelectionIsComplete:
      Boolean(method) && (!selectedShipMethodIsPickupLocation || hasPoint),
    isPickUpLocationShipMethod,
  }
}
