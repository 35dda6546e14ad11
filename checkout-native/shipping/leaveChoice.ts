import type { NavigationProp } from '@react-navigation/native'
import type { CheckoutRoutes } from '../navigation/screens'

/** Back to the order, also for who has come by a link. Of two presses the second leaves nothing. */
export function leaveChoice(navigation: NavigationProp<CheckoutRoutes>) {
  if (!navigation.isFocused()) return
  if (navigation.getState().index > 0) navigation.goBack()
  else navigation.navigate('Order Summary')
}
