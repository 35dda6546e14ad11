import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { describeError } from '@qv/services/logging/describeError'
import { currentSession } from '@qv/services/signIn/session'
import { changesOf } from '../form/savedRecord'
import type { CategoryType } from '../services/messages/Message'
import { addMessage, showMessage, takeBackMessage } from '../services/messages/messageStore'
import { messageTexts } from '../services/messages/messageTexts'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { nextTurn } from '../services/order/paymentChoice'
import { findPayment } from '../services/order/samePayment'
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

/** Nobody knows whether a payment was saved. */
export class PaymentNotKnown extends Error {
  override name = 'PaymentNotKnown'
}

/** Another phone has removed it meanwhile. */
class PaymentRemoved extends Error {
  override name = 'PaymentRemoved'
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
    if (!isCurrent()) return false
    if (error instanceof PaymentNotKnown)
      showMessage(messageTexts.paymentNotKnown, 'ERROR', category)
    else if (error instanceof PaymentRemoved)
      showMessage(messageTexts.paymentRemovedElsewhere, 'ERROR', category)
    else showPaymentFailure(category)
    return false
  }
}

/**
 * Lays what was changed of a payment over what is saved of it by now, and chooses it for the order
 * unless the person has chosen another meanwhile. Without knowing what is saved, it changes nothing.
 * It is saved, whether or not the list can be loaded after it.
 */
export async function changePayment(
  client: PaymentProfileClient,
  opened: Payment,
  changed: Payment,
  turn = nextTurn(),
) {
  const isCurrent = rememberBuyer()
  await getState().loadPaymentList(client)
  if (!isCurrent()) return
  const before = findPayment(getState().allPayments, opened)
  if (!before) throw new PaymentRemoved('The payment is no longer among the saved ones')
  const changes = changesOf(opened, changed)
  if (Object.keys(changes).length === 0) return getState().setSelectedPayment(before, turn)
  const wanted = { ...before, ...changes }
  const after = { ...wanted, ...(await client.updatePayment(wanted)) }
  if (!isCurrent()) return
  getState().changePayments({ before, after })
  getState().setSelectedPayment(after, turn)
  await loadPayments(client)
}

export async function deletePayment(client: PaymentProfileClient, payment: Payment) {
  const { bePaymentTypeId: id } = payment
  if (id === undefined) throw new Error('Without its id no payment can be deleted')
  const isCurrent = rememberBuyer()
  try {
    await client.deletePayment(id)
  } catch (error) {
    // Another phone may have deleted it before, or the answer was lost.
    const isKnown = isCurrent() && (await loadPayments(client))
    if (!isKnown || findPayment(getState().allPayments, payment)) throw error
    return
  }
  if (!isCurrent()) return
  getState().changePayments({ before: payment })
  await loadPayments(client)
}
