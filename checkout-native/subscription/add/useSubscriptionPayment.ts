import { useEffect } from 'react'
import type { ConfirmationPayment } from '../../confirmation/placedOrder'
import type { PaymentEntry } from '../../services/order/orderFields'
import type {
  PaymentProfileClient,
  PaymentTypeRecord,
} from '../../services/profiles/PaymentProfileClient'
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

/** Has the list of payment types come, if it is not there. Where it can't be had, the log knows why. */
export async function needPaymentTypes(client: PaymentProfileClient | undefined) {
  const { subscriptionPaymentTypes, loadSubscriptionPaymentTypes } = useSubscriptionStore.getState()
  if (client && subscriptionPaymentTypes.length === 0)
    await loadSubscriptionPaymentTypes(client).catch(() => {})
}

/** How a recurring order is paid. Without the list of payment types nothing of it is named. */
export function useSubscriptionPayment(payment: PaymentEntry | undefined): ConfirmationPayment {
  const types = useSubscriptionStore(s => s.subscriptionPaymentTypes)
  const client = useDrovikPaymentProfileClient()
  useEffect(() => {
    void needPaymentTypes(client)
  }, [client])
  return toSubscriptionPayment(payment ?? {}, types)
}
