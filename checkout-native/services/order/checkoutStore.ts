import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { forgetWithPerson } from '@qv/services/signIn/session'
import type { Setters } from '@qv/services/storedStore'
import { create } from 'zustand'
import type { ShippingAddressFormData } from '../profiles/addressForm'
import type { Payment, PaymentProfileClient } from '../profiles/PaymentProfileClient'
import type { PickupPoint, ShipMethod } from '../profiles/pickupPoints'
import {
  type ShippingAddress,
  type ShippingProfileClient,
  TEMP_ADDRESS_ID,
} from '../profiles/ShippingProfileClient'
import { Order } from './Order'
import type { AvailablePayment } from './OrderClient'

/** What people choose for their order, on one screen or another */
type Choices = {
  order: Order
  selectedShippingAddress: ShippingAddress | null
  /** The saved ones, the default first; undefined until they have come */
  shippingAddressList: ShippingAddress[] | undefined
  shippingAddressToEdit: ShippingAddress | undefined
  /** Somebody without an address enters one first, and goes on to the order from there. */
  isForcedShippingAddressEntry: boolean
  /** A form with a doubtful address, while the person looks at it */
  shippingAddressFormState: ShippingAddressFormData | undefined
  selectedShipMethod: ShipMethod | null
  availablePickupLocations: PickupPoint[] | null
  selectedPickupLocation: PickupPoint | null
  /** Of a payment that is being added */
  selectedPaymentType: AvailablePayment | undefined
  paymentInstallments: number | undefined
  /** Chosen before the checkout, as with the cart's PayPal button; -1 for none */
  paymentTypePreference: number
  promocode: string
  shippingcode: string
}

type Offers = {
  shipMethodList: ShipMethod[] | undefined
  /** The saved payments, the default first */
  allPayments: Payment[]
  /** Whether they are known, or asked for. Those that are known stay when asking again fails. */
  paymentsLoad: 'unknown' | 'waiting' | 'loaded' | 'failed'
  /** Those with which this order can be paid */
  filteredPayments: Payment[]
  /** Null until an order has been priced */
  availablePaymentTypes: AvailablePayment[] | null
  selectedPayment: Payment | null
  /** The code on the back of the chosen card */
  cvv: string | undefined
}

type Operations = {
  setCVV: (cvv: string | undefined) => void
  /** Keeps the chosen method while it is offered. */
  setShipMethodList: (methods: ShipMethod[] | undefined) => void
  /** Offers the saved payments of these types only. */
  filterPaymentList: (types: Pick<AvailablePayment, 'id'>[]) => void
  /** Narrows the saved payments to these types. */
  setAvailablePaymentTypes: (types: AvailablePayment[] | null | undefined) => void
  /** Keeps the chosen payment while it is there. */
  setFilteredPayments: (payments: Payment[]) => void
  /** Clears `paymentTypePreference` as well. */
  setSelectedPayment: (payment: Payment | null) => void
  /** Shows a change that the service has saved. The list has to be loaded again after it. */
  changePayments: (change: (payments: Payment[]) => Payment[]) => void
  /** Rejects when the service could not tell them. */
  loadPaymentList: (client: PaymentProfileClient | undefined) => Promise<void>
  /** The same for addresses. The chosen one stays chosen, also one that is not saved. */
  loadShippingAddressList: (client: ShippingProfileClient) => Promise<void>
  /** After an order. Address, ship method and payment stay for the next one. */
  clearOrder: () => void
}

const noChoices = (): Choices => ({
  order: new Order(),
  selectedShippingAddress: null,
  shippingAddressList: undefined,
  shippingAddressToEdit: undefined,
  isForcedShippingAddressEntry: false,
  shippingAddressFormState: undefined,
  selectedShipMethod: null,
  availablePickupLocations: null,
  selectedPickupLocation: null,
  selectedPaymentType: undefined,
  paymentInstallments: undefined,
  paymentTypePreference: -1,
  promocode: '',
  shippingcode: '',
})

const noOffers = (): Offers => ({
  shipMethodList: undefined,
  allPayments: [],
  paymentsLoad: 'unknown',
  filteredPayments: [],
  availablePaymentTypes: null,
  selectedPayment: null,
  cvv: undefined,
})

function defaultFirst<Item>(list: Item[], isDefault: (item: Item) => unknown): Item[] {
  const first = list.find(isDefault)
  return first ? [first, ...list.filter(item => item !== first)] : list
}

/** Numbers the questions about a list, so that no answer replaces that to a later one. */
class Questions {
  #asked = 0
  #answered = 0

  ask(): number {
    this.#asked += 1
    return this.#asked
  }
  isLatest = (question: number) => question === this.#asked
  isNews(question: number): boolean {
    if (question < this.#answered) return false
    this.#answered = question
    return true
  }
  /** Has the answers that are still on their way dropped. */
  forget() {
    this.#answered = this.#asked + 1
  }
}
const paymentQuestions = new Questions()
const addressQuestions = new Questions()

/** The order that somebody puts together, and what it can be made of */
export const useCheckoutStore = create<Choices & Offers & Setters<Choices> & Operations>()(
  (set, get) => {
    const setters = Object.keys(noChoices()).map(name => [
      `set${name[0]?.toUpperCase()}${name.slice(1)}`,
      (value: unknown) => set({ [name]: value }),
    ])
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
      ...noChoices(),
      ...noOffers(),
      ...(Object.fromEntries(setters) as Setters<Choices>),
      setCVV: cvv => set({ cvv }),

      setShipMethodList(methods) {
        const { selectedShipMethod: chosen } = get()
        const isOffered = methods?.some(({ code }) => code === chosen?.code)
        const first = methods?.find(method => method.default) ?? methods?.[0] ?? null
        set({ shipMethodList: methods, selectedShipMethod: isOffered ? chosen : first })
      },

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

      async loadShippingAddressList(client) {
        const question = addressQuestions.ask()
        const addresses = await client.getShippingAddresses()
        if (!addresses) throw new Error('A list of addresses was expected')
        if (!addressQuestions.isNews(question)) return
        const list = defaultFirst(addresses, address => address.defaultShipping)
        const { selectedShippingAddress: chosen } = get()
        const id = chosen?.beShippingAddressId
        const kept =
          id === TEMP_ADDRESS_ID ? chosen : list.find(address => address.beShippingAddressId === id)
        set({ shippingAddressList: list, selectedShippingAddress: kept ?? list[0] ?? null })
      },

      clearOrder() {
        const { order, promocode, shippingcode, paymentInstallments } = noChoices()
        set({ order, promocode, shippingcode, paymentInstallments, cvv: undefined })
      },
    }
  },
)

/** Of the types that an order offers, as soon as they are known */
const getFitting = (payments: Payment[], types: Pick<AvailablePayment, 'id'>[] | null) =>
  types
    ? payments.filter(payment => types.some(({ id }) => id === payment.paymentTypeId))
    : payments

export const clearUserOrder = () => useCheckoutStore.getState().clearOrder()

function forgetCheckout() {
  paymentQuestions.forget()
  addressQuestions.forget()
  useCheckoutStore.setState({ ...noChoices(), ...noOffers() })
}
forgetWithPerson(forgetCheckout)
// Another country has other addresses, payments and ways of sending.
useLocalizationStore.subscribe(({ locale: now }, { locale: before }) => {
  if (now.country?.toUpperCase() !== before.country?.toUpperCase()) forgetCheckout()
})
