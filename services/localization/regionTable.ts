/*
 * Expands compact rows, one per market, into the region table that the locale code searches and
 * offers from. The rows become full entries once, when the module loads. Country names are the
 * exception: they sit behind getters and come from a cache that the first read fills for all
 * markets.
 */
import { countryNames } from './countryNames'

export type MarketCountry = {
  /**
   * Upper case, as it is compared exactly and also serves as the key into the enabled locales.
   */
  countryCode: string
  defaultLocale: {
    /** Empty in markets without a default. */
    defaultLanguageCode: string
    /**
     * The country's name in its default language; empty where there is no default.
     */
    defaultDisplayCountry: string
    defaultDisplayLanguage: string
  }
  /** Language of the interface to the country's name in it. */
  locale_names: Record<string, string>
  /** The market's languages to their own names, in the order in which they are offered. */
  displayLanguage: Record<string, string>
  /**
   * The app's codes, such as "zh", not the CMS's "zh-chs". A phone's language that is not among
   * them gives way to the market's default.
   */
  languageCodes: string[]
  /** Language to the market's home page on the web. */
  paths: Record<string, string>
  /** The market's flag. */
  cImage: string
}

export type MarketRegion = {
  regionname: string
  regionLabel: { en: string }
  countryname: MarketCountry[]
}

/**
 * A code missing both here and in a market's own names gets an empty label.
 */
const languageNames: Record<string, string> = {
  en: 'English',
  es: 'Español',
  fr: 'français',
  de: 'Deutsch',
  it: 'italiano',
  zh: '中文',
  vi: 'Tiếng Việt',
  ro: 'română',
  cs: 'čeština',
  hu: 'magyar',
  pl: 'polski',
  sv: 'svenska',
  fi: 'suomi',
  pt: 'português',
  sk: 'Slovenčina',
  da: 'Dansk',
  nl: 'Nederlands',
  ru: 'русский',
  uk: 'українська',
  no: 'norsk',
  th: 'ไทย',
  in: 'Bahasa Indonesia',
  ms: 'BAHASA MALAYSIA',
  ja: '日本語',
  ko: '한국어',
  iw: 'עברית',
}

type Market = {
  code: string
  defaultLanguage: string
  languages: string[]
  /** The languages as they are offered, where that differs. */
  offered?: string[]
  /**
   * Names that replace the common ones in this market alone, as CA shows "繁體中文" for "zh".
   */
  names?: Record<string, string>
  /**
   * The flag's file name without its ending, where it is not the market's code in lower case.
   */
  flag?: string
  /** Home pages that lie elsewhere; "none" where there is none. */
  paths?: Record<string, string>
}

/**
 * Languages come as one text parted by single spaces. The offered list must hold the same codes in
 * another order, since the labels are made from it and the language codes from the first list.
 */
const market = (code: string, language: string, languages: string, offered?: string): Market => ({
  code,
  defaultLanguage: language,
  languages: languages.split(' '),
  offered: offered?.split(' '),
})

/**
 * The order here is the order in which getCountries lists the markets. An empty default language
 * is allowed: getCountries then reports "en", and getValidLocale falls back to "en" as well.
 */
