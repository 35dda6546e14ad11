import type { Payment } from '../profiles/PaymentProfileClient'
import { isBankAccount } from '../profiles/paymentTypes'
import type { CheckoutOperations, CheckoutState, GetState, SetState } from './checkoutState'
import { defaultFirst } from './defaultFirst'
import type { AvailablePayment } from './OrderClient'
import { Questions } from './Questions'
import { findPayment, isSameKind, looksSame } from './samePayment'

export const paymentQuestions = new Questions()

/**
 * What a person has chosen themselves: by pressing it, saving it or typing its code. A default that
 * comes with a list is no choice.
 */
export type ChosenPayment = { turn: number } & (
  | { payment: Payment }
  /** Chosen as soon as the list has it */
  | { awaited: SentPayment }
)

/** A saved payment before and after it was changed. A new one has no `before`, a deleted one no `after`. */
export type PaymentChange = { before?: Payment; after?: Payment }

/** A new payment that went out without an answer that names it */
export type SentPayment = {
  /** With no more of its number than lists show */
  payment: Payment
  /** What was saved before it; undefined if that was not known */
  known: Payment[] | undefined
  /** Resolves with its request, however that ends. */
  ended: Promise<unknown>
  /** Until then, in milliseconds since 1970, it can still be saved. */
  until: number
}

let turns = 0
/** Numbers what people do about their payment: what is later wins over what only takes longer. */
export function nextTurn(): number {
  turns += 1
  return turns
}

/** The payment that was sent, once it is among the saved ones */
export const findSent = (payments: Payment[], { payment, known }: SentPayment) =>
  payments.find(saved =>
    known ? isSameKind(saved, payment) && !findPayment(known, saved) : looksSame(saved, payment),
  )

type Choice = Pick<CheckoutState, 'chosenPayment' | 'heldPayment' | 'selectedPayment'>

/**
 * A bank account can be a customer's, and is charged without a code. So it pays only where somebody has
 * chosen it for this order, or has made it the default.
 */
const paysUnasked = (payment: Payment) => !isBankAccount(payment) || payment.defaultPayment === true

/**
 * What pays, of these. If what the person has chosen is not there, nothing does until they choose
 * again: no other card pays in its place.
 */
function paying(
  payments: Payment[],
  { chosenPayment: chosen, heldPayment, selectedPayment }: Choice,
) {
  if (!chosen) {
    const proposed = payments.filter(paysUnasked)
    if (heldPayment) return findPayment(proposed, heldPayment)
    return (
      proposed.find(({ defaultPayment }) => defaultPayment) ??
      findPayment(proposed, selectedPayment) ??
      proposed[0]
    )
  }
  return 'payment' in chosen
    ? findPayment(payments, chosen.payment)
    : findSent(payments, chosen.awaited)
}

/** Why nothing pays, although the person has chosen, or has seen what would */
export function missingChoice({ chosenPayment: chosen, heldPayment, selectedPayment }: Choice) {
  if (selectedPayment) return undefined
  if (!chosen) return heldPayment && 'gone'
  return 'payment' in chosen ? 'gone' : 'awaited'
}

/** Of the types that an order offers, as soon as they are known */
const getFitting = (payments: Payment[], types: Pick<AvailablePayment, 'id'>[] | null) =>
  types
    ? payments.filter(payment => types.some(({ id }) => id === payment.paymentTypeId))
    : payments

/** A list can still be that of before a change. It shows the change once it differs there. */
function isListed(payments: Payment[], { before, after }: PaymentChange): boolean {
  const listed = findPayment(payments, before ?? after)
  return before ? JSON.stringify(listed) !== JSON.stringify(before) : Boolean(listed)
}

function applyChange(payments: Payment[], { before, after }: PaymentChange): Payment[] {
  const now = after ? [after] : []
  const former = findPayment(payments, before ?? after)
  if (former) return payments.flatMap(payment => (payment === former ? now : payment))
  // What is changed but not there has been deleted, or is another person's.
  return before ? payments : [...payments, ...now]
}

/** A payment can be changed again before a list has shown the first change. */
function addChange(changes: PaymentChange[], { before, after }: PaymentChange): PaymentChange[] {
  const earlier =
    before && changes.find(change => findPayment(change.after ? [change.after] : [], before))
  if (!earlier) return [...changes, { before, after }]
  return changes.map(change =>
    change === earlier ? { before: earlier.before ?? (after ? undefined : before), after } : change,
  )
}

