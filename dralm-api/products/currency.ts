/*
 * Finds the currency of a country, and its symbol, from two compact lists. Both are turned once,
 * on loading, into one map from country to currency code, and the two functions only look things
 * up there.
 */
import symbolOf from 'currency-symbol-map'

/** Most currencies begin with the code of their country. */
const ownCurrencies = `
  AED AFN ALL AMD AOA ARS AUD AWG AZN BAM BBD BDT BGN BHD BIF BMD BND BOB BRL BSD BTN BWP BYN BZD
  CAD CDF CHF CLP CNY COP CRC CUP CVE CZK DJF DKK DOP DZD EGP ERN ETB FJD FKP GBP GEL GHS GIP GMD
  GNF GTQ GYD HKD HNL HRK HTG HUF IDR ILS INR IQD IRR ISK JMD JOD JPY KES KGS KHR KMF KPW KRW KWD
  KYD KZT LAK LBP LKR LRD LSL LYD MAD MDL MGA MKD MMK MNT MOP MRO MUR MVR MWK MXN MYR MZN NAD NGN
  NIO NOK NPR NZD OMR PAB PEN PGK PHP PKR PLN PYG QAR RON RSD RUB RWF SAR SBD SCR SDG SEK SGD SHP
  SLL SOS SRD STD SVC SYP SZL THB TJS TMT TND TOP TRY TTD TWD TZS UAH UGX USD UYU UZS VEF VND VUV
  WST YER ZAR ZMW ZWL`

/** Further countries in which people pay with a currency */
const sharedCurrencies = {
  ANG: 'CW SX',
  AUD: 'CC CX HM KI NF NR TV',
  CHF: 'LI',
  DKK: 'FO GL',
  EUR: 'AD AT AX BE BL CY DE EE ES FI FR GF GP GR IE IT LT LU LV MC ME MF MQ MT NL PM PT RE SI SK SM TF VA YT',
  GBP: 'GG GS IM JE',
  ILS: 'PS',
  MAD: 'EH',
  NOK: 'BV SJ',
  NZD: 'CK NU PN TK',
  USD: 'AS BQ EC FM GU IO MH MP PR PW TC TL UM VG VI',
  XAF: 'CF CG CM GA GQ TD',
  XCD: 'AG AI DM GD KN LC MS VC',
  XOF: 'BF BJ CI GW ML NE SN TG',
  XPF: 'NC PF WF',
}

/**
 * The first two letters of a code give its country, so "CAD" yields "CA"; the shared list adds
 * pairs such as "DE" with "EUR". `trim` keeps the leading line break from yielding an empty code.
 */
const currencyByCountry = new Map([
  ...ownCurrencies
    .trim()
    .split(/\s+/)
    .map(code => [code.slice(0, 2), code] as const),
  ...Object.entries(sharedCurrencies).flatMap(([code, countries]) =>
    countries.split(' ').map(country => [country, code] as const),
  ),
])

/** By the country's code in capitals, such as "DE" */
export const getCurrencyCode = (country: string): string | undefined =>
  currencyByCountry.get(country)

/**
 * A country that is not in the map, or is written in small letters, gets the dollar sign, whereas
 * `getCurrencyCode` gives undefined for it.
 */
export const getCurrencySymbol = (country: string): string =>
  symbolOf(getCurrencyCode(country) ?? 'USD') ?? '$'
