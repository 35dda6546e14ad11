/*
 * Opens a saved payment for changes and keeps its form in step with the list in the checkout
 * store. The route gives an id, which is looked up once in that list; without a match the screen
 * returns to the payment list. From then on the latest listed version feeds the form's values and
 * is also what a save is made against. If the payment disappears while the form is open, a message
 * says so and the last known version stays on screen.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useMarketCountry } from '../../services/configuration/market'
import { clearMessages, showMessage } from '../../services/messages/messageStore'
import { messageTexts } from '../../services/messages/messageTexts'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { findPayment } from '../../services/order/samePayment'
import type { Payment } from '../../services/profiles/PaymentProfileClient'
import {
  drovikPaymentToFormData,
  formDataToDrovikPayment,
} from '../../services/profiles/paymentForm'
import { isBankAccount } from '../../services/profiles/paymentTypes'
import { changePayment, tryForPerson } from '../paymentChanges'
import { useSavedPayments } from '../useSavedPayments'
import { PaymentForm } from './PaymentForm'
import { type BillingAddress, changedPayment, type PaymentFormValues } from './paymentToSave'

/** A saved payment that is changed. Who has none with this number finds the list instead. */
export const EditPaymentScreen = forEachBuyer(() => {
  const { params } = useRoute<RouteProp<CheckoutRoutes, 'Edit Payment'>>()
  const navigation = useNavigation()
  const id = params?.payment?.bePaymentTypeId
  // The route of a former person may still name theirs.
  const [payment] = useState(() =>
    useCheckoutStore.getState().allPayments.find(saved => saved.bePaymentTypeId === id),
  )
  // Until this navigation takes place the screen renders nothing.
  useEffect(() => {
    if (!payment) navigation.dispatch(StackActions.popTo('Select Payment'))
  }, [payment, navigation])
  return payment ? <SavedPaymentForm payment={payment} /> : null
})

/** The payment as it was last known. Another phone may change or remove it while its form is open. */
function useLatest(opened: Payment): Payment {
  const [latest, setLatest] = useState(opened)
  // The search starts from the last known version, not the one first opened, so it goes on from
  // changes already seen.
  const listed = useCheckoutStore(s => findPayment(s.allPayments, latest))
  // A payment missing from the list counts as removed only once the list is loaded; before that it
  // may just not have arrived.
  const isRemoved = useCheckoutStore(s => s.paymentsLoad === 'loaded') && !listed
  useEffect(() => {
    // Without a match the old version is kept, so the form does not lose its values.
    if (listed) setLatest(listed)
  }, [listed])
  useEffect(() => {
    // The cleanup takes the message away when the payment is listed again or the form closes.
    if (!isRemoved) return
    showMessage(messageTexts.paymentRemovedElsewhere, 'ERROR', 'PAYMENT_FORM')
    return () => clearMessages(['PAYMENT_FORM'])
  }, [isRemoved])
  return latest
}

function SavedPaymentForm({ payment: opened }: { payment: Payment }) {
  const market = useMarketCountry()
  const { client } = useSavedPayments()
  const payment = useLatest(opened)
  // The form compares and refills its fields whenever this object is a new one, so it must stay
  // the same until the payment itself changes.
  const defaultValues = useMemo(() => drovikPaymentToFormData(payment), [payment])

  const save = (values: PaymentFormValues, address: BillingAddress) =>
    tryForPerson('Failed to change payment', 'PAYMENT_FORM', async () => {
      clearMessages(['PAYMENT_FORM'])
      if (!client) throw new Error('Nobody is known whose payment it would be')
      // The address setting decides here whether the address is kept, dropped or left alone. The
      // entry is then put together with the latest saved payment.
      const entry = changedPayment(values, { address, opened: defaultValues, market })
      await changePayment(client, payment, formDataToDrovikPayment(entry, payment))
    })

  return (
    <PaymentForm
      defaultValues={defaultValues}
      formType={isBankAccount(payment) ? 'SEPA' : 'CCARD'}
      onSubmit={save}
    />
  )
}
