import { useAuthStore } from '@qv/services/signIn/authStore'
import { useCartStore } from '../services/cart/cartStore'
import { getCartCountry } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { keepChoices } from '../services/order/sentChoices'
import { isPickUpLocationShipMethod } from '../services/order/shipMethods'

/** Sets the pick-up point anew for each request: a copy of an order lacks its carrier. */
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
    // A code that was taken away goes out as an empty text.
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

/**
 * The priced order with its payment. What the service has added, such as gifts, does not go out.
 */
export function makeOrderToPlace(): Order {
  const { order, selectedPayment, availablePaymentTypes, cvv, paymentInstallments } =
    useCheckoutStore.getState()
  const type = availablePaymentTypes?.find(({ id }) => id === selectedPayment?.paymentTypeId)
  const ordered = new Order(order).syncLineItemsFromCart(useCartStore.getState().cart)
  setPoint(ordered).setPaymentFromProfile(selectedPayment, {
    type: type?.paymentClass,
    paymentOfsId: type?.ofsId,
    verificationCode: cvv,
    installments: paymentInstallments,
  })
  return keepChoices(ordered)
}
