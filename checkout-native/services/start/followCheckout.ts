/*
 * Ties the checkout's cart to what can change it: the buyer and market, a person's return, the
 * price rules, the type of the signed-in person and the cart's own count. Each tie gives back a
 * function that ends it, and these are held in one list, so that the function returned to the
 * caller ends them together. Reading on the buyer's side and on return asks the feature flag
 * first, at the moment of the call. Stores are started before the cart and everything beside it
 * are loaded.
 */
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { followBuyer } from '@qv/services/cart/followBuyer'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { followReturns } from '@qv/services/useReturns'
import { useCartStore } from '../cart/cartStore'
import {
  forgetCart,
  inTurn,
  loadCart,
  readCartAgain,
  readCartOnReturn,
  showPrices,
} from '../cart/checkoutCart'
import { loadPriceRules, usePriceRules } from '../cart/priceRules'
import { forgetConfig, initConfig } from '../configuration/configStore'
import { getCartCountry, getMarket, type Market } from '../configuration/market'
import { useDowntimeStore } from '../downtime/downtimeStore'
import { initStrings } from '../strings/stringsStore'
import { findLostOrder } from './findLostOrder'
import { loadProfiles, readProfilesAgain } from './loadProfiles'
import { loadSubscriptionPayments } from './loadSubscriptionPayments'

const isOn = () => useFeatureFlagStore.getState().isEnabled(toggles.nativeCart)

function startServices({ country, language, environment, clientId }: Market) {
  const cloudUrl = getConfig('ORVANTA_CLOUD_URL') ?? ''
  useDowntimeStore.getState().initDowntimeSettings(country, language, clientId, cloudUrl)
  initConfig({ clientId, country, environment })
  // The CMS has names of its own for some languages.
  void initStrings(country, getLocalization(LocalizationFormat.CS_JUST_LANGUAGE), environment)
  salesEvents.init({ country, environment, clientId })
}

/** Keeps the cart of the app's own checkout, as long as that is switched on. */
export function followCheckout(): () => void {
  const ends = [
    followBuyer({
      nameCart: getCartCountry,
      forget() {
        forgetCart()
        forgetConfig()
      },
      readInputs: () => [isOn(), ...Object.values(getMarket() ?? {})],
      async synchronise() {
        const market = getMarket()
        // The flag is read again here, so switching it off stops later loads without ending the
        // ties.
        if (!market || !isOn()) return
        startServices(market)
        void loadPriceRules(market)
        void loadProfiles()
        void findLostOrder()
        // Only the cart is waited for: slow profiles or price rules do not hold up the end of this
        // step.
        await loadCart()
      },
      isMissing: () => isOn() && useCartStore.getState().load === 'failed',
      readAgain: () => readCartAgain(),
      inTurn,
    }),
    followReturns(() => {
      if (!isOn()) return
      void readCartOnReturn()
      // An order would go to an address, or be paid with a card, that is no longer so.
      void readProfilesAgain()
    }),
    usePriceRules.subscribe(showPrices),
    useAuthStore.subscribe((now, before) => {
      if (now.user?.user_profile?.beType !== before.user?.user_profile?.beType) showPrices()
    }),
    useCartStore.subscribe((now, before) => {
      // Only the step up from an empty cart counts: 0 to 2 loads, 2 to 3 does not, and a cart
      // emptied and filled again loads once more.
      if (now.itemCount > 0 && before.itemCount === 0) void loadSubscriptionPayments()
    }),
  ]
  return () => {
    for (const end of ends) end()
  }
}
