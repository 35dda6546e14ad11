import { getPartialConfig } from '@qv/services/configuration/remoteConfiguration'
import { describeError } from '@qv/services/logging/describeError'
import { create } from 'zustand'

const refreshEvery = 120_000

const flag = Boolean
const text = String
const number = Number
const texts = () => [] as string[]

/** Each entry of the store with its map at the service, and what is asked of it */
const entries = {
  cart: {
    map: 'Cart',
    keys: {
      /** People are not asked to complete their sign-up while a sale runs. */
      disableSalesEventSignupCheck: flag,
      enablePayPalButton: flag,
      /** Each line can become part of the recurring order. */
      showCartZrmCheckBox: flag,
      showEventZrmFlow: flag,
      /** "no", "yesWithName", or anything else for scan cards without a name */
      scanCardMkt: text,
    },
  },
  checkout: {
    map: 'Checkout',
    keys: {
      enableInstallments: flag,
      hideTaxes: flag,
      showProductPromoCode: flag,
      showShippingPromoCode: flag,
      showPickupHandling: flag,
      simulateWithInstallments: flag,
      zrmMode: text,
      useDfltShipDayFirst: flag,
      useDfltShipDayRecur: flag,
      futureDatesStartNextMonth: flag,
      zrmDisabledDates: text,
      zrmBlackoutPeriod: number,
      defaultZRMShipDate: number,
      allowSIRecurDateChange: flag,
      showContractLengths: flag,
      contractLengths: texts,
      defaultNextAvailableFuture: flag,
    },
  },
  /** How the commerce platform is asked */
  mrlMarkets: {
    map: 'Maralt_Markets',
    keys: { active: flag, API_Base_URLs: text, store_id: text, Webview_Base_URL: text },
  },
  url: { map: 'Url', keys: { accountServiceUrl: text, signupRequirementServiceUrl: text } },
  waitingRoom: {
    map: 'Waiting_Room',
    keys: { wrEnabled: flag, queueName: text, waitingRoomUrl: text },
  },
}

type Entries = typeof entries
type ValuesOf<Keys extends Record<string, () => unknown>> = {
  [Key in keyof Keys]?: ReturnType<Keys[Key]>
}

/**
 * An entry is null until it has come, and undefined where the service has no such map. The editors
 * may leave out any key, which counts as off.
 */
export type CheckoutConfiguration = {
  [Name in keyof Entries]: ValuesOf<Entries[Name]['keys']> | null | undefined
}

const none: CheckoutConfiguration = {
  cart: null,
  checkout: null,
  mrlMarkets: null,
  url: null,
  waitingRoom: null,
}

/** What the market lets people do in the cart and the checkout. */
export const useConfigStore = create<CheckoutConfiguration>()(() => none)

type ConfigOptions = {
  clientId: string
  country: string
  environment: string
  shoppingContext?: string
}

const wanted = Object.fromEntries(
  Object.values(entries).map(({ map, keys }) => [map, Object.keys(keys)]),
)

let current: ConfigOptions | undefined
let refresh: ReturnType<typeof setInterval> | undefined

async function load(options: ConfigOptions) {
  try {
    const answer = await getPartialConfig(wanted, options)
    // What another market allows does not count here.
    if (options !== current) return
    const loaded = Object.entries(entries).map(([name, { map }]) => [name, answer[map]])
    useConfigStore.setState(Object.fromEntries(loaded))
  } catch (error) {
    console.error('Failed getting cart/checkout config', describeError(error))
  }
}

/** For another market: what this one allows may not count there. */
export function forgetConfig() {
  clearInterval(refresh)
  current = undefined
  useConfigStore.setState(none)
}

/** Loads the settings of a market, and from then on every two minutes. */
export function initConfig(options: ConfigOptions) {
  const { clientId, country, environment } = options
  if (!clientId || !country || !environment) return
  if (country !== current?.country || environment !== current.environment) forgetConfig()
  current = options
  clearInterval(refresh)
  refresh = setInterval(load, refreshEvery, options)
  void load(options)
}

/** Asks for the settings at once, where people wait for them. */
export const refreshConfig = async () => {
  if (current) await load(current)
}
