import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { hasFailedItself } from '../services/client/hasFailedItself'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { findSent, nextTurn, type SentPayment } from '../services/order/paymentChoice'
import { endOfNumber, isSameKind } from '../services/order/samePayment'
import type { Payment, PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { isBankAccount } from '../services/profiles/paymentTypes'
import { changePayment, loadPayments, PaymentNotKnown } from './paymentChanges'
import { isCardType } from './paymentGroups'

const { getState, setState } = useCheckoutStore

/**
 * How long a payment is looked for after its request has ended, before it goes out again, in
 * milliseconds: a list can lag behind, and a service can still be at work when nobody waits any more.
 */
const patience = { answered: 5000, cut: 15_000 }
const pause = 1500

const forget = (sent: SentPayment) =>
  setState(({ sentPayments }) => ({ sentPayments: sentPayments.filter(each => each !== sent) }))

/**
 * Awaits a payment while it is being saved, if the order could go out with another one meanwhile: a card
 * would still need its code. Gives back a function that takes the former choice again.
 */
function holdOrder(sent: SentPayment, turn: number) {
  const { selectedPayment, chosenPayment: former, awaitPayment } = getState()
  if (!selectedPayment || isCardType(selectedPayment.paymentTypeId)) return () => {}
  awaitPayment(sent, turn)
  return () => {
    if (getState().chosenPayment?.turn !== turn) return
    setState({ chosenPayment: former })
    getState().setFilteredPayments(getState().filteredPayments)
  }
}

/** Keeps in mind that a payment goes out, and how its request ends. */
function send(client: PaymentProfileClient, draft: Payment) {
  const { allPayments, paymentsLoad } = getState()
  const request = client.createPayment(draft)
  const sent: SentPayment = {
    payment: { ...draft, paymentNumber: endOfNumber(draft) },
    known: paymentsLoad === 'loaded' ? allPayments : undefined,
    ended: request.then(
      () => {
        sent.until = Date.now() + patience.answered
      },
      error => {
        sent.until = hasFailedItself(error) ? 0 : Date.now() + patience.cut
      },
    ),
    until: Number.POSITIVE_INFINITY,
  }
  setState(({ sentPayments }) => ({ sentPayments: [...sentPayments, sent] }))
  return { sent, request }
}

/** The payment, if the list has it. Rejects if the list does not come. */
async function look(client: PaymentProfileClient, sent: SentPayment) {
  await getState().loadPaymentList(client)
  return findSent(getState().allPayments, sent)
}

/** Looks until the payment can no longer come, or its person has left. */
async function waitFor(client: PaymentProfileClient, sent: SentPayment, isCurrent: () => boolean) {
  await sent.ended
  let found = isCurrent() ? await look(client, sent) : undefined
  while (!found && isCurrent() && Date.now() < sent.until) {
    await new Promise(resolve => setTimeout(resolve, pause))
    if (isCurrent()) found = await look(client, sent)
  }
  return found
}

/** Chooses what an earlier try has saved, with what was typed since. */
async function take(client: PaymentProfileClient, saved: Payment, draft: Payment, turn: number) {
  const { paymentNumber, ccToken, ...typed } = draft
  const isSame = Object.entries(typed).every(
    ([field, value]) => (saved[field as keyof Payment] || '') === (value || ''),
  )
  if (isSame) getState().setSelectedPayment(saved, turn)
  else await changePayment(client, saved, { ...saved, ...typed }, turn)
}

/**
 * A bank account that is saved for the next time pays then only if it is the default. Where the person
 * has one, or nobody can tell, that one stays.
 */
async function asDefault(client: PaymentProfileClient, draft: Payment): Promise<Payment> {
  if (!isBankAccount(draft) || draft.defaultPayment) return draft
  const isRead = await getState()
    .loadPaymentList(client, { isQuiet: true })
    .then(
      () => true,
      () => false,
    )
  // An earlier try may have saved it.
  const hasOther = getState().allPayments.some(
    payment => payment.defaultPayment && !isSameKind(payment, draft),
  )
  return { ...draft, defaultPayment: isRead && !hasOther }
}

type AddingOptions = {
  /** The person wants to pay with it the next time, too. */
  isForLater?: boolean
}

/**
 * Saves a new payment once, and chooses it for the order, unless the person has chosen another
 * meanwhile. Where no answer names it, it is looked for among the saved ones: at once, and before it
 * goes out again. Rejects with `PaymentNotKnown` while nobody knows; it is chosen once a list has it.
 */
export async function addPayment(
  client: PaymentProfileClient,
  typed: Payment,
  { isForLater = false }: AddingOptions = {},
): Promise<void> {
  const turn = nextTurn()
  const isCurrent = rememberBuyer()
  const draft = isForLater ? await asDefault(client, typed) : typed
  if (!isCurrent()) return
  const earlier = getState().sentPayments.find(({ payment }) => isSameKind(payment, draft))
  if (earlier) {
    const found = await waitFor(client, earlier, isCurrent).catch(() => {
      // The former choice may have been another since.
      if (isCurrent()) getState().awaitPayment(earlier, turn)
      return cannotTell()
    })
    if (!isCurrent()) return
    if (found) return take(client, found, draft, turn)
    forget(earlier)
  }
  const { sent, request } = send(client, draft)
  const letGo = holdOrder(sent, turn)
  let failure: unknown
  try {
    const saved = await request
    if (!isCurrent()) return
    if (saved) {
      forget(sent)
      const after = { ...draft, ...saved }
      getState().changePayments({ after })
      getState().setSelectedPayment(after, turn)
      return void (await loadPayments(client))
    }
  } catch (error) {
    if (!hadNoAnswer(error)) {
      forget(sent)
      if (isCurrent()) letGo()
      throw error
    }
    failure = error
  }
  const found = await look(client, sent).catch(() => null)
  if (!isCurrent()) return
  if (found) return getState().setSelectedPayment(found, turn)
  if (found === undefined && hasFailedItself(failure)) {
    letGo()
    throw failure
  }
  getState().awaitPayment(sent, turn)
  cannotTell()
}

function cannotTell(): never {
  throw new PaymentNotKnown('No answer says whether a payment was saved')
}
