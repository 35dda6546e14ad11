import { useLocalization } from '@qv/services/localization/localization'
import { getLocaleSnapshot } from '@qv/services/localization/localizationStore'
import { useMemo } from 'react'
import { useMarketCountry } from '../../services/configuration/market'
import { loadOnce, useLoaded } from '../loadOnce'
import { type AddressTexts, type LanguageTexts, textsIn } from './AddressTexts'
import { en } from './en'

const indonesian = async () => (await import('./id')).id

/** By the app's codes, to which "in" is Indonesian and "iw" Hebrew. */
const languages: Record<string, () => Promise<LanguageTexts>> = {
  cs: async () => (await import('./cs')).cs,
  da: async () => (await import('./da')).da,
  de: async () => (await import('./de')).de,
  es: async () => (await import('./es')).es,
  fi: async () => (await import('./fi')).fi,
  fr: async () => (await import('./fr')).fr,
  hu: async () => (await import('./hu')).hu,
  id: indonesian,
  in: indonesian,
  it: async () => (await import('./it')).it,
  iw: async () => (await import('./iw')).iw,
  ja: async () => (await import('./ja')).ja,
  ms: async () => (await import('./ms')).ms,
  nl: async () => (await import('./nl')).nl,
  no: async () => (await import('./no')).no,
  pl: async () => (await import('./pl')).pl,
  pt: async () => (await import('./pt')).pt,
  ro: async () => (await import('./ro')).ro,
  ru: async () => (await import('./ru')).ru,
  sv: async () => (await import('./sv')).sv,
  th: async () => (await import('./th')).th,
  tr: async () => (await import('./tr')).tr,
  uk: async () => (await import('./uk')).uk,
  vi: async () => (await import('./vi')).vi,
  zh: async () => (await import('./zh')).zh,
}

const loadOf = (language = 'en') => languages[language.toLowerCase()]

/** Loads the texts of the language in use, so that a screen has them when it is first drawn. */
export async function loadAddressTexts() {
  const load = loadOf(getLocaleSnapshot().language)
  if (load) await loadOnce(load)
}

/** The texts of all address forms: English where the language has none, and until it is loaded. */
export function useShippingAddressTranslations(): AddressTexts {
  const country = useMarketCountry()
  const { language } = useLocalization().locale
  const texts = useLoaded(loadOf(language)) ?? en
  return useMemo(() => textsIn(country, texts), [country, texts])
}
