import { useAuthStore } from '@qv/services/signIn/authStore'
import { useCartStore } from '../services/cart/cartStore'
import { getCartCountry } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { isPickUpLocationShipMethod } from '../services/order/shipMethods'

/** It is not priced again once a point is chosen, and a copy of an order forgets a part of it. */
function setPoint(order: Order): Order {
  const { selectedShipMethod, selectedPickupLocation, availablePickupLocations } =
    useCheckoutStore.getState()
  const isFetched = isPickUpLocationShipMethod(selectedShipMethod)
  const point = availablePickupLocations?.find(({ id }) => id === selectedPickupLocation?.id)
  return order.removePickUpShippingParty().setPickUpShippingParty(isFetched ? point : null)
}

/** The cart with all that the person has chosen for it */
export function makeOrderToPrice(): Order {
  const checkout = useCheckoutStore.getState()
  const order = new Order(checkout.order)
  Object.assign(order, {
    reason: 'STANDARD',
    soldToMemberId: useAuthStore.getState().user?.user_profile?.sapId,
    countryCode: getCartCountry(),
    // One that is taken away goes out as empty.
    productDiscountCode: checkout.promocode || (order.productDiscountCode && ''),
    shippingDiscountCode: checkout.shippingcode || (order.shippingDiscountCode && ''),
    payments: [],
  })
  order
    .syncLineItemsFromCart(useCartStore.getState().cart)
    .setShippingAddressFromProfile(checkout.selectedShippingAddress)
    .setShipMethod(checkout.selectedShipMethod)
  return setPoint(order)
}

/** The cart as it was priced, with its payment. What the service has added is its own matter. */
export function makeOrderToPlace(): Order {
  const { order, selectedPayment, availablePaymentTypes, cvv, paymentInstallments } =
    useCheckoutStore.getState()
  const type = availablePaymentTypes?.find(({ id }) => id === selectedPayment?.paymentTypeId)
  const ordered = new Order(order).syncLineItemsFromCart(useCartStore.getState().cart)
  return setPoint(ordered).setPaymentFromProfile(selectedPayment, {
    type: type?.paymentClass,
    paymentOfsId: type?.ofsId,
    verificationCode: cvv,
    installments: paymentInstallments,
  })
}
