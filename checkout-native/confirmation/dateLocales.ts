// The ways to write a date that the app's own languages do not bring along
import '@qv/services/localization/dateLanguages'
import 'dayjs/locale/en-au'
import 'dayjs/locale/en-ca'
import 'dayjs/locale/en-gb'
import 'dayjs/locale/en-ie'
import 'dayjs/locale/en-nz'
import 'dayjs/locale/en-sg'
import 'dayjs/locale/es-us'
import 'dayjs/locale/fr-ca'
import 'dayjs/locale/fr-ch'
import 'dayjs/locale/is'
import 'dayjs/locale/nn'
import 'dayjs/locale/tr'

const byLocale: Record<string, string> = {
  es_US: 'es-us',
  fr_CA: 'fr-ca',
  fr_CH: 'fr-ch',
  en_NZ: 'en-nz',
  en_AU: 'en-au',
  en_IE: 'en-ie',
  en_SG: 'en-sg',
  en_GB: 'en-gb',
  en_CA: 'en-ca',
  zh_CN: 'zh-cn',
  zh_HK: 'zh-hk',
  zh_TW: 'zh-tw',
  zh_US: 'zh-tw',
  za_US: 'zh-cn',
}

/** Each way to write a date with the countries in which it is used, whatever people speak there */
const countries: Record<string, string> = {
  en: 'US ZA BN PH',
  'en-ca': 'CA',
  'en-gb': 'GB',
  'en-ie': 'IE',
  'en-sg': 'SG',
  'en-au': 'AU',
  'en-nz': 'NZ',
  es: 'CO AR MX CL PE ES',
  de: 'AT DE',
  nl: 'BE NL',
  fr: 'FR PF NC',
  'fr-ch': 'CH',
  sv: 'FI SE',
  'zh-hk': 'HK',
  'zh-tw': 'TW',
  it: 'IT',
  pt: 'PT',
  cs: 'CZ',
  hu: 'HU',
  pl: 'PL',
  ro: 'RO',
  ru: 'RU',
  sk: 'SK',
  tr: 'TR',
  uk: 'UA',
  da: 'DK',
  is: 'IS',
  nn: 'NO',
  he: 'IL',
  id: 'ID',
  ms: 'MY',
  th: 'TH',
  vi: 'VN',
  ja: 'JP',
}

const byCountry = Object.fromEntries(
  Object.entries(countries).flatMap(([name, list]) => list.split(' ').map(it => [it, name])),
)

/** What the date library calls the locale of a text such as "en_US"; a plain language stays. */
export const dateLocaleOf = (locale: string): string =>
  byLocale[locale] ??
  byCountry[locale.split('_')[1] ?? ''] ??
  locale.toLowerCase().replace('_', '-')
