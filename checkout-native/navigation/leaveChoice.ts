import { type NavigationProp, StackActions } from '@react-navigation/native'
import type { CheckoutRoutes } from './screens'

/** Back one screen, or to the one that this is for, where there is none below: a link has led here. */
export function goBackTo(
  screen: 'Order Summary' | 'Select Payment',
  navigation: NavigationProp<CheckoutRoutes>,
) {
  if (navigation.getState().index > 0) navigation.goBack()
  else navigation.dispatch(StackActions.popTo(screen))
}

/** Back to the order once something is chosen. Of two presses the second leaves nothing. */
export function leaveChoice(navigation: NavigationProp<CheckoutRoutes>) {
  if (navigation.isFocused()) goBackTo('Order Summary', navigation)
}
