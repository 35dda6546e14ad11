import { phone } from '@qv/platform/phone'
import { storage } from '@qv/platform/storage'
import { useShallow } from 'zustand/react/shallow'
import { getConfigState } from '../configuration/configurationStore'
import { describeError } from '../logging/describeError'
import { csLanguageMapping, mnLanguageMapping, momentLanguageMapping } from './languageMappings'
import {
  type AppLocale,
  type EnabledLocales,
  getEnabledLocalesSnapshot,
  getLocaleFromStorage,
  getLocaleSnapshot,
  getRegionsSnapshot,
  saveLocaleOnStorage,
  setEnabledLocales,
  setLocale,
  setRegions,
  useLocalizationStore,
} from './localizationStore'
import { regionTable } from './regionTable'

export { getLocaleFromStorage } from './localizationStore'

export const LocalizationFormat = {
  /** "US-zh-chs", the locale of every CMS query */
  CONTENT_STACK: 'CONTENT_STACK',
  /** "ZH-CHS_US" */
  PRODUCTS_DATA: 'PRODUCTS_DATA',
  /** "zh-chs" */
  CS_JUST_LANGUAGE: 'CS_JUST_LANGUAGE',
  /** "zh" */
  JUST_LANGUAGE: 'LANGUAGE_DATA',
  /** "US" */
  JUST_COUNTRY: 'COUNTRY_DATA',
  /** "zh-cn" */
  MOMENT: 'MOMENT',
} as const
export type LocalizationFormat = (typeof LocalizationFormat)[keyof typeof LocalizationFormat]

export type LanguageOption = { value: string; label: string }
export type CountryOption = {
  value: string
  label: string
  defaultLanguage: string
  languages: LanguageOption[]
}

const fallback: AppLocale = { country: 'US', language: 'en' }
const oldLocaleKey = 'peltoLocale'

/** The CMS's code of a language, which it has only where the market enables it. */
export function evalLanguageMapping({ country, language }: AppLocale) {
  const mapped = csLanguageMapping[language]
  const enabled = getEnabledLocalesSnapshot()[country.toUpperCase()]
  return mapped && enabled?.includes(mapped) ? mapped : language
}

export const evalMomentLanguageMapping = (language: string) =>
  momentLanguageMapping[language] ?? language

type Render = (locale: AppLocale) => string

const renderDefault: Render = ({ country, language }) => `${language}_${country}`

/** The country comes in upper case. */
const forms = new Map<string, Render>([
  [LocalizationFormat.CONTENT_STACK, locale => `${locale.country}-${evalLanguageMapping(locale)}`],
  [
    LocalizationFormat.PRODUCTS_DATA,
    locale => `${evalLanguageMapping(locale).toUpperCase()}_${locale.country}`,
  ],
  [LocalizationFormat.CS_JUST_LANGUAGE, evalLanguageMapping],
  [LocalizationFormat.JUST_LANGUAGE, locale => locale.language],
  [LocalizationFormat.JUST_COUNTRY, locale => locale.country],
  [
    LocalizationFormat.MOMENT,
    ({ country, language }) =>
      language === 'zh'
        ? `zh-${mnLanguageMapping[country] ?? 'cn'}`
        : evalMomentLanguageMapping(language),
  ],
])

/**
 * The current locale as text: "en_US", or the form that is asked for. Screens call it whenever
 * they draw. Until a locale is held, its parts read "undefined".
 */
export function getLocalization(format: string = ''): string {
  const { country, language } = getLocaleSnapshot()
  const render = forms.get(format) ?? renderDefault
  return render({
    country: country === undefined ? 'undefined' : country.toUpperCase(),
    language: language ?? 'undefined',
  })
}

/** Draws the calling screen again whenever the market or the language is set. */
export const useLocalization = () =>
  useLocalizationStore(
    useShallow(({ locale, regions, enabledLocales }) => ({ locale, regions, enabledLocales })),
  )

/** Codes become part of addresses, and may come from a link or from an older version's storage. */
const isWellFormed = (locale: unknown): locale is AppLocale => {
  const { country, language } = (locale ?? {}) as Partial<AppLocale>
  return (
    typeof country === 'string' &&
    /^[a-z]{2}$/i.test(country) &&
    typeof language === 'string' &&
    /^[a-z]{2,8}(-[a-z\d]{1,8})?$/i.test(language)
  )
}

