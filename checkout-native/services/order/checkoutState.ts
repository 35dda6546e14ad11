import type { Setters } from '@qv/services/storedStore'
import type { ShippingAddressFormData } from '../profiles/addressForm'
import type { Payment, PaymentProfileClient } from '../profiles/PaymentProfileClient'
import type { PickupPoint, ShipMethod } from '../profiles/pickupPoints'
import type { ShippingAddress, ShippingProfileClient } from '../profiles/ShippingProfileClient'
import type { SavedAddress } from './addressList'
import { Order } from './Order'
import type { AvailablePayment } from './OrderClient'
import type { ChosenPayment, PaymentChange, SentPayment } from './paymentChoice'
import type { SentChoices } from './sentChoices'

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
  /** What was typed and not applied yet, also for whoever goes back to the cart for a moment */
  typedCodes: { promocode?: string; shippingcode?: string }
}

type Offers = {
  /**
   * Another record with each address that the person chooses, so that a late answer can tell whether it
   * is still wanted
   */
  addressChoice: { isMade: boolean }
  /** What was saved here, until the service's list has it */
  savedAddresses: SavedAddress[]
  /** Stood on the order's summary: the order goes nowhere else by itself, also if nobody has chosen it. */
  isAddressHeld: boolean
  shipMethodList: ShipMethod[] | undefined
  /** The saved payments, the default first */
  allPayments: Payment[]
  /** Whether they are known, or asked for. Those that are known stay when asking again fails. */
  paymentsLoad: 'unknown' | 'waiting' | 'loaded' | 'failed'
  /** Those with which this order can be paid */
  filteredPayments: Payment[]
  /** Null until an order has been priced */
  availablePaymentTypes: AvailablePayment[] | null
  /** What pays: the person's own choice, or the default as long as there is none */
  selectedPayment: Payment | null
  chosenPayment: ChosenPayment | undefined
  /** Stood on the order's summary, and nobody has chosen it. No other one takes its place there. */
  heldPayment: Payment | undefined
  /** What was changed here, until a list of the service shows it */
  paymentChanges: PaymentChange[]
  /** New payments of which nobody knows whether they were saved */
  sentPayments: SentPayment[]
  /** The code on the back of the chosen card */
  cvv: string | undefined
  /** Those of the last order that has gone out, until it stands */
  sentChoices: SentChoices | undefined
  /** The turn in which the last order was given up */
  orderTurn: number
}

export type CheckoutOperations = {
  /** Who types the code of a card has chosen it. */
  setCVV: (cvv: string | undefined) => void
  /** Keeps the chosen method while it is offered. */
  setShipMethodList: (methods: ShipMethod[] | undefined) => void
  /** Offers the saved payments of these types only. */
  filterPaymentList: (types: Pick<AvailablePayment, 'id'>[]) => void
  /** Narrows the saved payments to these types. */
  setAvailablePaymentTypes: (types: AvailablePayment[] | null | undefined) => void
  /** Keeps the chosen payment while it is there. */
  setFilteredPayments: (payments: Payment[]) => void
  /**
   * The person's own choice. One that took a while names the turn in which it began, and gives way to
   * what was chosen since. Clears `paymentTypePreference` as well.
   */
  setSelectedPayment: (payment: Payment | null, turn?: number) => void
  /** Chooses a new payment of which nobody knows yet whether it was saved. */
  awaitPayment: (sent: SentPayment, turn: number) => void
  /**
   * The order keeps the address that it has now, and what pays now pays later, or nothing does, until
   * they are let go or the person chooses.
   */
  holdChoices: () => void
  letChoicesGo: () => void
  /** Shows a change that the service has saved, also while its list is still that of before. */
  changePayments: (change: PaymentChange) => void
  /** Rejects when the service could not tell them. `isQuiet`: nobody waits for it. */
  loadPaymentList: (
    client: PaymentProfileClient | undefined,
    options?: { isQuiet?: boolean },
  ) => Promise<void>
  /**
   * Shows an address that the service has saved, in place of the former one if there was one, and gives
   * the record that is shown. The list has to be loaded again after it.
   */
  keepShippingAddress: (saved: ShippingAddress, former?: ShippingAddress) => ShippingAddress
  /** The same for addresses. The chosen one stays chosen, also one that is not saved. */
  loadShippingAddressList: (client: ShippingProfileClient) => Promise<void>
  /** An address that is not saved ends with its order, and so does how that was sent. */
  endDelivery: () => void
  /** A bank account pays for the order for which it was chosen. Other payments stay. */
  endPayment: () => void
  /** An order is given up: what was meant for it ends with it, and the next one begins with what is saved. */
  clearOrder: () => void
  /** The same after an order that stands, but what was chosen since it went out stays. */
  endPlacedOrder: () => void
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
  typedCodes: {},
})

export const noOffers = (): Offers => ({
  addressChoice: { isMade: false },
  savedAddresses: [],
  isAddressHeld: false,
  shipMethodList: undefined,
  allPayments: [],
  paymentsLoad: 'unknown',
  filteredPayments: [],
  availablePaymentTypes: null,
  selectedPayment: null,
  chosenPayment: undefined,
  heldPayment: undefined,
  paymentChanges: [],
  sentPayments: [],
  cvv: undefined,
  sentChoices: undefined,
  orderTurn: 0,
})