const isAccountChosen = (chosen: ChosenPayment | undefined) =>
  chosen !== undefined &&
  isBankAccount('payment' in chosen ? chosen.payment : chosen.awaited.payment)

type PaymentOperations = Pick<
  CheckoutOperations,
  | 'endPayment'
  | 'setCVV'
  | 'filterPaymentList'
  | 'setAvailablePaymentTypes'
  | 'setFilteredPayments'
  | 'setSelectedPayment'
  | 'awaitPayment'
  | 'changePayments'
  | 'loadPaymentList'
>

/** How an order is paid */
export function paymentChoice(set: SetState, get: GetState): PaymentOperations {
  /** The security code that was typed stays only with the same card. */
  function pay(payment: Payment | null) {
    const { selectedPayment: former, cvv } = get()
    const isSame = payment === former || (payment && findPayment([payment], former))
    return { selectedPayment: payment, cvv: isSame ? cvv : undefined }
  }
  function showPayments(allPayments: Payment[]) {
    set({ allPayments })
    get().setFilteredPayments(getFitting(allPayments, get().availablePaymentTypes))
  }
  /** What was awaited and has come is of the same turn. */
  const isLater = (turn: number) => turn >= (get().chosenPayment?.turn ?? 0)
  /** A bank account that was typed for an order that has been given up since */
  const isTooLate = (payment: Payment | null, turn: number) =>
    payment !== null && isBankAccount(payment) && turn < get().orderTurn

  return {
    setCVV(cvv) {
      set({ cvv })
      const { selectedPayment: payment } = get()
      if (!cvv || !payment) return
      set({ chosenPayment: { payment, turn: nextTurn() }, paymentTypePreference: -1 })
    },

    filterPaymentList: types => get().setFilteredPayments(getFitting(get().allPayments, types)),

    setAvailablePaymentTypes(types) {
      const offered = types ?? []
      get().filterPaymentList(offered)
      set({ availablePaymentTypes: offered })
    },

    setFilteredPayments: payments =>
      set({ filteredPayments: payments, ...pay(paying(payments, get()) ?? null) }),

    setSelectedPayment(payment, turn = nextTurn()) {
      if (!isLater(turn) || isTooLate(payment, turn)) return
      const { filteredPayments, paymentsLoad } = get()
      const chosenPayment = payment ? { payment, turn } : undefined
      // Before the list has come, nobody knows better.
      const found = paymentsLoad === 'loaded' ? findPayment(filteredPayments, payment) : payment
      set({ chosenPayment, paymentTypePreference: -1, ...pay(found ?? null) })
    },

    awaitPayment(awaited, turn) {
      if (!isLater(turn) || isTooLate(awaited.payment, turn)) return
      set({ chosenPayment: { awaited, turn }, paymentTypePreference: -1 })
      get().setFilteredPayments(get().filteredPayments)
    },

    endPayment() {
      if (!isAccountChosen(get().chosenPayment)) return
      set({ chosenPayment: undefined, heldPayment: undefined })
      get().setFilteredPayments(get().filteredPayments)
    },

    changePayments(change) {
      // A list that was asked for before the change lacks it.
      paymentQuestions.forget()
      const { allPayments, paymentChanges } = get()
      set({ paymentChanges: addChange(paymentChanges, change) })
      showPayments(applyChange(allPayments, change))
    },

    async loadPaymentList(client, { isQuiet = false } = {}) {
      const question = paymentQuestions.ask()
      const { allPayments, paymentsLoad } = get()
      // An empty list is waited for again, since a payment may have been saved elsewhere.
      const isMissing = paymentsLoad !== 'loaded' || !allPayments.length
      if (isMissing && !isQuiet) set({ paymentsLoad: 'waiting' })
      try {
        const payments = (await client?.getSavedPayments({ includeAll: true })) ?? []
        if (!paymentQuestions.isNews(question)) return
        const paymentChanges = get().paymentChanges.filter(change => !isListed(payments, change))
        const list = paymentChanges.reduce(applyChange, payments)
        set({ paymentsLoad: 'loaded', paymentChanges })
        showPayments(defaultFirst(list, payment => payment.defaultPayment))
      } catch (error) {
        if (paymentQuestions.isLatest(question) && get().paymentsLoad === 'waiting')
          set({ paymentsLoad: 'failed' })
        throw error
      }
    },
  }
}
