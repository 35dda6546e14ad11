/*
 * Exercises the locale from storage and configuration through the store to the texts and choices
 * that screens get. The store and both storage keys outlive a test, so they are cleared before
 * each one. Regions and enabled locales then start empty, and a test that needs them sets them
 * itself or runs initializeLocalization.
 */
import { storage } from '@qv/platform/storage'
import { setConfigurations } from '../configuration/configurationStore'
import {
  getCountries,
  getLocalization,
  getValidLocale,
  initializeLocalization,
  LocalizationFormat,
  setLocalization,
} from './localization'
import { setEnabledLocales, setRegions, useLocalizationStore } from './localizationStore'
import { regionTable } from './regionTable'

const held = () => useLocalizationStore.getState().locale

beforeEach(async () => {
  await storage.removeItem('qv-app-locale')
  await storage.removeItem('peltoLocale')
  // With true the initial state replaces the present one instead of being merged into it; it holds
  // the setters too, so they stay.
  useLocalizationStore.setState(useLocalizationStore.getInitialState(), true)
  jest.spyOn(console, 'log').mockImplementation(() => {})
})

afterEach(() => jest.restoreAllMocks())

test.each([
  ['US', 'zh', 'US-zh-chs', 'ZH-CHS_US', 'zh-chs', 'zh', 'US', 'zh-cn', 'zh_US'],
  ['ID', 'in', 'ID-id', 'ID_ID', 'id', 'in', 'ID', 'id', 'in_ID'],
  ['SG', 'in', 'SG-in', 'IN_SG', 'in', 'in', 'SG', 'id', 'in_SG'],
  ['NO', 'no', 'NO-no', 'NO_NO', 'no', 'no', 'NO', 'nb', 'no_NO'],
  ['us', 'en', 'US-en', 'EN_US', 'en', 'en', 'US', 'en', 'en_US'],
])('renders %s and %s in every form', async (country, language, ...expected) => {
  // Indonesian shows the condition: ID enables "id", so "in" is mapped to it, while SG lists only
  // "in" and keeps that. The date library's form does not look at this list and gives "id" for
  // both.
  setEnabledLocales({ US: ['en', 'zh-chs'], ID: ['en', 'id'], SG: ['in'] })
  await setLocalization(country, language)
  // The expected columns stand in the order of LocalizationFormat's entries; the empty format at
  // the end takes the default form, such as "en_US".
  const formats = [...Object.values(LocalizationFormat), '']
  expect(formats.map(format => getLocalization(format))).toEqual(expected)
  // The store keeps the case it was given, so "us" stays "us" here although the texts above show
  // "US".
  expect(held()).toEqual({ country, language })
})

test('reads "undefined" until a locale is held', () => {
  expect(getLocalization(LocalizationFormat.JUST_COUNTRY)).toBe('undefined')
  expect(getLocalization(LocalizationFormat.CONTENT_STACK)).toBe('undefined-undefined')
})

test.each([
  ['CA', 'fr', 'CA', 'fr'],
  ['DE', 'fr', 'DE', 'de'],
  ['GB', 'de', 'GB', 'en'],
  ['US', 'zh', 'US', 'en'],
  ['FR', 'fr', 'US', 'en'],
  ['BR', 'pt', 'US', 'en'],
  ['ca', 'fr', 'US', 'en'],
  [undefined, 'en', 'US', 'en'],
])('takes a phone set to %s and %s to %s and %s', (country, language, ...expected) => {
  setRegions(regionTable)
  setEnabledLocales({
    US: ['en', 'zh-chs'],
    CA: ['en', 'fr'],
    DE: ['en', 'de'],
    GB: ['en'],
    BR: ['pt'],
  })
  // DE does not know "fr" and takes its default "de". GB has an empty default, which is not
  // enabled, so "en" steps in. US knows "zh", but its list has only "zh-chs", and this check does
  // not map codes. BR is enabled but not in the table, and "ca" fails the exact comparison of
  // codes.
  expect(Object.values(getValidLocale(country, language))).toEqual(expected)
})

