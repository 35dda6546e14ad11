import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { describeError } from '@qv/services/logging/describeError'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import { Order } from '../order/Order'
import type { Payment, PaymentProfileClient } from '../profiles/PaymentProfileClient'
import type { PickupPoint, ShipMethod } from '../profiles/pickupPoints'
import type { ShippingAddress } from '../profiles/ShippingProfileClient'

/** A way to pay that the current order offers, as its simulation names it */
export type AvailablePayment = {
  id: number
  ofsId?: string | null
  blocked?: boolean | null
  processorCode?: string | null
  /** "emptyPayment" takes no number, and one with "WithAddress" a billing address. */
  formName?: string | null
  paymentClass?: string | null
  ccImageUrl?: string | null
  merchantId?: string | null
  localizedName?: string | null
  installmentsAllowed?: boolean | null
  installmentNumbers?: number[] | null
  minimumInstallmentAmount?: number | null
  simulateWhenNumberGT?: number | null
  binListInstallmentCheck?: boolean | null
  disabled?: boolean | null
  cvvRequired?: boolean | null
  needsTokenization?: boolean | null
}

type Choices = {
  order: Order
  /** Where the order goes */
  selectedShippingAddress?: ShippingAddress | null
  /** The saved ones, the default first */
  shippingAddressList?: ShippingAddress[] | null
  shippingAddressToEdit?: ShippingAddress | null
  /** An address was wanted before the summary, to which its form then leads. */
  isForcedShippingAddressEntry: boolean
  /** What was typed, while the person confirms an address that the check doubts */
  shippingAddressFormState?: object | null
  selectedShipMethod?: ShipMethod | null
  availablePickupLocations?: PickupPoint[] | null
  selectedPickupLocation?: PickupPoint | null
  /** For a new payment */
  selectedPaymentType?: AvailablePayment | null
  /** The code on the back of the chosen card. It is never stored. */
  cvv?: string
  paymentInstallments?: number
  /** Chosen before the checkout, as by the cart's PayPal button; -1 for none */
  paymentTypePreference: number
  promocode: string
  shippingcode: string
}

type Lists = {
  shipMethodList?: ShipMethod[] | null
  /** All saved payments, the default first */
  allPayments: Payment[]
  /** Whether these are known */
  paymentsLoad: 'waiting' | 'loaded' | 'failed'
  /** Those that this order can be paid with */
  filteredPayments: Payment[]
  /** Null until the order has been priced */
  availablePaymentTypes: AvailablePayment[] | null
  selectedPayment?: Payment | null
}

type Setters = {
  [Name in keyof Choices as Name extends 'cvv' ? 'setCVV' : `set${Capitalize<Name>}`]-?: (
    value: Choices[Name],
  ) => void
}

type CheckoutStore = Choices &
  Lists &
  Setters & {
    clearOrder: () => void
    /** Keeps the chosen method as long as it is offered. */
    setShipMethodList: (list?: ShipMethod[] | null) => void
    /** Rejects when the saved payments cannot be had; what was known of them stays. */
    loadPaymentList: (client?: PaymentProfileClient) => Promise<void>
    filterPaymentList: (types: { id: number }[]) => void
    /** Keeps the chosen payment as long as it is among them, and always clears the card's code. */
    setFilteredPayments: (payments: Payment[]) => void
    setAvailablePaymentTypes: (types?: AvailablePayment[] | null) => void
    setSelectedPayment: (payment?: Payment | null) => void
  }

const noChoices = (): Choices & Lists => ({
  order: new Order(),
  selectedShippingAddress: null,
  shippingAddressList: undefined,
  shippingAddressToEdit: undefined,
  isForcedShippingAddressEntry: false,
  shippingAddressFormState: undefined,
  selectedShipMethod: null,
  shipMethodList: undefined,
  availablePickupLocations: null,
  selectedPickupLocation: null,
  allPayments: [],
  paymentsLoad: 'waiting',
  filteredPayments: [],
  availablePaymentTypes: null,
  selectedPayment: null,
  selectedPaymentType: undefined,
  cvv: undefined,
  paymentInstallments: undefined,
  paymentTypePreference: -1,
  promocode: '',
  shippingcode: '',
})

const defaultFirst = (payments: Payment[]) => {
  const first = payments.find(payment => payment.defaultPayment)
  return first ? [first, ...payments.filter(payment => payment !== first)] : payments
}