const regions: [name: string, label: string, markets: Market[]][] = [
  [
    'north_america',
    'North America',
    [
      market('US', 'en', 'en vi es zh', 'vi es zh en'),
      market('MX', 'es', 'es'),
      {
        ...market('CA', 'en', 'en fr zh', 'fr zh en'),
        names: { fr: 'Français', zh: '繁體中文' },
      },
    ],
  ],
  [
    'central_south_america',
    'Central & South America',
    [
      market('AR', 'es', 'es'),
      market('CO', 'es', 'es'),
      market('CL', 'es', 'es'),
      market('PE', 'es', 'es'),
    ],
  ],
  [
    'europe',
    'Europe',
    [
      { ...market('AT', 'de', 'de en'), flag: 'de' },
      market('CH', 'en', 'it de fr en'),
      market('RO', 'ro', 'ro en'),
      market('LU', 'de', 'fr en de'),
      market('CZ', '', 'cs en'),
      market('HU', '', 'hu en'),
      market('PL', '', 'en pl'),
      market('FI', 'fi', 'sv en fi'),
      market('DE', 'de', 'de en', 'en de'),
      { ...market('PT', 'pt', 'pt en', 'en pt'), flag: 'fr' },
      market('SK', 'sk', 'sk en'),
      { ...market('ES', '', 'es en'), names: { es: 'español' } },
      market('DK', 'da', 'da en', 'en da'),
      market('NL', 'nl', 'nl en'),
      market('UA', 'uk', 'ru en uk', 'en ru uk'),
      { ...market('BE', 'en', 'nl fr en de'), paths: { de: 'none' } },
      market('SE', 'sv', 'sv en'),
      market('IE', '', 'en'),
      market('NO', 'no', 'no en'),
      market('IT', 'it', 'it en'),
      market('IS', '', 'en'),
      market('FR', 'fr', 'fr en'),
      { ...market('GB', '', 'en'), flag: 'fr' },
    ],
  ],
  [
    'greater_china',
    'Greater China',
    [
      { ...market('HK', 'zh', 'zh en', 'en zh'), flag: 'spacer' },
      { ...market('CN', 'zh', 'zh'), paths: { zh: 'https://cn.orvanta.example/' } },
      { ...market('TW', 'zh', 'zh'), paths: { zh: 'https://tw.orvanta.example/' }, flag: 'spacer' },
    ],
  ],
  [
    'south_asia_north_asia_pacific',
    'Asia Pacific',
    [
      market('TH', 'th', 'th en', 'en th'),
      market('PH', 'en', 'en'),
      market('ID', 'en', 'en in', 'in en'),
      market('PF', 'fr', 'fr'),
      market('MY', 'en', 'en zh ms', 'zh en ms'),
      market('AU', 'en', 'en'),
      market('VN', 'vi', 'en vi'),
      { ...market('JP', 'ja', 'ja'), paths: { ja: '/content/markets/ja_JP/home.html' } },
      { ...market('NC', 'fr', 'fr'), flag: 'fr' },
      market('NZ', 'en', 'en'),
      market('BN', 'en', 'en'),
      market('SG', 'en', 'en'),
      { ...market('KR', 'ko', 'ko'), paths: { ko: 'https://kr.orvanta.example/' } },
    ],
  ],
  [
    'middle_east_africa',
    'Middle East/Africa',
    [market('IL', 'iw', 'iw en'), market('ZA', 'en', 'en')],
  ],
]

/**
 * These are the keys of every locale_names. For an interface language outside them, such as "ms",
 * getCountries shows the English name.
 */
const nameLanguages =
  'en es pt cs da de fi fr is it hu nl no ru pl ro sk sv tr uk ja kr zh in th vi iw ko'.split(' ')

/** These two only repeat the English names, except for Israel's own. */
const untranslated = ['kr', 'iw']

/** "US United States|MX Mexico" by its codes */
const takeApart = (names: string): Record<string, string> =>
  Object.fromEntries(names.split('|').map(entry => [entry.slice(0, 2), entry.slice(3)]))

/**
 * Shared by all markets and kept for as long as the app runs.
 */
let namesByLanguage: Record<string, Record<string, string>> | undefined

/** The names are taken apart when first asked for: the start does without them. */
function namesOf(code: string): Record<string, string> {
  namesByLanguage ??= Object.fromEntries(
    Object.entries(countryNames).map(([language, names]) => [language, takeApart(names)]),
  )
  const names: Record<string, string> = {}
  for (const language of nameLanguages) {
    const source = untranslated.includes(language) ? 'en' : language
    // A missing name becomes an empty text, which getCountries passes over for the English name
    // and then the code.
    names[language] = namesByLanguage[source]?.[code] ?? ''
  }
  return code === 'IL' ? { ...names, iw: 'ישראל' } : names
}

function toCountry(market: Market): MarketCountry {
  // The market helper sets offered to undefined when no other order is given, and the default
  // applies to that too.
  const {
    code,
    defaultLanguage,
    languages,
    offered = languages,
    flag = code.toLowerCase(),
  } = market
  // The market's own name for a language comes before the common one.
  const ownName = (language: string) => market.names?.[language] ?? languageNames[language] ?? ''
  const paths: Record<string, string> = {}
  for (const language of languages) {
    const path = market.paths?.[language] ?? `/content/orvanta/${language}_${code}/home.html`
    // BE has "none" for "de", so German gets no home page there but stays among its languages.
    // Without an entry, "en" in US leads to a path with "en_US".
    if (path !== 'none') paths[language] = path
  }
  return {
    countryCode: code,
    defaultLocale: {
      defaultLanguageCode: defaultLanguage,
      // A getter, as a plain value would take all names apart while the table is being built.
      get defaultDisplayCountry() {
        return namesOf(code)[defaultLanguage] ?? ''
      },
      defaultDisplayLanguage: ownName(defaultLanguage),
    },
    // Builds a new object at each read, so read it once and keep the result, as getCountries does.
    // Spreading an entry also runs it.
    get locale_names() {
      return namesOf(code)
    },
    displayLanguage: Object.fromEntries(offered.map(language => [language, ownName(language)])),
    languageCodes: languages,
    paths,
    cImage: `/content/dam/marketFlags/${flag}.png`,
  }
}

/** The markets that the app knows; the configuration says which of them are open. */
export const regionTable: MarketRegion[] = regions.map(([regionname, label, markets]) => ({
  regionname,
  regionLabel: { en: label },
  countryname: markets.map(toCountry),
}))
