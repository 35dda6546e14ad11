import { getLocaleSnapshot } from '@qv/services/localization/localizationStore'

const formats = new Map<string, Intl.NumberFormat>()

function makeFormat(locale: string, currency: string | undefined) {
  const decimals = { minimumFractionDigits: 2, maximumFractionDigits: 2 }
  return new Intl.NumberFormat(
    locale,
    currency ? { ...decimals, style: 'currency', currency } : decimals,
  )
}

/**
 * An amount as people of the market write it, such as "1.234,50 €", or a plain number without a
 * currency. It has two decimals in every currency.
 */
export function formatAmount(amount: number, currencyCode?: string): string {
  const { language = 'en', country = 'US' } = getLocaleSnapshot()
  // Chinese comes with its script, which no tag of a locale takes.
  const locale = `${language.split('-')[0]}-${country.toUpperCase()}`
  const key = `${locale} ${currencyCode}`
  const format = formats.get(key) ?? makeFormat(locale, currencyCode || undefined)
  formats.set(key, format)
  return format.format(amount)
}
