import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { getLocaleSnapshot } from '../localization/localizationStore'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'

/** For whom an app sells: the maker's sister app is for distributors alone. */
export const CartShoppingContext = { Pelto: 'MOBILE_CONSUMER', Brivo: 'MOBILE_AFFILIATE' } as const

export const shoppingContextOf = (configurations: Configurations): string =>
  configurations.PELTO_SHOPPING_CONTEXT || configurations.BRIVO_SHOPPING_CONTEXT || ''

type CartMarket = {
  country: string
  language: string
  /** Visitors have no cart there. */
  isForMembers: boolean
}

/** What holds as long as the person has chosen no market */
const markets: Record<string, CartMarket> = {
  [CartShoppingContext.Pelto]: { country: '', language: '', isForMembers: false },
  [CartShoppingContext.Brivo]: { country: 'US', language: 'en', isForMembers: true },
}

/** Where the person shops; undefined before the app knows for whom it sells. */
export function getCartMarket(): CartMarket | undefined {
  const market = markets[shoppingContextOf(getConfigurations())]
  if (!market) return undefined
  const { country = market.country, language = market.language } = getLocaleSnapshot()
  return { ...market, country: country.toUpperCase(), language }
}

/** Gives a function that tells whether the same person still shops in the same market. */
export function rememberBuyer(): () => boolean {
  const { isCurrent } = currentSession()
  const country = getCartMarket()?.country
  return () => isCurrent() && getCartMarket()?.country === country
}

export const isInKorea = () => getCartMarket()?.country === 'KR'

/** Korea's cart page is for members only. */
export const canCheckout = (): boolean =>
  !isInKorea() || Boolean(useAuthStore.getState().user?.user_profile?.sapId)
