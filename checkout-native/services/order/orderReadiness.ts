import { CreditCardPaymentTypeIds } from '../profiles/paymentTypes'
import type { useCheckoutStore } from './checkoutStore'
import { isPickUpLocationShipMethod } from './shipMethods'

type Store = ReturnType<typeof useCheckoutStore.getState>

/** Whether the person has said all that their order needs */
export function isReadyToOrder(store: Store): boolean {
  const { selectedShipMethod, selectedPickupLocation, selectedPayment, cvv, order } = store
  const isCard = CreditCardPaymentTypeIds.includes(selectedPayment?.paymentTypeId ?? -1)
  return Boolean(
    store.selectedShippingAddress &&
      selectedShipMethod &&
      (selectedPickupLocation || !isPickUpLocationShipMethod(selectedShipMethod)) &&
      selectedPayment &&
      (!isCard || /^\d{3,}$/.test(cvv ?? '')) &&
      order.lineItems?.length,
  )
}
