import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import type { Setters } from '@qv/services/storedStore'
import { create } from 'zustand'
import { cartEmptied } from '../cart/heldCart'
import { getCartCountry } from '../configuration/market'
import { addressChoice, addressQuestions, noAddressEntry } from './addressChoice'
import { type CheckoutState, type Choices, noChoices, noOffers } from './checkoutState'
import { nextTurn, paymentChoice, paymentQuestions } from './paymentChoice'

/** What ends with each order, whatever was chosen since it went out */
function noOrder() {
  const { order, promocode, shippingcode, typedCodes, paymentInstallments } = noChoices()
  return {
    ...{ order, promocode, shippingcode, typedCodes, paymentInstallments },
    cvv: undefined,
    sentChoices: undefined,
  }
}

/** The order that somebody puts together, and what it can be made of */
export const useCheckoutStore = create<CheckoutState>()((set, get) => {
  const setters = Object.keys(noChoices()).map(name => [
    `set${name[0]?.toUpperCase()}${name.slice(1)}`,
    (value: unknown) => set({ [name]: value }),
  ])
  return {
    ...noChoices(),
    ...noOffers(),
    ...(Object.fromEntries(setters) as Setters<Choices>),
    ...paymentChoice(set, get),
    ...addressChoice(set, get),

    setShipMethodList(methods) {
      const { selectedShipMethod: chosen } = get()
      // The list has its texts in the language of now.
      const same = chosen && methods?.find(({ code }) => code === chosen.code)
      const first = methods?.find(method => method.default) ?? methods?.[0] ?? null
      set({ shipMethodList: methods, selectedShipMethod: same ?? first })
    },

    holdChoices() {
      const { availablePaymentTypes, selectedPayment, heldPayment } = get()
      set({ isAddressHeld: true })
      // Before the first price nobody knows what can pay.
      if (availablePaymentTypes) set({ heldPayment: selectedPayment ?? heldPayment })
    },
    letChoicesGo: () => set({ isAddressHeld: false, heldPayment: undefined }),

    clearOrder() {
      const { addressChoice, endDelivery, endPayment } = get()
      set({
        ...noOrder(),
        // What is still being entered, or on its way, was for it, too.
        ...noAddressEntry,
        addressChoice: { ...addressChoice },
        orderTurn: nextTurn(),
        paymentTypePreference: -1,
      })
      endDelivery()
      endPayment()
    },
    endPlacedOrder() {
      const { sentChoices: sent, addressChoice, chosenPayment, endDelivery, endPayment } = get()
      set(noOrder())
      if (sent?.addressChoice === addressChoice) endDelivery()
      if (sent?.chosenPayment === chosenPayment) endPayment()
    },
  }
})

export const clearUserOrder = () => useCheckoutStore.getState().clearOrder()
cartEmptied.on(clearUserOrder)

/** Without the code of a card, which is kept nowhere */
const chosenOf = ({
  selectedShippingAddress,
  addressChoice,
  selectedShipMethod,
  selectedPickupLocation,
  promocode,
  shippingcode,
  typedCodes,
  paymentInstallments,
  chosenPayment,
  sentChoices,
}: CheckoutState) => ({
  ...{ selectedShippingAddress, addressChoice, selectedShipMethod, selectedPickupLocation },
  ...{ promocode, shippingcode, typedCodes, paymentInstallments, chosenPayment, sentChoices },
})

// Who signs in again finds their cart, and what they have chosen for it.
keepUnsent(() => {
  const chosen = chosenOf(useCheckoutStore.getState())
  const country = getCartCountry()
  // No order begins without an address.
  if (!chosen.selectedShippingAddress) return undefined
  return () => {
    if (country !== getCartCountry()) return
    useCheckoutStore.setState(chosen)
    const { filteredPayments, setFilteredPayments } = useCheckoutStore.getState()
    setFilteredPayments(filteredPayments)
  }
})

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
