import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { chosenPaymentGone } from '../payment/paymentChanges'
import { isAddressRemoved } from '../services/order/addressChoice'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { findPayment } from '../services/order/samePayment'
import { type Placing, refuse } from '../services/sending/placing'
import { readProfilesAgain } from '../services/start/loadProfiles'
import { areSame, readInputs } from './orderInputs'

const changed = () =>
  getCommonStrings().orderChangedElsewhere ||
  'Your order is no longer as you have seen it, so nothing was ordered yet. Please look at it once more.'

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
    return refuse(getCommonStrings().chosenPaymentGone || chosenPaymentGone)
  const isRemoved = isAddressRemoved(now) && !isAddressRemoved(before)
  return areSame(inputs, readInputs()) && !isRemoved ? undefined : refuse(changed())
}
