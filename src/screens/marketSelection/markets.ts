import { type CountryOption, getCountries } from '@qv/services/localization/localization'
import type { AppLocale } from '@qv/services/localization/localizationStore'

const fallbackCountry = 'US'

const byLabel = (a: CountryOption, b: CountryOption) =>
  a.label < b.label ? -1 : Number(a.label > b.label)

/** The markets to choose from, ordered by character codes. One without a language is no choice. */
export const marketsOnOffer = (uiLanguage: string): CountryOption[] =>
  getCountries(uiLanguage)
    .filter(({ languages }) => languages.length > 0)
    .sort(byLabel)

export const languagesOf = (markets: CountryOption[], country: string) =>
  markets.find(({ value }) => value === country)?.languages ?? []

/** A market with the language that it starts with. */
export function chooseMarket(markets: CountryOption[], country: string): AppLocale {
  const languages = languagesOf(markets, country)
  const standard = markets.find(({ value }) => value === country)?.defaultLanguage
  const language = languages.find(({ value }) => value === standard) ?? languages[0]
  return { country, language: language?.value ?? '' }
}

/** What is selected at first: the current locale, or the nearest that is on offer. */
export function currentChoice(markets: CountryOption[], { country, language }: AppLocale) {
  const languages = languagesOf(markets, country)
  if (languages.some(({ value }) => value === language)) return { country, language }
  if (languages.length > 0) return chooseMarket(markets, country)
  const market = markets.find(({ value }) => value === fallbackCountry) ?? markets[0]
  return chooseMarket(markets, market?.value ?? '')
}
