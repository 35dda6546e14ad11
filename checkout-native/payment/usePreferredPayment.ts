import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { useEffect } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { formDataToDrovikPaymentDraft } from '../services/profiles/paymentForm'
import { PaymentTypes } from '../services/profiles/paymentTypes'
import { addPayment } from './addPayment'
import { PaymentNotKnown, tryForPerson } from './paymentChanges'
import type { useSavedPayments } from './useSavedPayments'

const { getState } = useCheckoutStore

/** The saved payment of a type, or a new one where the order offers it */
async function choosePayment(client: PaymentProfileClient, typeId: number) {
  const { filteredPayments, availablePaymentTypes } = getState()
  const saved = filteredPayments.find(({ paymentTypeId }) => paymentTypeId === typeId)
  if (saved) return getState().setSelectedPayment(saved)
  const name = availablePaymentTypes?.find(({ id }) => id === typeId)?.localizedName
  if (!name) return
  const draft = formDataToDrovikPaymentDraft({ paymentTypeId: typeId, paymentName: name })
  await addPayment(client, draft).catch(error => {
    // The order's summary says by itself that a payment is awaited.
    if (!(error instanceof PaymentNotKnown)) throw error
  })
}

/**
 * Chooses PayPal for who came by the cart's button for it, once it is known what the order offers and
 * what the person has saved. Tells whether that is under way.
 */
export function usePreferredPayment({
  client,
  load,
}: ReturnType<typeof useSavedPayments>): boolean {
  const preference = useCheckoutStore(s => s.paymentTypePreference)
  const isPriced = useCheckoutStore(s => s.availablePaymentTypes !== null)
  const { isBusy, run } = useOneRun()
  useEffect(() => {
    if (preference === -1 || !client || load !== 'loaded' || !isPriced) return
    getState().setPaymentTypePreference(-1)
    if (preference !== PaymentTypes.PPAL) return
    void run(() =>
      tryForPerson('Failed to choose PayPal', 'CHECKOUT', () => choosePayment(client, preference)),
    )
  }, [preference, client, load, isPriced, run])
  return isBusy
}
