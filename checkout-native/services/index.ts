export type { Cart, CartTotalsResult } from './cart/Cart'
export {
  canCheckout,
  checkForSignup,
  isInSignup,
  type SignupInfo,
  setCart,
  setSignupInfo,
  showPsv,
  useCart,
  useCartStore,
  useCartVersion,
  useGetCartUser,
  useItemCount,
} from './cart/cartStore'
export { refreshCart, removeUserCart } from './cart/checkoutCart'
export type { LineItem, PriceType } from './cart/LineItem'
export {
  addItemToCart,
  addSkuToCart,
  removeCartItem,
  toggleItemOnetime,
  updateCartScanCard,
} from './cart/nativeCart'
export { getPriceType } from './cart/priceRules'
export { getItemPurchaseTypes } from './cart/purchaseTypes'
export { initConfig, useConfigStore } from './configuration/configStore'
export {
  getCartCountry,
  getCartLanguage,
  getClientId,
  getClientSecret,
  getEnvironment,
} from './configuration/market'
export { getDowntimeSettings, useDowntimeStore } from './downtime/downtimeStore'
export { CategoryType, Message, MessageType } from './messages/Message'
export { Messages } from './messages/Messages'
export {
  addMessage,
  clearMessages,
  setMessages,
  useHasMessages,
  useMessages,
} from './messages/messageStore'
export { clearUserOrder, useCheckoutStore } from './order/checkoutStore'
export { useCheckout } from './start/useCheckout'
export { fetchStrings, getString, useStringsStore } from './strings/stringsStore'
export { usePsvLabel, useUserType } from './strings/usePsvLabel'
export { getOptionsClientInstance, OptionsClient } from './subscription/OptionsClient'
export { ScanCard, Subscription, SubscriptionRequest } from './subscription/Subscription'
export { SubscriptionClient, SubscriptionServiceError } from './subscription/SubscriptionClient'
export { SubscriptionType } from './subscription/SubscriptionType'
export { WaitingRoom, WaitingRoomDirection } from './waitingRoom/WaitingRoom'
