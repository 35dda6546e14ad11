import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { describeError } from '@qv/services/logging/describeError'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import type { Setters } from '@qv/services/storedStore'
import { create } from 'zustand'
import { cartEmptied } from '../cart/heldCart'
import { getCartCountry } from '../configuration/market'
import type { PaymentProfileClient, PaymentTypeRecord } from '../profiles/PaymentProfileClient'
import type { ShipDate } from './ShipDate'
import type { SubscriptionType } from './SubscriptionType'

/** What people choose for their monthly order, on one screen or another */
type Choices = {
  /** The recurring order that has just got new products */
  subscriptionId: string | null
  zrmFirstShipDate: ShipDate | null
  /** From then on it comes every month. */
  zrmDeliveryDate: ShipDate | null
  /** In months; one if it is not set */
  zrmOrderFrequency: number | undefined
  /** Whether the person has agreed to the terms */
  subscriptionTncAgree: boolean
  /** Whether nothing is left to choose */
  subscriptionComplete: boolean
  selectedSubscriptionType: SubscriptionType | null
}

type Operations = {
  /** How recurring orders can be paid */
  subscriptionPaymentTypes: PaymentTypeRecord[]
  /** Rejects when the service could not tell them; what was known stays. */
  loadSubscriptionPaymentTypes: (client?: PaymentProfileClient | null) => Promise<void>
  clearSubscriptionState: () => void
}

const noChoices: Choices = {
  subscriptionId: null,
  zrmFirstShipDate: null,
  zrmDeliveryDate: null,
  zrmOrderFrequency: 1,
  subscriptionTncAgree: false,
  subscriptionComplete: false,
  selectedSubscriptionType: null,
}

/** The monthly part of the order that somebody puts together */
export const useSubscriptionStore = create<Choices & Setters<Choices> & Operations>()(set => {
  const setters = Object.keys(noChoices).map(name => [
    `set${name[0]?.toUpperCase()}${name.slice(1)}`,
    (value: unknown) => set({ [name]: value }),
  ])
  return {
    ...noChoices,
    ...(Object.fromEntries(setters) as Setters<Choices>),
    subscriptionPaymentTypes: [],

    async loadSubscriptionPaymentTypes(client) {
      const country = getCartCountry()
      try {
        const types = await client?.getPaymentTypesByContext({ shopContext: 'ZRM MANAGE' })
        if (country === getCartCountry()) set({ subscriptionPaymentTypes: types ?? [] })
      } catch (error) {
        console.error('Failed to get payment list', describeError(error))
        throw error
      }
    },

    clearSubscriptionState: () =>
      set({ ...noChoices, zrmOrderFrequency: undefined, subscriptionPaymentTypes: [] }),
  }
})

const forget = () => useSubscriptionStore.getState().clearSubscriptionState()
forgetWithPerson(forget)
cartEmptied.on(forget)
keepUnsent(() => {
  const { subscriptionPaymentTypes: _, ...choices } = useSubscriptionStore.getState()
  const country = getCartCountry()
  return () => {
    if (country === getCartCountry()) useSubscriptionStore.setState(choices)
  }
})
// Another country has other days, terms and payments.
useLocalizationStore.subscribe(({ locale: now }, { locale: before }) => {
  if (now.country?.toUpperCase() !== before.country?.toUpperCase()) forget()
})
