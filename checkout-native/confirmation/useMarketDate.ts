import { useLocalization } from '@qv/services/localization/localization'
import { getCountryFormattedDate } from './dates'

/** Writes dates in the short form of the market; "" for none. */
export function useMarketDate() {
  const { language = 'en', country = 'US' } = useLocalization().locale
  const locale = `${language.split('-')[0]}_${country.toUpperCase()}`
  return (date: string | number | null | undefined) => getCountryFormattedDate(date, locale)
}
