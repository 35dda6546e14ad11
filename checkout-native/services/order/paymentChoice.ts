import type { Payment } from '../profiles/PaymentProfileClient'
import type { CheckoutOperations, GetState, SetState } from './checkoutState'
import { defaultFirst } from './defaultFirst'
import type { AvailablePayment } from './OrderClient'
import { Questions } from './Questions'

export const paymentQuestions = new Questions()

/** Of the types that an order offers, as soon as they are known */
const getFitting = (payments: Payment[], types: Pick<AvailablePayment, 'id'>[] | null) =>
  types
    ? payments.filter(payment => types.some(({ id }) => id === payment.paymentTypeId))
    : payments

type PaymentOperations = Pick<
  CheckoutOperations,
  | 'setCVV'
  | 'filterPaymentList'
  | 'setAvailablePaymentTypes'
  | 'setFilteredPayments'
  | 'setSelectedPayment'
  | 'changePayments'
  | 'loadPaymentList'
>

/** How an order is paid */
export function paymentChoice(set: SetState, get: GetState): PaymentOperations {
  /** The security code that was typed stays only with the same card. */
  function choose(payment: Payment | null) {
    const { selectedPayment: former, cvv } = get()
    const isSame =
      payment?.bePaymentTypeId === former?.bePaymentTypeId &&
      payment?.paymentNumber === former?.paymentNumber
    return { selectedPayment: payment, cvv: isSame ? cvv : undefined }
  }
  function showPayments(allPayments: Payment[]) {
    set({ allPayments })
    get().setFilteredPayments(getFitting(allPayments, get().availablePaymentTypes))
  }
  return {
    setCVV: cvv => set({ cvv }),

    filterPaymentList: types => get().setFilteredPayments(getFitting(get().allPayments, types)),

    setAvailablePaymentTypes(types) {
      const offered = types ?? []
      get().filterPaymentList(offered)
      set({ availablePaymentTypes: offered })
    },

    setFilteredPayments(payments) {
      const id = get().selectedPayment?.bePaymentTypeId
      const same = payments.find(({ bePaymentTypeId }) => bePaymentTypeId === id)
      set({ filteredPayments: payments, ...choose(same ?? payments[0] ?? null) })
    },

    setSelectedPayment: payment => set({ ...choose(payment), paymentTypePreference: -1 }),

    changePayments(change) {
      // A list that was asked for before the change lacks it, and would choose another payment.
      paymentQuestions.forget()
      showPayments(change(get().allPayments))
    },

    async loadPaymentList(client) {
      const question = paymentQuestions.ask()
      const { allPayments, paymentsLoad } = get()
      // An empty list is waited for again, since a payment may have been saved elsewhere.
      if (paymentsLoad !== 'loaded' || !allPayments.length) set({ paymentsLoad: 'waiting' })
      try {
        const payments = (await client?.getSavedPayments({ includeAll: true })) ?? []
        const list = defaultFirst(payments, payment => payment.defaultPayment)
        if (!paymentQuestions.isNews(question)) return
        set({ paymentsLoad: 'loaded' })
        showPayments(list)
      } catch (error) {
        if (paymentQuestions.isLatest(question) && get().paymentsLoad === 'waiting')
          set({ paymentsLoad: 'failed' })
        throw error
      }
    },
  }
}
