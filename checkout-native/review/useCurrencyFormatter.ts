import { getCurrencyCode } from '@qv/dralm-api/products/currency'
import { useLocalization } from '@qv/services/localization/localization'
import { useMemo } from 'react'

/** Writes amounts as people of the market do, in its currency or in that of an order. */
export function useCurrencyFormatter(currencyCode?: string | null) {
  const { language = 'en', country = 'US' } = useLocalization().locale
  return useMemo(() => {
    const market = country.toUpperCase()
    // Chinese comes with its script, which no tag of a locale takes.
    // Any other code makes the formatter throw, and the whole page with it.
    const isCode = /^[a-z]{3}$/i.test(currencyCode ?? '')
    const format = new Intl.NumberFormat(`${language.split('-')[0]}-${market}`, {
      style: 'currency',
      currency: (isCode && currencyCode) || getCurrencyCode(market) || 'USD',
    })
    return { formatCurrency: (amount?: number | null) => format.format(amount ?? 0) }
  }, [language, country, currencyCode])
}
