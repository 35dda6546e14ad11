import { messageTexts } from '../services/messages/messageTexts'
import { isAddressRemoved } from '../services/order/addressChoice'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { findPayment } from '../services/order/samePayment'
import { type Placing, refuse } from '../services/sending/placing'
import { readProfilesAgain } from '../services/start/loadProfiles'
import { areSame, readInputs } from './orderInputs'

/**
 * Why an order cannot go out as the person has seen it: another phone may have removed what pays, or
 * changed where it goes. What cannot be read is as it was.
 */
export async function findChange(): Promise<Placing | undefined> {
  const before = useCheckoutStore.getState()
  const inputs = readInputs()
  before.holdChoices()
  await readProfilesAgain()
  const now = useCheckoutStore.getState()
  const { selectedPayment: payment } = now
  if (!payment || !findPayment([payment], before.selectedPayment))
    return refuse(messageTexts.chosenPaymentGone)
  const isRemoved = isAddressRemoved(now) && !isAddressRemoved(before)
  return areSame(inputs, readInputs()) && !isRemoved
    ? undefined
    : refuse(messageTexts.orderChangedElsewhere)
}