function parseLocale(text: string): AppLocale | undefined {
  try {
    const { country, language } = JSON.parse(text)
    if (isWellFormed({ country, language })) return { country, language }
    throw new TypeError('The stored locale has no well-formed country and language')
  } catch (error) {
    console.log('Localization::A stored locale was dropped', describeError(error))
  }
}

async function hold(locale: AppLocale) {
  await setLocale(locale)
  await saveLocaleOnStorage(locale)
}

/** Sets the market and its language; without both, or with malformed codes, the phone's own. */
export async function setLocalization(country?: string, language?: string) {
  const locale = { country, language }
  await (isWellFormed(locale) ? hold(locale) : setDefaultLocalization())
}

export async function getEnabledLocalesFromConfig(): Promise<EnabledLocales> {
  const { locales } = await getConfigState()
  if (!Array.isArray(locales)) throw new Error('The configuration has no list "locales"')
  const enabled: EnabledLocales = {}
  for (const entry of locales) {
    const hyphen = entry.indexOf('-')
    const country = (hyphen < 0 ? entry : entry.slice(0, hyphen)).toUpperCase()
    const languages = enabled[country] ?? []
    languages.push(entry.slice(hyphen + 1).toLowerCase())
    enabled[country] = languages
  }
  setEnabledLocales(enabled)
  return enabled
}

/** The nearest locale that the app offers. */
export function getValidLocale(country: string | undefined, language: string): AppLocale {
  const enabledLocales = getEnabledLocalesSnapshot()
  const market = getRegionsSnapshot()
    .flatMap(region => region.countryname)
    .find(it => it.countryCode === country)
  const enabled = market && enabledLocales[market.countryCode]
  if (!enabled) return fallback
  const candidate = market.languageCodes.includes(language)
    ? language
    : market.defaultLocale.defaultLanguageCode
  return {
    country: market.countryCode,
    language: enabled.includes(candidate) ? candidate : fallback.language,
  }
}

/** Takes the locale from the phone's own. */
export async function setDefaultLocalization() {
  const identifier = phone.locale || Intl.DateTimeFormat().resolvedOptions().locale || 'en-US'
  const [language = '', country] = identifier.split(/[_-]/)
  await hold(getValidLocale(country?.toUpperCase(), language.toLowerCase()))
}

/** Earlier versions kept the locale under another key. */
export async function checkOldLocaleStorageKey() {
  try {
    const text = await storage.getItem(oldLocaleKey)
    if (!text) return
    const locale = parseLocale(text)
    if (locale) await saveLocaleOnStorage(locale)
    await storage.removeItem(oldLocaleKey)
  } catch (error) {
    console.log('Localization::Error on checking values from storage', describeError(error))
    throw error
  }
}

/** The locale of the last run, unless it cannot be used. */
export async function readStoredLocale(): Promise<AppLocale | undefined> {
  const text = await getLocaleFromStorage()
  return text ? parseLocale(text) : undefined
}

export async function loadLocalization() {
  const locale = await readStoredLocale()
  await (locale ? setLocale(locale) : setDefaultLocalization())
}

export async function initializeLocalization() {
  setRegions(regionTable)
  await getEnabledLocalesFromConfig()
  await checkOldLocaleStorageKey()
  await loadLocalization()
}

/** The markets and languages on offer, named in a language of the interface. */
export function getCountries(uiLanguage: string): CountryOption[] {
  const enabledLocales = getEnabledLocalesSnapshot()
  return getRegionsSnapshot()
    .flatMap(region => region.countryname)
    .flatMap(market => {
      const enabled = enabledLocales[market.countryCode]
      if (!enabled) return []
      const names = market.locale_names
      const isEnabled = (language: string) =>
        enabled.includes(language) || enabled.includes(csLanguageMapping[language] ?? language)
      return {
        value: market.countryCode,
        label: names[uiLanguage] || names.en || market.countryCode,
        defaultLanguage: market.defaultLocale.defaultLanguageCode || fallback.language,
        languages: Object.entries(market.displayLanguage)
          .filter(([language]) => isEnabled(language))
          .map(([value, label]) => ({ value, label })),
      }
    })
}
