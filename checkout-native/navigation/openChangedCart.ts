import type { NavigationProp } from '@react-navigation/native'
import { showMessage } from '../services/messages/messageStore'
import { messageTexts } from '../services/messages/messageTexts'
import { openOverCart } from './openOverCart'
import type { CheckoutRoutes } from './screens'

/** Leads to the cart, which says that it was changed elsewhere. */
export function openChangedCart(navigation: NavigationProp<CheckoutRoutes>) {
  showMessage(messageTexts.cartChangedElsewhere, 'ERROR', 'CART')
  openOverCart(navigation)
}
