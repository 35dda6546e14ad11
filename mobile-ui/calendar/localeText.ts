// The app's other languages are known already, see `services/localization/dateLanguages.ts`.
import 'dayjs/locale/nn'
import { evalMomentLanguageMapping } from '@qv/services/localization/localization'

export const LocaleFormat = {
  CONTENT_STACK: 'CONTENT_STACK',
  QJ: 'QJ',
  WEBVIEW: 'WEBVIEW',
  SORRIN: 'SORRIN',
  LANGUAGE_ONLY: 'LANGUAGE_ONLY',
  COUNTRY_ONLY: 'COUNTRY',
  API: 'API',
} as const
export type LocaleFormat = (typeof LocaleFormat)[keyof typeof LocaleFormat]

/** Writes a locale such as "en-US" or "en_US" in another form. */
export function formatLocale(locale: string, format: LocaleFormat) {
  const parts = locale.split(/[-_]/)
  const [language = '', country = ''] = parts
  switch (format) {
    case LocaleFormat.CONTENT_STACK:
      return `${country}-${language}`
    case LocaleFormat.WEBVIEW:
      return parts.join('_')
    case LocaleFormat.API:
      return parts.join('-')
    case LocaleFormat.LANGUAGE_ONLY:
      return language
    case LocaleFormat.COUNTRY_ONLY:
      return country
    default:
      return locale
  }
}

/** The language in which the date library names months and days. */
export function dateLanguage(locale: string) {
  const language = formatLocale(locale, LocaleFormat.LANGUAGE_ONLY)
  switch (formatLocale(locale, LocaleFormat.COUNTRY_ONLY).toLowerCase()) {
    case 'ca':
    case 'hk':
    case 'us':
      return language === 'zh' ? 'zh-cn' : language
    case 'no':
      return language === 'no' ? 'nn' : language
    case 'tw':
      return 'zh-tw'
    default:
      return evalMomentLanguageMapping(language)
  }
}

export const capitalizeFirstLetter = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()
