import { getLocaleSnapshot } from '@qv/services/localization/localizationStore'

const formats = new Map<string, Intl.NumberFormat>()

const makeFormat = (locale: string, currency: string) =>
  new Intl.NumberFormat(locale, {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
    style: 'currency',
    currency,
  })

/**
 * Points have no currency, but they stand beside prices, and English in Germany writes "€91.86" where it
 * writes "91,86" for a plain number. So they are cut out of a price, whatever its currency. iPhones have no
 * `formatToParts`.
 */
const withoutCurrency = (price: string) => price.match(/\d.*\d/)?.[0] ?? price

/**
 * An amount as people of the market write it, such as "1.234,50 €", or the same number without a
 * currency. It has two decimals in every currency.
 */
export function formatAmount(amount: number, currencyCode?: string): string {
  const { language = 'en', country = 'US' } = getLocaleSnapshot()
  // Chinese comes with its script, which no tag of a locale takes.
  const locale = `${language.split('-')[0]}-${country.toUpperCase()}`
  const key = `${locale} ${currencyCode}`
  const format = formats.get(key) ?? makeFormat(locale, currencyCode || 'USD')
  formats.set(key, format)
  const text = format.format(amount)
  if (currencyCode) return text
  return amount < 0 ? `-${withoutCurrency(text)}` : withoutCurrency(text)
}
