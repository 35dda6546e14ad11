import { useEffect } from 'react'
import type { ConfirmationPayment } from '../../confirmation/placedOrder'
import type { PaymentEntry } from '../../services/order/orderFields'
import type { PaymentTypeRecord } from '../../services/profiles/PaymentProfileClient'
import { useDrovikPaymentProfileClient } from '../../services/profiles/profileClients'
import { useSubscriptionStore } from '../../services/subscription/subscriptionStore'

/** A card is known by its kind, anything else by the class of its type. */
export function toSubscriptionPayment(
  { type, creditCard, paymentNumber }: PaymentEntry,
  types: PaymentTypeRecord[],
): ConfirmationPayment {
  const found = types.find(({ ofsId, paymentClass }) =>
    type === 'CCARD' ? ofsId && ofsId === creditCard?.type : type && paymentClass === type,
  )
  return {
    paymentTypeId: found?.id,
    name: found?.localizedName ?? undefined,
    expMonth: creditCard?.expirationMonth ?? '',
    expYear: creditCard?.expirationYear ?? '',
    paymentNumber: paymentNumber ?? '',
  }
}

/** How a recurring order is paid. Without the list of payment types nothing of it is named. */
export function useSubscriptionPayment(payment: PaymentEntry | undefined): ConfirmationPayment {
  const types = useSubscriptionStore(s => s.subscriptionPaymentTypes)
  const client = useDrovikPaymentProfileClient()
  useEffect(() => {
    const { subscriptionPaymentTypes, loadSubscriptionPaymentTypes } =
      useSubscriptionStore.getState()
    // It tells the log of its failure itself.
    if (client && subscriptionPaymentTypes.length === 0)
      loadSubscriptionPaymentTypes(client).catch(() => {})
  }, [client])
  return toSubscriptionPayment(payment ?? {}, types)
}