describe('the start', () => {
  // Entries are cut at their first hyphen, so "US-zh-chs" is the language "zh-chs" in US.
  beforeEach(() => setConfigurations({ locales: ['US-en', 'US-zh-chs', 'JP-ja'] }))

  const notHeld = { country: 'US', language: 'en' }
  const japan = '{"country":"JP","language":"ja"}'
  test.each([
    ['nothing', null, null, notHeld],
    ['a locale', japan, null, JSON.parse(japan)],
    [
      'a locale of an earlier version',
      '{"country":"US","language":"zh"}',
      japan,
      JSON.parse(japan),
    ],
    ['broken text', '{"country":', null, notHeld],
    ['codes that would change an address', '{"country":"../x","language":"ja"}', null, notHeld],
    ['broken text of an earlier version', japan, 'null', JSON.parse(japan)],
  ])('finds %s stored', async (_, text, oldText, expected) => {
    if (text) await storage.setItem('qv-app-locale', text)
    if (oldText) await storage.setItem('peltoLocale', oldText)
    // The old key is moved over the new one before the new one is read, so a usable old locale
    // wins. A broken one is dropped and leaves the new key as it was.
    await initializeLocalization()
    expect(held()).toEqual(expected)
    // A missing entry becomes an empty text, on which JSON.parse throws, so the test cannot pass
    // without a saved locale.
    expect(JSON.parse((await storage.getItem('qv-app-locale')) ?? '')).toEqual(expected)
    expect(await storage.getItem('peltoLocale')).toBeNull()
  })

  test('fails without the list of enabled locales', async () => {
    setConfigurations({})
    await expect(initializeLocalization()).rejects.toThrow('locales')
  })
})

test.each([
  [undefined, undefined],
  ['JP', ''],
  ['JP/..', 'ja'],
  ['JP', 'ja?x=1'],
])('takes the phone’s own locale instead of %s and %s', async (country, language) => {
  // The regions are empty here, so whatever the phone reports, getValidLocale ends at its
  // fallback.
  await setLocalization(country, language)
  expect(held()).toEqual({ country: 'US', language: 'en' })
})

test('offers the enabled markets in the language of the interface', () => {
  setRegions(regionTable)
  setEnabledLocales({ US: ['en', 'zh-chs'], ID: ['en', 'in'], KR: ['en'] })
  // The order is that of the region table, not of the enabled list.
  const [us, id, kr] = getCountries('ja')
  expect(us).toEqual({
    value: 'US',
    label: 'アメリカ合衆国',
    defaultLanguage: 'en',
    languages: [
      { value: 'zh', label: '中文' },
      { value: 'en', label: 'English' },
    ],
  })
  // KR has only "ko" in the table and only "en" enabled, so it is still offered, but with no
  // language.
  expect(id?.languages.map(it => it.label)).toEqual(['Bahasa Indonesia', 'English'])
  expect(kr).toMatchObject({ label: '韓国', languages: [] })
  expect(getCountries('ms')[0]?.label).toBe('United States')
})

test('names every market in every language of the interface, and none like another', () => {
  const markets = regionTable.flatMap(region => region.countryname)
  expect(new Set(markets.map(it => it.countryCode)).size).toBe(markets.length)
  const wrong: string[] = []
  for (const { countryCode, locale_names, languageCodes, displayLanguage } of markets) {
    expect(Object.keys(displayLanguage).sort()).toEqual([...languageCodes].sort())
    for (const [language, name] of Object.entries(displayLanguage))
      if (!name) wrong.push(`${countryCode}: the language "${language}" has no name of its own`)
    expect(Object.keys(locale_names)).toHaveLength(28)
    for (const [language, name] of Object.entries(locale_names)) {
      // The names that Node knows are the same, but for a few, which it has for no other country.
      const known = new Intl.DisplayNames([language], { type: 'region' })
      // Finds the market to which Node gives this very name. Another market's code means that two
      // names were swapped; a spelling that Node does not know passes.
      const named = markets.find(it => known.of(it.countryCode) === name)?.countryCode
      if (!name || (named && named !== countryCode))
        wrong.push(`${countryCode} is "${name}" in "${language}"`)
    }
  }
  expect(wrong).toEqual([])
  const names = (code: string) => markets.find(it => it.countryCode === code)?.locale_names
  expect(names('US')).toMatchObject({
    de: 'Vereinigte Staaten von Amerika',
    zh: '美国',
    ko: '미국',
    kr: 'United States',
    iw: 'United States',
  })
  expect(names('IL')).toMatchObject({ iw: 'ישראל', en: 'Israel' })
  expect(names('ZA')).toMatchObject({ en: 'South Africa', fr: 'Afrique du Sud' })
})
