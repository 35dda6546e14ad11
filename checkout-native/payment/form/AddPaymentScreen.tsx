/*
 * Lets a buyer choose how to pay, fill in the matching fields and save the result for the order.
 * The chosen type lives in the checkout store: it selects the fields that the form shows, and on
 * submit it decides which of the typed values go into the draft. The draft then goes to the
 * payment client of the current buyer. An order without a price has no payment types, and then the
 * screen gives way to the order summary.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import { useMarketCountry } from '../../services/configuration/market'
import { clearMessages } from '../../services/messages/messageStore'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { formDataToDrovikPaymentDraft } from '../../services/profiles/paymentForm'
import { addPayment } from '../addPayment'
import { PaymentTypeList } from '../PaymentTypeList'
import { tryForPerson } from '../paymentChanges'
import { useSavedPayments } from '../useSavedPayments'
import { PaymentForm } from './PaymentForm'
import {
  type BillingAddress,
  formTypeOf,
  newPayment,
  type PaymentFormValues,
} from './paymentToSave'

/** A new way to pay, which is saved and chosen for the order */
export const AddPaymentScreen = forEachBuyer(() => {
  const country = useMarketCountry()
  const type = useCheckoutStore(s => s.selectedPaymentType)
  const { client } = useSavedPayments()
  const navigation = useNavigation()
  // Null means that there is no price yet. An empty list counts as priced and keeps the screen
  // open.
  const isPriced = useCheckoutStore(s => s.availablePaymentTypes !== null)
  useEffect(() => {
    // The price of an order says how it can be paid. Without one there would be nothing to choose.
    if (!isPriced) navigation.dispatch(StackActions.popTo('Order Summary'))
  }, [isPriced, navigation])

  // The form leaves the screen when this resolves to true and stays open with its values on false.
  const save = (values: PaymentFormValues, address: BillingAddress) =>
    tryForPerson('Failed to save payment', 'PAYMENT_FORM', async () => {
      clearMessages(['PAYMENT_FORM'])
      // Both are needed below: the client to save with, and the type for the shape of the draft.
      if (!client || !type) throw new Error('Nobody is known whose payment it would be')
      const draft = formDataToDrovikPaymentDraft(newPayment(values, { type, country, address }))
      // The box for this starts unticked on a new payment, so it is the buyer who turns it on.
      await addPayment(client, draft, { isForLater: values.save })
    })

  return (
    <PaymentForm isNewPayment formType={formTypeOf(type)} onSubmit={save}>
      <PaymentTypeList />
    </PaymentForm>
  )
})
