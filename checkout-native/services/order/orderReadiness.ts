import { CreditCardPaymentTypeIds } from '../profiles/paymentTypes'
import type { ShippingAddress } from '../profiles/ShippingProfileClient'
import type { useCheckoutStore } from './checkoutStore'
import { isPickUpLocationShipMethod } from './shipMethods'

type Store = ReturnType<typeof useCheckoutStore.getState>

/** Whether an order can go there: a saved address may lack its street. */
export const hasStreet = (address: ShippingAddress | null): boolean =>
  Boolean(address?.shippingAddress1?.trim())

/** Whether the person has said all that their order needs */
export function isReadyToOrder(store: Store): boolean {
  const { selectedShipMethod, selectedPickupLocation, selectedPayment, cvv, order } = store
  const isCard = CreditCardPaymentTypeIds.includes(selectedPayment?.paymentTypeId ?? -1)
  return Boolean(
    hasStreet(store.selectedShippingAddress) &&
      selectedShipMethod &&
      (selectedPickupLocation || !isPickUpLocationShipMethod(selectedShipMethod)) &&
      selectedPayment &&
      (!isCard || /^\d{3,}$/.test(cvv ?? '')) &&
      order.lineItems?.length,
  )
}
