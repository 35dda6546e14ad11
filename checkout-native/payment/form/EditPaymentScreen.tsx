import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useMarketCountry } from '../../services/configuration/market'
import { clearMessages } from '../../services/messages/messageStore'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import type { Payment } from '../../services/profiles/PaymentProfileClient'
import {
  drovikPaymentToFormData,
  formDataToDrovikPayment,
} from '../../services/profiles/paymentForm'
import { PaymentTypes } from '../../services/profiles/paymentTypes'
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
  useEffect(() => {
    if (!payment) navigation.dispatch(StackActions.popTo('Select Payment'))
  }, [payment, navigation])
  return payment ? <SavedPaymentForm payment={payment} /> : null
})

function SavedPaymentForm({ payment }: { payment: Payment }) {
  const market = useMarketCountry()
  const { client } = useSavedPayments()
  const [defaultValues] = useState(() => drovikPaymentToFormData(payment))

  const save = (values: PaymentFormValues, address: BillingAddress) =>
    tryForPerson('Failed to change payment', 'PAYMENT_FORM', async () => {
      clearMessages(['PAYMENT_FORM'])
      if (!client) throw new Error('Nobody is known whose payment it would be')
      const entry = changedPayment(values, { address, opened: defaultValues, market })
      await changePayment(client, payment, formDataToDrovikPayment(entry, payment))
    })

  const isAccount = payment.paymentTypeId === PaymentTypes.SDD
  return (
    <PaymentForm
      defaultValues={defaultValues}
      formType={isAccount ? 'SEPA' : 'CCARD'}
      onSubmit={save}
    />
  )
}