/** Only the answer to the latest question counts, and none that was asked for somebody else. */
let latestLoad = 0

/** The order that is being put together, and what the person has chosen for it. It is never stored. */
export const useCheckoutStore = create<CheckoutStore>()((set, get) => ({
  ...noChoices(),
  setOrder: order => set({ order }),
  setSelectedShippingAddress: selectedShippingAddress => set({ selectedShippingAddress }),
  setShippingAddressList: shippingAddressList => set({ shippingAddressList }),
  setShippingAddressToEdit: shippingAddressToEdit => set({ shippingAddressToEdit }),
  setIsForcedShippingAddressEntry: isForcedShippingAddressEntry =>
    set({ isForcedShippingAddressEntry }),
  setShippingAddressFormState: shippingAddressFormState => set({ shippingAddressFormState }),
  setSelectedShipMethod: selectedShipMethod => set({ selectedShipMethod }),
  setAvailablePickupLocations: availablePickupLocations => set({ availablePickupLocations }),
  setSelectedPickupLocation: selectedPickupLocation => set({ selectedPickupLocation }),
  setSelectedPaymentType: selectedPaymentType => set({ selectedPaymentType }),
  setCVV: cvv => set({ cvv }),
  setPaymentInstallments: paymentInstallments => set({ paymentInstallments }),
  setPaymentTypePreference: paymentTypePreference => set({ paymentTypePreference }),
  setPromocode: promocode => set({ promocode }),
  setShippingcode: shippingcode => set({ shippingcode }),

  clearOrder: () => set({ order: new Order() }),

  setShipMethodList(list) {
    const { selectedShipMethod: held } = get()
    const isOffered = list?.some(({ code }) => held && code === held.code)
    const first = list?.find(method => method.default) ?? list?.[0] ?? null
    set({ shipMethodList: list, ...(!isOffered && { selectedShipMethod: first }) })
  },

  async loadPaymentList(client) {
    latestLoad += 1
    const load = latestLoad
    try {
      const payments = (await client?.getSavedPayments({ includeAll: true })) ?? []
      if (load !== latestLoad) return
      set({ allPayments: defaultFirst(payments), paymentsLoad: 'loaded' })
      const { availablePaymentTypes: types, allPayments } = get()
      if (types) get().filterPaymentList(types)
      else get().setFilteredPayments(allPayments)
    } catch (error) {
      if (load === latestLoad && get().paymentsLoad === 'waiting') set({ paymentsLoad: 'failed' })
      console.error('Failed to get payment list', describeError(error))
      throw error
    }
  },

  filterPaymentList(types) {
    const isOffered = ({ paymentTypeId }: Payment) => types.some(({ id }) => id === paymentTypeId)
    get().setFilteredPayments(get().allPayments.filter(isOffered))
  },

  setFilteredPayments(filteredPayments) {
    const held = get().selectedPayment?.bePaymentTypeId
    const same = filteredPayments.find(({ bePaymentTypeId }) => bePaymentTypeId === held)
    const selectedPayment = same ?? filteredPayments[0] ?? null
    set({ filteredPayments, selectedPayment, cvv: undefined })
  },

  setAvailablePaymentTypes(types) {
    get().filterPaymentList(types ?? [])
    set({ availablePaymentTypes: types ?? [] })
  },

  setSelectedPayment(selectedPayment) {
    const isSame = get().selectedPayment?.bePaymentTypeId === selectedPayment?.bePaymentTypeId
    set({ selectedPayment, ...(!isSame && { cvv: undefined }) })
  },
}))

/** Nothing of it is for the next person, or for another market. */
function forgetChoices() {
  latestLoad += 1
  useCheckoutStore.setState(noChoices())
}
forgetWithPerson(forgetChoices)
useLocalizationStore.subscribe(({ locale }, { locale: before }) => {
  if (locale.country?.toUpperCase() !== before.country?.toUpperCase()) forgetChoices()
})

/** After a placed order: the next one begins without its codes, card code and instalments. */
export function clearUserOrder() {
  useCheckoutStore.getState().clearOrder()
  useCheckoutStore.setState({
    promocode: '',
    shippingcode: '',
    cvv: undefined,
    paymentInstallments: undefined,
  })
}
