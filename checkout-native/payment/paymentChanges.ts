import { describeError } from '@qv/services/logging/describeError'
import { currentSession } from '@qv/services/signIn/session'
import type { CategoryType } from '../services/messages/Message'
import { addMessage, showMessage, takeBackMessage } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Payment, PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { getString } from '../services/strings/stringsStore'
import { failureText } from '../summary/checkOrderMessages'

const { getState } = useCheckoutStore

function paymentFailure(): string {
  const text = ['serverErrorTitle', 'serverErrorMessage'].map(key =>
    getString('paymentComponent', key),
  )
  return failureText(text.filter(Boolean).join(' '))
}

export const showPaymentFailure = (category: CategoryType) =>
  showMessage(paymentFailure(), 'ERROR', category)

/** Says on the order's summary that the saved payments are missing, until that is taken back. */
export function tellMissingPayments(): () => void {
  const details = 'The saved payments are missing'
  addMessage(paymentFailure(), 'ERROR', 'CHECKOUT', details)
  return () => takeBackMessage(details)
}

/** Whether the list came. What was known of it stays otherwise. */
export async function loadPayments(client: PaymentProfileClient): Promise<boolean> {
  try {
    await getState().loadPaymentList(client)
    return true
  } catch (error) {
    console.error('Failed to get payment list', describeError(error))
    return false
  }
}

/**
 * Does what a person wants with one of their payments. When it fails, they are told, unless somebody
 * else is there by now. The error is described: it holds the whole request, with the card.
 */
export async function tryForPerson(
  what: string,
  category: CategoryType,
  work: () => Promise<unknown>,
): Promise<boolean> {
  const { isCurrent } = currentSession()
  try {
    await work()
    return isCurrent()
  } catch (error) {
    console.error(what, describeError(error))
    if (isCurrent()) showPaymentFailure(category)
    return false
  }
}

/**
 * Shows a saved payment, and chooses it for the order. It is saved, whether or not the list can be
 * loaded after it.
 */
export async function keepPayment(client: PaymentProfileClient, saved: Payment | undefined) {
  if (saved) {
    const isSame = (payment: Payment) => payment.bePaymentTypeId === saved.bePaymentTypeId
    getState().changePayments(payments =>
      payments.some(isSame)
        ? payments.map(payment => (isSame(payment) ? saved : payment))
        : [...payments, saved],
    )
    getState().setSelectedPayment(saved)
  }
  await loadPayments(client)
}

export async function deletePayment(client: PaymentProfileClient, id: number) {
  await client.deletePayment(id)
  getState().changePayments(payments => payments.filter(payment => payment.bePaymentTypeId !== id))
  await loadPayments(client)
}
