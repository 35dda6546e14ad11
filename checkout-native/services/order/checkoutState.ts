import type { Setters } from '@qv/services/storedStore'
import type { ShippingAddressFormData } from '../profiles/addressForm'
import type { Payment, PaymentProfileClient } from '../profiles/PaymentProfileClient'
import type { PickupPoint, ShipMethod } from '../profiles/pickupPoints'
import type { ShippingAddress, ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { Order } from './Order'
import type { AvailablePayment } from './OrderClient'

/** What people choose for their order, on one screen or another */
export type Choices = {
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

export type CheckoutOperations = {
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

export type CheckoutState = Choices & Offers & Setters<Choices> & CheckoutOperations

/** As a part of the store's operations is given the store */
export type SetState = (change: Partial<CheckoutState>) => void
export type GetState = () => CheckoutState

export const noChoices = (): Choices => ({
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

export const noOffers = (): Offers => ({
  shipMethodList: undefined,
  allPayments: [],
  paymentsLoad: 'unknown',
  filteredPayments: [],
  availablePaymentTypes: null,
  selectedPayment: null,
  cvv: undefined,
})
