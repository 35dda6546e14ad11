/*
 * Draws the two buttons below a confirmation, one to the app's first page and one to the cart. The
 * cart is opened with pop, which goes back to a Cart screen already in the stack instead of laying
 * a second one over the confirmation.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { NavigationProp } from '@react-navigation/native'
import { View } from 'react-native'
import { FormButton } from '../form'
import type { CheckoutRoutes } from '../navigation/screens'
import { useStringsStore } from '../services/strings/stringsStore'
import { useConfirmed } from './thank'

/** With the app's first page, which lies outside of the checkout */
export type ConfirmationNavigation = NavigationProp<CheckoutRoutes & { Home: undefined }>

type Props = { navigation: Pick<ConfirmationNavigation, 'navigate'> }

/** The ways on from a confirmation, which has no way back */
export function ConfirmationActions({ navigation }: Props) {
  // Either text may be missing or empty; the buttons then take the shared words, so that neither
  // is left without a label.
  const { returnHomeText, newOrderText } = useStringsStore(s => s.orderConfirmation)
  const close = useSharedText('close', 'Close')
  const cart = useSharedText('cart', 'Cart')
  useConfirmed()
  return (
    <View style={{ paddingVertical: 20 }}>
      <FormButton
        outline
        color="white"
        label={returnHomeText || close}
        onPress={() => navigation.navigate('Home')}
        testId="confirmation-home"
      />
      <FormButton
        outline
        label={newOrderText || cart}
        onPress={() => navigation.navigate('Cart', undefined, { pop: true })}
        testId="confirmation-new-order"
      />
    </View>
  )
}
